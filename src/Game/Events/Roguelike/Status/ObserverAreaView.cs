/*
 * Shows the numbers it is given and works none of them out, so the caller must supply values that
 * belong to the same rank.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The observer's rank, its experience and what it allows.</summary>
public sealed class ObserverAreaView : Component
{
    [Fill] public Text ObserverLvText { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public Text SliderText { get; set; } = null!;
    [Fill] public Text LvLimit { get; set; } = null!;
    [Fill] public Text ObserverValue { get; set; } = null!;

    public void Draw(int observerLv, int maxExp, int nowExp, int lvLimit, int observerValue)
    {
        ObserverLvText.Value = GameText.Get("UI_ROGUE_OBSERVER_LV", observerLv);
        (Slider.Max, Slider.Value) = (maxExp, nowExp);
        // The invariant culture fixes the separators whatever the device's language: 1200 of 5000
        // reads "1,200/5,000". The bar above gets the same two numbers, so both tell the same
        // progress.
        SliderText.Value = FormattableString.Invariant($"{nowExp:N0}/{maxExp:N0}");
        LvLimit.Value = GameText.Get("UI_ROGUE_LV_LIMIT", lvLimit);
        ObserverValue.Value = GameText.Get("UI_ROGUE_OBSERVER_VALUE", observerValue);
    }
}
