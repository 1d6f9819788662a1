using Quillfen.Game.UI;

namespace Quillfen.Game.Friend;

/// <summary>Shows the number of received friend requests.</summary>
public sealed class FriendRequestChecker : Checker
{
    private const int MaxShown = 99;

    [Fill] public SceneObject Checker { get; set; } = null!;
    [Fill] public Text CheckerValueText { get; set; } = null!;

    public override void DrawChecker() => DrawFromCache().Forget();

    public void Draw(int count)
    {
        Checker.ActiveSelf = count > 0;
        CheckerValueText.Value = count > MaxShown ? $"{MaxShown}+" : $"{count}";
    }

    private async Task DrawFromCache() => Draw((await ServerDataCacher.GetFriendList(reload: false).EndWith(this)).Received.Count);
}
