using Quillfen.Game.Event.Roguelike;

namespace Quillfen.LocalServer.Storage;

/// <summary>The player's current or last roguelike run.</summary>
[JsonConverter(typeof(RunConverter<RoguelikeRun>))]
public sealed class RoguelikeRun : IRun
{
    public bool IsUnderWay { get; set; }
    public List<RogueNode> Map { get; set; } = [];

    // Save files hold it under this key.
    [JsonProperty("Journey")] public RoguelikeSaveData SaveData { get; set; } = new();

    /// <summary>The battle as sent to the client, so that a resumed run gets the same one.</summary>
    public BattleQuestEvent? Battle { get; set; }

    public int TotalScore { get; set; }
    public int HighScore { get; set; }

    /// <summary>The day on which the last boss was beaten for its presents, in Japan time.</summary>
    public DateOnly LastSouvenirs { get; set; }

    /// <summary>Without a map it ends, and the scores stay.</summary>
    public void BreakOff() => Map = [];
}

/// <summary>The progress of a run, in the client's format.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class RoguelikeSaveData
{
    public int NowFloorId { get; set; } = 1;
    public int NowNodeId { get; set; } = 1;

    /// <summary>The stop that can be entered next.</summary>
    public int NowGen { get; set; } = 1;

    /// <summary>The skills won on the way.</summary>
    public List<int> ObserverSkillIds { get; set; } = [];
    public Team Team { get; set; } = new();
    public RogueCharacterStatus CharacterStatus { get; set; } = new();
    public List<int> ClearNodeIds { get; set; } = [];
    public RogueProgress Progress { get; set; }
}
