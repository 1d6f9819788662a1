/*
 * Asks for confirmation and then cancels the friendship with the player whose id comes in the
 * window message. The friend list supplies the name for the question. A tap on the button sends
 * the cancellation, closes this window and publishes the message for a result window.
 */
namespace Quillfen.Game.Friend;

/// <summary>Asks before a friendship is ended.</summary>
public sealed class FriendReleaseWindow : WindowBase
{
    [Fill] public Text Question { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var playerId = message.Read("playerId", 0);
        // An id of 0, which is also the default for a message without one, leaves nobody to
        // release.
        OKButton.Interactable = playerId != 0;
        OKButton.OnTap(this, () => Release(playerId));
        OpenWindowAction().Forget();
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        var playerId = message.Read("playerId", 0);
        var lists = await ServerDataCacher.GetFriendList(reload: false).EndWith(this);
        var friend = lists.Friends.Find(friend => friend.PlayerId == playerId);
        Question.Value = GameText.Get("UI_FRIEND_RELEASE_NOTE", Text.Plain(friend?.PlayerName ?? ""));
    }

    private async Task Release(int playerId)
    {
        await FriendAPIConnector.CancelFriendRequest(playerId).EndWith(this);

        // Closing destroys this window, and with it the way to its scene's name.
        var result = WindowMessage.CreateFriendActionResultWindow(SceneName, FriendActionType.Release);
        Close();
        result.Publish();
    }
}
