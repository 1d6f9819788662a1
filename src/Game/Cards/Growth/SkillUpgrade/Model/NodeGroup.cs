/*
 * Collects the entries of one skill and puts the skill's base node in front of them on request.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The tree of one skill.</summary>
public sealed class NodeGroup(int skillId)
{
    private readonly List<ITreeNode> _treeNodes = [];

    public int SkillId { get; } = skillId;

    public void AddNode(ITreeNode node) => _treeNodes.Add(node);

    public List<ITreeNode> GetTreeNodes() => _treeNodes;

    /// <summary>
    /// Builds a new node on each call, so base nodes must be compared by id, not by reference.
    /// </summary>
    public BaseSkillNode GetBaseSkill() =>
        new(SkillMaster.Find(SkillId) ?? throw new InvalidDataException($"There is no skill {SkillId}"));

    /// <summary>The base node first.</summary>
    public List<ITreeNode> GetAllTreeNodes() => [GetBaseSkill(), .. _treeNodes];
}
