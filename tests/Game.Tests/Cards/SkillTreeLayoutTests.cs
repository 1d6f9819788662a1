/*
 * Builds a small skill tree from two master tables and checks where its nodes stand, how deep it
 * goes and when an entry can be achieved. The constructor loads the tables before it makes the
 * nodes, since these are made from the loaded masters.
 */
using System.Numerics;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Cards;

public sealed class SkillTreeLayoutTests
{
    private const int Forked = 1, Bare = 2;

    private readonly SkillTreeMediator _tree;

    public SkillTreeLayoutTests()
    {
        SkillMaster.Load("""{"1": {"skillId": 1}, "2": {"skillId": 2}}""");
        // Entry 12 has no conditionIds and 11 an empty list; both hang from the skill itself. The
        // successors come as 12, 11, but the layout puts 11 on the left.
        SkillUpgradeMaster.Load("""
            {"12": {"skillEntryId": 12, "skillId": 1},
             "11": {"skillEntryId": 11, "skillId": 1, "conditionIds": []},
             "13": {"skillEntryId": 13, "skillId": 1, "conditionIds": [11]},
             "14": {"skillEntryId": 14, "skillId": 1, "conditionIds": [13, 12]}}
            """);
        _tree = new(SkillTreeNodeManager.OfSkills([Forked, Bare]), [new(new(0, 2), -1, 0.5f, Forked), new(new(3, 2), -1, 0.5f, Bare)]);
    }

    [Theory]
    [InlineData(Forked, 0, 2)]
    [InlineData(11, -0.5f, 1)]
    [InlineData(12, 0.5f, 1)]
    [InlineData(13, 0, 0)]
    [InlineData(14, 0, -1)]
    [InlineData(Bare, 3, 2)]
    public void ANodeHangsBelowItsFirstConditionAndTheLowerIdOnTheLeft(int nodeId, float x, float y) =>
        Assert.Equal(new Vector2(x, y), _tree.GetNodePosition(_tree.NodeManager.GetNode(nodeId)!));

    [Fact]
    public void TheTreeReachesFromEveryEntryWithoutAConditionToItsDeepestNode()
    {
        Assert.Equal([12, 11], _tree.NodeManager.GetNode(Forked)!.NextNodeIds());
        Assert.Equal((3, new Vector2(0, -1)), (_tree.GetMaxGen(), _tree.GetMaxGenPosition()));
    }

    /// <summary>
    /// Direct conditions alone count: 12 and 13 open 14, though 13's own condition 11 is missing.
    /// An achieved entry stays Achieved without its conditions.
    /// </summary>
    [Theory]
    [InlineData(11, new int[0], NodeStatus.CanAchieve)]
    [InlineData(14, new[] { 11, 13 }, NodeStatus.CanNotAchieved)]
    [InlineData(14, new[] { 12, 13 }, NodeStatus.CanAchieve)]
    [InlineData(14, new[] { 14 }, NodeStatus.Achieved)]
    public void AnEntryNeedsAllOfItsConditions(int nodeId, int[] achieved, NodeStatus status)
    {
        var card = new UserHeroCard { SkillUpgradeStatus = new() { AchievedSkillEntryIds = [.. achieved] } };
        Assert.Equal(status, ((SkillTreeNode)_tree.NodeManager.GetNode(nodeId)!).GetStatus(card));
    }
}
