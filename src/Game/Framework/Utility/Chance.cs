namespace Quillfen.Game.Framework;

/// <summary>
/// The random numbers of what is shown: a greeting, a face, who stands where. The battle's rules have BattleChance, the server
/// has Luck.
/// </summary>
public static class Chance
{
    /// <summary>Replace with a seeded generator for reproducible results.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => Source.Next(from, to);
}
