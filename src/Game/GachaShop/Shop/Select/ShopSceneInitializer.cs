namespace Quillfen.Game.Shop;

/// <summary>The shop scene's controller: shows the choice of stores, and lowers the overlay when its banners stand.</summary>
public sealed class ShopSceneInitializer : SceneBehaviour
{
    [Fill] public StoreSelectWindow BaseObject { get; set; } = null!;

    protected override void Initialization() => IsCompleteInitialization = true;

    protected override async Task InternalStartProcessing()
    {
        try
        {
            await BaseObject.ListStores();
        }
        finally
        {
            LoadingOverlay.Lower();
        }

        await BaseObject.WindowUiAnimation.FadeIn();
    }
}
