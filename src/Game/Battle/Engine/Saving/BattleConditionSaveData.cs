/*
 * Copies the battle-wide values out of the running battle when a BattleSaveData is built from it.
 * On loading, the JSON reader starts from the empty constructor and fills the private setters.
 */
namespace Quillfen.Game.Battle;

/// <summary>The saved battle-wide state.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleConditionSaveData
{
    [JsonConstructor]
    public BattleConditionSaveData()
    {
    }

    public BattleConditionSaveData(BattleDataHolder battle)
    {
        Turn = battle.NowTurn.CurrentValue;
        View = battle.GetNowView();
        Combo = battle.ComboModel.NowCombo.CurrentValue;
        StartEnemyCount = battle.StartEnemyCount;
        // Assigned without copying here; SuspendFile.Write builds and serialises it in one call.
        StateCallTime = battle.StateCallTime;
    }

    [JsonProperty("turn")] public int Turn { get; private set; }
    [JsonProperty("view")] public int View { get; private set; }
    [JsonProperty("combo")] public int Combo { get; private set; }
    [JsonProperty("startEnemyCount")] public int StartEnemyCount { get; private set; }
    [JsonProperty("stateCallTime")] public Dictionary<string, int> StateCallTime { get; private set; } = [];
}
