/*
 * Shows what a pack contains and buys it on OK. Initialization keeps the pack's row and fills in
 * rewards, texts and icon; OnFrame then enables OK only while the row can be bought. Exec goes
 * through PurchaseExecutor.Instance, so the executor must have been initialised before.
 */
using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

public sealed class PurchaseItemDetailPresenter : Component
{
    private PurchaseMaster? _master;

    [Fill] public Image ItemIcon { get; set; } = null!;
    [Fill] public TypesetTextSetter ItemLabel { get; set; } = null!;
    [Fill] public TypesetTextSetter Description { get; set; } = null!;
    [Fill] public TypesetTextSetter Price { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Template PurchaseDetailItemBanner { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>
    /// False until a row is set, which keeps OK off and Exec away from a null row.
    /// </summary>
    public bool IsPurchasable => _master?.CheckExecutable() == true;

    /// <summary>A pack without a row is left empty.</summary>
    public Task Initialization(PurchaseMaster? master, string itemLabelKey, string priceKey, string descriptionKey, string iconAddress)
    {
        _master = master;
        if (master is null)
        {
            return Task.CompletedTask;
        }

        // Adds one banner per reward without clearing the area, so a second call would append to
        // the first.
        master.Rewards.ForEach(reward => PurchaseDetailItemBanner.Create<RewardDetailBanner>(InstantiateArea).Draw(reward));
        ItemLabel.ChangeTextKey(itemLabelKey);
        Price.ChangeTextKey(priceKey);
        Description.ChangeTextKey(descriptionKey);
        // The texts are set by now; the returned task covers only the icon.
        return UniUtility.SetFigure(ItemIcon, iconAddress, this);
    }

    public Task Exec() => PurchaseExecutor.Instance!.PurchaseBehindIndicator(_master!.GetProductEnum());

    protected override void OnCreated() => OKButton.OnTap(this, Exec);

    protected override void OnFrame() => OKButton.Interactable = IsPurchasable;
}
