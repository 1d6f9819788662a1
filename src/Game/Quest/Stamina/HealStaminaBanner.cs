/*
 * Fills one row of the stamina window, which wires the button and calls Draw again after stamina
 * changes or an item is used.
 */
namespace Quillfen.Game.Questselect;

/// <summary>One way to restore stamina: the item, how many it takes and how many the player holds.</summary>
public sealed class HealStaminaBanner : Component
{
    public const int StoneId = 1;
    public const int FreeStoneId = 2;

    [Fill] public Image ItemIcon { get; set; } = null!;
    [Fill] public Text ItemTitle { get; set; } = null!;
    [Fill] public Text Info { get; set; } = null!;
    [Fill] public Text Value { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;

    public void Draw(ItemMaster item, int count, bool isNeeded)
    {
        var isStone = item.ItemId == StoneId;
        var name = isStone ? GameText.Get("UI_ETHER") : item.Name;
        // Free stones have no row of their own, so 3 paid and 2 free ones show as 5.
        var held = UserItem.Find(item.ItemId).Value + (isStone ? UserItem.Find(FreeStoneId).Value : 0);
        ResourceLoader.AsyncSpriteLoad(ItemIcon, item.GetIconFilename(), this, neverUnload: true);
        ItemTitle.Value = name;
        Value.Value = GameText.Get("UI_STAMINA_ITEM_HELD", held);
        // The count times the value of one: if 25 points are missing and an item restores 10, the
        // window asks for 3 and the text says 30.
        Info.Value = GameText.Get("UI_STAMINA_ITEM_DETAIL", name, count * item.GetStaminaRepairValue(), count);
        Button.Interactable = isNeeded && held >= count;
    }
}
