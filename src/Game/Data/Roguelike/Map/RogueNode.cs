using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A node of a floor, linked to its parents in the generation below and its children in the one above.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueNode(int nodeId, int eventId) : ITreeNode
{
    [JsonProperty("beforeNodeIds")] private readonly List<int> _beforeNodeIds = [];
    [JsonProperty("nextNodeIds")] private readonly List<int> _nextNodeIds = [];

    [JsonProperty("nodeId")] public int NodeId { get; } = nodeId;
    [JsonProperty("eventId")] public int EventId { get; } = eventId;

    public int GetNodeId() => NodeId;

    public List<int> BeforeNodeIds() => _beforeNodeIds;

    public List<int> NextNodeIds() => _nextNodeIds;

    public void AddBeforeNode(int parentId) => _beforeNodeIds.Add(parentId);

    public void AddNextNode(int childId) => _nextNodeIds.Add(childId);

    /// <summary>The steps down to the start, along each node's first parent.</summary>
    public int GetGeneration(ITreeManager manager) =>
        _beforeNodeIds is [var first, ..] && manager.GetNode(first) is { } parent ? parent.GetGeneration(manager) + 1 : 0;

    /// <summary>A node can be entered when its generation is the next one and any of its parents is cleared.</summary>
    public NodeStatus GetStatus(RogueDataMediator mediator)
    {
        var saveData = mediator.RogueSaveData;
        if (saveData.IsClear(NodeId))
        {
            return NodeStatus.Achieved;
        }

        var isLinked = _beforeNodeIds.Count == 0 || _beforeNodeIds.Exists(saveData.IsClear);
        return isLinked && GetGeneration(mediator.NodeManager) == saveData.NowGen ? NodeStatus.CanAchieve : NodeStatus.CanNotAchieved;
    }

    public string? GetIconAddress(RogueMapData mapData) => mapData.GetEvent(EventId)?.GetIconAddress();

    public string? GetFrameAddress(RogueMapData mapData) => mapData.GetEvent(EventId)?.GetFrameBaseAddress();

    public void OnClickNode() => Messenger.Publish(new RogueNodeSelectMessage(EventId, NodeId));
}

/// <summary>A node of the map was tapped, whatever its status.</summary>
public sealed record RogueNodeSelectMessage(int EventId, int NodeId);
