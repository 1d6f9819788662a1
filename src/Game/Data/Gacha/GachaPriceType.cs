namespace Quillfen.Game.Gacha;

/// <summary>What a draw is paid with.</summary>
public enum GachaPriceType
{
    None = 0,
    PayStoneOnly = 1,
    AllStoneGacha = 2,
    TicketGacha = 3,
    FriendPoint = 4,
    OtherItem = 5,
}
