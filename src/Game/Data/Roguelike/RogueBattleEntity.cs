namespace Quillfen.Game.Event.Roguelike;

/// <summary>The roguelike data that a battle of a run needs.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueBattleEntity
{
    [JsonProperty("questName")] public string QuestName { get; set; } = "";
    [JsonProperty("questSubNameKey")] public string QuestSubNameKey { get; set; } = "";

    /// <summary>The run's progress as the battle started.</summary>
    [JsonProperty("unexploredSaveData")] public RogueSaveData RogueSaveData { get; set; } = new();

    public string QuestSubName => GameText.Get(QuestSubNameKey);
    public int NowNodeId => RogueSaveData.NowNodeId;
    public int NowFloorId => RogueSaveData.NowFloorId;
    public List<int> ObserverSkillIds => RogueSaveData.ObserverSkillIds;

    public JObject ToJObject() => (JObject)DataJson.ToToken(this);
}
