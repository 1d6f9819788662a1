/*
 * Looks up the condition for the slot ID in the message, shows its text and enables the OK button
 * only if that condition holds. When the condition is an item cost, the amount held is drawn too.
 * A tap on OK sends the purchase and then closes the window.
 */
namespace Quillfen.Game.Sales.Slot;

/// <summary>Tells what a further slot takes, and unlocks it once that holds.</summary>
public sealed class SalesSlotBuyWindow : WindowBase
{
    [Fill] public Text ConditionText { get; set; } = null!;

    /// <summary>How many the player has of the item that the slot costs.</summary>
    [Fill] public UI.View.UserItemView Held { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var salesSlotBuyId = message.Read<int>("salesSlotBuyId");
        var condition = SalesSlotBuyConditionMaster.Find(salesSlotBuyId)?.Condition;
        ConditionText.Value = condition?.GetConditionText() ?? "";
        // An ID without a master row, or a row without a condition, leaves the text empty and the
        // button off.
        OKButton.Interactable = condition?.IsClear() ?? false;
        ShowHeld(condition as ItemConsume);
        OKButton.OnTap(this, () => BuySalesSlot(salesSlotBuyId));
        OpenWindowAction().Forget();
    }

    private void ShowHeld(ItemConsume? price)
    {
        Held.Object.ActiveSelf = price is not null;
        if (price is not null)
        {
            Held.Draw(UserItem.Find(price.ItemId)).IgnoreMissing().Forget();
            Held.Num.Color = price.IsClear() ? null : Theme.Current.Color("cherry");
        }
    }

    private async Task BuySalesSlot(int salesSlotBuyId)
    {
        // The answer is not looked at, so the window closes after giving up as well.
        await SalesAPIConnector.BuySalesSlot(salesSlotBuyId).WasGivenUp().EndWith(this);
        Close();
    }
}
