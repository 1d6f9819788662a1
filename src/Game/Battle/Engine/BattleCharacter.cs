/*
 * Joins a hero to its battle numbers and passes the ids through from Data.
 */
namespace Quillfen.Game.Battle;

/// <summary>A combatant.</summary>
public class BattleCharacter(UserBattleHero battleHero)
{
    public UserBattleHero BattleHero { get; } = battleHero;
    public BattleCharacterData Data { get; init; } = new();
    public int BattleId => Data.BattleId;
    public int PositionId => Data.PositionId;
}
