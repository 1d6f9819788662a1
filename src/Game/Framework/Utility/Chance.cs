namespace Quillfen.Game.Framework;

/// <summary>The one source of the game's random numbers.</summary>
public static class Chance
{
    /// <summary>Replace with a seeded generator for reproducible results.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => Source.Next(from, to);
}
