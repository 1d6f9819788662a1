using System.Globalization;

namespace Quillfen.Game.Startup;

/// <summary>Shows the download size, downloads when the player agrees, then continues the login.</summary>
public sealed class MasterDataDownloadPresenter : Component
{
    private const int Kilo = 1024;

    private static readonly string[] Units = ["B", "KB", "MB", "GB"];

    [Fill] public Button ExitButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Text DownloadSizeText { get; set; } = null!;

    /// <summary>Shows the download progress.</summary>
    [Fill] public FileDownloader DownloadWindow { get; set; } = null!;

    /// <summary>Completes when the player declines, the download fails, or the login after it returns.</summary>
    public async Task Initialization(IReadOnlyList<DownloadFile> downloadList, Func<Task> loginAction)
    {
        var size = await FileDownloader.GetDownloadSize(downloadList);
        DownloadSizeText.Value = GameText.Get("UI_DOWNLOAD_SIZE", ToReadableSize(size, 0, Kilo));
        Object.ActiveSelf = true;
        var isWanted = await Answer();
        Object.ActiveSelf = false;
        if (isWanted)
        {
            await UpdateMasterData(downloadList, loginAction);
        }
    }

    /// <param name="scale">The index of the size's unit in the list of units.</param>
    /// <param name="standard">The factor between one unit and the next.</param>
    public static string ToReadableSize(double size, int scale, int standard)
    {
        for (; scale < Units.Length - 1 && size > standard; scale++)
        {
            size /= standard;
        }

        return string.Create(CultureInfo.InvariantCulture, $"{size:0.00} {Units[scale]}");
    }

    /// <summary>False also when the title closes.</summary>
    private async Task<bool> Answer()
    {
        var accepted = OKButton.NextTap(this);
        await Task.WhenAny(accepted, ExitButton.NextTap(this));
        return accepted.IsCompletedSuccessfully;
    }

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
