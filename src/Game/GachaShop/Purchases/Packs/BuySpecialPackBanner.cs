using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

/// <summary>A pack in the paid-currency store. One that is out of term is not shown; one that cannot be bought is switched off.</summary>
public sealed class BuySpecialPackBanner : Component
{
    private PurchaseMaster? _master;

    [Fill] public PurchaseProduct Product { get; set; }
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public TypesetTextSetter ItemLabel { get; set; } = null!;
    [Fill] public TypesetTextSetter PurchasePrice { get; set; } = null!;
    [Fill] public TypesetTextSetter ItemDescription { get; set; } = null!;
    [Fill] public AssetReference ItemIcon { get; set; } = null!;
    [Fill] public SceneObject BlackOut { get; set; } = null!;

    /// <summary>In place of the other stamp, which reads like a refusal.</summary>
    [Fill] public SceneObject Bought { get; set; } = null!;

    public bool IsInTerm => _master?.IsInTerm() == true;

    public bool IsPurchasable => _master?.CheckExecutable() == true;

    public void OpenWindow() => WindowMessage.CreatePurchaseItemConfirmWindow(
        SceneName, (int)Product, ItemLabel.TextKey, PurchasePrice.TextKey, ItemDescription.TextKey, ItemIcon.Address).Publish();

    protected override void OnStarted()
    {
        _master = PurchaseMaster.Find((int)Product);
        Button.OnTap(this, OpenWindow);
        Object.ActiveSelf = IsInTerm;
    }

    protected override void OnFrame()
    {
        Button.Interactable = IsPurchasable;
        Bought.ActiveSelf = _master?.IsWithinCount() == false;
        BlackOut.ActiveSelf = !Button.Interactable && !Bought.ActiveSelf;
    }
}
