namespace Quillfen.Game.Data;

/// <summary>The seal levels of a hero card.</summary>
public class SealExpMaster : ExpMaster<SealExpMaster>
{
    static SealExpMaster() => MasterDataFileName = "SealExpMaster";

    public static new void Load(string json) => LoadRows(json);

    public static LevelCondition CalculateLevel(int currentTotal, int exp) =>
        CalculateLevelCondition(currentTotal + exp);

    /// <summary>The last row that begins below the total, or null.</summary>
    public static SealExpMaster? SearchHitMaster(int totalExp) => FindByStartBelow(totalExp);

    public static int GetNowLvExp(int level, int totalExp) => GetExpInLevel(level, totalExp);

    /// <summary>The experience still needed for the highest level.</summary>
    public static int GetExpRequireHighestLevel(int totalExp) => GetExpToMaxLevel(totalExp);
}
