using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.LocalServer.Rules;

/// <summary>What those who were at a job bring home.</summary>
public sealed class JobYield(PlayerGame game, UserSales slot)
{
    /// <summary>How well it can go: its number, its chance in percent, and its share of the yield.</summary>
    static readonly (int Grade, int Percent, double Share)[] Grades = [(3, 5, 2), (2, 25, 1.5), (1, 100, 1)];

    readonly SalesMaster job = SalesMaster.Find(slot.SalesId)!;
    readonly List<UserHeroCard> heroes = Find(slot, member => game.Player.Heroes.Find(member.HeroCardId));
    readonly List<UserSidekickCard> sidekicks = Find(slot, member => game.Player.Sidekicks.Find(member.SidekickCardId));

    /// <summary>Gives the player everything, and tells what it was.</summary>
    public JObject Take()
    {
        var (grade, _, share) = Grades.First(one => Random.Shared.Next(100) < one.Percent);
        var rate = share * (100 + (job.GetBonusSummary()?.GetTotalUpwardRate(heroes) ?? 0) + Bonuses.Sum(bonus => bonus.GetTotalBonus(job.SalesId))) / 100;
        var yield = job.Rewards.ConvertAll(reward => new Reward(reward.Type, reward.ObjectId, (int)(reward.GetBonusIncludeValue() * rate)));
        var pair = TakeRelation(yield.Where(reward => reward.Type == ResourceObjectType.RelationExp).Sum(reward => reward.Value));
        yield.RemoveAll(reward => reward.Type == ResourceObjectType.RelationExp);
        yield.AddRange(DrawExtras());
        game.Bag.Add(yield);
        foreach (var exp in yield.Where(reward => reward.Type == ResourceObjectType.CardExp))
            foreach (var hero in heroes) game.Growth.AddCardExp(hero, exp.Value);
        return new JObject
        {
            ["type"] = grade,
            ["salesId"] = slot.SalesId,
            ["slotId"] = slot.AllocationId,
            ["rewards"] = DataJson.ToToken(yield),
            ["members"] = new JArray(heroes.Select(hero => hero.CardId)),
            ["sidekickMembers"] = new JArray(sidekicks.Select(sidekick => sidekick.CardId)),
            ["relationGetPair"] = pair,
        };
    }

    IEnumerable<SidekickSalesBonus> Bonuses => sidekicks.Select(sidekick => sidekick.Master!.SalesBonus);

    /// <summary>Two of them have become closer, if a sidekick went along.</summary>
    JObject? TakeRelation(int exp)
    {
        if (exp == 0 || heroes.Count == 0 || sidekicks.Count == 0) return null;
        var (hero, sidekick) = (heroes[Random.Shared.Next(heroes.Count)], sidekicks[Random.Shared.Next(sidekicks.Count)]);
        game.Growth.AddRelationExp(hero, sidekick, exp);
        return new JObject { ["heroCardId"] = hero.CardId, ["sidekickCardId"] = sidekick.CardId, ["getRelationValue"] = exp };
    }

    /// <summary>Sidekicks find things.</summary>
    IEnumerable<Reward> DrawExtras() => Bonuses.SelectMany(bonus => bonus.Bonuses)
        .Where(bonus => bonus.IsTargetSales(job.SalesId)).Select(bonus => bonus.GetAddDrop()).OfType<AddDropItem>()
        .Where(drop => Random.Shared.NextDouble() * 100 < drop.BaseProb)
        .Select(drop => new Reward(ResourceObjectType.Item, drop.ItemId, drop.DropValue) { IsAddDrop = true });

    static List<T> Find<T>(UserSales slot, Func<SalesMember, T?> find) where T : class =>
        [.. (slot.SalesMembers ?? []).Select(find).OfType<T>()];
}
