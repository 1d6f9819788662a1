/*
 * Waits for the server's proposals before it lists anything, because SalesRetryModel finds no
 * retriable slot until they have arrived, and later restarts the slots through that same model.
 */
namespace Quillfen.Game.Sales;

/// <summary>Lists the slots that can take their previous job again and starts them all. It stays open when that fails.</summary>
public sealed class SalesAllRetryWindow : ResizableWindow
{
    private readonly SalesRetryModel _model = new();

    [Fill] public SalesSimpleConfirmCreator Creator { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        await _model.InitRetryMembers().EndWith(this);
        var slots = _model.GetRetriableSales();
        slots.ForEach(sales => Creator.CreateSimpleConfirmBanner(sales.PrevSalesId, _model.GetMembers(sales.AllocationId)));
        // With no retriable slot the window still opens, but its button cannot be pressed.
        OKButton.Interactable = slots.Count > 0;
        OKButton.OnTap(this, RetryEmptySales);
        await OpenWindowAction();
    }

    private async Task RetryEmptySales()
    {
        using var overlay = LoadingOverlay.Raise();
        // An exception here skips Close, while the using still disposes the overlay.
        await _model.RetryAllEmptySales().EndWith(this);
        Close();
    }
}
