namespace Quillfen.Game.Office.OfficeStore;

/// <summary>The office's store: extensions on one tab; items, music and wallpapers on the other.</summary>
public sealed class OfficeStoreWindow : WindowBase
{
    [Fill] public OfficeProductPresenter Presenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        await FollowDays();
        DrawAnewWhenOutdated(() => Presenter.Redraw().Forget());
        await Presenter.Initialization();
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.Redraw().Forget();
}
