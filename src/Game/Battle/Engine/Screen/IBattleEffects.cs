namespace Quillfen.Game.Battle;

public enum EffectType
{
    Damage = 0,
    Heal = 1,
    PowerUp = 2,
    PowerDown = 3,
    DotDamage = 4,
    MoreTurn = 5,
}

/// <summary>The short particle effects over the combatants.</summary>
public interface IBattleEffects
{
    void PlayEffect(EffectType type, BattleCharacterData over);

    /// <summary>Marks an extra action; shown when the order is decided next.</summary>
    void AddMoreTurnEffect(BattleCharacterData over);

    void PlayMoreTurnEffect();

    /// <summary>Shows whose turn it is.</summary>
    void EmitTurnEffect(BattleCharacter character);

    void TurnEffectOff();
}
