namespace Quillfen.Game.Data;

/// <summary>The levels of a hero card.</summary>
public class HeroCardExpMaster : ExpMaster<HeroCardExpMaster>
{
    public const int Rank1MaxLv = 10;
    public const int Rank2MaxLv = 20;
    public const int Rank3MaxLv = 30;
    public const int Rank4MaxLv = 40;
    public const int Rank5MaxLv = 50;
    public const int Rank6MaxLv = 60;

    static HeroCardExpMaster() => MasterDataFileName = "HeroCardExpMaster";

    /// <summary>The level a card reaches when it gains the experience.</summary>
    public static LevelCondition CalculateLevel(UserHeroCard card, int exp) =>
        CalculateLevelCondition(card.TotalExp + exp);

    /// <summary>The level row for a total experience, or null below the first row.</summary>
    public static HeroCardExpMaster? SearchHitMaster(int totalExp) =>
        LevelSortedList.LastOrDefault(row => row.TotalExp <= totalExp);

    public static int RankMaxLv(UserHeroCard card) => card.Rarity switch
    {
        1 => Rank1MaxLv,
        2 => Rank2MaxLv,
        3 => Rank3MaxLv,
        4 => Rank4MaxLv,
        5 => Rank5MaxLv,
        6 => Rank6MaxLv,
        _ => Rank3MaxLv,
    };

    /// <summary>The experience that would exceed the level cap of the card's rarity.</summary>
    public static int GetOverflowExp(UserHeroCard card, int exp)
    {
        var total = card.TotalExp + exp;
        return GetOverflow(SearchHitMaster(total), RankMaxLv(card), total);
    }

    /// <summary>The experience that the card lacks to its level cap; 0 at the cap and beyond.</summary>
    public static int GetExpToCap(UserHeroCard card) => Math.Max(0, -GetExpInLevel(RankMaxLv(card), card.TotalExp));

    public static int GetNowLvExp(UserHeroCard card) => GetExpInLevel(card.Level, card.TotalExp);
}
