namespace Quillfen.Game.Gacha;

/// <summary>The lobby as the lowest window of its stack.</summary>
public sealed class GachaWindow : WindowBase
{
    [Fill] public GachaPresenter Presenter { get; set; } = null!;
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;

    /// <summary>True once the lobby is built and has faded in.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Turns to the gacha as soon as the pages are built. One that isn't open changes nothing.</summary>
    public async Task OpenSpecifiedGacha(int gachaId)
    {
        await Until(() => Presenter.IsInitialized);
        Presenter.SetIndex(gachaId);
    }

    /// <summary>"Draw again" closes every window above the lobby and names the draw in its results.</summary>
    public override void OnEnableAction(WindowMessage message)
    {
        SoundSetter.PlaySound();
        Presenter.OnEnableAction();
        if (message.Has("gachaId"))
        {
            WindowMessage.CreateGachaTimelineWindow(SceneName, message.Read<int>("gachaId"), message.Read<int>("priceId"))
                .PublishWithOverlay();
        }
    }

    protected override void OnStarted() => SceneManager.RunStart(Object.Scene, Build).Forget();

    private async Task Build()
    {
        using var pending = PendingWork.Begin("the gacha lobby");
        SoundSetter.PlaySound();
        await Presenter.Initialization();
        await WindowUiAnimation.FadeIn();
        Messenger.Publish(new BaseBackGroundMessage(false));
        IsInitialized = true;
        LoadingOverlay.Lower();
    }
}
