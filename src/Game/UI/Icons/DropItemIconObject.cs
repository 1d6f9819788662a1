using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>An item in a quest's drop list, with how likely it is.</summary>
public class DropItemIconObject : ItemIconObject
{
    [Fill(Optional = true)]
    public DropRateInformation[] DropRateInfo { get; set; } = [];

    [Fill]
    public Image DropRateBackground { get; set; } = null!;

    [Fill]
    public Text DropRateDescription { get; set; } = null!;

    public override void CreateIcon(DropReward? reward)
    {
        if (reward is not { ObjectId: not 0 })
        {
            return;
        }

        CreateIcon(reward.ObjectId);
        DrawRateInformation(reward);
    }

    /// <summary>Takes the highest band that the reward reaches; below all of them nothing is said.</summary>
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
        DropRateDescription.Value = TextBundle.Instance.GetText(band.TextKey);
    }
}

/// <summary>A band of likelihood and how it is shown.</summary>
public sealed class DropRateInformation : Component
{
    [Fill]
    public AssetReference BackGroundImage { get; set; } = null!;

    [Fill]
    public string TextKey { get; set; } = "";

    [Fill]
    public SKColor StringColor { get; set; }

    /// <summary>The least likelihood of the band, in the reward's unit.</summary>
    [Fill]
    public float BorderRate { get; set; }
}
