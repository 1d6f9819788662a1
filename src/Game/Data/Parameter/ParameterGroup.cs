namespace Quillfen.Game.Data.Parameter;

/// <summary>What a modifier node changes.</summary>
public enum ParameterGroup
{
    Attack = 0,
    Hp = 1,
    Agility = 2,
    View = 3,
    Defence = 4,
    SkillProb = 5,
    SkillNeedView = 6,
    BadEffectResist = 7,
    ChangeViewCoefficient = 8,
    HealDefence = 9,
    GoodEffectResist = 10,
    HealAttack = 11,
    InvokerSkillTurnExtension = 12,
    SystemEffectResist = 13,
}

public enum EffectParameterType
{
    /// <summary>A buff or debuff that runs out.</summary>
    FadeEffect = 0,

    /// <summary>A passive effect.</summary>
    Persistence = 1,
}

public enum EffectValueType
{
    Percent = 0,
    FixedValue = 1,
}
