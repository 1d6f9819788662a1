namespace Quillfen.Game.Framework;

/// <summary>The one source of the game's random numbers.</summary>
public static class Chance
{
    /// <summary>Replaced by a seeded generator where draws must repeat.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => Source.Next(from, to);
}
