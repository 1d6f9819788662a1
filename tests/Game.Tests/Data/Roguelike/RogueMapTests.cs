/*
 * Checks the roguelike floor: which nodes are open, how lines and positions are worked out, which
 * events are read, and how random floors are built. Tests of a run go through Read, which joins
 * the fixed Floor to a save and a position decider in one mediator. The save's generation and
 * cleared ids then decide the state of nodes and lines. The generator test builds RogueMapData
 * directly from a list of events, and the last two tests cover the chosen characters and the end
 * of the mode.
 */
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Data;

public class RogueMapTests : GameTest
{
    // 1 leads to 2 and 3; 2 to 4 and 5; 3 to 5 and 6; and those to 7. Node 99 does not exist.
    private const string Floor = """
        {floorId: 1, events: [{eventId: 1, eventType: 1}, {eventId: 2, eventType: 2}, null], nodes: [
          {nodeId: 1, eventId: 1, nextNodeIds: [2, 3]},
          {nodeId: 2, beforeNodeIds: [1], nextNodeIds: [4, 5]}, {nodeId: 3, beforeNodeIds: [1], nextNodeIds: [5, 6, 99]},
          {nodeId: 4, beforeNodeIds: [2], nextNodeIds: [7]}, {nodeId: 5, beforeNodeIds: [2, 3], nextNodeIds: [7]},
          {nodeId: 6, beforeNodeIds: [3], nextNodeIds: [7]}, {nodeId: 7, beforeNodeIds: [4, 5, 6]}]}
        """;

    /// <summary>
    /// Candidates are the nodes at depth nowGen, and one cleared parent is enough. With 1 and 3
    /// cleared at depth 2, node 5 opens through 3 although 2 was not taken, and 4 stays shut. With
    /// 1 alone cleared, no node at depth 2 has a cleared parent. The start has no parents and is
    /// open at depth 0.
    /// </summary>
    [Theory]
    [InlineData("{}", "1")]
    [InlineData("{nowGen: 1, clearNodeIds: [1]}", "2 3")]
    [InlineData("{nowGen: 2, clearNodeIds: [1, 3]}", "5 6")]
    [InlineData("{nowGen: 2, clearNodeIds: [1]}", "")]
    [InlineData("{nowGen: 3, clearNodeIds: [1, 3, 6]}", "7")]
    public void TheNextGenerationIsOpenAboveAnyClearedParent(string saveData, string open)
    {
        var run = Read(saveData);
        Assert.Equal(open, string.Join(' ',
            run.NodeManager.Nodes.Where(node => node.GetStatus(run) == NodeStatus.CanAchieve).Select(node => node.NodeId)));
    }

    [Fact]
    public void LinesTellTheWayTakenAndTheWaysOpen()
    {
        // States come in the order of the linked ids, so node 1 answers for 2 and then 3. Node 3
        // also names 99, which gets no line.
        var run = Read("{nowGen: 2, clearNodeIds: [1, 3]}");
        Assert.Equal([LineState.UnReach, LineState.Reached], run.GetOverLineState(run.GetRogueNode(1)!));
        Assert.Equal([LineState.CanSelect, LineState.CanSelect], run.GetOverLineState(run.GetRogueNode(3)!));
        Assert.Equal([LineState.UnReach, LineState.CanSelect], run.GetUnderLineState(5));
    }

    [Fact]
    public void RowsAreCentredAboveTheStart()
    {
        // The decider starts at (5, 7) and puts rows 100 apart. Its 10 is half the gap between
        // neighbours: two nodes stand at 5 - 10 and 5 + 10, three at -15, 5 and 25.
        var run = Read("{}");
        Assert.Equal(
            [new(5, 7), new(-5, 107), new(15, 107), new(-15, 207), new(5, 207), new(25, 207), new Vector2(5, 307)],
            run.NodeManager.Nodes.Select(run.GetNodePosition));
    }

    [Fact]
    public void OnlyBattlesAreReadAndTheyAreWrittenWithTheirType()
    {
        // Of the three entries, type 2 and null are dropped. The banner address is not in the data
        // read, yet it is written.
        var written = DataJson.ToToken(Assert.Single(Read("{}").NodeManager.Events));
        Assert.Equal((1, "ui_window_quest_01"), ((int)written["eventType"]!, (string)written["bannerAddress"]!));
    }

    /// <summary>
    /// The last row has depth endGen and the middle boss half of that, so 8 puts it at depth 4.
    /// With 0 there is still a start and a boss.
    /// </summary>
    [Theory]
    [InlineData(0, "None Boss")]
    [InlineData(2, "None MiddleBoss Boss")]
    [InlineData(4, "None row MiddleBoss row Boss")]
    [InlineData(8, "None row row row MiddleBoss row row row Boss")]
    public void AGeneratedFloorHasEveryNodeOnAWayToTheBoss(int endGen, string rows)
    {
        // The kinds repeat every five ids, which gives twenty events for each value from 0 to 4.
        List<RogueEvent> events = [.. Enumerable.Range(1,
            100).Select(id => new RogueBattleEvent { EventId = id, BattleType = (BattleType)((id - 1) % 5) })];
        // Floors are drawn at random, so one alone would prove little.
        for (var floors = 0; floors < 100; floors++)
        {
            var map = new RogueMapData(1, events, endGen);
            var kinds = map.Nodes.GroupBy(node => node.GetGeneration(map),
                node => ((RogueBattleEvent)map.GetEvent(node.EventId)!).BattleType);
            // Two or three nodes with a Normal among them print as "row"; otherwise Single throws
            // unless the depth has exactly one node. Groups keep the order of first appearance, so
            // the nodes must be listed by depth.
            Assert.Equal(rows, string.Join(' ',
                kinds.Select(row => row.Count() is 2 or 3 && row.Contains(BattleType.Normal) ? "row" : row.Single().ToString())));
            Assert.Equal([map.Nodes[0]], map.Nodes.Where(node => node.BeforeNodeIds().Count == 0));
            Assert.Equal([map.Nodes[^1]], map.Nodes.Where(node => node.NextNodeIds().Count == 0));
            Assert.Distinct(map.Nodes.Select(node => node.EventId));
        }

        // Four events are refused even for endGen 0, whose floor has just two nodes.
        Assert.Throws<ArgumentException>(() => new RogueMapData(1, events[..4], endGen));
    }

    [Theory]
    [InlineData("[]", "0")]
    [InlineData("[{stockId: 101, selectCount: 0}]", "0")]
    [InlineData("[{stockId: 101, selectCount: 2}, {stockId: 102, selectCount: 1}, {stockId: 103, selectCount: 2}]", "101 103")]
    public void TheMostChosenCharacterIsAnyOfThoseAtTheTop(string counts, string candidates)
    {
        // 101 and 103 tie at 2, so a hundred draws should show both and no other. A count of 0 is
        // no choice, which leaves 0 as the answer.
        var status = Read($"{{characterStatus: {{characterStatus: {counts}}}}}").RogueSaveData.CharacterStatus;
        Assert.Equal(candidates,
            string.Join(' ', Enumerable.Range(0, 100).Select(_ => status.GetMVPCharacterStockId()).Distinct().Order()));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("2030-05-01 08:59:59", true)]
    [InlineData("2030-05-01 09:00:01", false)]
    public void TheModeEndsByJapanTime(string endAt, bool isEnded)
    {
        // Midnight UTC is 09:00 in Japan, where endAt is read. An empty end leaves the mode
        // running.
        WallClock.Instance.UpdateServerTime("2030-05-01T00:00:00+00:00");
        Assert.Equal(isEnded, DataJson.Read<RoguePlayHistory>($"{{endAt: '{endAt}'}}").IsEnded);
    }

    private static RogueDataMediator Read(string saveData) =>
        new(DataJson.Read<RogueData>($"{{mapDatas: [{Floor}], saveData: {saveData}}}"), new RogueNodePositionDecider(5, 7, 100, 10));
}
