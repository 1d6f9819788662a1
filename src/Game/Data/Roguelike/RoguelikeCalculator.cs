namespace Quillfen.Game.Event.Roguelike;

/// <summary>What heroes cost in a roguelike team, by the rarity with which they begin.</summary>
public static class RoguelikeCalculator
{
    public static int GetCost(UserHeroCard hero) => CardMaster.GetBaseRarity(hero.StockId) switch
    {
        3 => 1,
        4 => 2,
        5 => 3,
        _ => 0,
    };

    public static int GetCost(IEnumerable<UserHeroCard> heroes) => heroes.Sum(GetCost);
}
