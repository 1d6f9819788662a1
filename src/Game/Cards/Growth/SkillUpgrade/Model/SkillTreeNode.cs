/*
 * Wraps one master entry as a tree node and works out its place and status. Links and generation
 * come from master data alone, while the status also depends on what the given card has achieved.
 * A tap only publishes the entry's id; subscribers do the rest.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>One entry of a skill's tree.</summary>
public sealed class SkillTreeNode(SkillUpgradeMaster master) : ICardTreeNode
{
    public SkillUpgradeMaster Master { get; } = master;

    public int GetNodeId() => Master.SkillEntryId;

    public int GetSkillId() => Master.SkillId;

    public string GetIconAddress() => Master.IconAddress;

    public List<int> NextNodeIds() => Master.NextEntryIds ?? [];

    /// <summary>An entry without conditions hangs below its skill.</summary>
    public List<int> BeforeNodeIds() => Master.ConditionIds is { Count: > 0 } conditions ? conditions : [Master.SkillId];

    public List<int>? BeforeNodeIdsWithoutSkillId() => Master.ConditionIds;

    /// <summary>Only the first condition counts; the others decide the status alone.</summary>
    public int GetGeneration(ITreeManager manager) =>
        manager.GetNode(BeforeNodeIds()[0]) is { } parent ? parent.GetGeneration(manager) + 1 : 0;

    /// <summary>
    /// With conditions 11 and 12, a card that has only 11 gets CanNotAchieved, and with both
    /// CanAchieve. Without conditions TrueForAll holds on the empty list, so the entry can be
    /// achieved at once.
    /// </summary>
    public NodeStatus GetStatus(UserHeroCard card)
    {
        var achieved = card.SkillUpgradeStatus.AchievedSkillEntryIds;
        return achieved.Contains(Master.SkillEntryId) ? NodeStatus.Achieved
            : (Master.ConditionIds ?? []).TrueForAll(achieved.Contains) ? NodeStatus.CanAchieve
            : NodeStatus.CanNotAchieved;
    }

    public void OnClickNode() => Messenger.Publish(new NodeClickMessage(Master.SkillEntryId));
}
