namespace Quillfen.Game.Battle;

/// <summary>Chooses a direction's music: a battle that has got far enough, such as a resumed one, plays the second.</summary>
public sealed class BattleInitialBGMSelector : Component
{
    public string InitialBGMAddress { get; set; } = "";

    public string SwitchBGMAddress { get; set; } = "";

    /// <summary>The number of turn starts from which the second music plays.</summary>
    public int SwitchTurn { get; set; }

    protected override void OnStarted()
    {
        var turns = BattleDataHolder.Instance.StateCallTime.GetValueOrDefault(nameof(TurnStartState));
        Audio.PlayBGM(turns < SwitchTurn ? InitialBGMAddress : SwitchBGMAddress);
    }
}
