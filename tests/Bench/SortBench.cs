/*
 * Measures the dearest way to sort and filter 2,000 heroes against merely reading that order's key
 * from each card. LoadCards writes and loads the made-up master tables and then a player's cards.
 * Run times List for each order in Keys, takes the quickest round of each order and then the
 * slowest order, and times the plain reading for that one alone. Measure gives the best round in
 * both cases, so the ratio compares two undisturbed times.
 */
using System.Diagnostics;
using System.Globalization;
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Bench;

/// <summary>What it costs to sort and filter 2,000 heroes, as a ratio to reading each card's key once.</summary>
internal static class SortBench
{
    private const int Cards = 2000;
    /// <summary>
    /// Each order gets 15 turns of 20 rounds, and the best of these 300 counts.
    /// </summary>
    private const int Turns = 15;
    private const int RoundsPerTurn = 20;

    // Reading is so quick that it needs more rounds for the runtime to finish optimising it.
    private const int ReadRounds = 10_000;

    /// <summary>
    /// Serves twice: its keys are the orders to be timed, its functions the cheapest reading of
    /// what each order compares. An office counts by the length of its name, as only the access
    /// matters, and a card without a date counts as 0.
    /// </summary>
    private static readonly Dictionary<HeroSortType, Func<UserHeroCard, long>> Keys = new()
    {
        [HeroSortType.Id] = card => card.CardId,
        [HeroSortType.Element] = card => (int)card.Element,
        [HeroSortType.Rank] = card => card.Rarity,
        [HeroSortType.Lv] = card => card.Level,
        [HeroSortType.Role] = card => (int)card.Role,
        [HeroSortType.HP] = card => card.GetHp(),
        [HeroSortType.Atk] = card => card.GetAtk(),
        [HeroSortType.Spd] = card => card.GetAgility(),
        [HeroSortType.View] = card => card.GetView(),
        [HeroSortType.Office] = card => card.AffiliationOffice.Length,
        [HeroSortType.GetAt] = card => card.GetAt?.UtcTicks ?? 0,
        [HeroSortType.ParallelWeaponLv] = card => card.ParallelWeapon.Level,
        [HeroSortType.Seal] = card => card.SealLevel,
    };

    public static void Run(TextWriter output)
    {
        var ids = LoadCards();
        // A card is left out as soon as one filter returns true for it.
        ISelectorFilter[] filters = [new HeroCardElementFilter([2]), new HeroCardRankFilter([3]), new HeroSkillFilter([2, 5])];

        // The orders take turns. Otherwise the first would be timed before the runtime has optimised the code that all share.
        var (type, listed) = Enumerable.Range(0, Turns)
            .SelectMany(_ => Keys.Keys.Select(type => (Type: type, Time: Measure(() => List(ids, type, filters), RoundsPerTurn))))
            .GroupBy(entry => entry.Type, (_, turns) => turns.MinBy(entry => entry.Time))
            .MaxBy(entry => entry.Time);
        var key = Keys[type];
        // The lowest bit uses each key without letting the sum grow. Sum throws on overflow, and
        // dates have over 6 * 10^17 ticks each, so some fifteen of them would already exceed a
        // long.
        var read = Measure(() => ids.Sum(id => key(UserHeroCard.Find(id)!) & 1), ReadRounds);
        output.WriteLine(FormattableString.Invariant(
            $"2,000 heroes through three filters and the dearest order ({type}): {listed:0.00} ms; reading each key once takes {read:0.00} ms"));
        output.WriteLine(FormattableString.Invariant($"  ratio {listed / read:0.00} (at most 10.00)"));
    }

    /// <summary>The steps of a card grid, without its rows.</summary>
    private static long List(List<int> ids, HeroSortType type, ISelectorFilter[] filters) => HeroSortFactory.CreateSort(type, null)!
        .Sort(ids).Select(UserHeroCard.Find).Count(card => !filters.Any(filter => filter.Filtering(card)));

    /// <summary>The quickest round, in milliseconds.</summary>
    private static double Measure(Func<long> work, int rounds) => Enumerable.Range(0, rounds).Min(_ =>
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    });

    private static List<int> LoadCards()
    {
        Log.ToConsole = false;
        // The loader reads the files written here, and the cards below refer to heroes in those
        // tables.
        MasterTables.Write();
        MasterDataLoader.LoadAll().GetAwaiter().GetResult();
        // A fixed seed gives the same order and the same cards at each start, so that results can
        // be compared.
        var random = new Random(1);
        var ids = Enumerable.Range(1, Cards).ToArray();
        // Ids already in order could make sorting look cheaper than it is.
        random.Shuffle(ids);
        // Levels run from 1 to 60 and seals from 0 to 10, as the upper bound of Next is excluded.
        UserHeroCard.Load(DataJson.Write(ids.ToDictionary(id => id, id => new
        {
            heroCardId = id,
            level = random.Next(1, 61),
            sealLevel = random.Next(11),
            getAt = DateTimeOffset.UnixEpoch.AddSeconds(random.Next()).ToString("o", CultureInfo.InvariantCulture),
        })));
        return [.. ids];
    }
}
