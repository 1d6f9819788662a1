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

public static class ResourceObjectTypeExtension
{
    /// <summary>Whether the tables have the card or item. An update of the game may have taken it away.</summary>
    public static bool HasObject(this ResourceObjectType type, int objectId) => type switch
    {
        ResourceObjectType.HeroCard or ResourceObjectType.SealExp => CardMaster.Find(objectId) is not null,
        ResourceObjectType.SidekickCard => SidekickMaster.Find(objectId) is not null,
        ResourceObjectType.Item => ItemMaster.Find(objectId) is not null,
        _ => true,
    };
}
