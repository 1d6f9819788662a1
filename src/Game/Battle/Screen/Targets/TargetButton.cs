namespace Quillfen.Game.Battle;

/// <summary>A button that stands for a combatant.</summary>
public sealed class TargetButton : Button
{
    public int BattleId { get; private set; }

    public void SetBattleId(int battleId) => BattleId = battleId;
}
