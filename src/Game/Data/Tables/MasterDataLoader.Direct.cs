namespace Quillfen.Game.Data;

// Fetches master files one by one, without the download screen. It changes neither the tables nor the catalogs.
public sealed partial class MasterDataLoader
{
    private const int DirectTries = 10;
    private const double SecondsBetweenTries = 1;

    /// <summary>Fetches the files of the diff; without one, those that a new check finds.</summary>
    public static async Task Update(MasterDataDiff? diff = null)
    {
        diff ??= await CheckUpdate();
        await Task.WhenAll(diff.UpdateMasterData.Select(entry => Reload(entry.MasterName)));
    }

    public static Task ReloadAll() => Task.WhenAll(MASTER_DATA_LIST.Select(Reload));

    public static Task Reload(string name) => LoadRemoteMasterData(name);

    /// <summary>Logs every failed try; after the last one the local file stays as it was.</summary>
    public static async Task LoadRemoteMasterData(string name)
    {
        for (var tries = 0; tries < DirectTries && !await TryFetch(MASTER_DATA_PATH_PREFIX + name); tries++)
        {
            await Frames.Delay(SecondsBetweenTries);
        }
    }

    private static async Task<bool> TryFetch(string path)
    {
        using var request = new MasterDataLoader($"{DomainInformationHolder.GameResourceUrl}/{path}") { RetryCount = NO_RETRY };
        try
        {
            await request.PostRequest();
            var content = request.GetResponseStream();
            return await Workers.Run(() => FileOperator.Save(path, content, FileOperator.BackupScope.DisableBackupFile));
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Warning("A master file can't be fetched. file = {0}, reason = {1}", path, failure.Message);
            return false;
        }
    }
}
