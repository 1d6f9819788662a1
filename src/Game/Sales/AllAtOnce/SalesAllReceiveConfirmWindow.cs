namespace Quillfen.Game.Sales;

/// <summary>Lists the jobs that are over and receives them all. The window of their results closes this one with itself.</summary>
public sealed class SalesAllReceiveConfirmWindow : ResizableWindow
{
    private readonly EndSalesModel _model = new();

    [Fill] public SalesSimpleConfirmCreator Creator { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        foreach (var sales in _model.GetEndSales())
        {
            Creator.CreateSimpleConfirmBanner(sales.SalesId, sales.GetNowMembers());
        }

        OKButton.Interactable = _model.GetEndSales().Count > 0;
        OKButton.OnTap(this, ReceiveAll);
        OpenWindowAction().Forget();
    }

    private async Task ReceiveAll()
    {
        var results = await _model.ReceiveAllSalesRewards().EndWith(this);
        _model.PlayEndVoice();
        WindowMessage.CreateSalesAllResultWindow(SceneName, results).Publish();
    }
}
