using Quillfen.Game.UI;

namespace Quillfen.Game.Option;

/// <summary>A row of the item list. An item that can be exchanged for coins has a button for that.</summary>
public sealed class TradableItemBanner : UserItemDescriptionBanner
{
    [Fill] public SceneObject Stub { get; set; } = null!;
    [Fill] public Button TradeButton { get; set; } = null!;

    public override Task Draw(UserItem item)
    {
        Stub.ActiveSelf = item.Master?.GetGeneralCurrencyExchangeValue() > 0;
        return base.Draw(item);
    }

    protected override void OnCreated() => TradeButton.OnTap(this, () => WindowMessage.CreateItemTradeWindow(SceneName, Itemid).Publish());
}
