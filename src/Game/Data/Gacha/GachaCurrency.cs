namespace Quillfen.Game.Gacha;

/// <summary>The item ids of what draws are usually paid with.</summary>
public static class GachaCurrency
{
    public const int EtherId = 1, FreeEtherId = 2, TicketId = 10, FriendPointId = 42;
}
