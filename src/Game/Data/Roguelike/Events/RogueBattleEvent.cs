namespace Quillfen.Game.Event.Roguelike;

/// <summary>The battle at a node of the map.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class RogueBattleEvent : RogueEvent
{
    private const int EliteLevels = 5;

    // From generation 1 on.
    private static readonly int[] EnemyLevels = [40, 40, 40, 50, 50, 55, 60, 70];

    /// <summary>Names the battle to the server.</summary>
    [JsonProperty("battleEventId")] public int BattleEventId { get; set; }
    [JsonProperty("battleType")] public BattleType BattleType { get; set; }
    [JsonProperty("enemies")] public List<QuestInfoEnemy> Enemies { get; set; } = [];
    [JsonProperty("questName")] public string QuestName { get; set; } = "";

    /// <summary>A text key.</summary>
    [JsonProperty("questSubName")] public string QuestSubName { get; set; } = "";
    [JsonProperty("bannerAddress")] public string BannerResourceName => "ui_window_quest_01";

    public override RogueEventType EventType => RogueEventType.Battle;

    public static int GetEnemyLevel(int gen, BattleType type) =>
        EnemyLevels.ElementAtOrDefault(gen - 1) + (type == BattleType.Elite ? EliteLevels : 0);

    public string GetFirstEnemyIconAddress() =>
        Enemies.FirstOrDefault()?.GetIconFilename() is { Length: > 0 } icon ? icon : GetIconAddress();

    public override string GetEventName() => GameText.Get(QuestSubName);

    public override string GetDescription() => GameText.Get(Description);

    /// <summary>What winning brings beyond the usual; empty for an ordinary battle, and where the run has found all rare skills.</summary>
    public string GetSpecialReward(RogueSaveData saveData) => BattleType switch
    {
        BattleType.Elite or BattleType.MiddleBoss when saveData.CanFindRareSkill => GameText.Get("UI_ROGUE_RARE_SKILLS"),
        BattleType.Boss => GameText.Get("UI_ROGUE_SOUVENIRS"),
        _ => "",
    };

    public override void Execute(RogueDataMediator mediator) =>
        RogueWindowMessage.CreateRoguelikeTeamEditMessage(RogueSceneEndModel.MapScene, mediator.RogueSaveData, this).Publish();
}

public enum BattleType
{
    None = 0,
    Normal = 1,
    Elite = 2,
    MiddleBoss = 3,
    Boss = 4,
}
