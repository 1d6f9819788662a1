/*
 * Opens a window with one banner for each received reward that master data knows. The synchronous
 * step prepares the window and plays the sound; the asynchronous one loads the banner template,
 * creates the rows, fits the popup to them and only then starts the opening.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows what the player has just received.</summary>
public sealed class ItemGetResultWindow : WindowBase
{
    private Template? _baseBanner;

    [Fill] public AssetReference ItemBanner { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public ScrollArea Scroll { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        Audio.PlaySE(SEAddressConstant.ItemGet);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        // CreateItemBanner relies on this field, so no banner can be created before the load ends.
        _baseBanner = await ResourceLoader.Load<Template>(ItemBanner, this);
        DrawItemBanners(message.Read<List<Reward>>("rewards", []));
        ShrinkToRows();
        OpenWindowAction().Forget();
    }

    public void DrawItemBanners(List<Reward> rewards)
    {
        foreach (var reward in rewards.Where(RewardObjects.IsKnown))
        {
            CreateItemBanner(reward);
        }
    }

    public void CreateItemBanner(Reward reward) =>
        _baseBanner!.Create<RewardBanner>(InstantiateArea).DrawReward(reward).Forget();

    /// <summary>The template has the popup's greatest height; more rows than fit there scroll.</summary>
    private void ShrinkToRows()
    {
        // The rows have just been added, so the layout must run now for the area's height to
        // include them.
        GameHost.Current.Layout.ApplyNow(InstantiateArea);
        // With a scroll area 600 high and rows of 400, spare is 200 and the popup loses 200. With
        // rows of 800, spare is -200, which Max turns into 0, so the popup keeps its height.
        var spare = Scroll.Place.Extent.Y - InstantiateArea.Place.Extent.Y;
        PopupRect?.SetExtent(PopupRect.Extent - new Vector2(0, Math.Max(spare, 0)));
    }
}
