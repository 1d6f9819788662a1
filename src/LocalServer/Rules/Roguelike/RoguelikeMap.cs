using Quillfen.Game.Event.Roguelike;

namespace Quillfen.LocalServer.Rules;

/// <summary>Generates a roguelike map: two or three nodes per stop, and the edges between them.</summary>
public static class RoguelikeMap
{
    public const int Start = 1;

    public static List<RogueNode> Draw(RoguelikeRecipe recipe)
    {
        var map = new List<RogueNode> { new(Start, recipe.Start.EventId) };
        var before = map.ToArray();
        foreach (var fights in recipe.Stops)
        {
            var row = Choose(fights).Select((fight, index) => new RogueNode(map.Count + index + 1, fight.EventId)).ToArray();
            Join(before, row);
            map.AddRange(row);
            before = row;
        }

        return map;
    }

    /// <summary>Two or three of a stop's battles, the hard one always among them.</summary>
    private static RoguelikeFight[] Choose(List<RoguelikeFight> fights)
    {
        var all = fights.ToArray();
        Luck.Source.Shuffle(all);
        var chosen = all.OrderBy(fight => fight.Type != BattleType.Elite).Take(Luck.Source.Next(2, 4)).ToArray();
        Luck.Source.Shuffle(chosen);
        return chosen;
    }

    /// <summary>Connects nodes that overlap when both rows are scaled to the same width, so no edges cross.</summary>
    private static void Join(RogueNode[] before, RogueNode[] row)
    {
        for (var i = 0; i < before.Length; i++)
        {
            for (var j = 0; j < row.Length; j++)
            {
                var overlap = i * row.Length < (j + 1) * before.Length && j * before.Length < (i + 1) * row.Length;
                var isByway = before.Length == row.Length && j == i + 1 && Luck.Source.Next(2) == 0;
                if (!overlap && !isByway)
                {
                    continue;
                }

                before[i].AddNextNode(row[j].NodeId);
                row[j].AddBeforeNode(before[i].NodeId);
            }
        }
    }
}
