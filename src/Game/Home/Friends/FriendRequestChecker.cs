using Quillfen.Game.UI;

namespace Quillfen.Game.Friend;

/// <summary>Shows the number of received friend requests.</summary>
public sealed class FriendRequestChecker : Checker
{
    private const int MaxShown = 99;

    [Fill] public SceneObject Checker { get; set; } = null!;
    [Fill] public Text CheckerValueText { get; set; } = null!;

    /// <summary>The home has fetched the list by now; when that was given up, the badge stays away.</summary>
    public override void DrawChecker() => Draw(ServerDataCacher.GetCachedFriendList()?.Received.Count ?? 0);

    public void Draw(int count)
    {
        Checker.ActiveSelf = count > 0;
        CheckerValueText.Value = count > MaxShown ? $"{MaxShown}+" : $"{count}";
    }
}
