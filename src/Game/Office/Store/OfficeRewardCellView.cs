/*
 * Adds the first reward's icon and amount to the product row, and turns the preview button's tap
 * into an icon message.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.OfficeStore;

/// <summary>A row with the item's icon, which opens a preview for music and wallpapers and shows a hint for everything else.</summary>
public sealed class OfficeRewardCellView : OfficeProductCellView
{
    [Fill] public ItemIconObject PreviewIcon { get; set; } = null!;
    [Fill] public SceneObject PreviewableFrame { get; set; } = null!;
    [Fill] public Button PreviewButton { get; set; } = null!;

    public override void SetData(OfficeProduct product)
    {
        base.SetData(product);
        // The product must be an OfficeReward with at least one reward; further rewards are not
        // shown.
        var (reward, isPreviewable) = (((OfficeReward)product).Rewards[0], product is OfficeBgmReward or OfficeBackGroundReward);
        PreviewableFrame.ActiveSelf = isPreviewable;
        PreviewIcon.CreateIcon(reward.ObjectId, previewHint: !isPreviewable);
        PreviewIcon.SetValue(reward.Value);
        // The &= can only hide the amount: other items keep the visibility they already have.
        PreviewIcon.ValueObject.ActiveSelf &= !isPreviewable;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The id is read at the tap, so a reused row previews the item it shows now.
        PreviewButton.OnTap(this, () => Messenger.Publish(new IconSelectMessage(PreviewIcon.ItemId, IconType.Item, longTap: false)));
    }
}
