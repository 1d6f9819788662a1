/*
 * Lets a saved slot come back as the class whose overrides it had, by looking up the number of its
 * PositionType as text.
 */
namespace Quillfen.Game.Data;

/// <summary>Creates the slot class that "positionType" names; a free slot by default.</summary>
public sealed class TeamPositionInfoBaseConverter() : FamilyConverter<TeamPositionInfoBase>(Classes, "positionType")
{
    /// <summary>
    /// A new PositionType value needs its own entry here; "8", for example, stands for
    /// RoguelikeUserCard.
    /// </summary>
    private static readonly Dictionary<string, Type> Classes = new()
    {
        [""] = typeof(UserCardPositionInfo),
        ["0"] = typeof(UserCardPositionInfo),
        ["1"] = typeof(SupportCardPositionInfo),
        ["2"] = typeof(UserCardFixedPositionInfo),
        ["3"] = typeof(UserCardStockFixedPositionInfo),
        ["4"] = typeof(UserCardElementFixedPositionInfo),
        ["5"] = typeof(SystemCardPositionInfo),
        ["6"] = typeof(NoCardSetPositionInfo),
        ["7"] = typeof(CardLevelFixedCardPositionInfo),
        ["8"] = typeof(RoguelikeUserCardPositionInfo),
    };
}
