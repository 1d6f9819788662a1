namespace Quillfen.Game.Web;

/// <summary>Shows or hides the connecting indicator.</summary>
public sealed class ConnectingWindowMessage
{
    private static int _requests;

    private ConnectingWindowMessage(bool isActive) => IsActive = isActive;

    public bool IsActive { get; }

    /// <summary>Pass true when a request begins and false when it ends; the indicator hides when the last one ends.</summary>
    public static void SetActive(bool setActive)
    {
        var before = _requests;
        _requests = Math.Max(0, before + (setActive ? 1 : -1));
        if (setActive ? before == 0 : _requests == 0)
        {
            Messenger.Publish(new ConnectingWindowMessage(setActive));
        }
    }
}
