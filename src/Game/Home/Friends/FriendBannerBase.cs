using Quillfen.Game.Questselect;
using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>A row with another player and the button that shows all their supports.</summary>
public abstract class FriendBannerBase : Component
{
    [Fill] public SupportBannerView SupportBannerView { get; set; } = null!;
    [Fill] public Button SupportButton { get; set; } = null!;

    protected SupportUserData SupportData { get; private set; } = null!;

    public void DrawBanner(SupportUserData player)
    {
        SupportData = player;
        SupportButton.Interactable = player.HeroCards is { Count: > 0 };
        SupportBannerView.DrawLeadingSupport(player);
    }

    protected override void OnCreated() =>
        SupportButton.OnTap(this, () => WindowMessage.CreateFriendSupportCharacterWindow(SceneName, SupportData).Publish());

    /// <summary>
    /// Whether the player is still on that list. What couldn't be loaded anew after an answer is asked for here, and drawn if it has
    /// changed: declining a request that was accepted would end the friendship.
    /// </summary>
    protected async Task<bool> IsStillOn(Func<FriendList, List<SupportUserData>> list)
    {
        var playerId = SupportData.PlayerId;
        var isStillThere = list(await ServerDataCacher.GetFriendList(reload: false).EndWith(this)).Exists(one => one.PlayerId == playerId);
        if (!isStillThere)
        {
            Messenger.Publish(new FriendWindowActiveMessage());
        }

        return isStillThere;
    }
}
