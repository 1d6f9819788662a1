/*
 * Loads an item's picture once, then compares the chosen count with the player's holdings whenever
 * SetAmount is called. Initialization has to come first, because it sets the ItemId by which
 * holdings and settings are looked up.
 */
using SkiaSharp;

namespace Quillfen.Game.Quest.BoostItem;

/// <summary>A boost item's picture and how many will be used, with a warning when the player holds fewer than chosen.</summary>
public sealed class BoostItemIconIndicatorPresenter : Component
{
    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public SceneObject CautionIcon { get; set; } = null!;
    [Fill] public Text Amount { get; set; } = null!;

    public SKColor CautionAmountColor { get; set; }

    public int ItemId { get; private set; }

    public void Initialization(QuestBoostItem item)
    {
        ItemId = item.ItemId;
        if ((item.Item ?? MissingData.Report<ItemMaster>(ItemId)) is { } row)
        {
            ResourceLoader.AsyncSpriteLoad(IconImage, row.GetIconFilename(), this);
        }
    }

    public void SetAmount(int chosen)
    {
        var held = UserItem.Find(ItemId)?.Value ?? 0;
        var caution = CautionAmountColor;
        CautionIcon.ActiveSelf = held < chosen;
        // With 2 held and 5 chosen this gives x2 in the caution colour; with 5 held, a plain x5.
        // X2 pads each channel to two hex digits, so 10 becomes 0A.
        Amount.Value = held < chosen ? $"x<color=#{caution.Red:X2}{caution.Green:X2}{caution.Blue:X2}>{held}</color>" : $"x{chosen}";
    }
}
