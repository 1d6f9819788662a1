namespace Quillfen.Catalog;

// Which language files the server offers and which of them the device has.
public partial class TextBundle
{
    public const string PATH_PREFIX = "datas/catalog/";
    public const string VERSION_CATALOG = "TextJsonCatalog";
    public const string REMOTE_VERSION_CATALOG = "RemotePropertyCatalog";
    public const string PROPERTY_SUFFIX = ".json";

    /// <summary>The catalog of the language files on the device.</summary>
    private const string LocalCatalog = PATH_PREFIX + VERSION_CATALOG;

    /// <summary>The server's catalog, kept here until all its files are downloaded.</summary>
    private const string RemoteCatalog = PATH_PREFIX + REMOTE_VERSION_CATALOG;

    public static string BaseUrl => DomainInformationHolder.GameResourceUrl;

    /// <summary>The language files to fetch, in the server's order.</summary>
    public static async Task<List<DownloadFile>> CheckUpdate() =>
        (await CheckUpdateCatalog()).Select(DownloadProperty).ToList();

    public static async Task<List<TextPropertyInfo>> CheckUpdateCatalog()
    {
        var local = LoadLocalCatalog();
        var remote = await LoadRemoteCatalog();
        // On a worker thread, since every local file is read in full for its MD5.
        return await Workers.Run(() => remote.CheckUpdateMaster(local));
    }

    /// <summary>The local catalog's entries; empty when it is missing or corrupt.</summary>
    public static IReadOnlyList<TextPropertyInfo> LoadLocalCatalog()
    {
        try
        {
            return FileOperator.Load(LocalCatalog) is { } json ? TextCatalogInfo.Parse(json).Info : [];
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            Log.Error(failure, "The local text catalog is damaged and counts as empty. file = {0}", LocalCatalog);
            return [];
        }
    }

    public static async Task<TextCatalogInfo> LoadRemoteCatalog()
    {
        using var catalog = new DownloadFile(GetCatalogURL(VERSION_CATALOG), RemoteCatalog);
        await catalog.DownloadAndSave();
        try
        {
            return TextCatalogInfo.Parse(FileOperator.Load(RemoteCatalog) ?? "");
        }
        catch (JsonException failure)
        {
            Log.Error(failure, "The server's text catalog cannot be read. url = {0}", catalog.Url);
            throw;
        }
    }

    public static void SaveRemoteCatalog(string json)
    {
        Log.Info("Catalog save. file = {0}", RemoteCatalog);
        FileOperator.Save(RemoteCatalog, json, FileOperator.BackupScope.DisableBackupFile);
        Log.Info("Catalog save completed. file = {0}", RemoteCatalog);
    }

    /// <summary>Replaces the local catalog with the downloaded one.</summary>
    public static void UpdateLocalCatalog() => FileOperator.Move(RemoteCatalog, LocalCatalog);

    /// <summary>Deletes all downloaded texts and goes back to those that ship with the program.</summary>
    public static async Task RemoveLocalCatalog()
    {
        await Workers.Run(() => FileOperator.RemoveDirectory(PATH_PREFIX));
        await Initialize(loadFromBuildIn: false);
    }

    public static string GetCatalogURL(string fileName) => BaseUrl.TrimEnd('/') + "/" + PATH_PREFIX + fileName;

    public static DownloadFile DownloadProperty(TextPropertyInfo entry) =>
        new(GetCatalogURL(entry.PropertyFileName), PATH_PREFIX + entry.PropertyFileName, entry.Size, entry.Hash);
}
