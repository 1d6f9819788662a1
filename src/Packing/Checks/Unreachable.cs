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
    /// <param name="findObstacle">What stands before a row while the given ones are closed; null for nothing.</param>
    public static IEnumerable<(JObject Row, string Obstacle)> Find(
        IEnumerable<JObject> rows, string key, Func<JObject, IReadOnlySet<int>, string?> findObstacle)
    {
        var left = rows.ToList();
        var closed = left.Select(row => (int)row[key]!).ToHashSet();
        while (left.Count > 0)
        {
            var next = left.FindAll(row => findObstacle(row, closed) is null);
            if (next.Count == 0)
            {
                var first = left.Find(row => findObstacle(row, closed) != WaitsForAnother) ?? left[0];
                yield return (first, findObstacle(first, closed)!);
                next.Add(first);
            }

            left.RemoveAll(next.Contains);
            closed.ExceptWith(next.Select(row => (int)row[key]!));
        }
    }
}
