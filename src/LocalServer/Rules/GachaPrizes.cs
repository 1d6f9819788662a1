namespace Quillfen.LocalServer.Rules;

/// <summary>Grants what was drawn, and describes it as the client's results read it.</summary>
/// <param name="isOneOfMany">Whether ordinary cards are shown for a shorter time, as others follow.</param>
public sealed class GachaPrizes(PlayerGame game, bool isOneOfMany)
{
    /// <summary>A duplicate brings the experience of the seal's present level.</summary>
    private const int SealLevelsPerDuplicate = 1;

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
        var duplicate = AddCard(ResourceObjectType.HeroCard, card.CardId);
        return Entry(CardType.Hero, card.CardId, 1, duplicate, Timelines("gacha_hero", TopHeroRank - card.Rarity));
    }

    private JObject GrantSidekick(SidekickMaster card)
    {
        var duplicate = AddCard(ResourceObjectType.SidekickCard, card.CardId);
        return Entry(CardType.Sidekick, card.CardId, 1, duplicate, Timelines("gacha_sidekick", TopSidekickRank - card.Rarity));
    }

    private JObject GrantItem(int itemId, int value)
    {
        game.Inventory.AddItem(itemId, value);
        return Entry(CardType.Item, itemId, value);
    }

    /// <returns>What came instead, each thing within the one before it; null for a new card.</returns>
    private JObject? AddCard(ResourceObjectType type, int cardId)
    {
        JObject? instead = null;
        foreach (var one in game.Inventory.Add(new Reward(type, cardId, 1)).Where(one => one.Type != type).Reverse())
        {
            instead = one.Type == ResourceObjectType.SealExp
                ? Entry(CardType.SealExp, cardId, SealLevelsPerDuplicate, instead)
                : Entry(CardType.Item, one.ObjectId, one.Value, instead);
        }

        return instead;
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
