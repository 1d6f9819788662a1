/*
 * Opens the paid-currency store, buys a tier in it and reads what the purchase left behind.
 * OpenStore has to come first, since Panels, TierOf and BuyTier look for what is on the screen.
 */
using Quillfen.Game.Shop;
using Quillfen.Purchase;

namespace Quillfen.Tests;

/// <summary>The paid-currency store, opened by the header's plus button.</summary>
public abstract class PurchaseTest : PlayerTest
{
    protected const string Receipt = "/api/purchase/confirm/android", Commit = "/api/purchase/commit";

    /// <summary>What the grown player holds, and what the first tier brings.</summary>
    protected const int Held = 1200, FirstTier = 60;

    protected static int PaidSparks => UserItem.Find(1).Value;

    /// <summary>
    /// Creates a new store at each reading, so it doesn't depend on the one that a running purchase
    /// uses.
    /// </summary>
    protected static IReadOnlyList<StoreOrder> OpenOrders => SimulatedStoreDialog.CreateStore().OpenOrders;

    protected EtherStoreWindow Panels => Shown<EtherStoreWindow>();

    protected void OpenStore(string? changes = null)
    {
        EnsureStarted(changes);
        // At home already, the game isn't led there again, so a test can open the store
        // repeatedly.
        if (!IsHome)
        {
            StartHome();
        }

        TapAndSettle("EtherPlusButton");
    }

    protected BuyEtherBanner TierOf(PurchaseProduct product) => Driver.FindAll<BuyEtherBanner>().Single(tier => tier.Product == product);

    protected void BuyTier(PurchaseProduct product = PurchaseProduct.Price001, string answer = "BuyButton")
    {
        Driver.Tap(TierOf(product).Button.Object);
        TapAndSettle(answer);
    }
}
