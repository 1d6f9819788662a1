/*
 * Sorts a list of hero ids into sections by asking each hero's card for its skill-upgrade state.
 * Each section pairs a localized header with the ids that GetSkillUpgradeStatusGroup lets through.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Groups heroes by their skill-upgrade status.</summary>
public static class SkillUpgradeSummaryFactory
{
    public const string TEXTKEY_UPGRADED = "UI_SKILLUPGRADE_HEADER_UPGRADED";
    public const string TEXTKEY_CANBEUPGRADE = "UI_SKILLUPGRADE_HEADER_CANBEUPGRADE";
    public const string TEXTKEY_NOTIMPLEMENTED = "UI_SKILLUPGRADE_HEADER_NOTIMPLEMENTED";

    /// <summary>Always three sections, also empty ones.</summary>
    public static List<HeaderFooterCellSummary> CreateSkillUpgradeStatusSummary(List<int> heroIds) =>
    [
        CreateSection(TEXTKEY_UPGRADED, SkillUpgradeState.Upgraded, heroIds),
        CreateSection(TEXTKEY_CANBEUPGRADE, SkillUpgradeState.CanBeUpgrade, heroIds),
        CreateSection(TEXTKEY_NOTIMPLEMENTED, SkillUpgradeState.NotImplemented, heroIds),
    ];

    /// <summary>
    /// Keeps the order of heroIds. An id without a card yields null, which equals no state, so that
    /// hero is missing from every section instead of counting as not implemented.
    /// </summary>
    public static List<int> GetSkillUpgradeStatusGroup(SkillUpgradeState state, List<int> heroIds) =>
        heroIds.FindAll(id => UserHeroCard.FindInAnyRank(id)?.GetSkillUpgradeState() == state);

    private static HeaderFooterCellSummary CreateSection(string headerKey, SkillUpgradeState state, List<int> heroIds) =>
        new(GameText.Get(headerKey), "", GetSkillUpgradeStatusGroup(state, heroIds));
}
