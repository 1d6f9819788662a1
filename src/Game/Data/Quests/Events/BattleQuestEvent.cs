using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Data;

/// <summary>A battle event with both teams. The rules kept as raw JSON are parsed by the battle.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class BattleQuestEvent : IQuestEvent
{
    [JsonProperty("eventType")] public EventType Type { get; set; }
    [JsonProperty("eventId")] public int EventId { get; set; }
    [JsonProperty("bgm")] public string BGM { get; set; } = "";
    [JsonProperty("winBgm")] public string WinBGM { get; set; } = "";
    [JsonProperty("background")] public string Background { get; set; } = "";
    [JsonProperty("directionCondition")] public JArray? DirectionCondition { get; set; }
    [JsonProperty("eventCondition")] public JArray? EventCondition { get; set; }
    [JsonProperty("phaseEndCondition")] public JArray? EndCondition { get; set; }
    [JsonProperty("rewards")] public List<Reward>? Rewards { get; set; }
    [JsonProperty("drops")] public List<Reward>? Drops { get; set; }
    [JsonProperty("questBonus")] public List<QuestBonusBase?>? QuestBonusBases { get; set; }
    [JsonProperty("team")] public UserBattleTeam? Team { get; set; }
    [JsonProperty("enemies")] public List<UserBattleHero>? Enemies { get; set; }
    [JsonProperty("isStockBattle")] public bool IsStockBattle { get; set; }
    [JsonProperty("canNotRetire")] public bool CanNotRetire { get; set; }
    [JsonProperty("canNotContinue")] public bool CanNotContinue { get; set; }
    [JsonProperty("canNotAuto")] public bool CanNotAuto { get; set; }
    [JsonProperty("canNotDetail")] public bool CanNotDetail { get; set; }
    [JsonProperty("canRestart")] public bool CanRestart { get; set; }

    /// <summary>The quest was cleared before; retiring and automatic play are offered then in any case.</summary>
    [JsonProperty("isCleared")] public bool IsCleared { get; set; }

    /// <summary>Null unless the battle is one of a series.</summary>
    [JsonProperty("continuousBattleInformation")]
    public ContinuousBattleInformation? ContinuousBattleInfo { get; set; }

    [JsonProperty("bossUI")] public BossUIInformation? BossUIInformation { get; set; }

    /// <summary>The server's start timestamp, sent back with the result.</summary>
    [JsonProperty("startAt")] public string StartAtStr { get; set; } = "";

    /// <summary>When the quest began, whose price and day count for the run. Null from a server that doesn't tell.</summary>
    [JsonProperty("questStartAt")] public string? QuestStartAtStr { get; set; }

    [JsonProperty("questEffects")] public List<QuestEffectStatus>? QuestEffects { get; set; }

    /// <summary>Overrides of the enemies' world positions.</summary>
    [JsonProperty("uniqueTransformPosition")] public List<BattlePosition> UniqueEnemyTransforms { get; set; } = [];

    /// <summary>Overrides of the enemies' screen positions.</summary>
    [JsonProperty("uniqueRectTransformPosition")]
    public List<BattlePosition> UniqueEnemyRectTransforms { get; set; } = [];

    /// <summary>Null outside a roguelike run.</summary>
    [JsonProperty("unexploredEntity")] public RogueBattleEntity? RogueEntity { get; set; }

    public bool IsContinuousBattle => ContinuousBattleInfo is not null;

    public void StartEvent(QuestSceneController controller) =>
        controller.SendSceneMessage(new SceneMessage("Main_QuestBattle", SceneOperation.Move, this, null));
}
