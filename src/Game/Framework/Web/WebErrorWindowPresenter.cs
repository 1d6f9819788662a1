/*
 * Shows the error of a failed request and publishes the player's answer as a message. Open fills
 * in the texts and arranges the buttons before it activates the window; a tap publishes Retry,
 * Cancel or GoTitle and hides the window again. Its active state also serves as the guard against
 * a second opening.
 */
namespace Quillfen.Game.Web;

/// <summary>The network error window. The player's answer applies to all failed requests that are waiting.</summary>
public sealed class WebErrorWindowPresenter : Component
{
    [Fill(Optional = true)] public Text? Title { get; set; }
    [Fill] public Text CauseText { get; set; } = null!;
    [Fill] public Text ReasonText { get; set; } = null!;
    [Fill] public Button RetryButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Button TitleButton { get; set; } = null!;

    /// <summary>Does nothing while the window is open.</summary>
    public void Open(OpenWebErrorWindowMessage message)
    {
        // A further failure leaves the first one's texts in place, since one answer serves both.
        if (Object.ActiveSelf)
        {
            return;
        }

        var (cause, reason, type) = message;
        Title?.Value = GameText.Get(message.TitleKey);
        CauseText.Value = cause;
        // The reason may be a text key or finished text; what Find doesn't know is shown as it
        // stands.
        ReasonText.Value = GameText.Find(reason) ?? reason;
        DrawMainButton(message.IsRetryUseful);
        // Cancel and title share one place, so one is shown and the other hidden; for another type
        // both stay as they were.
        if (type is WebOperation.Cancel or WebOperation.GoTitle)
        {
            CancelButton.Object.ActiveSelf = type == WebOperation.Cancel;
            TitleButton.Object.ActiveSelf = type == WebOperation.GoTitle;
        }

        Object.ActiveSelf = true;
    }

    /// <summary>An open loading overlay stays open, because the operation behind it continues.</summary>
    public void SendRetryMessage()
    {
        Messenger.Publish(WebErrorMessage.RetryMessage);
        Object.ActiveSelf = false;
    }

    public void SendCancelMessage()
    {
        Messenger.Publish(WebErrorMessage.CancelMessage);
        CloseWithOverlay();
    }

    public void SendTitleMessage()
    {
        Messenger.Publish(WebErrorMessage.GoTitleMessage);
        CloseWithOverlay();
    }

    protected override void OnCreated()
    {
        RetryButton.OnTap(this, SendRetryMessage);
        CancelButton.OnTap(this, SendCancelMessage);
        TitleButton.OnTap(this, SendTitleMessage);
    }

    /// <summary>It stands on the right, in the main button's colour.</summary>
    private void DrawMainButton(bool isRetry)
    {
        (RetryButton.Kind, CancelButton.Kind) = isRetry ? ("primary", "plain") : ("plain", "primary");
        TitleButton.Kind = CancelButton.Kind;
        if (RetryButton.Place.Position.X > CancelButton.Place.Position.X != isRetry)
        {
            (RetryButton.Place.Position, CancelButton.Place.Position) = (CancelButton.Place.Position, RetryButton.Place.Position);
        }

        // Copied only after the swap, so that it matches where the cancel button ends up: left of
        // retry when a retry is useful, otherwise right.
        TitleButton.Place.Position = CancelButton.Place.Position;
    }

    /// <summary>
    /// For the answers that end the operation, so the loading overlay goes along with the window.
    /// </summary>
    private void CloseWithOverlay()
    {
        LoadingOverlay.Lower();
        Object.ActiveSelf = false;
    }
}
