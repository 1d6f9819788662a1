namespace Quillfen.Game.TeamEdit;

/// <summary>The face of a button that switches between heroes and sidekicks.</summary>
public sealed class CardTypeChangeButtonView : Component
{
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Text { get; set; } = null!;

    public string HeroButtonIconAddress { get; set; } = "ui_symbol_hero";

    public string SidekickButtonIconAddress { get; set; } = "ui_symbol_sidekick";

    public string HeroKey { get; set; } = "UI_HERO";

    public string SidekickKey { get; set; } = "UI_SIDEKICK";

    /// <param name="type">What the next tap switches to.</param>
    public void ChangeType(CardType type)
    {
        if (type is CardType.Hero or CardType.Sidekick)
        {
            var (icon, key) = type == CardType.Hero ? (HeroButtonIconAddress, HeroKey) : (SidekickButtonIconAddress, SidekickKey);
            UniUtility.SetFigure(Icon, icon, this).Forget();
            Text.Value = GameText.Get(key);
        }
    }
}
