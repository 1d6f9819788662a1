using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Character;

/// <summary>Which value the line under a card's icon shows.</summary>
public enum IconInfoType
{
    None = 0,
    Lv = 1,
    Rank = 2,
    Role = 3,
    Hp = 4,
    Atk = 5,
    Spd = 6,
    View = 7,
    GetAt = 8,
    ParallelWeapon = 9,
    RelationLimit = 10,
    Seal = 11,
    SalesBonus = 12,
    Office = 13,
}

public static class IconInfo
{
    /// <summary>Defaults to the level when the list has no sort.</summary>
    public static IconInfoType GetInfoType(IIconInfoSort? sort) => sort?.IconInfoType ?? IconInfoType.Lv;
}
