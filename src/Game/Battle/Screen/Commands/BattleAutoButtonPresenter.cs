/*
 * Toggles the auto mode held by BattleMode and redraws the on and off images through a
 * subscription to it, so Switch never touches them itself.
 */
namespace Quillfen.Game.Battle;

/// <summary>Switches auto-play. A hero who is waiting for a command then acts at once.</summary>
public sealed class BattleAutoButtonPresenter : Component, IBattleView
{
    [Fill] public Button AutoButton { get; set; } = null!;
    [Fill] public SceneObject OnImage { get; set; } = null!;
    [Fill] public SceneObject OffImage { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle)
    {
        // Disabled only when the quest forbids auto-play and is not yet cleared; with CanNotAuto
        // and IsCleared both true, or with no quest event, the button works.
        AutoButton.Interactable = battle.BattleQuestEvent is not { CanNotAuto: true, IsCleared: false };
        AutoButton.OnTap(this, () => Switch(battle));
        AutoButton.ShowHintWhilePressed(this, CreateReason, isEnabled: () => !AutoButton.Interactable);
        BattleMode.Instance.AutoModeReact.Subscribe(Draw).AddTo(this);
        return Task.CompletedTask;
    }

    private static HintMessage CreateReason() =>
        HintMessage.CreateHintMessage(GameText.Get("UI_BATTLE_RULE"), GameText.Get("UI_BATTLE_RULE_NO_AUTO"), HintType.None);

    private static void Switch(BattleDataHolder battle)
    {
        var mode = BattleMode.Instance;
        mode.SetAutoMode(!mode.AutoMode);
        // Only switching on acts, and only for a hero still in the Inputting state, so a skill
        // already chosen is not followed by a second.
        if (mode.AutoMode && battle.NowAttackCharacter is { InputSkillState: BattleCharacter.InputState.Inputting } actor)
        {
            actor.ExecAutoSkill();
        }
    }

    private void Draw(bool isOn)
    {
        OnImage.ActiveSelf = isOn;
        OffImage.ActiveSelf = !isOn;
    }
}
