namespace Quillfen.LocalServer.Rules;

/// <summary>Draws the map of an expedition: at each stop two or three places side by side, and the ways between them.</summary>
public static class ExpeditionMap
{
    public const int Start = 1;

    public static List<MapNode> Draw(ExpeditionRecipe recipe)
    {
        var map = new List<MapNode> { new() { NodeId = Start, EventId = recipe.Start.EventId } };
        var before = map.ToArray();
        foreach (var fights in recipe.Stops)
        {
            var places = fights.ToArray();
            Random.Shared.Shuffle(places);
            var row = places.Take(Random.Shared.Next(2, 4))
                .Select((fight, index) => new MapNode { NodeId = map.Count + index + 1, EventId = fight.EventId }).ToArray();
            Join(before, row);
            map.AddRange(row);
            before = row;
        }

        return map;
    }

    /// <summary>Places are joined that lie over each other when both rows are drawn equally wide. So no ways cross.</summary>
    private static void Join(MapNode[] before, MapNode[] row)
    {
        for (var i = 0; i < before.Length; i++)
        {
            for (var j = 0; j < row.Length; j++)
            {
                var overlap = i * row.Length < (j + 1) * before.Length && j * before.Length < (i + 1) * row.Length;
                var isByway = before.Length == row.Length && j == i + 1 && Random.Shared.Next(2) == 0;
                if (!overlap && !isByway)
                {
                    continue;
                }

                before[i].NextNodeIds.Add(row[j].NodeId);
                row[j].BeforeNodeIds.Add(before[i].NodeId);
            }
        }
    }
}
