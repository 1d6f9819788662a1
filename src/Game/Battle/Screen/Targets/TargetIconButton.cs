using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>A combatant in the target area. Its frame tells whether and how the held skill would hit it.</summary>
public sealed class TargetIconButton : Component, IEnterHandler, IExitHandler
{
    private const float FlashAlpha = 0.7f;
    private const float FlashFromScale = 1.1f;
    private const float FlashToScale = 1.5f;
    private const float FlashSeconds = 0.2f;

    /// <summary>A pointer has entered the icon (true) or left it.</summary>
    public event Action<TouchEvent, bool>? Hovered;

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Panel Frame { get; set; } = null!;
    [Fill] public Image ElementIcon { get; set; } = null!;

    /// <summary>Marks a combatant whose element is beaten by the invoker's.</summary>
    [Fill] public SceneObject WeakImage { get; set; } = null!;

    /// <summary>The flash when the skill is let go here.</summary>
    [Fill] public Panel IconEffect { get; set; } = null!;

    public BattleCharacter Character { get; private set; } = null!;

    public void SetTargetIcon(BattleCharacter character)
    {
        Character = character;
        Icon.Picture = character.GetIconFilename();
        ElementIcon.Picture = character.GetElement().GetIconAddress();
        Messenger.Subscribe<TargetMessage>(DrawFrame, Object);
    }

    /// <summary>Shows the icon as the last of its row.</summary>
    public void Active(BattleSkill skill, BattleCharacter invoker)
    {
        Object.ActiveSelf = true;
        Object.SiblingIndex = Object.Parent!.Children.Count - 1;
        ElementIcon.Picture = Character.GetElement().GetIconAddress();
        WeakImage.ActiveSelf = skill.HasDamage && IsWeakAgainst(invoker);
        DrawFrame(TargetMessage.Empty);
    }

    public Tween PlayReleaseEffect()
    {
        IconEffect.Object.ActiveSelf = true;
        IconEffect.Alpha = FlashAlpha;
        IconEffect.Place.Scale = new Vector2(FlashFromScale);
        IconEffect.FadeTo(0, FlashSeconds);
        return IconEffect.Place.ScaleTo(FlashToScale, FlashSeconds).Then(() => IconEffect.Object.ActiveSelf = false);
    }

    void IEnterHandler.OnPointerEnter(TouchEvent e) => Hovered?.Invoke(e, true);

    void IExitHandler.OnPointerExit(TouchEvent e) => Hovered?.Invoke(e, false);

    private void DrawFrame(TargetMessage message)
    {
        if (Object.ActiveSelf)
        {
            Frame.Colors = [Theme.Current.Color(SelectFrame(message))];
        }
    }

    /// <summary>The frame's colour, as a role of the theme.</summary>
    private string SelectFrame(TargetMessage message) => message.Invoker switch
    {
        _ when !message.GetTargetList().Contains(Character) => "battle.aim.off",
        _ when message.IsTeamSkill() => "battle.aim.own",
        { } invoker when IsWeakAgainst(invoker) && message.IsDamageSkill() => "battle.aim.weak",
        _ => "battle.aim.hit",
    };

    private bool IsWeakAgainst(BattleCharacter invoker) => ElementExtension.IsStrong(invoker.GetElement(), Character.GetElement());
}
