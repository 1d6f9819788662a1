/*
 * Asks first, then removes the local master data on a worker and swaps the prompt for the
 * completion message. Cancel merely hides the window, while EndGameButton quits the application,
 * so that the data is loaded anew at the next start.
 */
namespace Quillfen.Game.Startup;

/// <summary>Deletes the downloaded master data; the next start downloads all of it again.</summary>
public sealed class GameDataWindow : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Button EndGameButton { get; set; } = null!;

    /// <summary>The confirmation prompt.</summary>
    [Fill] public SceneObject BeforeWindow { get; set; } = null!;

    /// <summary>The completion message.</summary>
    [Fill] public SceneObject AfterWindow { get; set; } = null!;

    public async Task StartReloadMasterData()
    {
        // An exception here skips EndLoad and leaves the prompt showing, so the completion message
        // stands for a finished removal.
        await ReloadMasterData();
        EndLoad();
    }

    public void EndLoad() => ShowQuestion(false);

    public void EndGame() => Device.Quit();

    public void Cancel() => Object.ActiveSelf = false;

    protected override void OnCreated()
    {
        ShowQuestion(true);
        OKButton.OnTap(this, StartReloadMasterData);
        CancelButton.OnTap(this, Cancel);
        EndGameButton.OnTap(this, EndGame);
    }

    protected override void OnEnabled() => OpenWindowAction().Forget();

    private static async Task ReloadMasterData()
    {
        // Disposed when the method is left, also by an exception, and thus before EndLoad changes
        // the panels.
        using var overlay = LoadingOverlay.Raise();
        await Workers.Run(MasterDataLoader.RemoveAll);
    }

    private void ShowQuestion(bool isAsked)
    {
        BeforeWindow.ActiveSelf = isAsked;
        AfterWindow.ActiveSelf = !isAsked;
    }
}
