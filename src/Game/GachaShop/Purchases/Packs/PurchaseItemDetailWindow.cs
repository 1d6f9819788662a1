namespace Quillfen.Game.Shop;

/// <summary>What is in a pack, and the button that buys it. It closes once the pack cannot be bought again.</summary>
public sealed class PurchaseItemDetailWindow : ResizableWindow
{
    [Fill] public PurchaseItemDetailPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        await Presenter.Initialization(
            PurchaseMaster.Find(message.Read<int>("purchaseId")),
            message.Read<string>("itemLabel"),
            message.Read<string>("price"),
            message.Read<string>("description"),
            message.Read<string>("iconAddress"));
        OpenWindowAction().Forget();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        if (!Presenter.IsPurchasable)
        {
            Close();
        }
    }
}
