namespace Quillfen.Game.Startup;

/// <summary>Prepares assets and texts behind a mask, then shows the title.</summary>
public sealed class TitleInitializePresenter : Component
{
    /// <summary>The title's screen, with its presenter.</summary>
    [Fill]
    public SceneObject MainCanvas { get; set; } = null!;

    /// <summary>The moving picture behind the screen.</summary>
    [Fill]
    public SceneObject SpineTitle { get; set; } = null!;

    [Fill]
    public DontDestroyOnLoadAtTitle DontDestroy { get; set; } = null!;

    [Fill]
    public Graphic MaskImage { get; set; } = null!;

    public async Task Initialization()
    {
        ResourceLoader.UnloadAll();
        await MountDownloads();
        await TextBundle.Initialize(loadFromBuildIn: true);
        DontDestroy.Initialization();
        Object.ActiveSelf = false;
        MainCanvas.ActiveSelf = true;
        SpineTitle.ActiveSelf = true;

        // Whatever led here may have covered the screen for a step that will never end.
        Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
    }

    protected override void OnCreated()
    {
        MainCanvas.ActiveSelf = false;
        SpineTitle.ActiveSelf = false;
        MaskImage.Object.ActiveSelf = true;
        MaskImage.Alpha = 1;
    }

    protected override void OnStarted() => Start().Forget();

    private async Task Start()
    {
        await NextFrame();
        await Initialization();
    }

    // The title works with what ships with the program, so nothing that was downloaded may keep it closed.
    private static async Task MountDownloads()
    {
        try
        {
            await ResourceLoader.MountBundles();
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The downloaded assets cannot be used yet");
        }
    }
}
