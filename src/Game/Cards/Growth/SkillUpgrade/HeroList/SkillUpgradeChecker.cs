namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Finds out whether a hero has broken its limit and now waits for the quest that opens its tree.</summary>
public static class SkillUpgradeChecker
{
    public static bool ExistUpgradeChecker() => UserHeroCard.GetAllValues().Exists(card =>
        card is { IsActive: true, LimitBreakCount: > 0 } && card.GetSkillUpgradeState() == SkillUpgradeState.CanBeUpgrade);
}
