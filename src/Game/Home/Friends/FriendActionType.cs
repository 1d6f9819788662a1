namespace Quillfen.Game.Friend;

/// <summary>The result of a friend action.</summary>
public enum FriendActionType
{
    None = 0,
    Approval = 1,
    Application = 2,
    Refuse = 3,
    Release = 4,
    Missing = 5,
    MyListFull = 6,

    /// <summary>Misspelt, but messages use this spelling.</summary>
    DistinationListFull = 7,
}

public static class FriendOutcomes
{
    /// <summary>What to tell after the server's answer: the success, or whose list was full.</summary>
    public static FriendActionType ToOutcome(this ListFullStatus status, FriendActionType success) => status switch
    {
        ListFullStatus.MyListFull => FriendActionType.MyListFull,
        ListFullStatus.DistinationListFull => FriendActionType.DistinationListFull,
        _ => success,
    };
}
