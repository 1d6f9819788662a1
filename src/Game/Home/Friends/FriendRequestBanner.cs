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

    private Task Accept() => Answer(async playerId =>
        (await FriendAPIConnector.AcceptFriendRequest(playerId)).ToOutcome(FriendActionType.Approval));

    private Task Decline() => Answer(async playerId =>
    {
        await FriendAPIConnector.CancelFriendRequest(playerId);
        return FriendActionType.Refuse;
    });

    private async Task Answer(Func<int, Task<FriendActionType>> send)
    {
        if (await IsStillOn(lists => lists.Received))
        {
            var outcome = await send(SupportData.PlayerId).EndWith(this);
            WindowMessage.CreateFriendActionResultWindow(SceneName, outcome).Publish();
        }
    }
}
