/*
 * Settles a finished job for the members of one sales slot. Take draws how well it went, scales
 * the job's rewards by that and by the bonuses of those present, and adds items found by
 * sidekicks. Relation experience goes to one pair, card experience to every hero, and the result
 * is described for the client.
 */
using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.LocalServer.Rules;

/// <summary>What those who were at a job bring home.</summary>
public sealed class JobYield(PlayerGame game, UserSales slot)
{
    /// <summary>How well it can go: its number, its chance in percent, and its share of the yield.</summary>
    private static readonly (int Grade, int Percent, double Share)[] Grades = [(3, 5, 2), (2, 25, 1.5), (1, 100, 1)];

    private readonly SalesMaster _job = SalesMaster.Find(slot.SalesId)!;
    /// <summary>
    /// Members whose card isn't found are left out, so both lists can be shorter than the slot's.
    /// </summary>
    private readonly List<UserHeroCard> _heroes = Find(slot, member => game.Player.Heroes.Find(member.HeroCardId));
    private readonly List<UserSidekickCard> _sidekicks = Find(slot, member => game.Player.Sidekicks.Find(member.SidekickCardId));

    /// <summary>Gives the player everything, and tells what it was.</summary>
    public JObject Take()
    {
        // Each grade gets its own throw, the best first. Grade 3 comes up in 5% of cases, grade 2
        // in 25% of the other 95%, which is 23.75%, and grade 1 in the remaining 71.25%. Its 100
        // always passes, so First finds one.
        var (grade, _, share) = Grades.First(one => Random.Shared.Next(100) < one.Percent);
        // Bonuses add up before the share multiplies them: share 1.5 with bonuses of 20 and 10
        // gives 1.5 * 130 / 100 = 1.95.
        var rate = share * (100 + (_job.GetBonusSummary()?.GetTotalUpwardRate(_heroes) ?? 0) + Bonuses.Sum(bonus => bonus.GetTotalBonus(_job.SalesId))) / 100;
        // The cast cuts off the fraction: 10 at a rate of 1.95 becomes 19.
        var yield = _job.Rewards.ConvertAll(reward => new Reward(reward.Type, reward.ObjectId, (int)(reward.GetBonusIncludeValue() * rate)));
        var pair = TakeRelation(yield.Where(reward => reward.Type == ResourceObjectType.RelationExp).Sum(reward => reward.Value));
        // Relation experience belongs to a pair, so it mustn't reach the bag or the reward list.
        yield.RemoveAll(reward => reward.Type == ResourceObjectType.RelationExp);
        // Added after the scaling, so the rate doesn't change what sidekicks find.
        yield.AddRange(DrawExtras());
        game.Bag.Add(yield);
        foreach (var exp in yield.Where(reward => reward.Type == ResourceObjectType.CardExp))
        {
            foreach (var hero in _heroes)
            {
                // Each hero gets the full amount, not a part of it.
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

    /// <summary>Two of them have become closer, if a sidekick went along.</summary>
    private JObject? TakeRelation(int exp)
    {
        if (exp == 0 || _heroes.Count == 0 || _sidekicks.Count == 0)
        {
            return null;
        }

        // Hero and sidekick are picked independently, and the whole experience goes to this one
        // pair.
        var (hero, sidekick) = (_heroes[Random.Shared.Next(_heroes.Count)], _sidekicks[Random.Shared.Next(_sidekicks.Count)]);
        game.Growth.AddRelationExp(hero, sidekick, exp);
        return new JObject { ["heroCardId"] = hero.CardId, ["sidekickCardId"] = sidekick.CardId, ["getRelationValue"] = exp };
    }

    /// <summary>Sidekicks find things.</summary>
    private IEnumerable<Reward> DrawExtras() => Bonuses.SelectMany(bonus => bonus.Bonuses)
        .Where(bonus => bonus.IsTargetSales(_job.SalesId)).Select(bonus => bonus.GetAddDrop()).OfType<AddDropItem>()
        .Where(drop => Random.Shared.NextDouble() * 100 < drop.BaseProb)
        .Select(drop => new Reward(ResourceObjectType.Item, drop.ItemId, drop.DropValue) { IsAddDrop = true });

    /// <summary>
    /// A slot without a member list gives an empty result, and OfType drops the nulls of failed
    /// lookups.
    /// </summary>
    private static List<T> Find<T>(UserSales slot, Func<SalesMember, T?> find) where T : class =>
        [.. (slot.SalesMembers ?? []).Select(find).OfType<T>()];
}
