using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The layout of one skill's tree, in world units. It has room for two nodes in a generation.</summary>
/// <param name="heightPadding">The step from one generation to the next; negative for a tree that hangs down.</param>
public sealed class NodePositionDecider(Vector2 startPos, float heightPadding, float widthPadding, int skillId)
{
    public int SkillId { get; } = skillId;

    public Vector2 StartPos { get; } = startPos;

    public float WidthPadding { get; } = widthPadding;

    public float HeightPadding { get; } = heightPadding;

    /// <summary>Of two nodes in a generation, the lower id stands on the left.</summary>
    public Vector2 GetPosition(ITreeNode node, SkillTreeNodeManager manager)
    {
        var other = GetSameGeneration(node, manager).Find(one => one.GetNodeId() != node.GetNodeId());
        var side = other is null ? 0 : Math.Sign(node.GetNodeId() - other.GetNodeId());
        return StartPos + new Vector2(WidthPadding * side, HeightPadding * node.GetGeneration(manager));
    }

    public int GetSameGenerationCount(ITreeNode node, SkillTreeNodeManager manager) => GetSameGeneration(node, manager).Count;

    private static List<ITreeNode> GetSameGeneration(ITreeNode node, SkillTreeNodeManager manager)
    {
        var generation = node.GetGeneration(manager);
        var tree = manager.GetNodeGroupFromNodeId(node.GetNodeId())?.GetAllTreeNodes() ?? [];
        return tree.FindAll(one => one.GetGeneration(manager) == generation);
    }
}
