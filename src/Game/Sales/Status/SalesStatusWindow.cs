using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Sales;

/// <summary>The sales slots. It is the base of the sales scene, which no message opens, and a window of an event's portal.</summary>
public sealed class SalesStatusWindow : WindowBase
{
    private Task? _opening;

    [Fill] public SalesStatusPresenter Presenter { get; set; } = null!;
    [Fill] public SalesResultTutorialPresenter TutorialPresenter { get; set; } = null!;
    [Fill] public SalesEndTutorialPresenter EndTutorialPresenter { get; set; } = null!;
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;
    [Fill] public SceneObject BackButton { get; set; } = null!;

    /// <summary>Keeps the content clear of the footer, which only the scene has.</summary>
    [Fill] public SceneObject FooterSpace { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        (BackButton.ActiveSelf, FooterSpace.ActiveSelf) = (true, false);
        if (SalesTutorial.IsFinished)
        {
            Presenter.SetFirstOpenRegionId(message.Read<List<int>?>("firstRegionIds", null) ?? []);
        }
    }

    public override Task InitializationAsync(WindowMessage message) => _opening ??= Open();

    public override void OnEnableAction(WindowMessage message) => OnEnableActionAsync().Forget();

    protected override void OnStarted()
    {
        // Over another window it is being opened by now.
        if (_opening is null)
        {
            SceneManager.RunStart(Object.Scene, () => _opening = Open()).Forget();
        }
    }

    private async Task Open()
    {
        using var pending = PendingWork.Begin("the sales slots");
        await Presenter.Draw();
        await WindowUiAnimation.FadeIn();
        LoadingOverlay.Lower();
        ContinueTutorial();
    }

    private async Task OnEnableActionAsync()
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        await Presenter.Draw();
        LoadingOverlay.Lower();
        ContinueTutorial();
    }

    /// <summary>On opening too: a part that the player quit in would otherwise come only together with the next one.</summary>
    private void ContinueTutorial()
    {
        TutorialPresenter.OnEnableAction();
        EndTutorialPresenter.OnEnableAction();
    }
}
