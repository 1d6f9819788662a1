/*
 * Shows an extension's texts, picture and price, and carries out its purchase. OK locks both
 * buttons and sends the request; on success the stamp plays to its end, then confetti and sound
 * follow, and after a pause a cover with a message opens. A failed request unlocks the form and
 * passes the error on. The player leaves through Cancel or, after a purchase, through the cover's
 * own button.
 */
namespace Quillfen.Game.Office.OfficeStore;

/// <summary>An extension as a request form in the player's name, which is stamped once it is paid.</summary>
public sealed class OfficeExtensionConfirmPresenter : Component
{
    private const string StampClip = "stamp";

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public Text UserName { get; set; } = null!;
    [Fill] public List<OfficePriceBar> PriceBars { get; set; } = [];
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public ClipPlayer HankoAnimation { get; set; } = null!;

    /// <summary>Flies when the stamp has landed.</summary>
    [Fill] public ParticleEmitter Confetti { get; set; } = null!;

    /// <summary>Covers the form after the stamp.</summary>
    [Fill] public SceneObject AfterCanvas { get; set; } = null!;
    [Fill] public Text AfterCanvasMessage { get; set; } = null!;

    /// <summary>What the room has now.</summary>
    [Fill] public Image Extension { get; set; } = null!;
    [Fill] public Button AfterCanvasCloseButton { get; set; } = null!;

    /// <summary>How long the stamped form stays in view.</summary>
    public float WaitSecond { get; set; } = 1;

    /// <summary>
    /// The returned task covers the price bars; the picture's loading is started without being
    /// awaited.
    /// </summary>
    public Task Initialization(OfficeExtension product)
    {
        UserName.Value = UserProfile.Instance!.UserName;
        Title.Value = product.Title;
        Description.Value = product.Description;
        DrawButtons(product, purchased: false);
        OKButton.OnTap(this, () => Purchase(product));
        CancelButton.OnTap(this, CloseWindow);
        AfterCanvasCloseButton.OnTap(this, CloseWindow);
        ResourceLoader.AsyncSpriteLoad(Extension, product.GetPictureAddress(), this);
        return OfficePriceBar.DrawPrices(PriceBars, product.Currency);
    }

    private void DrawButtons(OfficeExtension product, bool purchased)
    {
        // Enough money matters only before the purchase; with purchased true, both buttons are off
        // whatever the player holds.
        OKButton.Interactable = !purchased && product.IsEnoughMoney();
        CancelButton.Interactable = !purchased;
    }

    private async Task Purchase(OfficeExtension product)
    {
        // Locked before the request is sent, so a second tap cannot buy again, nor Cancel close
        // the form, while the answer is pending.
        DrawButtons(product, purchased: true);
        try
        {
            await OfficeAPIConnector.BuyProduct(product.ProductId, 1).EndWith(this);
        }
        catch (Exception) when (IsAlive)
        {
            // OK comes back only if the player can still pay; a form that is already gone is not
            // touched, as the filter requires IsAlive.
            DrawButtons(product, purchased: false);
            throw;
        }

        await HankoAnimation.PlayToEnd(StampClip);
        Confetti.Play();
        Audio.PlaySE(SEAddressConstant.Cash);
        await Delay(WaitSecond);
        OpenAfterCanvas(product);
    }

    private void OpenAfterCanvas(OfficeExtension product)
    {
        AfterCanvas.ActiveSelf = true;
        AfterCanvasMessage.Value = GameText.Get("UI_OFFICE_FORM_PASSED", product.Title);
    }

    private void CloseWindow() => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
}
