using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>
/// Offers to send a friend request: as its own window, or as a panel after a quest with a non-friend's support.
/// </summary>
public sealed class FriendSendRequestWindow : WindowBase
{
    private SupportUserData? _player;
    private bool _isWindow;

    [Fill] public Text PlayerName { get; set; } = null!;
    [Fill] public Button OkButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        _isWindow = true;
        SetSupport(message.Read<SupportUserData>("user"));
        OpenWindowAction().Forget();
    }

    public void SetSupport(SupportUserData player)
    {
        _player = player;
        PlayerName.ReadsMarks = false;
        PlayerName.Value = player.PlayerName;
    }

    protected override void OnStarted()
    {
        OkButton.OnTap(this, Send);
        CancelButton.OnTap(this, Leave);
    }

    private async Task Send()
    {
        if (_player is not { } player)
        {
            return;
        }

        var status = await FriendAPIConnector.SendFriendRequest(player.PlayerId).EndWith(this);
        Tell(status switch
        {
            ListFullStatus.MyListFull => FriendActionType.MyListFull,
            ListFullStatus.DistinationListFull => FriendActionType.DistinationListFull,
            _ => FriendActionType.Application,
        });
    }

    private void Tell(FriendActionType outcome)
    {
        if (_isWindow)
        {
            WindowMessage.CreateFriendActionResultWindow(SceneName, outcome).Publish();
        }
        else
        {
            Leave();
        }
    }

    private void Leave()
    {
        if (_isWindow)
        {
            Close();
        }
        else
        {
            Object.ActiveSelf = false;
        }
    }
}
