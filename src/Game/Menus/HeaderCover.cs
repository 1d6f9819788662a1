namespace Quillfen.Game.Menu;

/// <summary>Takes the header away while its object is shown, so that no tap on a celebration opens the shop.</summary>
public sealed class HeaderCover : Component
{
    protected override void OnEnabled() => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, false));

    protected override void OnDisabled() => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, true));
}
