using System.Runtime.Serialization;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A floor: nodes in generations (rows) from the start to the boss, and the events that they refer to.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueMapData : ITreeManager
{
    [JsonConstructor]
    public RogueMapData()
    {
    }

    /// <summary>Generates a random floor. The floors of a run come from the server.</summary>
    public RogueMapData(int floorId, List<RogueEvent> events, int gen)
    {
        (FloorId, Events, Gen) = (floorId, events, gen);
        Nodes = RogueMapFactory.CreateRogueNodes(gen, GetNotEmptyEvents());
    }

    [JsonProperty("floorId")] public int FloorId { get; set; }
    [JsonProperty("nodes")] public List<RogueNode> Nodes { get; set; } = [];
    [JsonProperty("events")] public List<RogueEvent> Events { get; set; } = [];

    /// <summary>The boss's generation.</summary>
    [JsonProperty("gen")] public int Gen { get; set; }

    public RogueNode? GetNode(int nodeId) => Nodes.Find(node => node.NodeId == nodeId);

    public List<ITreeNode> GetNodes() => [.. Nodes];

    public List<RogueNode> GetGenNodes(int gen) => Nodes.FindAll(node => node.GetGeneration(this) == gen);

    public RogueEvent? GetEvent(int eventId) => Events.Find(one => one.EventId == eventId);

    public List<RogueEvent> GetAllEvents() => Events;

    public List<RogueEvent> GetNotEmptyEvents() => Events.FindAll(one => one.EventId != RogueEvent.EmptyEventId);

    public RogueEvent? GetEmptyEvent() => GetEvent(RogueEvent.EmptyEventId);

    ITreeNode? ITreeManager.GetNode(int nodeId) => GetNode(nodeId);

    [OnDeserialized]
    private void LeaveOutUnknownEvents(StreamingContext context) => Events.RemoveAll(one => one is null);
}
