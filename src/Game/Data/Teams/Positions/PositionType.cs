namespace Quillfen.Game.Data;

/// <summary>The kind of a team slot, which decides the cards it accepts.</summary>
public enum PositionType
{
    UserFree = 0,
    Support = 1,
    UserCardFixed = 2,
    UserCardStockFixed = 3,
    UserCardElementFixed = 4,
    SystemCardFixed = 5,
    NoCardSet = 6,
    UserCardLevelFixed = 7,
    RoguelikeUserCard = 8,
}
