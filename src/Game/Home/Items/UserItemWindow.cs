namespace Quillfen.Game.Option;

/// <summary>The item list.</summary>
public sealed class UserItemWindow : WindowBase
{
    [Fill] public UserItemPresenter UserItemPresenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        using var overlay = LoadingOverlay.Raise();
        // Screens that have asked for items which the player never had leave placeholders.
        await UserItemPresenter.Initialization(UserItem.GetAllValues().FindAll(item => !item.IsPlaceholder));
    }

    public override void OnEnableAction(WindowMessage message) => UserItemPresenter.Redraw(UserItem.GetAllValues());
}
