using Quillfen.Game.Cards;
using Quillfen.Game.Home;

namespace Quillfen.Game.Friend;

/// <summary>
/// Asks the friend window to show itself again, after a covering window has hidden it or when newer lists have come than it shows.
/// </summary>
public sealed record FriendWindowActiveMessage;

/// <summary>The player's friends, the requests that they have received and the search for a player.</summary>
public sealed class FriendWindow : WindowBase
{
    /// <summary>Only shown; the server says when a list is full.</summary>
    private const int MaxFriends = 100;

    [Fill] public FriendListPresenter FriendListPresenter { get; set; } = null!;
    [Fill] public SceneObject FriendSearch { get; set; } = null!;
    [Fill] public Toggle FriendListButton { get; set; } = null!;
    [Fill] public Toggle FriendRequestButton { get; set; } = null!;
    [Fill] public Toggle FriendSearchButton { get; set; } = null!;
    [Fill] public SceneObject RequestMark { get; set; } = null!;
    [Fill] public Text NowFriendCount { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        FriendListButton.OnTap(this, Draw);
        FriendRequestButton.OnTap(this, Draw);
        FriendSearchButton.OnTap(this, Draw);

        // Also while this window is covered: it answers for the icons of a friend's support window as well.
        Messenger.Receive<SupportIconSelectMessage>().Subscribe(icon => icon.OpenDetail(SceneName)).AddTo(this);
        Messenger.Receive<FriendWindowActiveMessage>().Subscribe(_ =>
        {
            ShowWithHome();
            Draw();
        }).AddTo(this);
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => Load(reload: false);

    public override void OnEnableAction(WindowMessage message)
    {
        ShowWithHome();
        Load(reload: true).Forget();
    }

    /// <summary>A request that is given up leaves the last lists on show.</summary>
    private async Task Load(bool reload)
    {
        await ServerDataCacher.GetFriendList(reload).EndWith(this);
        Draw();
    }

    private void Draw()
    {
        if (ServerDataCacher.GetCachedFriendList() is not { } lists)
        {
            return;
        }

        NowFriendCount.Value = $"{lists.Friends.Count}/{MaxFriends}";
        RequestMark.ActiveSelf = lists.Received.Count > 0;
        FriendSearch.ActiveSelf = FriendSearchButton.IsOn;
        FriendListPresenter.Object.ActiveSelf = !FriendSearchButton.IsOn;
        if (FriendListButton.IsOn)
        {
            FriendListPresenter.ShowFriends(lists.Friends);
        }
        else if (FriendRequestButton.IsOn)
        {
            FriendListPresenter.ShowRequests(lists.Received);
        }
    }

    private void ShowWithHome()
    {
        Object.ActiveSelf = true;
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        Messenger.Publish(new BaseBackGroundMessage(true));
        Messenger.Publish(new HomeWindowActiveMessage(true));
    }
}
