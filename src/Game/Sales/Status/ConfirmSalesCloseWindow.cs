namespace Quillfen.Game.Sales;

/// <summary>Asks before a running job is called off.</summary>
public sealed class ConfirmSalesCloseWindow : WindowBase
{
    [Fill] public Text Question { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var allocationId = message.Read<int>("allocationId");
        Question.Value = GameText.Get("UI_CANCELING_OK", UserSales.FindByAllocationId(allocationId)?.Name ?? "");
        OKButton.OnTap(this, () => CancelSales(allocationId));
        OpenWindowAction().Forget();
    }

    /// <summary>Closes after a failure too: the job may have ended meanwhile, and the slots below show how it stands.</summary>
    private async Task CancelSales(int allocationId)
    {
        if (!await SalesAPIConnector.CancelSales(allocationId).WasGivenUp().EndWith(this))
        {
            SalesNotification.Cancel(allocationId);
        }

        Close();
    }
}
