using Quillfen.Game.Data;

namespace Quillfen.Game.Battle;

/// <summary>A combatant.</summary>
public class BattleCharacter(UserBattleHero battleHero)
{
    public UserBattleHero BattleHero { get; } = battleHero;
}
