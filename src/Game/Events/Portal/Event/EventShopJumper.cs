namespace Quillfen.Game.Event;

/// <summary>A way to an event's store from any of its screens. It is switched off while the store is closed.</summary>
public sealed class EventShopJumper : Component
{
    /// <summary>The button on its own object when left out.</summary>
    [Fill(Optional = true)] public Button? Button { get; set; }

    public int StoreId { get; set; }

    protected override void OnStarted()
    {
        var button = Button ?? Object.Get<Button>()!;
        button.Interactable = ShopMaster.FindStore(StoreId)?.IsActive() == true;
        button.OnTap(this, OpenShop);
    }

    private void OpenShop()
    {
        Audio.StopVoice();
        WindowMessage.CreateStoreWindow(SceneName, storeAddress: null, StoreId).PublishWithOverlay();
    }
}
