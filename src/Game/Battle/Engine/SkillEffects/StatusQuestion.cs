namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The values that can be queried from live effects. The first ones follow the order of the parameter groups.
/// </summary>
[Flags]
public enum StatusQuestion
{
    None = 0,
    Attack = 1 << 0,
    Hp = 1 << 1,
    Agility = 1 << 2,
    View = 1 << 3,
    Defence = 1 << 4,
    SkillProb = 1 << 5,
    SkillNeedView = 1 << 6,
    BadEffectResist = 1 << 7,
    ChangeViewCoefficient = 1 << 8,
    HealDefence = 1 << 9,
    GoodEffectResist = 1 << 10,
    HealAttack = 1 << 11,
    InvokerSkillTurnExtension = 1 << 12,
    SystemEffectResist = 1 << 13,

    Hide = 1 << 14,
    HidePenetration = 1 << 15,
    Provocation = 1 << 16,
    Penetration = 1 << 17,
    TargetMark = 1 << 18,
    AllAttack = 1 << 19,
    SkillSkip = 1 << 20,
    Aggregation = 1 << 21,
    IgnoreElement = 1 << 22,
    ForceAuto = 1 << 23,
    CannotDuplicate = 1 << 24,

    /// <summary>Whether the skill with the query's index is disabled.</summary>
    DontUseSkill = 1 << 25,
}
