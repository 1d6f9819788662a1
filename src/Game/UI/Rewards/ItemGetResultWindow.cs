namespace Quillfen.Game.UI;

/// <summary>Shows what the player has just received.</summary>
public sealed class ItemGetResultWindow : WindowBase
{
    private Template? _baseBanner;

    [Fill] public AssetReference ItemBanner { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        OpenWindowAction().Forget();
        Audio.PlaySE(SEAddressConstant.ItemGet);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        _baseBanner = await ResourceLoader.Load<Template>(ItemBanner, this);
        DrawItemBanners(message.Read<List<Reward>>("rewards", []));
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
}
