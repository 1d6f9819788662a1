namespace Quillfen.Game.Friend;

/// <summary>Tells how a friend action has ended: as a popup, or as a part of the request panel after a quest.</summary>
public sealed class FriendActionResultWindow : WindowBase
{
    [Fill] public Text Words { get; set; } = null!;

    /// <summary>The panel after a quest has none, for it lies on no window stack.</summary>
    [Fill(Optional = true)] public Button? OKButton { get; set; }

    public override void Initialization(WindowMessage message)
    {
        Initialization(Enum.TryParse<FriendActionType>(message.Read("type", ""), out var type) ? type : FriendActionType.None);
        OKButton?.OnTap(this, () => WindowMessage.CreateCloseFriendActionResultWindow(SceneName, 1).Publish());
        OpenWindowAction().Forget();
    }

    /// <summary>None keeps the template's text.</summary>
    public void Initialization(FriendActionType type)
    {
        if (GetTextKey(type) is { } key)
        {
            Words.Value = GameText.Get(key);
        }
    }

    private static string? GetTextKey(FriendActionType type) => type switch
    {
        FriendActionType.Approval => "UI_APPROVED_FRIEND_REQUEST",
        FriendActionType.Application => "UI_APPLIED_FOR_FRIEND_REGISTRATION",
        FriendActionType.Refuse => "UI_FRIEND_REQUEST_HAS_BEEN_TURND_DOWN",
        FriendActionType.Release => "UI_FRIEND_REGISTRATION_HAS_BEEN_CANCELED",
        FriendActionType.Missing => "UI_NO_SUCH_USER_WAS_FOUND",
        FriendActionType.MyListFull => "UI_MY_FRIEND_LIST_IS_FULL",
        FriendActionType.DistinationListFull => "UI_DISTINATION_FRIEND_LIST_IS_FULL",
        _ => null,
    };
}
