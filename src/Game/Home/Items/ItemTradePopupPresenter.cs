/*
 * Runs the exchange of an item for coins, with the slider as the one holder of the chosen count.
 * The plus and minus buttons act on the slider, and its changes update the amounts and the OK
 * button. A tap on OK sends the count to the server, opens the result popup and sets the slider
 * back to 0. InitializationAsync has to run first, as it sets UserItem and connects the controls.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Option;

/// <summary>Lets the player choose how many of an item to exchange, and shows what they bring.</summary>
public sealed class ItemTradePopupPresenter : Component
{
    [Fill] public Image ItemIconImage { get; set; } = null!;
    [Fill] public Text TradeRate { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusButton { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text UserHaveValue { get; set; } = null!;
    [Fill] public Text TradeValueText { get; set; } = null!;
    [Fill] public Text ResultValueText { get; set; } = null!;
    [Fill] public Image ItemIcon { get; set; } = null!;
    [Fill] public Image UserItemIcon { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public ItemTradeResultPopup ResultPopup { get; set; } = null!;

    public UserItem UserItem { get; private set; } = null!;

    public Task InitializationAsync(int itemId)
    {
        UserItem = UserItem.Find(itemId);
        var master = UserItem.Master ?? throw new ArgumentException($"There is no item {itemId}");
        ItemName.Value = master.Name;
        TradeRate.Value = $"×{master.GetGeneralCurrencyExchangeValue():N0}";
        DrawHeldCount();

        Slider.OnValueChangedAsObservable().Subscribe(value => SetItemTradeValue((int)value)).AddTo(this);
        PlusButton.Steps(Slider, 1).AddTo(this);
        MinusButton.Steps(Slider, -1).AddTo(this);
        // UserItem and the slider are read at the tap, so a record that Redraw has looked up since
        // is the one traded.
        OKButton.OnTap(this, () => ExecTrade(UserItem, (int)Slider.Value));
        return DrawIcons(master);
    }

    /// <summary>Keeps the choice as far as the player still owns it.</summary>
    public void Redraw()
    {
        UserItem = UserItem.Find(UserItem.ItemId);
        DrawHeldCount((int)Slider.Value);
    }

    /// <summary>
    /// Three items worth 50 each bring 150; an item without master data brings 0.
    /// </summary>
    public static int GetTradeItemValue(int baseItemId, int count) =>
        count * (ItemMaster.Find(baseItemId)?.GetGeneralCurrencyExchangeValue() ?? 0);

    public async Task ExecTrade(UserItem item, int count)
    {
        await ShopAPIConnector.ExchangeItemForGeneralCurrency(new Dictionary<UserItem, int> { [item] = count }).EndWith(this);
        Audio.PlaySE(SEAddressConstant.Cash);
        // Uses the item and count of the call, so the popup tells what was traded even if the
        // slider has moved during the request.
        ResultPopup.OpenPopup(item.Master!, GetTradeItemValue(item.ItemId, count));
        DrawHeldCount();
    }

    /// <summary>
    /// Cuts the choice to the stock: with 8 chosen and 5 left, the slider goes to 5. The assignment
    /// below runs from left to right, so the range is set before the value.
    /// </summary>
    private void DrawHeldCount(int chosen = 0)
    {
        (Slider.Min, Slider.Max, Slider.Value) = (0, UserItem.Value, Math.Min(chosen, UserItem.Value));
        UserHaveValue.SetNumber(UserItem.Value);
    }

    private void SetItemTradeValue(int count)
    {
        OKButton.Interactable = count != 0;
        TradeValueText.SetNumber(count);
        ResultValueText.SetNumber(GetTradeItemValue(UserItem.ItemId, count));
    }

    private Task DrawIcons(ItemMaster master) => Task.WhenAll(
        new[] { ItemIcon, ItemIconImage, UserItemIcon }
            .Select(icon => UniUtility.SetFigure(icon, master.GetIconFilename(), this, neverUnload: true)));
}
