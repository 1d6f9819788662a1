using System.Globalization;

namespace Quillfen.Game.Startup;

/// <summary>Tells how much there is to fetch, fetches it when the player agrees, and goes on with the login.</summary>
public sealed class MasterDataDownloadPresenter : Component
{
    private const int Kilo = 1024;

    private static readonly string[] Units = ["B", "KB", "MB", "GB"];

    [Fill]
    public Button ExitButton { get; set; } = null!;

    [Fill]
    public Button OKButton { get; set; } = null!;

    [Fill]
    public Text DownloadSizeText { get; set; } = null!;

    /// <summary>Shows how far the download has come.</summary>
    [Fill]
    public FileDownloader DownloadWindow { get; set; } = null!;

    /// <summary>Ends when the player has left, the download has failed, or the login after it has returned.</summary>
    public async Task Initialization(IReadOnlyList<DownloadFile> downloadList, Func<Task> loginAction)
    {
        var size = await FileDownloader.GetDownloadSize(downloadList);
        DownloadSizeText.Value = string.Format(
            CultureInfo.InvariantCulture, TextBundle.Instance.GetText("UI_DOWNLOAD_SIZE"), ToReadableSize(size, 0, Kilo));
        Object.ActiveSelf = true;
        var isWanted = await Answer();
        Object.ActiveSelf = false;
        if (isWanted)
        {
            await UpdateMasterData(downloadList, loginAction);
        }
    }

    /// <param name="scale">The unit that the size is given in, as its place in the list.</param>
    /// <param name="standard">How many of one unit make the next.</param>
    public static string ToReadableSize(double size, int scale, int standard)
    {
        for (; scale < Units.Length - 1 && size > standard; scale++)
        {
            size /= standard;
        }

        return string.Create(CultureInfo.InvariantCulture, $"{size:0.00} {Units[scale]}");
    }

    /// <summary>False also when the title closes.</summary>
    private Task<bool> Answer() => OKButton.OnClickAsObservable().Select(_ => true)
        .Merge(ExitButton.OnClickAsObservable().Select(_ => false)).FirstOrDefaultAsync();

    private async Task UpdateMasterData(IReadOnlyList<DownloadFile> downloadList, Func<Task> loginAction)
    {
        DownloadWindow.Object.ActiveSelf = true;
        try
        {
            await DownloadWindow.DownloadAndSave(downloadList);
            MasterDataLoader.UpdateLocalCatalog();
        }
        finally
        {
            DownloadWindow.Object.ActiveSelf = false;
        }

        await loginAction();
    }
}
