/*
 * Maps table names to loaders and fills the tables in memory from JSON text. LoadAll starts a Load
 * per table, LoadLocalMasterData reads the file, and DeployMasterData picks the loader;
 * DeployFolder joins at that last step. The files must already be on disk, since nothing here
 * downloads them. Of these methods, only LoadAll changes NowVersion.
 */
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Data;

// The list of master tables and the loader of each.
public partial class MasterDataLoader
{
    /// <summary>
    /// The name is also the file name, the last part of the URL and the key in the catalog, so it
    /// must match the server's. It can differ from the class, as with UnexploredSkillMaster.
    /// </summary>
    private static readonly (string Name, Action<string> Load)[] Tables =
    [
        ("CardMaster", CardMaster.Load),
        ("SkillMaster", SkillMaster.Load),
        ("SkillEffectMaster", SkillEffectMaster.Load),
        ("StatusMaster", StatusMaster.Load),
        ("SidekickMaster", SidekickMaster.Load),
        ("ItemMaster", ItemMaster.Load),
        ("QuestMaster", QuestMaster.Load),
        ("SalesMaster", SalesMaster.Load),
        ("RegionMaster", RegionMaster.Load),
        ("HeroCardExpMaster", HeroCardExpMaster.Load),
        ("ChapterMaster", ChapterMaster.Load),
        ("UserRankMaster", UserRankMaster.Load),
        ("MissionMaster", MissionMaster.Load),
        ("ShopMaster", ShopMaster.Load),
        ("CardPositionMaster", CardPositionMaster.Load),
        ("SerifMaster", SerifMaster.Load),
        ("SidekickCardExpMaster", SidekickCardExpMaster.Load),
        ("SalesSlotBuyConditionMaster", SalesSlotBuyConditionMaster.Load),
        ("LoginBonusMaster", LoginBonusMaster.Load),
        ("VoiceMaster", VoiceMaster.Load),
        ("EventMaster", EventMaster.Load),
        ("QuestIdentificationMaster", QuestIdentificationMaster.Load),
        ("PurchaseMaster", PurchaseMaster.Load),
        ("CardSkinMaster", CardSkinMaster.Load),
        ("ParallelWeaponFormMaster", ParallelWeaponFormMaster.Load),
        ("ParallelWeaponExpMaster", ParallelWeaponExpMaster.Load),
        ("SealExpMaster", SealExpMaster.Load),
        ("SealEffectMaster", SealEffectMaster.Load),
        ("OfficeProductMaster", OfficeProductMaster.Load),
        ("SidekickSalesBonusMaster", SidekickSalesBonusMaster.Load),
        ("BattleModelCustomMaster", BattleModelCustomMaster.Load),
        ("CardProfileOverrideMaster", CardProfileOverrideMaster.Load),
        ("SkillUpgradeMaster", SkillUpgradeMaster.Load),
        ("UnexploredSkillMaster", UnexploredSupportSkillMaster.Load),
        ("AffiliationOfficeMaster", AffiliationOfficeMaster.Load),
        ("SerifOverwriteMaster", SerifOverwriteMaster.Load),
    ];

    /// <summary>
    /// Must stay below Tables: static fields are initialised in textual order, and Tables would
    /// still be null here.
    /// </summary>
    public static readonly IReadOnlyList<string> MASTER_DATA_LIST = [.. Tables.Select(table => table.Name)];

    /// <summary>The master version of the tables in memory.</summary>
    public static int NowVersion { get; private set; }

    /// <summary>Reads every table from its file, each on a worker thread. Fails when any of them does.</summary>
    public static async Task LoadAll()
    {
        // ToList calls Load for all tables at once; a lazy Select would wait until WhenAll, after
        // NowVersion has changed.
        var loads = MASTER_DATA_LIST.Select(Load).ToList();
        // Responses that arrive during the load are compared with the version being loaded.
        var versionBefore = NowVersion;
        NowVersion = VersionHolder.MasterDataVersion;
        try
        {
            // WhenAll ends only when the last load has, even if an earlier one failed, so the
            // version isn't put back while loads are still running.
            await Task.WhenAll(loads);
        }
        catch
        {
            NowVersion = versionBefore;
            throw;
        }
    }

    public static Task Load(string name) => Workers.Run(() => LoadLocalMasterData(name));

    /// <summary>Reads a table from its file; without a file or rows in it the table stays as it is.</summary>
    public static void LoadLocalMasterData(string name)
    {
        var file = new FilePath(MASTER_DATA_PATH_PREFIX + name);
        Log.Info("Local Master Data Load start. file = {0}", file.GetFullPath());
        try
        {
            // Letters serve as the sign of rows, because property names contain them: "[]" has
            // none and never reaches the loader.
            if (FileOperator.Load(file) is { } json && json.Any(char.IsLetter))
            {
                DeployMasterData(name, json);
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Master data can't be loaded. file = {0}", file.GetFullPath());
            // Passed on so that the task from Load fails and LoadAll restores the version.
            throw;
        }
    }

    /// <summary>Loads every table from a folder of packed master files.</summary>
    public static void DeployFolder(string folder)
    {
        // Runs one table after another on the calling thread. A missing file throws and ends the
        // loop, and the texts skip the check for letters.
        foreach (var name in MASTER_DATA_LIST)
        {
            DeployMasterData(name, System.IO.File.ReadAllText(Path.Combine(folder, name)));
        }
    }

    public static void DeployMasterData(string name, string json)
    {
        // Without a match, Array.Find returns the default tuple, whose Load is null, so an unknown
        // name lands in the else branch. Names are case-sensitive.
        if (Array.Find(Tables, table => table.Name == name).Load is { } load)
        {
            load(json);
        }
        else
        {
            Log.Error("unknown master data type. arg = {0}", name);
        }

        Log.Info("Master Data loaded. {0}", name);
    }
}
