/*
 * Stands for a skill as generation 0 of its tree, from which the entries' generations are counted,
 * and shows the skill's hint when activated.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The root of a tree: the skill itself.</summary>
public sealed class BaseSkillNode(SkillMaster skillMaster) : ITreeNode
{
    public SkillMaster SkillMaster { get; } = skillMaster;

    public int GetNodeId() => SkillMaster.SkillId;

    public string GetIconAddress() => SkillMaster.GetIconFilename();

    /// <summary>
    /// Picks the entries with null or empty conditions, the same ones that name this skill as their
    /// parent in SkillTreeNode.BeforeNodeIds; the two rules must change together.
    /// </summary>
    public List<int> NextNodeIds() =>
    [
        .. SkillUpgradeMaster.FindBySkillId(SkillMaster.SkillId)
            .Where(entry => entry.ConditionIds is null or [])
            .Select(entry => entry.SkillEntryId),
    ];

    public List<int> BeforeNodeIds() => [];

    public int GetGeneration(ITreeManager manager) => 0;

    /// <summary>Tells what the skill does without any entry.</summary>
    public void OnClickNode() =>
        Messenger.Publish(HintMessage.CreateHintMessage(SkillMaster.Name, SkillMaster.GetDescription([]), HintType.Skill));
}
