/*
 * Adds to the shared row a button that opens the release window, provided the player is still a
 * friend.
 */
namespace Quillfen.Game.Friend;

/// <summary>The row of a friend.</summary>
public sealed class FriendBanner : FriendBannerBase
{
    [Fill] public Button ReleaseButton { get; set; } = null!;

    protected override void OnCreated()
    {
        // Connects the support button, which would otherwise do nothing in this row.
        base.OnCreated();
        ReleaseButton.OnTap(this, AskForRelease);
    }

    private async Task AskForRelease()
    {
        if (await IsStillOn(lists => lists.Friends))
        {
            WindowMessage.CreateFriendReleaseWindow(SceneName, SupportData.PlayerId).Publish();
        }
    }
}
