namespace Quillfen.Game.Startup;

/// <summary>Prepares assets and texts behind a mask, then shows the title.</summary>
public sealed class TitleInitializePresenter : Component
{
    /// <summary>The title's screen, with its presenter.</summary>
    [Fill] public SceneObject MainCanvas { get; set; } = null!;

    /// <summary>The animated artwork behind the title screen.</summary>
    [Fill] public SceneObject SpineTitle { get; set; } = null!;
    [Fill] public DontDestroyOnLoadAtTitle DontDestroy { get; set; } = null!;
    [Fill] public Graphic MaskImage { get; set; } = null!;

    public async Task Initialization()
    {
        ResourceLoader.UnloadAll();
        await MountDownloads();
        await TextBundle.Initialize(loadFromBuildIn: true);
        DontDestroy.Initialization();
        Object.ActiveSelf = false;
        MainCanvas.ActiveSelf = true;
        SpineTitle.ActiveSelf = true;

        // The previous scene may have left the loading overlay open for an operation that will never finish.
        LoadingOverlay.Lower();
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

    // The title needs only built-in assets, so a broken download must not stop it from opening.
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
