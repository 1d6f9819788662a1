namespace Quillfen.Game.Battle;

/// <summary>
/// The acting hero's four skills and the wait command. It announces what the player picks up and lets go of;
/// <see cref="TargetArea"/> answers, and executes the command.
/// </summary>
public sealed class BattleCommandPresenter : Component, IBattleView
{
    public const int SkillMaxNumber = 4;

    private const string PressSE = "se_skillDecide";
    private const string ReleaseSE = "se_targetDecide";

    private Template _copySkillIcon = null!;
    private DraggableSkillIcon? _draggable;
    private BattleCommandButton? _held;

    /// <summary>By skill number: three of the hero, then the sidekick's.</summary>
    [Fill] public List<BattleCommandButton> Commands { get; set; } = [];
    [Fill] public BattleCommandButton WaitButton { get; set; } = null!;

    /// <summary>Covers the buttons while no command may be given.</summary>
    [Fill] public SceneObject CommandBlackOut { get; set; } = null!;

    /// <summary>The parent of the floating icon: above the targets, and letting touches through to them.</summary>
    [Fill] public SceneObject DragArea { get; set; } = null!;

    private static BattleCharacter? NowAttack => BattleDataHolder.Instance.NowAttackCharacter;

    public async Task Prepare(BattleDataHolder battle)
    {
        Messenger.Receive<SkillMessage>().Where(message => message.IsActiveSkill).Subscribe(_ => Lock()).AddTo(this);
        Messenger.Subscribe<CommandDrawMessage>(_ => DrawCommandArea(NowAttack), Object);
        _copySkillIcon = await ResourceLoader.Load<Template>("CopySkillIcon", this);
        foreach (var button in Commands.Append(WaitButton))
        {
            button.Pressed += touch => Press(button, touch);
            button.Dragged += Drag;
            button.Released += touch => Release(button, touch);
        }
    }

    /// <summary>Whether the acting combatant may use the skill by command now.</summary>
    public static bool Selectable(BattleSkill? skill) =>
        NowAttack is { ActsByItself: false } actor && skill is { IsActive: true } && skill.IsUsable(actor);

    public void DrawCommandArea(BattleCharacter? actor)
    {
        if (actor is null)
        {
            return;
        }

        for (var number = 0; number < SkillMaxNumber; number++)
        {
            if (actor.Skill.GetSkillFromNumber(number) is { IsEquipSkill: false } skill)
            {
                Commands[number].Initialization(skill, actor);
            }
            else
            {
                Commands[number].DrawEmptyCommand();
            }
        }

        WaitButton.DrawWait(actor.IsWait());
        CommandBlackOut.ActiveSelf = actor.ActsByItself || !actor.CanAction;
    }

    private void Press(BattleCommandButton button, TouchEvent touch)
    {
        if (MultiTap.IsMultiTap(touch) || _held != null || NowAttack is not { AwaitsCommand: true } actor)
        {
            return;
        }

        var isWait = button == WaitButton;
        if ((isWait ? GetWaitSkill(actor) : button.NowDrawSkill) is not { } skill)
        {
            return;
        }

        _held = button;
        if (!isWait)
        {
            Audio.PlaySE(PressSE);
        }

        Messenger.Publish(new DraggingSkillMessage(true, actor, isWait, skill));
        if (Selectable(skill))
        {
            button.PlayPressEffect();
            _draggable = EmitDraggableIcon(button, skill);
        }
    }

    private static BattleSkill? GetWaitSkill(BattleCharacter actor) => actor.IsWait() ? null : BattleCharacterSkill.CreateWaitSkill(actor);

    private DraggableSkillIcon EmitDraggableIcon(BattleCommandButton button, BattleSkill skill)
    {
        var icon = _copySkillIcon.Create<DraggableSkillIcon>(DragArea);
        icon.Place.WorldPosition = button.Place.WorldCentre;
        icon.SetIcon(skill);
        return icon;
    }

    private void Drag(TouchEvent touch)
    {
        if (!MultiTap.IsMultiTap(touch))
        {
            _draggable?.OnDrag(touch);
        }
    }

    private void Release(BattleCommandButton button, TouchEvent touch)
    {
        DestroyDraggableIcon();
        if (MultiTap.IsMultiTap(touch) || button != _held)
        {
            return;
        }

        // Before the command, which may spend the View that made the skill selectable.
        if (Selectable(button.NowDrawSkill))
        {
            Audio.PlaySE(ReleaseSE);
        }

        EndDrag();
    }

    /// <summary>A skill is under way. If auto-play chose it, the player may still be holding another.</summary>
    private void Lock()
    {
        CommandBlackOut.ActiveSelf = true;
        EndDrag();
    }

    private void EndDrag()
    {
        if (_held is not { } button)
        {
            return;
        }

        _held = null;
        DestroyDraggableIcon();
        button.EndPress();
        Messenger.Publish(DraggingSkillMessage.Released);
    }

    private void DestroyDraggableIcon()
    {
        _draggable?.Object.Destroy();
        _draggable = null;
    }
}
