namespace Quillfen.LocalServer.Storage;

/// <summary>
/// What a mission or a contest had come to in the rounds before. One comes back when the clock was wrong, also after several wrong dates.
/// </summary>
public sealed class EarlierRounds<T> where T : class
{
    /// <summary>
    /// So many wrong dates in a row do no harm. No more are kept, for a day that was played while the clock was ahead brings no new
    /// missions when it really comes.
    /// </summary>
    private const int Kept = 5;

    /// <summary>The one that was left last comes first.</summary>
    public List<T> Rounds { get; set; } = [];

    /// <summary>Leaves a round for another.</summary>
    /// <returns>The other as it was left; null for a new one.</returns>
    public T? Change(T left, Predicate<T> isOther)
    {
        var other = Rounds.Find(isOther);
        Rounds = [left, .. Rounds.Where(round => round != other).Take(Kept - 1)];
        return other;
    }
}
