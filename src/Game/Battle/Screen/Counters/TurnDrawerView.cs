/*
 * Subscribes at its start to the battle's turn number and writes each value as a plain integer.
 */
namespace Quillfen.Game.Battle;

/// <summary>The number of the turn.</summary>
public sealed class TurnDrawerView : Component
{
    [Fill] public Text TurnValueText { get; set; } = null!;

    protected override void OnStarted() =>
        BattleDataHolder.Instance.NowTurn.Subscribe(turn => TurnValueText.SetNumber(turn, "D")).AddTo(this);
}
