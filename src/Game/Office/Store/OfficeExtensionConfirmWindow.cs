/*
 * Opens the window and gives the presenter the extension stored in the message under "extension";
 * the asynchronous initialization lasts until the price bars are drawn.
 */
namespace Quillfen.Game.Office.OfficeStore;

/// <summary>Asks whether the player wants an extension.</summary>
public sealed class OfficeExtensionConfirmWindow : WindowBase
{
    [Fill] public OfficeExtensionConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task InitializationAsync(WindowMessage message) => Presenter.Initialization(message.Read<OfficeExtension>("extension"));
}
