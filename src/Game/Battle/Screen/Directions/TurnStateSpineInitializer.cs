namespace Quillfen.Game.Battle;

/// <summary>Starts one of two timelines by the turn, so that a resumed battle looks as far along as it is.</summary>
public sealed class TurnStateSpineInitializer : Component
{
    /// <summary>Plays from the threshold on.</summary>
    [Fill(Optional = true)] public TimelinePlayer? TrueConditionDirector { get; set; }
    [Fill(Optional = true)] public TimelinePlayer? FalseConditionDirector { get; set; }

    public int ThresholdTurn { get; set; }

    protected override void OnStarted() =>
        (BattleDataHolder.Instance.NowTurn.Value < ThresholdTurn ? FalseConditionDirector : TrueConditionDirector)?.Play();
}
