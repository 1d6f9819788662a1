namespace Quillfen.Resource;

// The bundles that are downloaded at the start of the game.
public static partial class ResourceLoader
{
    private const string AssetListName = "assetList.Android";

    private static readonly string BundlesFolder = AssetBundlesDir + "Android/";

    public static string AssetBundlesDir => ConstantsHolder.STORAGE_PATH + "/Assetbundle/";

    /// <summary>Fetches this version's bundle list, deletes bundles no longer listed and returns the missing ones.</summary>
    public static async Task<List<DownloadFile>> GetDownloadAssets()
    {
        var address = DomainInformationHolder.GameResourceUrl + "/" + Device.ApplicationVersion;
        using var download = new DownloadFile(address + "/" + AssetListName, AssetBundlesDir + AssetListName);
        await download.DownloadAndSave();
        return await Workers.Run(() => Compare(new AssetList(FileOperator.Load(download.SaveTo) ?? "", address)));
    }

    /// <summary>The bundles on the device.</summary>
    public static List<string> GetLocalBundles() =>
        Directory.Exists(BundlesFolder)
            ? Directory.EnumerateFiles(BundlesFolder, "*", SearchOption.AllDirectories).ToList()
            : [];

    /// <summary>Mounts every downloaded bundle that is not mounted yet, in place of those that are damaged or no longer listed.</summary>
    public static async Task MountBundles()
    {
        Assets.Current.Bundles.Where(bundle => bundle.IsDamaged || !bundle.IsOnDevice).ToList().ForEach(Assets.Current.Unmount);
        var mounted = Assets.Current.Bundles.Select(bundle => bundle.Name).ToHashSet();
        var bundles = await Workers.Run(() => GetLocalBundles()
            .Where(file => !mounted.Contains(Path.GetFileName(file)))
            .Order(StringComparer.Ordinal).Select(OpenBundle).OfType<AssetBundle>().ToList());
        bundles.ForEach(Assets.Current.Mount);
    }

    /// <summary>Deletes all downloaded asset bundles.</summary>
    public static void RemoveLocalBundles() => FileOperator.RemoveDirectory(AssetBundlesDir);

    // A bundle's name changes with its content, so an existing file is always up to date.
    private static List<DownloadFile> Compare(AssetList list)
    {
        var local = GetLocalBundles().ToHashSet();
        var listed = list.Files.ToLookup(file => Path.GetFullPath(new FilePath(file.SaveTo).GetFullPath()));
        if (!list.HasFaults)
        {
            foreach (var file in local.Where(file => !listed.Contains(file)))
            {
                FileOperator.Remove(file);
            }
        }

        return listed.Where(files => !local.Contains(files.Key)).Select(files => files.First()).ToList();
    }

    private static AssetBundle? OpenBundle(string file)
    {
        try
        {
            var bundle = AssetBundle.Open(file);
            bundle.Damaged += damage =>
            {
                Discard(file, damage);
                Messenger.Publish(new OpenDamagedDataWindow());
            };
            return bundle;
        }
        catch (Exception failure) when (failure is BundleDamagedException or JsonException)
        {
            Discard(file, failure);
            return null;
        }
    }

    // The next login finds the bundle missing and fetches it.
    private static void Discard(string file, Exception damage)
    {
        Log.Error(damage, "A bundle is damaged and will be fetched again. file = {0}", file);
        FileOperator.Remove(file);
    }
}
