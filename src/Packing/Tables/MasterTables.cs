/*
 * Fixes which tables a finished set must hold and in which JSON shape: an array for the names in
 * Lists, an object for the other names. Complete goes through Names and asks the set for each
 * table in its shape.
 */
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The tables that the game loads, by their file names.</summary>
internal static class MasterTables
{
    /// <summary>
    /// Must stay above Names: static fields are set in the order they are written, and Names
    /// spreads this one into itself.
    /// </summary>
    private static readonly string[] Lists =
        ["ParallelWeaponFormMaster", "ParallelWeaponExpMaster", "SealExpMaster", "SealEffectMaster"];

    public static readonly string[] Names =
    [
        "CardMaster", "SkillMaster", "SkillEffectMaster", "StatusMaster", "SidekickMaster", "ItemMaster", "QuestMaster",
        "SalesMaster", "RegionMaster", "HeroCardExpMaster", "ChapterMaster", "UserRankMaster", "MissionMaster",
        "ShopMaster",
        "CardPositionMaster", "SerifMaster", "SidekickCardExpMaster", "SalesSlotBuyConditionMaster", "LoginBonusMaster",
        "VoiceMaster", "EventMaster", "QuestIdentificationMaster", "PurchaseMaster", "CardSkinMaster", .. Lists,
        "OfficeProductMaster", "SidekickSalesBonusMaster", "BattleModelCustomMaster", "CardProfileOverrideMaster",
        "SkillUpgradeMaster", "UnexploredSkillMaster", "AffiliationOfficeMaster", "SerifOverwriteMaster",
    ];

    /// <summary>Makes sure that every table is there, also one without rows.</summary>
    public static void Complete(TableSet tables)
    {
        foreach (var name in Names)
        {
            // The shape asked for here has to match the one that the code filling the table uses.
            if (Lists.Contains(name))
            {
                tables.Table<JArray>(name);
            }
            else
            {
                tables.Table<JObject>(name);
            }
        }
    }
}
