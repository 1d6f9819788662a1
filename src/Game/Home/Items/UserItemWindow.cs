namespace Quillfen.Game.Option;

/// <summary>The item list.</summary>
public sealed class UserItemWindow : WindowBase
{
    [Fill] public UserItemPresenter UserItemPresenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        using var overlay = LoadingOverlay.Raise();
        await UserItemPresenter.Initialization(UserItem.GetAllValues());
    }

    public override void OnEnableAction(WindowMessage message) => UserItemPresenter.Redraw(UserItem.GetAllValues());
}
