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
