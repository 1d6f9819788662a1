namespace Quillfen.Game.TeamEdit;

/// <summary>Orders cards by a number. Each key is read once, since some take a walk through several tables.</summary>
internal static class CardOrder
{
    /// <summary>The card ids, smaller keys first; equal keys by card id.</summary>
    public static List<int> By<TCard>(List<TCard> cards, Func<TCard, long> key)
        where TCard : ICard
    {
        var entries = new Entry[cards.Count];
        for (var i = 0; i < entries.Length; i++)
        {
            entries[i] = new Entry(key(cards[i]), cards[i].CardId);
        }

        Array.Sort(entries);
        return [.. entries.Select(entry => entry.CardId)];
    }

    /// <summary>The card ids in the natural order of a text; texts that it finds equal by card id.</summary>
    public static List<int> ByText<TCard>(List<TCard> cards, Func<TCard, string> text)
        where TCard : ICard
    {
        var ranks = NaturalOrder.Rank(cards.Select(text));
        return By(cards, card => ranks[text(card)]);
    }

    /// <summary>The key that puts undated cards first, then the latest.</summary>
    public static long LatestFirst(DateTimeOffset? date) => -date?.UtcTicks ?? long.MinValue;

    private readonly record struct Entry(long Key, int CardId) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => Key == other.Key ? CardId.CompareTo(other.CardId) : Key < other.Key ? -1 : 1;
    }
}
