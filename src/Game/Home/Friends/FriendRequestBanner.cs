/*
 * Answers a received friend request. Both buttons first ask IsStillOn about the received list, and
 * only on a yes do they send the answer to the server and publish the message for a result window.
 */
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
        if (await IsStillOn(lists => lists.Received))
        {
            var status = await FriendAPIConnector.AcceptFriendRequest(SupportData.PlayerId).EndWith(this);
            Tell(status.ToOutcome(FriendActionType.Approval));
        }
    }

    private async Task Decline()
    {
        if (await IsStillOn(lists => lists.Received))
        {
            // The same call ends a friendship in FriendReleaseWindow. Its result isn't read here,
            // so the outcome told is Refuse.
            await FriendAPIConnector.CancelFriendRequest(SupportData.PlayerId).EndWith(this);
            Tell(FriendActionType.Refuse);
        }
    }

    private void Tell(FriendActionType outcome) => WindowMessage.CreateFriendActionResultWindow(SceneName, outcome).Publish();
}
