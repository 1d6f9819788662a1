namespace Quillfen.Game.Event.Roguelike;

/// <summary>Half of a tiredness banner: a character's icon, what the battle has added, and the total.</summary>
public abstract class TirednessDrawerBase : Component
{
    [Fill] public Image CharacterIcon { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public Text TirednessValue { get; set; } = null!;
    [Fill] public Text PlusValue { get; set; } = null!;

    public int MaxTiredness { get; set; }

    /// <param name="isOwn">Borrowed characters do not tire.</param>
    protected void DrawTiredness(bool isOwn, int tiredness, int totalTiredness)
    {
        Slider.Object.ActiveSelf = TirednessValue.Object.ActiveSelf = PlusValue.Object.ActiveSelf = isOwn;
        PlusValue.Value = FormattableString.Invariant($"+{tiredness}");
        TirednessValue.Value = GameText.Get("UI_ROGUE_TIREDNESS", totalTiredness);
        (Slider.Max, Slider.Value) = (MaxTiredness, totalTiredness);
    }
}
