namespace Quillfen.Game.Event.Roguelike;

/// <summary>Lays a floor out in centred rows, one for each generation; y grows upwards.</summary>
public sealed class RogueNodePositionDecider(float startX, float startY, float nodeHeightPadding, float nodeWidthPadding)
{
    public Vector2 StartPos { get; } = new(startX, startY);
    public float HeightPadding { get; } = nodeHeightPadding;

    /// <summary>Half the distance between two neighbours in a row.</summary>
    public float WidthPadding { get; } = nodeWidthPadding;

    public static int GetSameGenerationCount(RogueNode node, RogueMapData mapData) =>
        mapData.GetGenNodes(node.GetGeneration(mapData)).Count;

    /// <summary>A row has room for three nodes; more share the middle.</summary>
    public Vector2 GetPosition(RogueNode node, RogueMapData mapData)
    {
        var gen = node.GetGeneration(mapData);
        var row = mapData.GetGenNodes(gen);
        var steps = row.Count is 2 or 3 ? (2 * row.IndexOf(node)) - (row.Count - 1) : 0;
        return StartPos + new Vector2(steps * WidthPadding, gen * HeightPadding);
    }
}
