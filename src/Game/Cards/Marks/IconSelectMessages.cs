using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Cards;

// Icons don't know the screen they sit on: they tell of a tap, and whichever screen is in front decides what it means.

/// <summary>
/// A card, an item or a skill of the player was tapped; id 0 is the cell that takes the present one away.
/// </summary>
public sealed class IconSelectMessage(int id, IconType type, bool longTap)
{
    public IconType Type { get; set; } = type;

    public int Id { get; set; } = id;

    public bool LongTap { get; set; } = longTap;
}

/// <summary>A card that another player lends was tapped.</summary>
public sealed class SupportIconSelectMessage
{
    public SupportIconSelectMessage(SupportHeroCard supportHeroCard, IconType type, bool longTap)
    {
        SupportHeroCard = supportHeroCard;
        (Type, LongTap) = (type, longTap);
    }

    public SupportIconSelectMessage(SupportSidekickCard supportSidekickCard, IconType type, bool longTap)
    {
        SupportSidekickCard = supportSidekickCard;
        (Type, LongTap) = (type, longTap);
    }

    public IconType Type { get; set; }

    public SupportHeroCard? SupportHeroCard { get; set; }

    public SupportSidekickCard? SupportSidekickCard { get; set; }

    public bool LongTap { get; set; }
}

/// <summary>An icon of the cards that the player lends was tapped.</summary>
public sealed class PlayerSupportIconSelectMessage(int id, IconType type, bool longTap, Element supportElement)
{
    public IconType Type { get; set; } = type;

    public int Id { get; set; } = id;

    public bool LongTap { get; set; } = longTap;

    /// <summary>One card is lent for each element.</summary>
    public Element SupportElement { get; set; } = supportElement;
}
