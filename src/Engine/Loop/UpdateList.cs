namespace Quillfen.Engine;

/// <summary>Updates lists of per-frame items and removes those that have finished.</summary>
internal static class UpdateList
{
    /// <summary>
    /// Updates each item and keeps those that return true. Items added meanwhile are first updated in the next run.
    /// </summary>
    /// <param name="with">State for the callback, so that it can be static and nothing is allocated per frame.</param>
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
