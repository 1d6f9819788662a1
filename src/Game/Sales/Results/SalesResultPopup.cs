/*
 * Starts its opening only after the presenter has drawn the whole result, so a drawing that fails
 * leaves the window's opening action uncalled.
 */
namespace Quillfen.Game.Sales;

/// <summary>What one finished job has brought.</summary>
public sealed class SalesResultPopup : ResizableWindow
{
    [Fill] public SalesResultPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        await Presenter.Initialization(message.Read<SalesResult>("result"));
        OpenWindowAction().Forget();
    }
}
