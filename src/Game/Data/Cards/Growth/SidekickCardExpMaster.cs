namespace Quillfen.Game.Data;

/// <summary>The levels of the relation between a hero and a sidekick.</summary>
public class SidekickCardExpMaster : ExpMaster<SidekickCardExpMaster>
{
    public const int MaxRank = 6;

    /// <summary>The highest relation level of each level zone.</summary>
    public static readonly IReadOnlyList<int> RankMaxLevels = [0, 50, 60, 70, 80, 90, 100];

    static SidekickCardExpMaster() => MasterDataFileName = "SidekickCardExpMaster";

    public static LevelCondition CalculateLevel(UserHeroCard hero, UserSidekickCard sidekick, int exp) =>
        CalculateLevelCondition(UserFavorability.GetTotalExp(hero, sidekick) + exp);

    /// <summary>The level row for a total experience; the last row for a total beyond the table.</summary>
    public static SidekickCardExpMaster? SearchHitMaster(int totalExp) => FindByEnd(totalExp);

    public static int RankMaxLv(UserSidekickCard sidekick) => RankMaxLv(sidekick.LevelZone);

    public static int RankMaxLv(int levelZone) => RankMaxLevels[Math.Clamp(levelZone, 0, MaxRank)];

    /// <summary>The experience that the pair lacks to the relation cap of the sidekick's level zone; never below 0.</summary>
    public static int GetExpToCap(UserHeroCard hero, UserSidekickCard sidekick) =>
        Math.Max((Find(RankMaxLv(sidekick))?.TotalExp ?? 0) - UserFavorability.GetTotalExp(hero, sidekick), 0);

    /// <summary>The experience that would exceed the relation cap of the sidekick's level zone.</summary>
    public static int GetOverflowExp(UserHeroCard hero, UserSidekickCard sidekick, int exp)
    {
        var total = UserFavorability.GetTotalExp(hero, sidekick) + exp;
        return GetOverflow(SearchHitMaster(total), RankMaxLv(sidekick), total);
    }

    public static int GetNowLvExp(UserHeroCard hero, UserSidekickCard sidekick) =>
        GetExpInLevel(
            UserFavorability.GetFavorability(hero, sidekick), UserFavorability.GetTotalExp(hero, sidekick));

    public static int GetNowLvExp(UserBattleHero hero, UserBattleSidekick sidekick) =>
        GetExpInLevel(
            UserFavorability.GetFavorability(hero, sidekick), UserFavorability.GetTotalExp(hero, sidekick));
}
