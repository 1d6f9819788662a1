using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.LocalServer.Rules;

/// <summary>Computes and grants the rewards of finished sales.</summary>
public sealed class SalesPayout(PlayerGame game, UserSales slot)
{
    /// <summary>The possible outcomes: id, chance in percent and reward multiplier.</summary>
    private static readonly (int Grade, int Percent, decimal Share)[] Grades = [(3, 5, 2), (2, 25, 1.5m), (1, 100, 1)];

    private readonly SalesMaster _sales = SalesMaster.Find(slot.SalesId)!;
    private readonly List<UserHeroCard> _heroes =
        Find(slot, member => game.Player.Heroes.Find(member.HeroCardId)).FindAll(hero => hero.IsActive);
    private readonly List<UserSidekickCard> _sidekicks =
        Find(slot, member => game.Player.Sidekicks.Find(member.SidekickCardId)).FindAll(sidekick => sidekick.IsActive);

    private IEnumerable<SidekickSalesBonus> Bonuses => _sidekicks.Select(sidekick => sidekick.Master!.SalesBonus);

    /// <summary>Grants all rewards and returns the result for the client, which lists everything that the player has gained.</summary>
    public JObject Take()
    {
        var (grade, _, share) = Grades.First(one => Luck.Source.Next(100) < one.Percent);
        var rewards = Raise(share);
        var relationExp = rewards.TotalOf(ResourceObjectType.RelationExp);
        rewards.RemoveAll(reward => reward.Type == ResourceObjectType.RelationExp);
        rewards.AddRange(DrawExtras());
        rewards = game.Inventory.Add(rewards);
        GrowHeroes(rewards);
        var pair = GrowRelation(relationExp, rewards);

        return new JObject
        {
            ["type"] = grade,
            ["salesId"] = slot.SalesId,
            ["slotId"] = slot.AllocationId,
            ["rewards"] = DataJson.ToToken(rewards),
            ["members"] = new JArray(_heroes.Select(hero => hero.CardId)),
            ["sidekickMembers"] = new JArray(_sidekicks.Select(sidekick => sidekick.CardId)),
            ["relationGetPair"] = pair,
        };
    }

    /// <summary>The job's rewards with all bonuses. In decimals, because 100 x 1.15 is below 115 in binary fractions.</summary>
    private List<Reward> Raise(decimal share)
    {
        var heroPercent = _sales.GetBonusSummary()?.GetTotalUpwardRate(_heroes) ?? 0;
        var sidekickPercent = Bonuses.Sum(bonus => (decimal)bonus.GetTotalBonus(_sales.SalesId));
        var rate = share * (100 + heroPercent + sidekickPercent) / 100;
        return _sales.Rewards.ConvertAll(reward => new Reward(reward.Type, reward.ObjectId,
            Luck.Round(reward.GetBonusIncludeValue() * rate)));
    }

    /// <summary>Extra drops from the sidekicks' sales bonuses.</summary>
    private IEnumerable<Reward> DrawExtras() => Bonuses.SelectMany(bonus => bonus.Bonuses)
        .Where(bonus => bonus.IsTargetSales(_sales.SalesId)).Select(bonus => bonus.GetAddDrop()).OfType<AddDropItem>()
        .Where(drop => Luck.Strikes(drop.BaseProb))
        .Select(drop => new Reward(ResourceObjectType.Item, drop.ItemId, drop.DropValue) { IsAddDrop = true });

    private void GrowHeroes(List<Reward> rewards)
    {
        var exp = rewards.TotalOf(ResourceObjectType.CardExp);
        ListRefund(rewards, ItemIds.CardExp, _heroes.Sum(hero => game.Growth.AddCardExp(hero, exp)));
    }

    /// <summary>
    /// One hero and sidekick pair gains relation, if any of the members can be one. Only what fits below the cap is reported, because the
    /// client subtracts it to find the level before.
    /// </summary>
    private JObject? GrowRelation(int exp, List<Reward> rewards)
    {
        var pairs = _heroes.SelectMany(hero => _sidekicks, (hero, sidekick) => (hero, sidekick))
            .Where(pair => CardGrowth.CanPair(pair.hero, pair.sidekick)).ToList();
        if (exp == 0 || pairs.Count == 0)
        {
            return null;
        }

        var (hero, sidekick) = pairs[Luck.Source.Next(pairs.Count)];
        var overflow = game.Growth.AddRelationExp(hero, sidekick, exp);
        ListRefund(rewards, ItemIds.RelationExp, overflow);
        return overflow < exp
            ? new JObject { ["heroCardId"] = hero.CardId, ["sidekickCardId"] = sidekick.CardId, ["getRelationValue"] = exp - overflow }
            : null;
    }

    /// <summary>Notes items that have been granted already for experience beyond a cap.</summary>
    private static void ListRefund(List<Reward> rewards, int itemId, int count)
    {
        if (rewards.Find(reward => reward is { Type: ResourceObjectType.Item, IsAddDrop: false } && reward.ObjectId == itemId) is { } same)
        {
            same.Value += count;
        }
        else if (count > 0)
        {
            rewards.Add(new Reward(ResourceObjectType.Item, itemId, count));
        }
    }

    private static List<T> Find<T>(UserSales slot, Func<SalesMember, T?> find) where T : class =>
        [.. (slot.SalesMembers ?? []).Select(find).OfType<T>()];
}
