namespace Quillfen.Engine;

/// <summary>Lists of what has a turn each frame until it says that it has ended.</summary>
internal static class UpdateList
{
    /// <summary>Gives each its turn and keeps those that answer true. What a turn adds waits for the next round.</summary>
    /// <param name="with">Handed to every turn, so that the delegate can be a static one and nothing is made per frame.</param>
    public static void Run<T, TWith>(List<T> all, TWith with, Func<T, TWith, bool> turn)
    {
        var count = all.Count;
        var kept = 0;
        for (var i = 0; i < all.Count; i++)
        {
            var one = all[i];
            if (i >= count || turn(one, with))
            {
                all[kept++] = one;
            }
        }

        all.RemoveRange(kept, all.Count - kept);
    }
}
