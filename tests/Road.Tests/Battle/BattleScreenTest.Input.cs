using System.Numerics;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;

namespace Quillfen.Tests;

// Commands by touch.
public abstract partial class BattleScreenTest
{
    /// <summary>The command number of waiting; 0 to 3 are the skills.</summary>
    protected const int WaitCommand = BattleCharacterSkill.WaitSkillIndex;

    private Vector2 _finger;

    protected static BattleCharacter Actor => Battle.NowAttackCharacter!;

    /// <summary>Waits for a hero's turn and drags a command onto a combatant; by default onto the first that is offered.</summary>
    protected void UseSkill(int number, BattleCharacter? target = null)
    {
        Hold(number);
        MoveOnto(target ?? OfferedTargets()[0].Character);
        Release();
    }

    /// <summary>Waits for a hero's turn, presses a command and keeps the finger down.</summary>
    protected void Hold(int number)
    {
        PlayUntilInput();
        var button = CommandButton(number).Object;
        Driver.WaitUntil(() => !Host.Touches.IsBlocked && Driver.CanReach(button), "a free way to the command");
        Touch(TouchKind.Down, GameDriver.ScreenPoint(button));
    }

    protected void MoveOnto(BattleCharacter target) =>
        Touch(TouchKind.Move, GameDriver.ScreenPoint(OfferedTargets().Single(icon => icon.Character == target).Object));

    protected void Release() => Touch(TouchKind.Up, _finger);

    /// <param name="point">From the lower left corner of the screen.</param>
    protected void Touch(TouchKind kind, Vector2 point)
    {
        Host.Touches.Add(new TouchInput(kind, _finger = point));
        Driver.Frames(2);
    }

    protected BattleCommandButton CommandButton(int number) =>
        number == WaitCommand ? InScene<BattleCommandPresenter>().WaitButton : InScene<BattleCommandPresenter>().Commands[number];

    protected List<TargetIconButton> OfferedTargets() => InScene<TargetArea>().Object.FindAll<TargetIconButton>();
}
