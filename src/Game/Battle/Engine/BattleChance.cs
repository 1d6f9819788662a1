namespace Quillfen.Game.Battle;

/// <summary>
/// The random numbers of the battle's rules. Presentation code uses <see cref="Chance"/> instead, so that a
/// battle plays out the same whether it is shown or not.
/// </summary>
public static class BattleChance
{
    /// <summary>A percentage is compared with a roll from 0 to 98, so 99 always passes.</summary>
    public const int PercentRolls = 99;

    /// <summary>Replaced by a seeded generator to make a battle reproducible.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => Source.Next(from, to);

    public static bool PercentCalculation(int percent) => Range(0, PercentRolls) < percent;

    /// <summary>An element chosen uniformly; the type's default when there is none.</summary>
    public static T? GetRandom<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[Range(0, list.Count)];

    /// <summary>
    /// A weighted random element. There must be one weight per element, with a positive sum.
    /// </summary>
    public static T GetRandom<T>(IReadOnlyList<T> list, IReadOnlyList<int> weights)
    {
        var rest = Range(1, weights.Sum() + 1);
        var index = 0;
        while (weights[index] < rest)
        {
            rest -= weights[index++];
        }

        return list[index];
    }

    public static void Shuffle<T>(T[] list) => Source.Shuffle(list);
}
