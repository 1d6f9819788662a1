/*
 * Lets the player accept or decline a simulated purchase. CreateStore gives the store two
 * callbacks: Describe turns a product id into a title and price, and Ask shows the dialog and
 * waits on its _answer, which a button or the dialog's destruction completes.
 */
using PlatformProduct = Quillfen.Engine.StoreProduct;

namespace Quillfen.Game.Shop;

/// <summary>
/// The simulated store's question. Like the dialog of a real store it is on no window stack, and lies above the connecting indicator.
/// </summary>
public sealed class SimulatedStoreDialog : Component
{
    private const string Address = "SimulatedStoreDialog";

    private readonly TaskCompletionSource<bool> _answer = new();

    [Fill] public Text ProductTitle { get; set; } = null!;
    [Fill] public Text Price { get; set; } = null!;
    [Fill] public Button BuyButton { get; set; } = null!;
    [Fill] public Button DeclineButton { get; set; } = null!;

    public static SimulatedStore CreateStore() => new(Describe, Ask);

    protected override void OnCreated()
    {
        BuyButton.OnTap(this, () => Answer(true));
        DeclineButton.OnTap(this, () => Answer(false));
    }

    /// <summary>
    /// Destruction without a tap counts as declining; otherwise Ask would wait forever. After a tap
    /// the answer is already set and this changes nothing.
    /// </summary>
    protected override void OnDestroyed() => _answer.TrySetResult(false);

    /// <summary>
    /// An id without a row is shown as its own title, with a price of 0.
    /// </summary>
    private static PlatformProduct Describe(string id) => PurchaseMaster.GetAllValues().Find(row => row.ProductName == id) is { } row
        ? new(id, PurchaseTexts.GetName(row.GetProductEnum()), PurchaseTexts.GetYen(row.Price))
        : new(id, id, PurchaseTexts.GetYen(0));

    private static async Task<bool> Ask(PlatformProduct product)
    {
        var template = await ResourceLoader.Load<Template>(Address, nameof(SimulatedStoreDialog), neverUnload: true);
        var dialog = template.Create<SimulatedStoreDialog>();
        (dialog.ProductTitle.Value, dialog.Price.Value) = (product.Title, product.Price);
        return await dialog._answer.Task;
    }

    private void Answer(bool buys)
    {
        // Set before destroying, or OnDestroyed could settle a purchase as declined.
        _answer.TrySetResult(buys);
        Object.Destroy();
    }
}
