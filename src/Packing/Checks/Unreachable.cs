using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Checks;

/// <summary>Finds the rows that no player ever gets to.</summary>
internal static class Unreachable
{
    /// <summary>The obstacle of a row that opens with another one.</summary>
    public const string WaitsForAnother = "waits for itself";

    /// <summary>
    /// Opens the rows as a player does, one after the other. What only waits for a row that never opens isn't told: it opens with that.
    /// </summary>
    /// <param name="findObstacle">What stands before a row when the given ones are open; null for nothing.</param>
    public static IEnumerable<(JObject Row, string Obstacle)> Find(
        IEnumerable<JObject> rows, string key, Func<JObject, IReadOnlySet<int>, string?> findObstacle)
    {
        var (closed, open) = (rows.ToList(), new HashSet<int>());
        while (closed.Count > 0)
        {
            var next = closed.FindAll(row => findObstacle(row, open) is null);
            if (next.Count == 0)
            {
                var first = closed.Find(row => findObstacle(row, open) != WaitsForAnother) ?? closed[0];
                yield return (first, findObstacle(first, open)!);
                next.Add(first);
            }

            closed.RemoveAll(next.Contains);
            open.UnionWith(next.Select(row => (int)row[key]!));
        }
    }
}
