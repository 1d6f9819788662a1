using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.LocalServer.Rules;

/// <summary>Computes and grants the rewards of finished sales.</summary>
public sealed class SalesPayout(PlayerGame game, UserSales slot)
{
    /// <summary>The possible outcomes: id, chance in percent and reward multiplier.</summary>
    private static readonly (int Grade, int Percent, double Share)[] Grades = [(3, 5, 2), (2, 25, 1.5), (1, 100, 1)];

    private readonly SalesMaster _sales = SalesMaster.Find(slot.SalesId)!;
    private readonly List<UserHeroCard> _heroes = Find(slot, member => game.Player.Heroes.Find(member.HeroCardId));
    private readonly List<UserSidekickCard> _sidekicks = Find(slot, member => game.Player.Sidekicks.Find(member.SidekickCardId));

    /// <summary>Grants all rewards and returns the result for the client.</summary>
    public JObject Take()
    {
        var (grade, _, share) = Grades.First(one => Random.Shared.Next(100) < one.Percent);
        var rate = share * (100 + (_sales.GetBonusSummary()?.GetTotalUpwardRate(_heroes) ?? 0) + Bonuses.Sum(bonus => bonus.GetTotalBonus(_sales.SalesId))) / 100;
        var yield = _sales.Rewards.ConvertAll(reward => new Reward(reward.Type, reward.ObjectId, (int)(reward.GetBonusIncludeValue() * rate)));
        var pair = TakeRelation(yield.Where(reward => reward.Type == ResourceObjectType.RelationExp).Sum(reward => reward.Value));
        yield.RemoveAll(reward => reward.Type == ResourceObjectType.RelationExp);
        yield.AddRange(DrawExtras());
        game.Inventory.Add(yield);
        foreach (var exp in yield.Where(reward => reward.Type == ResourceObjectType.CardExp))
        {
            foreach (var hero in _heroes)
            {
                game.Growth.AddCardExp(hero, exp.Value);
            }
        }

        return new JObject
        {
            ["type"] = grade,
            ["salesId"] = slot.SalesId,
            ["slotId"] = slot.AllocationId,
            ["rewards"] = DataJson.ToToken(yield),
            ["members"] = new JArray(_heroes.Select(hero => hero.CardId)),
            ["sidekickMembers"] = new JArray(_sidekicks.Select(sidekick => sidekick.CardId)),
            ["relationGetPair"] = pair,
        };
    }

    private IEnumerable<SidekickSalesBonus> Bonuses => _sidekicks.Select(sidekick => sidekick.Master!.SalesBonus);

    /// <summary>One hero and sidekick pair gains relation, if a sidekick took part.</summary>
    private JObject? TakeRelation(int exp)
    {
        if (exp == 0 || _heroes.Count == 0 || _sidekicks.Count == 0)
        {
            return null;
        }

        var (hero, sidekick) = (_heroes[Random.Shared.Next(_heroes.Count)], _sidekicks[Random.Shared.Next(_sidekicks.Count)]);
        game.Growth.AddRelationExp(hero, sidekick, exp);
        return new JObject { ["heroCardId"] = hero.CardId, ["sidekickCardId"] = sidekick.CardId, ["getRelationValue"] = exp };
    }

    /// <summary>Extra drops from the sidekicks' sales bonuses.</summary>
    private IEnumerable<Reward> DrawExtras() => Bonuses.SelectMany(bonus => bonus.Bonuses)
        .Where(bonus => bonus.IsTargetSales(_sales.SalesId)).Select(bonus => bonus.GetAddDrop()).OfType<AddDropItem>()
        .Where(drop => Random.Shared.NextDouble() * 100 < drop.BaseProb)
        .Select(drop => new Reward(ResourceObjectType.Item, drop.ItemId, drop.DropValue) { IsAddDrop = true });

    private static List<T> Find<T>(UserSales slot, Func<SalesMember, T?> find) where T : class =>
        [.. (slot.SalesMembers ?? []).Select(find).OfType<T>()];
}
