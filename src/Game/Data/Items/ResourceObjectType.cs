namespace Quillfen.Game.Data;

/// <summary>What a reward grants or a price takes.</summary>
public enum ResourceObjectType
{
    None = 0,
    HeroCard = 1,
    SidekickCard = 2,
    Item = 3,
    Stamina = 4,
    PlayerExp = 5,
    CardExp = 6,
    RelationExp = 7,
    ParallelWeaponProficiency = 8,
    SealExp = 9,
    SkillUpgrade = 10,
    RoguelikeTiredness = 11,
    RoguelikeExp = 12,
    RoguelikeSkill = 13,
    RoguelikeCurrency = 14,
}
