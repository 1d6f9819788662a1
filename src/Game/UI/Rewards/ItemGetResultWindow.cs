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
        var rewards = (string?)message.Json?["rewards"] is { } text ? DataJson.Read<List<Reward>?>(text) : null;
        InitializationAsync(rewards ?? []).Forget();
        OpenWindowAction().Forget();
        Messenger.Publish(SoundManagementRequest.CreateSERequest(SEAddressConstant.ItemGet));
    }

    public async Task InitializationAsync(List<Reward> rewards)
    {
        _baseBanner = await ResourceLoader.Load<Template>(ItemBanner, this);
        DrawItemBanners(rewards);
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
