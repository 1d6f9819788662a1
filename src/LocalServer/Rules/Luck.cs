namespace Quillfen.LocalServer.Rules;

/// <summary>
/// The random numbers of the server's rules: draws, drops, rewards. Requests are answered one after the other, so one at a time
/// throws them.
/// </summary>
public static class Luck
{
    /// <summary>Replaced by a seeded generator for reproducible answers.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>Whether something happens that has this chance.</summary>
    public static bool Strikes(double percent) => Source.NextDouble() * 100 < percent;

    /// <summary>A whole number whose average is the value: the fraction is the chance of one more.</summary>
    public static int Round(decimal value) => (int)value + (Strikes((double)(value % 1) * 100) ? 1 : 0);
}
