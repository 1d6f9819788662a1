namespace Quillfen.Game.TeamEdit;

/// <summary>What a list of heroes is sorted by.</summary>
public enum HeroSortType
{
    None = 0,
    Id = 1,
    Element = 2,
    Rank = 3,
    Lv = 4,
    Role = 5,
    Date = 6,
    HP = 7,
    Atk = 8,
    Spd = 9,
    View = 10,
    Office = 11,
    GetAt = 12,
    ParallelWeaponLv = 13,
    Seal = 14,
}

/// <summary>What a list of sidekicks is sorted by.</summary>
public enum SidekickSortType
{
    None = 0,
    Id = 1,
    Rank = 2,
    Relation = 3,
    Hp = 4,
    Atk = 5,
    Spd = 6,
    View = 7,
    Office = 8,
    GetAt = 9,
    RelationLimit = 10,
    SalesBonus = 11,
}
