/*
 * Fills one recycling list with either friends or requests, each with its own row template and its
 * own text for an empty list.
 */
using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>The list that the friends and the received requests share, in the server's order.</summary>
public sealed class FriendListPresenter : Component
{
    /// <summary>
    /// Holds for both templates, so a change in one row's height affects the other as well.
    /// </summary>
    private const float RowHeight = 248;

    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template FriendRow { get; set; } = null!;
    [Fill] public Template RequestRow { get; set; } = null!;
    [Fill] public TypesetTextSetter EmptyMessage { get; set; } = null!;

    public void ShowFriends(List<SupportUserData> friends) => Show(FriendRow, friends, "UI_NO_REGISTED_FRIEND");

    public void ShowRequests(List<SupportUserData> requests) => Show(RequestRow, requests, "UI_NO_FRIEND_TO_DISPLAY");

    private void Show(Template row, List<SupportUserData> players, string emptyKey)
    {
        EmptyMessage.ChangeTextKey(emptyKey);
        EmptyMessage.Object.ActiveSelf = players.Count == 0;
        // Both rows derive from FriendBannerBase, so one DrawBanner call serves either kind.
        List.Show<FriendBannerBase, SupportUserData>(row, RowHeight, players, (banner, player) => banner.DrawBanner(player));
    }
}
