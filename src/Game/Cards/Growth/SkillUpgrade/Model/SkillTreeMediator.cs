using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>A card's trees together with their layouts: all that the drawers need.</summary>
public sealed class SkillTreeMediator(SkillTreeNodeManager nodeManager, List<NodePositionDecider> deciders)
{
    public SkillTreeNodeManager NodeManager { get; } = nodeManager;

    /// <summary>One for each active skill, in their order.</summary>
    public List<NodePositionDecider> Deciders { get; } = deciders;

    public NodePositionDecider? GetNodePositionDecider(int skillId) => Deciders.Find(decider => decider.SkillId == skillId);

    public Vector2 GetNodePosition(ITreeNode node)
    {
        var skillId = node is SkillTreeNode entry ? entry.GetSkillId() : node.GetNodeId();
        var decider = GetNodePositionDecider(skillId) ?? throw new ArgumentException($"Skill {skillId} has no place", nameof(node));
        return decider.GetPosition(node, NodeManager);
    }

    public int GetMaxGen() => NodeManager.GetNodes().Max(node => node.GetGeneration(NodeManager));

    /// <summary>Where the first node of the deepest generation stands.</summary>
    public Vector2 GetMaxGenPosition() => GetNodePosition(NodeManager.GetNodes().MaxBy(node => node.GetGeneration(NodeManager))!);
}
