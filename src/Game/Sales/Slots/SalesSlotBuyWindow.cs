namespace Quillfen.Game.Sales.Slot;

/// <summary>Tells what a further slot takes, and unlocks it once that holds.</summary>
public sealed class SalesSlotBuyWindow : WindowBase
{
    [Fill] public Text ConditionText { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var salesSlotBuyId = message.Read<int>("salesSlotBuyId");
        var condition = SalesSlotBuyConditionMaster.Find(salesSlotBuyId)?.Condition;
        ConditionText.Value = condition?.GetConditionText() ?? "";
        OKButton.Interactable = condition?.IsClear() ?? false;
        OKButton.OnTap(this, () => BuySalesSlot(salesSlotBuyId));
        OpenWindowAction().Forget();
    }

    private async Task BuySalesSlot(int salesSlotBuyId)
    {
        await SalesAPIConnector.BuySalesSlot(salesSlotBuyId).WasGivenUp().EndWith(this);
        Close();
    }
}
