/*
 * Draws one price tier and buys it on a tap. OnStarted looks up the product's row and either hides
 * the banner or draws it, after which OnFrame keeps the button in step with the current allowance.
 * Purchase needs PurchaseExecutor.Initialize to have run, as that sets the Instance it uses.
 */
using Quillfen.Game.Home;
using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

/// <summary>One price tier of sparks. A tier beyond the month's allowance is not shown; one that gets there is switched off.</summary>
public sealed class BuyEtherBanner : Component
{
    private PurchaseMaster? _master;

    [Fill] public PurchaseProduct Product { get; set; }
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ItemLabel { get; set; } = null!;
    [Fill] public Text Amount { get; set; } = null!;
    [Fill] public Text Bonus { get; set; } = null!;
    [Fill] public Text Price { get; set; } = null!;

    /// <summary>
    /// Also false before OnStarted and for a product without a row, which is why Draw can rely on
    /// the row.
    /// </summary>
    public bool IsPurchasable => _master is not null && UserPurchaseStatus.Instance.CheckExecutablePrice(_master.Price);

    public Task Purchase() => PurchaseExecutor.Instance!.PurchaseBehindIndicator(Product);

    protected override void OnStarted()
    {
        _master = PurchaseMaster.Find((int)Product);
        if (!IsPurchasable)
        {
            Object.ActiveSelf = false;
            return;
        }

        Draw(_master!);
        Button.OnTap(this, Purchase);
    }

    protected override void OnFrame() => Button.Interactable = IsPurchasable;

    private void Draw(PurchaseMaster master)
    {
        // Free ether is shown apart as the bonus, and its label is hidden at zero.
        var bonus = master.Rewards.TotalOfItem(ItemIds.FreeEther);
        (ItemLabel.Value, Price.Value) = (PurchaseTexts.GetName(Product), PurchaseTexts.GetYen(master.Price));
        Amount.SetNumber(master.Rewards.TotalOfItem(ItemIds.Ether));
        Bonus.Value = GameText.Get("UI_PURCHASE_BONUS", bonus);
        Bonus.Object.ActiveSelf = bonus > 0;
    }
}
