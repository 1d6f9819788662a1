namespace Quillfen.Game.Friend;

/// <summary>What came of a step between friends.</summary>
public enum FriendActionType
{
    None = 0,
    Approval = 1,
    Application = 2,
    Refuse = 3,
    Release = 4,
    Missing = 5,
    MyListFull = 6,

    /// <summary>The name travels in messages as it is.</summary>
    DistinationListFull = 7,
}
