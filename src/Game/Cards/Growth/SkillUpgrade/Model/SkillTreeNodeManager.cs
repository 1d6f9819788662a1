using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>All trees of one card. Skill ids and entry ids share one space of node ids.</summary>
public sealed class SkillTreeNodeManager : ITreeManager
{
    public SkillTreeNodeManager(IEnumerable<SkillUpgradeMaster> entries)
    {
        foreach (var entry in entries)
        {
            GetOrAddNodeGroup(entry.SkillId).AddNode(new SkillTreeNode(entry));
        }
    }

    public List<NodeGroup> NodeGroups { get; } = [];

    /// <summary>A tree for each skill; one without entries is its base node alone.</summary>
    public static SkillTreeNodeManager OfSkills(List<int> skillIds)
    {
        var manager = new SkillTreeNodeManager(skillIds.SelectMany(SkillUpgradeMaster.FindBySkillId));
        skillIds.ForEach(id => manager.GetOrAddNodeGroup(id));
        return manager;
    }

    public List<ITreeNode> GetNodes() => [.. NodeGroups.SelectMany(group => group.GetAllTreeNodes())];

    public ITreeNode? GetNode(int nodeId) => GetNodes().Find(node => node.GetNodeId() == nodeId);

    public NodeGroup? GetNodeGroup(int skillId) => NodeGroups.Find(group => group.SkillId == skillId);

    public NodeGroup? GetNodeGroupFromNodeId(int nodeId) =>
        NodeGroups.Find(group => group.GetAllTreeNodes().Exists(node => node.GetNodeId() == nodeId));

    private NodeGroup GetOrAddNodeGroup(int skillId)
    {
        if (GetNodeGroup(skillId) is not { } group)
        {
            NodeGroups.Add(group = new NodeGroup(skillId));
        }

        return group;
    }
}
