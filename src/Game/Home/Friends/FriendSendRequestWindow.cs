using Quillfen.Game.Questselect;
using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>
/// Offers to send a friend request: as its own window, or as a panel after a quest with a non-friend's support.
/// </summary>
public sealed class FriendSendRequestWindow : WindowBase
{
    private SupportUserData? _player;
    private bool _isWindow;

    /// <summary>Made at its first use: the panel exists from the title on, before the banner's pictures are downloaded.</summary>
    [Fill(Optional = true)] public Template? Banner { get; set; }
    [Fill(Optional = true)] public SceneObject? BannerArea { get; set; }

    /// <summary>Only the window needs it: the panel is never opened for a friend.</summary>
    [Fill(Optional = true)] public Text? Question { get; set; }
    [Fill] public Button SendButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    /// <summary>Where the panel tells the outcome. The window opens a popup for it.</summary>
    [Fill(Optional = true)] public FriendActionResultWindow? Result { get; set; }
    [Fill(Optional = true)] public Button? ResultButton { get; set; }

    public SupportBannerView? SupportBannerView { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        _isWindow = true;
        var player = message.Read<SupportUserData>("user");
        SetSupport(player);
        if (player.Owner == CardOwnerType.Friend)
        {
            Question?.Value = GameText.Get("UI_FRIEND_FOUND_ALREADY");
            SendButton.Interactable = false;
        }

        OpenWindowAction().Forget();
    }

    public void SetSupport(SupportUserData player)
    {
        _player = player;
        Result?.Object.ActiveSelf = false;
        SupportBannerView ??= Banner?.Create<SupportBannerView>(BannerArea);
        SupportBannerView?.DrawLeadingSupport(player);
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new FriendWindowActiveMessage());
        if (message.Has("isFriendActionWindow"))
        {
            Leave();
        }
    }

    protected override void OnStarted()
    {
        SendButton.OnTap(this, Send);
        CancelButton.OnTap(this, Leave);
        ResultButton?.OnTap(this, Leave);
    }

    private async Task Send()
    {
        if (_player is { } player)
        {
            var status = await FriendAPIConnector.SendFriendRequest(player.PlayerId).EndWith(this);
            Tell(status.ToOutcome(FriendActionType.Application));
        }
    }

    private void Tell(FriendActionType outcome)
    {
        if (Result is null)
        {
            WindowMessage.CreateFriendActionResultWindow(SceneName, outcome).Publish();
            return;
        }

        Result.Object.ActiveSelf = true;
        Result.Initialization(outcome);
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
