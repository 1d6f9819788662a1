using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>One kind of ticket and how many of it to use.</summary>
public sealed class SalesItemBanner : Component
{
    private int _itemId;
    private int _seconds;

    [Fill] public CountableButton Counter { get; set; } = null!;
    [Fill] public Image ItemIcon { get; set; } = null!;
    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Text HaveNumText { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    public UserItem Item => UserItem.Find(_itemId);

    public ReadOnlyReactiveProperty<int> ConsumeNum => Counter.NowCountReact;

    /// <summary>In seconds.</summary>
    public int TotalShortenTime => ConsumeNum.CurrentValue * _seconds;

    public void Initialization(ItemMaster item)
    {
        _itemId = item.ItemId;
        _seconds = new TicketInfo(Item).Second;
        Name.Value = item.Name;
        Description.Value = GameText.Get("UI_SHORTEN_IN_IDLE_TIME", new SalesTime(_seconds).CreateShortenTimeText() ?? "");
        ResourceLoader.AsyncSpriteLoad(ItemIcon, item.GetIconFilename(), this, neverUnload: true);
        Reset();
    }

    /// <summary>Back to none chosen, of what the player owns now.</summary>
    public void Reset() => Draw(chosen: 0);

    /// <summary>Keeps the choice as far as the player still owns it.</summary>
    public void Redraw() => Draw(chosen: ConsumeNum.CurrentValue);

    public void SetConsumeNum(int count) => Counter.NowCountReact.Value = Math.Min(count, Item.Value);

    /// <summary>Offers and keeps no more tickets than it takes to save so many seconds.</summary>
    public void LimitTo(int seconds)
    {
        var most = _seconds > 0 && seconds > 0 ? (int)Math.Min(Item.Value, Math.Ceiling((double)seconds / _seconds)) : 0;
        Counter.UpdateMaxValue(most);
        Counter.PlusButtonInteractable(ConsumeNum.CurrentValue < most);
        if (ConsumeNum.CurrentValue > most)
        {
            SetConsumeNum(most);
        }
    }

    private void Draw(int chosen)
    {
        HaveNumText.Value = GameText.Get("UI_ITEM_POSSESSIONS", Item.Value);
        Counter.InitButton(maxValue: Item.Value, minValue: 0, initialValue: chosen);
    }
}
