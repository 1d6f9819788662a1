/*
 * Writes a hero's used and opened slot counts into texts, either as they stand or through
 * DrawPair, which adds a planned change to each.
 */
namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Slots in use and slots opened: as they are, or before and after a change.</summary>
public sealed class SkillUpgradeSlotDrawer : Component
{
    [Fill(Optional = true)] public Text? BeforeValue { get; set; }
    [Fill(Optional = true)] public Text? BeforeMaxValue { get; set; }
    [Fill] public Text AfterValue { get; set; } = null!;
    [Fill] public Text AfterMaxValue { get; set; } = null!;

    /// <summary>
    /// Leaves the before texts and all colours as they are.
    /// </summary>
    public void DrawOnlyNow(UserHeroCard card)
    {
        AfterValue.SetNumber(card.SkillUpgradeStatus.GetUseNum());
        AfterMaxValue.SetNumber(card.SkillUpgradeStatus.OpenedNum);
    }

    public void DrawChangeValue(UserHeroCard card, int useChange, int openedChange)
    {
        DrawPair(BeforeValue, AfterValue, card.SkillUpgradeStatus.GetUseNum(), useChange);
        DrawPair(BeforeMaxValue, AfterMaxValue, card.SkillUpgradeStatus.OpenedNum, openedChange);
    }

    /// <summary>
    /// With 3 in use and a change of -2, before shows 3 and after 1, both orange; a change of 0
    /// puts both in ink.
    /// </summary>
    private static void DrawPair(Text? before, Text after, int now, int change)
    {
        after.Color = Theme.Current.Color(change == 0 ? "ink" : "markup.orange");
        after.SetNumber(now + change);
        before?.Color = after.Color;
        before?.SetNumber(now);
    }
}
