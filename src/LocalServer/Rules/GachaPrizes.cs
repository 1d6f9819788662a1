namespace Quillfen.LocalServer.Rules;

/// <summary>Grants what was drawn, and describes it as the client's results read it.</summary>
/// <param name="isOneOfMany">Whether ordinary cards are shown for a shorter time, as others follow.</param>
public sealed class GachaPrizes(PlayerGame game, bool isOneOfMany)
{
    /// <summary>What a duplicate hero brings once its seal is complete.</summary>
    private const int CoinsPerFullSeal = 1000;

    /// <summary>The base ranks that get the grandest entrance. The rank below gets a golden one.</summary>
    private const int TopHeroRank = 5, TopSidekickRank = 4;

    public JObject Grant(GachaPool.Candidate prize) => prize.Type switch
    {
        CardType.Hero => GrantHero(CardMaster.Find(prize.Id)!),
        CardType.Sidekick => GrantSidekick(SidekickMaster.Find(prize.Id)!),
        _ => GrantItem(prize.Id, prize.Value),
    };

    private JObject GrantHero(CardMaster card)
    {
        var got = game.Inventory.Add(new Reward(ResourceObjectType.HeroCard, card.CardId, 1));
        var duplicate = got.Type == ResourceObjectType.HeroCard ? null : Entry(CardType.Item, got.ObjectId, got.Value, RaiseSeal(card));
        return Entry(CardType.Hero, card.CardId, 1, duplicate, Timelines("gacha_hero", TopHeroRank - card.Rarity));
    }

    private JObject GrantSidekick(SidekickMaster card)
    {
        var got = game.Inventory.Add(new Reward(ResourceObjectType.SidekickCard, card.CardId, 1));
        var duplicate = got.Type == ResourceObjectType.SidekickCard ? null : Entry(CardType.Item, got.ObjectId, got.Value);
        return Entry(CardType.Sidekick, card.CardId, 1, duplicate, Timelines("gacha_sidekick", TopSidekickRank - card.Rarity));
    }

    private JObject GrantItem(int itemId, int value)
    {
        game.Inventory.AddItem(itemId, value);
        return Entry(CardType.Item, itemId, value);
    }

    /// <summary>A duplicate is worth the experience of the seal's present level.</summary>
    private JObject RaiseSeal(CardMaster card)
    {
        var hero = game.Inventory.FindHero(card.StockId)!;
        var before = hero.SealLevel;
        if (before >= SealExpMaster.MaxLevel)
        {
            return GrantItem(ItemIds.Coin, CoinsPerFullSeal);
        }

        game.Growth.AddSealExp(hero, SealExpMaster.GetNextExp(before));
        return Entry(CardType.SealExp, card.CardId, hero.SealLevel - before);
    }

    private string[] Timelines(string reveal, int ranksBelowTop) => ranksBelowTop switch
    {
        <= 0 => ["gacha_entrance_top", reveal + "_top"],
        1 => ["gacha_entrance_gold", reveal + "_gold"],
        _ => ["gacha_entrance", isOneOfMany ? reveal + "_short" : reveal],
    };

    private static JObject Entry(CardType type, int id, int value, JObject? duplicate = null, string[]? timelines = null) => new()
    {
        ["type"] = (int)type,
        ["id"] = id,
        ["value"] = value,
        ["duplicate"] = duplicate,
        ["timelines"] = new JArray(timelines ?? []),
    };
}
