namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The moment at which a combatant asks its effects to act.</summary>
public enum EffectTiming
{
    OnTurnStart = 0,
    OnTurnEnd = 1,

    /// <summary>The holder has acted and dealt damage.</summary>
    Attacked = 2,

    /// <summary>The holder has taken damage.</summary>
    Defenced = 3,

    /// <summary>An immediate effect has reached its receiver.</summary>
    Receive = 4,

    /// <summary>New statuses have been added to the holder.</summary>
    Status = 5,

    AfterSkill = 6,
    OnActionStart = 7,

    /// <summary>The holder's skill takes effect with its first hit.</summary>
    BeforeSkill = 8,

    /// <summary>The effect itself is about to be removed.</summary>
    StatusRemove = 9,

    /// <summary>The holder has been healed.</summary>
    HealDefenced = 10,

    /// <summary>The hit of an immediate effect lands.</summary>
    DamageCalculation = 11,

    AfterTurnEnd = 12,

    /// <summary>The holder pays with the View it has in stock.</summary>
    UseStockView = 13,

    Buffed = 14,
}
