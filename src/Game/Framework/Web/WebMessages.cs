namespace Quillfen.Game.Web;

/// <summary>Opens the network error window; the type chooses the button beside Retry.</summary>
/// <param name="Reason">A text, or the key of one.</param>
public sealed record OpenWebErrorWindowMessage(string Cause, string Reason, WebOperation Type)
{
    /// <summary>The key of the window's title.</summary>
    public string TitleKey { get; init; } = "UI_NETWORK_ERROR";

    /// <summary>Whether another attempt may help. Otherwise the other button is the main one.</summary>
    public bool IsRetryUseful { get; init; } = true;
}

/// <summary>The player's answer in the error window; it applies to every request waiting at that moment.</summary>
public sealed record WebErrorMessage(WebOperation Operation)
{
    public static readonly WebErrorMessage RetryMessage = new(WebOperation.Retry);
    public static readonly WebErrorMessage CancelMessage = new(WebOperation.Cancel);
    public static readonly WebErrorMessage GoTitleMessage = new(WebOperation.GoTitle);

    /// <summary>The cause when the device has no network: offered with Retry and a return to the title.</summary>
    public static string NOT_REACH => GameText.Get("UI_COULD_NOT_CONNECT_TO_NETWORK");

    /// <summary>The cause when a request or the server failed: offered with Retry and Cancel.</summary>
    public static string PROCESS_FAILED => GameText.Get("UI_PROCESSING_FAILED");

    /// <summary>Opens the error window and returns the answer; calls made while it is open share that answer.</summary>
    public static Task<WebErrorMessage> Ask(string cause, string reason, WebOperation type) =>
        Ask(new OpenWebErrorWindowMessage(cause, reason, type));

    /// <summary>Tells the player that a file cannot be written; offered with Retry and Cancel.</summary>
    public static Task<WebErrorMessage> AskAfterFailedWrite() =>
        Ask(new OpenWebErrorWindowMessage(GameText.Get("UI_COULD_NOT_WRITE_FILE"), "", WebOperation.Cancel)
        {
            TitleKey = "UI_STORAGE_ERROR",
        });

    /// <summary>Tells what the server has refused and why; offered with Retry and Cancel, or the title where only that helps.</summary>
    public static Task<WebErrorMessage> AskAfterRefusal(string reason, bool leadsToTitle)
    {
        var (advice, other) = leadsToTitle ? ("", WebOperation.GoTitle) : ("UI_REFUSED_ADVICE", WebOperation.Cancel);
        return Ask(new OpenWebErrorWindowMessage(reason, advice, other) { TitleKey = "UI_REFUSED", IsRetryUseful = false });
    }

    public void ThrowException() => throw new NetworkCanceledException(Operation);

    private static async Task<WebErrorMessage> Ask(OpenWebErrorWindowMessage question)
    {
        var answer = Messenger.Receive<WebErrorMessage>().FirstAsync();
        Messenger.Publish(question);
        var message = await answer;

        // By the next frame the window has closed, so that a new question opens it again.
        await Frames.Next();
        return message;
    }
}

/// <summary>The server has refused a request: what the screen offered was probably out of date.</summary>
/// <param name="Url">Of the request; empty when several have failed.</param>
/// <param name="HasRecords">The true records have come with the refusal.</param>
public sealed record RequestRefusedMessage(string Url, bool HasRecords);

/// <summary>Opens the maintenance window with the server's message.</summary>
public sealed record OpenMaintenanceWindowMessage(string Message);

/// <summary>A newer client has been released.</summary>
public sealed record OpenNewestClientReleaseWindow;

/// <summary>New master data, new terms or a deleted account: the player must return to the title.</summary>
public sealed record OpenNewestMasterDataReleaseWindow;

/// <summary>A downloaded file is damaged: the player must return to the title, where it is fetched again.</summary>
public sealed record OpenDamagedDataWindow;
