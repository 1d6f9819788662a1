namespace Quillfen.Game.Battle;

/// <summary>The numbers of a combatant.</summary>
public class BattleCharacterData
{
    public int BattleId { get; set; }
    public int PositionId { get; set; }
    public int NowHp { get; set; }
    public int MaxHp { get; set; }
}
