using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>The relation of a hero and a sidekick, whatever the ranks of their cards.</summary>
public class UserFavorability : UserData<string, UserFavorability>
{
    public const int MAX_FAVORABILITY = 100;
    public const string KEY_FORMAT = "{0}>{1}";

    [JsonProperty("heroCardStockId")]
    public int HeroCardStockId { get; set; }

    [JsonProperty("sidekickCardStockId")]
    public int SidekickCardStockId { get; set; }

    /// <summary>The relation level, 1 to <see cref="MAX_FAVORABILITY"/>.</summary>
    [JsonProperty("favorability")]
    public int Favorability { get; set; } = 1;

    [JsonProperty("totalExp")]
    public int TotalExp { get; set; }

    /// <summary>The relation level of two stocks; 1 when they have no record.</summary>
    public static int GetFavorability(int heroStockId, int sidekickStockId) =>
        Find(GetKey(heroStockId, sidekickStockId))?.Favorability ?? 1;

    public static int GetTotalExp(int heroStockId, int sidekickStockId) =>
        Find(GetKey(heroStockId, sidekickStockId))?.TotalExp ?? 0;

    public static int GetFavorability(UserHeroCard? hero, UserSidekickCard? sidekick) =>
        hero is null || sidekick is null ? 1 : GetFavorability(hero.StockId, sidekick.StockId);

    public static int GetTotalExp(UserHeroCard hero, UserSidekickCard sidekick) =>
        GetTotalExp(hero.StockId, sidekick.StockId);

    public static int GetFavorability(UserBattleHero hero, UserBattleSidekick sidekick) =>
        GetFavorability(hero.StockId, sidekick.StockId);

    public static int GetTotalExp(UserBattleHero hero, UserBattleSidekick sidekick) =>
        GetTotalExp(hero.StockId, sidekick.StockId);

    public static int GetFavorabilityFromCardId(int heroId, int sidekickId) =>
        GetFavorability(UserHeroCard.FindInAnyRank(heroId), UserSidekickCard.FindInAnyRank(sidekickId));

    /// <summary>Whether exactly one of the player's heroes has the highest relation level with the sidekick.</summary>
    public static bool GetRelationMaxIsFirst(UserSidekickCard sidekickCard) =>
        UserHeroCard.GetAllValues().Count(hero => GetFavorability(hero, sidekickCard) == MAX_FAVORABILITY) == 1;

    public static string GetKey(int heroStockId, int sidekickStockId) =>
        string.Format(CultureInfo.InvariantCulture, KEY_FORMAT, heroStockId, sidekickStockId);

    public override string GetKey() => GetKey(HeroCardStockId, SidekickCardStockId);
}
