namespace Quillfen.Game.UI;

/// <summary>An item in a quest's drop list, with its drop rate.</summary>
public class DropItemIconObject : ItemIconObject
{
    [Fill(Optional = true)] public DropRateInformation[] DropRateInfo { get; set; } = [];
    [Fill] public Image DropRateBackground { get; set; } = null!;
    [Fill] public Text DropRateDescription { get; set; } = null!;

    public override void CreateIcon(DropReward? reward)
    {
        if (reward is not { ObjectId: not 0 })
        {
            return;
        }

        CreateIcon(reward.ObjectId);
        DrawRateInformation(reward);
    }

    /// <summary>Shows the highest drop rate tier that the reward reaches; hidden when it is below all tiers.</summary>
    public virtual void DrawRateInformation(DropReward reward)
    {
        var band = DropRateInfo.OrderByDescending(info => info.BorderRate)
            .FirstOrDefault(info => info.BorderRate <= reward.Prob);
        DropRateBackground.Object.ActiveSelf = band != null;
        DropRateDescription.Object.ActiveSelf = band != null;
        if (band == null)
        {
            return;
        }

        ResourceLoader.AsyncSpriteLoad(DropRateBackground, band.BackGroundImage.Address, this);
        DropRateDescription.Color = band.StringColor;
        DropRateDescription.Value = GameText.Get(band.TextKey);
    }
}
