using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Answers what the map's views ask about a run. Links to nodes that are not on the floor are skipped.</summary>
public sealed class RogueDataMediator(RogueData rogueData, RogueNodePositionDecider decider)
{
    public RogueData RogueData { get; set; } = rogueData;
    public RogueNodePositionDecider Decider { get; set; } = decider;

    /// <summary>The floor shown: always the run's first.</summary>
    public RogueMapData NodeManager => RogueData.MapDatas[0];

    public RogueSaveData RogueSaveData => RogueData.SaveData ?? throw new InvalidDataException("The run has no save data");

    public RogueNode? GetRogueNode(int nodeId) => NodeManager.GetNode(nodeId);

    public RogueNode? GetNowRogueNode() => GetRogueNode(RogueSaveData.NowNodeId);

    public IEnumerable<RogueNode> GetRogueNodes(IEnumerable<int> nodeIds) => nodeIds.Select(GetRogueNode).OfType<RogueNode>();

    public RogueBattleEvent? GetRogueBattleEvent(int nodeId) =>
        GetRogueNode(nodeId) is { } node ? NodeManager.GetEvent(node.EventId) as RogueBattleEvent : null;

    public BattleType GetBattleType(RogueNode node) => GetRogueBattleEvent(node.NodeId)?.BattleType ?? BattleType.None;

    public LineState GetLineState(RogueNode parent, RogueNode child) =>
        LineStateUtility.GetLineState(parent.GetStatus(this), child.GetStatus(this));

    public List<LineState> GetUnderLineState(int nodeId) => GetRogueNode(nodeId) is { } node ? GetUnderLineState(node) : [];

    /// <summary>The lines that arrive from the node's parents.</summary>
    public List<LineState> GetUnderLineState(RogueNode nowNode) =>
        [.. GetRogueNodes(nowNode.BeforeNodeIds()).Select(parent => GetLineState(parent, nowNode))];

    /// <summary>The lines that leave for the node's children.</summary>
    public List<LineState> GetOverLineState(RogueNode nowNode) =>
        [.. GetRogueNodes(nowNode.NextNodeIds()).Select(child => GetLineState(nowNode, child))];

    public int GetMaxGen() => NodeManager.Nodes.Max(node => node.GetGeneration(NodeManager));

    public RogueNode GetMaxGenNode() => NodeManager.GetGenNodes(GetMaxGen())[0];

    public Vector2 GetNodePosition(RogueNode node) => Decider.GetPosition(node, NodeManager);

    public Vector2 GetMaxGenPosition() => GetNodePosition(GetMaxGenNode());
}
