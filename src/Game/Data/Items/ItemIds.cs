namespace Quillfen.Game.Data;

/// <summary>The items that the rules of client and server know by their id.</summary>
public static class ItemIds
{
    /// <summary>The sparks that were paid for, and those that were given.</summary>
    public const int Ether = 1, FreeEther = 2;

    public const int GachaTicket = 10, Coin = 20, RecordCube = 40, FriendPoint = 42;

    /// <summary>One of each is one point of experience. What a hero or a pair gains beyond its cap is paid out in them.</summary>
    public const int CardExp = 11, RelationExp = 30, WeaponExp = 59;
}
