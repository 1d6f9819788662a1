using System.Text;

namespace Quillfen.Game.Data;

/// <summary>
/// Updates and loads the master tables: compares the server's catalog with the local one, downloads the files
/// that differ, and reads the files into their tables.
/// </summary>
public sealed partial class MasterDataLoader : WebConnector
{
    public const string MASTER_DATA_PATH_PREFIX = "datas/master/";
    public const string MASTER_DATA_VERSION_CATALOG = "MasterDataCatalog";
    public const string MASTER_DATA_REMOTE_VERSION_CATALOG = "RemoteDataCatalog";

    /// <summary>Describes the files that were fully downloaded.</summary>
    private const string LocalCatalog = MASTER_DATA_PATH_PREFIX + MASTER_DATA_VERSION_CATALOG;

    /// <summary>The server's catalog, kept here until all its files are downloaded.</summary>
    private const string RemoteCatalog = MASTER_DATA_PATH_PREFIX + MASTER_DATA_REMOTE_VERSION_CATALOG;

    private MasterDataLoader(string url)
        : base(url, null, HttpMethod.GET)
    {
    }

    /// <summary>The files to download. Fails when the server's catalog can't be fetched.</summary>
    public static async Task<MasterDataDiff> CheckUpdate()
    {
        var local = LoadLocalCatalog();
        var remote = await LoadRemoteCatalog();
        // On a worker thread, since every local file is read in full for its MD5.
        return await Workers.Run(() => MasterDataInfo.CheckUpdateMaster(remote, local));
    }

    /// <summary>The local catalog; empty when its file is missing or damaged.</summary>
    public static MasterDataInfo LoadLocalCatalog()
    {
        try
        {
            return FileOperator.Load(LocalCatalog) is { } json ? MasterDataInfo.Parse(json) : new MasterDataInfo([]);
        }
        catch (JsonException failure)
        {
            Log.Error(failure, "The local master catalog is damaged and counts as empty. file = {0}", LocalCatalog);
            return new MasterDataInfo([]);
        }
    }

    public static async Task<MasterDataInfo> LoadRemoteCatalog()
    {
        using var request = new MasterDataLoader(GetUrl(MASTER_DATA_VERSION_CATALOG));
        await request.PostRequest();
        try
        {
            using var reader = new StreamReader(request.GetResponseStream(), Encoding.UTF8);
            var json = await reader.ReadToEndAsync();
            var catalog = MasterDataInfo.Parse(json);
            SaveRemoteCatalog(json);
            return catalog;
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The server's master catalog can't be taken over. url = {0}", request.Url);
            throw;
        }
    }

    public static void SaveRemoteCatalog(string json)
    {
        Log.Info("Catalog save. file = {0}", RemoteCatalog);
        FileOperator.Save(RemoteCatalog, json, FileOperator.BackupScope.DisableBackupFile);
        Log.Info("Catalog save completed. file = {0}", RemoteCatalog);
    }

    /// <summary>Makes the server's catalog the local one. Called when every file is saved.</summary>
    public static void UpdateLocalCatalog()
    {
        try
        {
            FileOperator.Move(RemoteCatalog, LocalCatalog);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The master catalog can't be replaced. file = {0}", LocalCatalog);
            throw;
        }
    }

    /// <summary>Deletes all files, so that the next check finds every one missing.</summary>
    public static void RemoveAll() => FileOperator.RemoveDirectory(MASTER_DATA_PATH_PREFIX);

    internal static string GetUrl(string fileName) =>
        DomainInformationHolder.GameResourceUrl
        + FormattableString.Invariant($"/{MASTER_DATA_PATH_PREFIX}{VersionHolder.MasterDataVersion}/{fileName}");
}
