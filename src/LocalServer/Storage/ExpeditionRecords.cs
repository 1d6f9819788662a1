namespace Quillfen.LocalServer.Storage;

/// <summary>The expedition that a player is on, or was on last.</summary>
public sealed class ExpeditionRun
{
    public bool IsUnderWay { get; set; }
    public List<MapNode> Map { get; set; } = [];
    public Journey Journey { get; set; } = new();

    /// <summary>The battle as it was announced, so that a player who comes back finds the same one.</summary>
    public JObject? Battle { get; set; }

    public int TotalScore { get; set; }
    public int HighScore { get; set; }
}

/// <summary>A place of the map. Its neighbours lie one stop before and one behind.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class MapNode
{
    public int NodeId { get; set; }
    public int EventId { get; set; }
    public List<int> BeforeNodeIds { get; set; } = [];
    public List<int> NextNodeIds { get; set; } = [];
}

/// <summary>How far an expedition has come, as the game knows it.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Journey
{
    public int NowFloorId { get; set; } = 1;
    public int NowNodeId { get; set; } = 1;

    /// <summary>The stop that can be entered next.</summary>
    public int NowGen { get; set; } = 1;

    /// <summary>The skills won on the way.</summary>
    public List<int> ObserverSkillIds { get; set; } = [];
    public Team Team { get; set; } = new();
    public CharacterCounts CharacterStatus { get; set; } = new();
    public List<int> ClearNodeIds { get; set; } = [];
    public JourneyProgress Progress { get; set; }
}

public enum JourneyProgress
{
    None,
    Battle,
    SelectMap,
}

/// <summary>How often each character has fought.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class CharacterCounts
{
    public List<CharacterCount> CharacterStatus { get; set; } = [];
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class CharacterCount
{
    public int StockId { get; set; }
    public int SelectCount { get; set; }
}
