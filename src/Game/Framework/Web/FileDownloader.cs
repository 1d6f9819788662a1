/*
 * Downloads a batch of files side by side and shows their combined progress as a percentage and a
 * bar. DownloadAndSave first awaits the total size, then Initialize stores the batch and starts
 * listening for the player's answers, and only then do the transfers start. Meanwhile OnFrame adds
 * up the received bytes and redraws. An answer of Cancel or GoTitle is passed on to the files of
 * the batch.
 */
using System.Globalization;

namespace Quillfen.Game.Framework;

/// <summary>Downloads a list of files and shows the progress.</summary>
public sealed class FileDownloader : Component
{
    /// <summary>
    /// Holds one subscription at a time: assigning the next batch's disposes the previous one, so
    /// handlers don't pile up.
    /// </summary>
    private readonly SerialDisposable _watching = new();
    private DownloadFile[] _files = [];

    [Fill] public Text Percent { get; set; } = null!;
    [Fill] public Gauge ProgressBar { get; set; } = null!;

    /// <summary>Bytes.</summary>
    public long TotalDownloadSize { get; private set; }

    public long NowDownloadSize { get; private set; }

    /// <summary>Everything that has changed on the server: master data, assets, then texts.</summary>
    public static async Task<List<DownloadFile>> GetDownloadList() =>
    [
        .. (await MasterDataLoader.CheckUpdate()).ConvertDownloadFiles(),
        .. await ResourceLoader.GetDownloadAssets(),
        .. await TextBundle.CheckUpdate(),
    ];

    /// <summary>In bytes; unknown sizes are requested from the server.</summary>
    public static async Task<long> GetDownloadSize(IEnumerable<DownloadFile> files) =>
        (await Task.WhenAll(files.Select(file => file.GetSizeAsync()))).Where(size => size > 0).Sum();

    /// <summary>Completes when every file is saved and verified.</summary>
    /// <exception cref="OperationCanceledException">The player cancelled; at least one file is missing.</exception>
    public async Task DownloadAndSave(IReadOnlyList<DownloadFile> list)
    {
        try
        {
            Initialize(list, await GetDownloadSize(list));
            // WhenAll waits for all files even after one has failed, so the disposal below never
            // hits a running download.
            await Task.WhenAll(list.Select(file => file.DownloadAndSave()));
            Log.Info("download complete.");
        }
        finally
        {
            foreach (var file in list)
            {
                file.Dispose();
            }
        }
    }

    protected override void OnCreated() => _watching.AddTo(this);

    protected override void OnFrame() => CalcPercentage();

    private void Initialize(IReadOnlyList<DownloadFile> list, long totalSize)
    {
        _files = [.. list];
        TotalDownloadSize = totalSize;
        NowDownloadSize = 0;
        Show(0);
        _watching.Disposable = Messenger.Receive<WebErrorMessage>()
            .Where(answer => answer.Operation is WebOperation.Cancel or WebOperation.GoTitle)
            .Subscribe(_ => GiveUp());
    }

    private void GiveUp()
    {
        foreach (var file in _files)
        {
            // Stops waiting and further attempts; a transfer in progress still runs to its end.
            file.Cancel();
        }
    }

    private void CalcPercentage()
    {
        // Without a known size there is nothing to divide by, so the display stays at 0.00%.
        if (TotalDownloadSize == 0)
        {
            return;
        }

        var size = 0L;
        foreach (var file in _files)
        {
            size += file.DownloadedSize;
        }

        if (size == NowDownloadSize)
        {
            return;
        }

        NowDownloadSize = size;
        // The cast prevents integer division: 50 of 200 bytes give 0.25, shown as 25.00%.
        Show((float)size / TotalDownloadSize);
    }

    private void Show(float part)
    {
        Percent.Value = string.Format(CultureInfo.InvariantCulture, "{0:F2}%", part * 100);
        ProgressBar.Value = part;
    }
}
