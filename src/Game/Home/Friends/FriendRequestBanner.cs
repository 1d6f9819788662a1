namespace Quillfen.Game.Friend;

/// <summary>The row of a received request. It stays as it is until the friend window reloads the lists.</summary>
public sealed class FriendRequestBanner : FriendBannerBase
{
    [Fill] public Button AcceptButton { get; set; } = null!;
    [Fill] public Button DeclineButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        AcceptButton.OnTap(this, Accept);
        DeclineButton.OnTap(this, Decline);
    }

    private async Task Accept()
    {
        var status = await FriendAPIConnector.AcceptFriendRequest(SupportData.PlayerId).EndWith(this);
        WindowMessage.CreateFriendActionResultWindow(SceneName, status.ToOutcome(FriendActionType.Approval)).Publish();
    }

    private async Task Decline()
    {
        await FriendAPIConnector.CancelFriendRequest(SupportData.PlayerId).EndWith(this);
        WindowMessage.CreateFriendActionResultWindow(SceneName, FriendActionType.Refuse).Publish();
    }
}
