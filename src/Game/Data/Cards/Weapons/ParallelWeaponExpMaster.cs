namespace Quillfen.Game.Data;

/// <summary>The levels of a hero's parallel weapon.</summary>
public class ParallelWeaponExpMaster : ExpMaster<ParallelWeaponExpMaster>
{
    static ParallelWeaponExpMaster() => MasterDataFileName = "ParallelWeaponExpMaster";

    public static new void Load(string json) => LoadRows(json);

    public static LevelCondition CalculateLevel(UserParallelWeapon weapon, int exp) =>
        CalculateLevelCondition(weapon.TotalExp + exp);

    /// <summary>The last row that begins below the total, or null.</summary>
    public static ParallelWeaponExpMaster? SearchHitMaster(int totalExp) => FindByStartBelow(totalExp);

    public static int GetNowLvExp(UserParallelWeapon weapon) => GetExpInLevel(weapon.Level, weapon.TotalExp);

    /// <summary>The experience still needed for a level; 0 for one that is reached.</summary>
    public static int GetExpToLevel(UserParallelWeapon weapon, int level) => Math.Max(0, -GetExpInLevel(level, weapon.TotalExp));

    /// <summary>The experience still needed for the highest level.</summary>
    public static int GetExpRequireHighestLevel(UserParallelWeapon weapon) => GetExpToMaxLevel(weapon.TotalExp);
}
