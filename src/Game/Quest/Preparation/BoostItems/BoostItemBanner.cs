/*
 * Fills one row with an item's icon, texts and counter, and caps the counter by what is held and
 * what the quest allows. Initialization must run before BoostItem is read. Value and ReactiveValue
 * only pass on the counter's state, from which BoostItemUsePresenter sums the effects and builds
 * the confirmed choice.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Quest.BoostItem;

/// <summary>One boost item with its counter, which stops at what the player holds and what the quest allows.</summary>
public sealed class BoostItemBanner : Component
{
    [Fill] public CountableButton ItemCountButtonComponent { get; set; } = null!;
    [Fill] public ItemIconObject ItemIcon { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text HaveNumText { get; set; } = null!;
    [Fill] public Text LimitText { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    public QuestBoostItem BoostItem { get; private set; } = null!;

    public int Value => ItemCountButtonComponent.NowCount;

    public Observable<int> ReactiveValue => ItemCountButtonComponent.NowCountReact;

    public void Initialization(QuestBoostItem boostItem, BoostItemUseSetting? setting)
    {
        BoostItem = boostItem;
        // A player with no record of the item counts as holding none, which makes the limit 0.
        var held = UserItem.Find(boostItem.ItemId)?.Value ?? 0;
        ItemIcon.CreateIcon(boostItem.ItemId);
        ItemName.Value = boostItem.Item?.Name ?? "";
        Description.Value = boostItem.Item?.Description ?? "";
        HaveNumText.Value = GameText.Get("UI_ITEM_POSSESSIONS", held);
        LimitText.Value = GameText.Get("UI_BOOST_LIMIT", boostItem.LimitValue);

        // With 3 held and 5 allowed the limit is 3; with 8 held it is 5.
        var limit = Math.Min(held, boostItem.LimitValue);
        ItemCountButtonComponent.InitButton(limit, 0, setting?.UseValue ?? 0);
        ReactiveValue.Subscribe(count => ItemCountButtonComponent.PlusButtonInteractable(count < limit)).AddTo(this);
    }
}
