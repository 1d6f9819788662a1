namespace Quillfen.Game.Event.Roguelike;

/// <summary>What lies at a node: how it looks on the map, and what happens when the player enters it.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(RogueEventJsonConverter))]
public abstract class RogueEvent
{
    /// <summary>The event of a floor's start node.</summary>
    public const int EmptyEventId = 1;

    [JsonProperty("eventId")] public int EventId { get; set; }
    [JsonProperty("iconAddress")] public string IconAddress { get; set; } = "";
    [JsonProperty("mapFrameBaseAddress")] public string MapFrameBaseAddress { get; set; } = "";

    /// <summary>A text key.</summary>
    [JsonProperty("description")] public string Description { get; set; } = "";
    [JsonProperty("eventType")] public abstract RogueEventType EventType { get; }

    public virtual string GetIconAddress() => IconAddress;

    public abstract string GetEventName();

    public abstract string GetDescription();

    public virtual string GetFrameBaseAddress() => MapFrameBaseAddress;

    public abstract void Execute(RogueDataMediator mediator);
}

public enum RogueEventType
{
    None = 0,
    Battle = 1,
}

/// <summary>Battles are the only events that the server sends.</summary>
public sealed class RogueEventJsonConverter() : FamilyConverter<RogueEvent>(Classes, "eventType")
{
    private static readonly Dictionary<string, Type> Classes = new() { [RogueEventType.Battle.ToString("D")] = typeof(RogueBattleEvent) };
}

/// <summary>The event of the current node has ended without a battle.</summary>
public sealed record RogueEventEndMessage;
