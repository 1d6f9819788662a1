namespace Quillfen.Game.Event.Roguelike;

/// <summary>The progress of a roguelike run. The map and its windows share one instance and edit it in place.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueSaveData
{
    /// <summary>The boss's generation.</summary>
    public const int LastGen = 8;

    [JsonProperty("nowFloorId")] public int NowFloorId { get; set; } = 1;

    /// <summary>The node that the player entered last.</summary>
    [JsonProperty("nowNodeId")] public int NowNodeId { get; set; } = 1;

    /// <summary>The generation (row of the map) that the player may enter next.</summary>
    [JsonProperty("nowGen")] public int NowGen { get; set; }

    /// <summary>The support skills won so far.</summary>
    [JsonProperty("observerSkillIds")] public List<int> ObserverSkillIds { get; set; } = [];
    [JsonProperty("team")] public RogueTeam? Team { get; set; }
    [JsonProperty("characterStatus")] public RogueCharacterStatus CharacterStatus { get; set; } = new();
    [JsonProperty("clearNodeIds")] public List<int> ClearNodeIds { get; set; } = [];
    [JsonProperty("progress")] public RogueProgress Progress { get; set; }

    /// <summary>A battle was asked for. If the map is still open, that was given up, but the server may have begun it.</summary>
    public bool IsProgressInDoubt { get; set; }

    /// <summary>False once the team has been dissolved. The server begins no battle then.</summary>
    public bool HasFighters => Team is { GetWithoutSupportTeamCount: > 0 };

    public bool IsFinished => NowGen > LastGen;

    public bool CanFindRareSkill =>
        UnexploredSupportSkillMaster.GetAllSkills().Any(skill => skill.IsRare && !ObserverSkillIds.Contains(skill.BaseSkillId));

    public void SetNowNodeId(int nodeId) => NowNodeId = nodeId;

    public void SetNowGen(int gen) => NowGen = gen;

    public void PlusNowGen() => NowGen++;

    public void SetProgress(RogueProgress progress) => Progress = progress;

    public bool IsClear(int nodeId) => ClearNodeIds.Contains(nodeId);

    public void SetClear(int nodeId)
    {
        if (!IsClear(nodeId))
        {
            ClearNodeIds.Add(nodeId);
        }
    }
}

public enum RogueProgress
{
    None = 0,

    /// <summary>The battle of the current node has been started and not ended.</summary>
    Battle = 1,
    SelectMap = 2,
}
