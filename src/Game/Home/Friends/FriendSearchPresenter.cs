/*
 * Lets the player search only for text that is neither empty nor their own id, checked again at
 * each change of the field. A search asks the server and opens one of two windows: the offer to
 * send a request when a player comes back, or the result window with Missing when none does.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Friend;

/// <summary>The search for a player by id, and the player's own id to hand on.</summary>
public sealed class FriendSearchPresenter : Component
{
    [Fill] public TextField PlayerIdArea { get; set; } = null!;
    [Fill] public Button SearchButton { get; set; } = null!;
    [Fill] public Text MyPlayerId { get; set; } = null!;
    [Fill] public Button CopyButton { get; set; } = null!;

    private static string OwnId => $"{UserProfile.Instance?.PlayerId}";

    /// <summary>
    /// Read anew at each use, so the check and the search see the same converted form of the text.
    /// </summary>
    private string Input => WideLetters.MakeOrdinary(PlayerIdArea.Text);

    protected override void OnStarted()
    {
        MyPlayerId.Value = OwnId;
        CheckInput();
        PlayerIdArea.OnTextChanged.Subscribe(_ => CheckInput()).AddTo(this);
        SearchButton.OnTap(this, Search);
        CopyButton.OnCopy(this, () => OwnId);
    }

    private void CheckInput() => SearchButton.Interactable = Input != "" && Input != OwnId;

    /// <summary>What is no number is sent as 0, which nobody has.</summary>
    private async Task Search()
    {
        var playerId = int.TryParse(Input, out var id) ? id : 0;
        var message = await FriendAPIConnector.SearchUser(playerId).EndWith(this) is { } player
            ? WindowMessage.CreateSendFriendRequestWindow(SceneName, player)
            : WindowMessage.CreateFriendActionResultWindow(SceneName, FriendActionType.Missing);
        message.Publish();
    }
}
