using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Several item counters under one common maximum, and the button that spends what they count.</summary>
public class CountableButtonTotalPresenter : Component
{
    private readonly ReactiveProperty<int> _total = new(0);
    private List<int> _itemIds = [];

    [Fill] public List<CountableButton> CountableButtons { get; set; } = [];
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>The sum of the counters, each times its <see cref="WorthOf"/>.</summary>
    public ReadOnlyReactiveProperty<int> TotalReact => _total;

    public int MaxValue { get; private set; }

    /// <summary>Wires the panel; called once.</summary>
    public virtual void Subscribe()
    {
        OKButton.OnTap(this, Exec);
        CountableButtons.ForEach(counter => counter.NowCountReact.Subscribe(_ => Refresh()).AddTo(this));
    }

    public virtual void Initialization(List<UserItem> useItems) => InitButton([.. useItems.Select(item => item.ItemId)]);

    /// <summary>Each counter starts at 0 and ends at what the player holds of its item.</summary>
    public void InitButton(List<int> itemIds)
    {
        _itemIds = itemIds;
        foreach (var (counter, itemId) in CountableButtons.Zip(itemIds))
        {
            counter.InitButton(UserItem.Find(itemId).Value, 0, 0);
        }

        Refresh();
    }

    public void SetMaxValue(int maxValue)
    {
        MaxValue = maxValue;
        Refresh();
    }

    /// <summary>Counts again what was counted before, as far as the new maximum allows.</summary>
    public void KeepChoice(Action draw)
    {
        var counts = CountableButtons.ConvertAll(counter => counter.NowCount);
        draw();
        foreach (var (counter, count) in CountableButtons.Zip(counts))
        {
            counter.NowCountReact.Value = Math.Min(count, counter.MaxValue);
        }
    }

    public virtual Task Exec() => Task.CompletedTask;

    /// <summary>What one item of a counter adds to the total. A counter whose item is worth nothing stays at 0.</summary>
    protected virtual int WorthOf(int index) => 1;

    /// <summary>Each counter's item and count, also where that is 0. A counter without an item is left out.</summary>
    protected Dictionary<UserItem, int> GetCountedItems() => _itemIds.Zip(CountableButtons).Where(pair => pair.First != 0)
        .ToDictionary(pair => UserItem.Find(pair.First), pair => pair.Second.NowCount);

    private void Refresh()
    {
        var total = CountableButtons.Select((counter, index) => counter.NowCountReact.Value * WorthOf(index)).Sum();
        foreach (var (index, counter) in CountableButtons.Index())
        {
            var stepsLeft = WorthOf(index) is > 0 and var worth ? Math.Max(0, MaxValue - total) / worth : 0;
            counter.UpdateMaxValue(counter.NowCountReact.Value + stepsLeft);
            counter.PlusButtonInteractable(stepsLeft > 0);
        }

        OKButton.Interactable = total > 0;
        _total.Value = total;
    }
}
