/*
 * Carries the player's answer along with the cancellation, so that a catcher can call Execute,
 * which moves to the title only for GoTitle.
 */
namespace Quillfen.Game.Web;

/// <summary>The player cancelled a request.</summary>
public sealed class NetworkCanceledException : OperationCanceledException
{
    public NetworkCanceledException(WebOperation operation) => Operation = operation;

    public NetworkCanceledException(string message, Exception? inner = null) : base(message, inner)
    {
    }

    /// <summary>
    /// Stays Cancel when only a message is given, so Execute then does nothing.
    /// </summary>
    public WebOperation Operation { get; } = WebOperation.Cancel;

    public static void GoTitle() =>
        Messenger.Publish(new SceneMessage("Main_Title", SceneOperation.Move, argument: null));

    /// <summary>Runs the follow-up action for the cancelled request.</summary>
    public void Execute()
    {
        if (Operation == WebOperation.GoTitle)
        {
            GoTitle();
        }
    }
}
