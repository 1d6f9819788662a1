/*
 * Turns the drag of a skill into an aimed command. Prepare makes a hidden icon for each combatant
 * and then subscribes to DraggingSkillMessage, which Answer handles: a drag loads the model, lays
 * out the candidates' icons and opens the area, and its end closes the area and decides. In
 * between, pointer events on the area and its icons set the target in TargetModel, whose
 * TargetMessage makes the icons redraw their frames.
 */
namespace Quillfen.Game.Battle;

/// <summary>Opens with the possible targets while a skill is held, and executes the skill when it is let go on one.</summary>
public sealed class TargetArea : Component, IBattleView, IEnterHandler, IExitHandler
{
    private readonly Dictionary<int, TargetIconButton> _icons = [];
    private Template _iconTemplate = null!;
    private Tween? _fade;

    [Fill] public CanvasGroup CanvasGroup { get; set; } = null!;

    /// <summary>The row of icons. It shrinks when they would not fit.</summary>
    [Fill] public StackLayout IconRow { get; set; } = null!;

    public TargetModel TargetModel { get; } = new();

    /// <summary>
    /// Turns false when the fade-out starts, not when it ends, so pointer events during the fade no
    /// longer change the target.
    /// </summary>
    public bool IsOpen => CanvasGroup.BlocksTouches;

    public async Task Prepare(BattleDataHolder battle)
    {
        _iconTemplate = await ResourceLoader.Load<Template>("TargetIconButton", this);
        foreach (var character in battle.BattleCharacterDict.Values)
        {
            GetIcon(character);
        }

        // Comes after the load, so that Answer finds the template ready.
        Messenger.Subscribe<DraggingSkillMessage>(Answer, Object);
    }

    void IEnterHandler.OnPointerEnter(TouchEvent e)
    {
        if (IsAiming(e))
        {
            TargetModel.AimAtSide();
        }
    }

    void IExitHandler.OnPointerExit(TouchEvent e)
    {
        if (IsAiming(e))
        {
            TargetModel.ClearTarget();
        }
    }

    private bool IsAiming(TouchEvent touch) => IsOpen && !MultiTap.IsMultiTap(touch);

    private TargetIconButton GetIcon(BattleCharacter character)
    {
        if (_icons.TryGetValue(character.BattleId, out var icon))
        {
            return icon;
        }

        icon = _icons[character.BattleId] = _iconTemplate.Create<TargetIconButton>(IconRow.Object);
        icon.SetTargetIcon(character);
        icon.Object.ActiveSelf = false;
        icon.Hovered += (touch, isOver) =>
        {
            if (IsAiming(touch))
            {
                // One finger can raise both this and the area's own events: the model ignores
                // icons for a whole-side skill, and the area's entry for other skills.
                TargetModel.AimAtIcon(isOver ? character : null);
            }
        };
        return icon;
    }

    private void Answer(DraggingSkillMessage message)
    {
        if (!message.IsDragging)
        {
            // The icons stay active during the fade, so the release effect can show; DecideTarget
            // hides them at once when nothing is executed.
            CloseArea();
            DecideTarget();
            return;
        }

        TargetModel.SetBattleSkill(message.DraggingSkill, message.Invoker);
        if (message is { DraggingSkill: { } skill, Invoker: { } invoker })
        {
            CreateTargetIcons(skill, invoker);
            OpenArea();
        }
    }

    private void CreateTargetIcons(BattleSkill skill, BattleCharacter invoker)
    {
        DeleteTargetIcons();
        var width = 0f;
        // Active moves each icon to the end of the row, so the order of this loop is the order on
        // screen.
        foreach (var candidate in skill.GetTargetList(invoker, isInAuto: false).OrderBy(candidate => candidate.PositionId))
        {
            var icon = GetIcon(candidate);
            icon.Active(skill, invoker);
            width += icon.Place.Extent.X + IconRow.Spacing;
        }

        // Counts one spacing more than there are icons. Four icons 100 wide with spacing 10 need
        // 440 + 10 = 450, so an area 360 wide scales the row to 0.8, and one 500 wide leaves it at
        // 1.
        IconRow.Place.Scale = new Vector2(Math.Min(1, Place.Extent.X / (width + IconRow.Spacing)));
    }

    private void DeleteTargetIcons()
    {
        foreach (var icon in _icons.Values)
        {
            icon.Object.ActiveSelf = false;
        }
    }

    private void OpenArea()
    {
        CanvasGroup.BlocksTouches = true;
        CanvasGroup.Opacity = 0;
        FadeTo(1);
    }

    private void CloseArea()
    {
        CanvasGroup.BlocksTouches = false;
        FadeTo(0).Then(DeleteTargetIcons);
    }

    private Tween FadeTo(float opacity)
    {
        var motion = Theme.Current.Motion("aimArea");
        _fade?.Cancel();
        return _fade = CanvasGroup.FadeTo(opacity, motion.Seconds).With(motion.Ease);
    }

    private void DecideTarget()
    {
        if (TargetModel is { Ready: true, Invoker: { } invoker, NowSelectTarget: { } target, NowSelectSkill: { } skill })
        {
            // For a whole-side skill the target is the first of its target list, so the flash
            // plays on that icon alone.
            GetIcon(target).PlayReleaseEffect();
            invoker.ExecCommandSkill(target, skill);
        }
        else
        {
            TargetModel.Cancel();
            DeleteTargetIcons();
        }
    }
}
