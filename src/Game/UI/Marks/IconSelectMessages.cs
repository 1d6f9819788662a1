using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Cards;

// Icons don't know their screen: they publish a tap message, and the frontmost screen handles it.

/// <summary>
/// A card, an item or a skill of the player was tapped; id 0 is the "remove" cell.
/// </summary>
public sealed class IconSelectMessage(int id, IconType type, bool longTap)
{
    public IconType Type { get; set; } = type;

    public int Id { get; set; } = id;

    public bool LongTap { get; set; } = longTap;
}

/// <summary>Another player's support card was tapped.</summary>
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

    public void OpenDetail(string sceneName) => (this switch
    {
        { SupportHeroCard: { } hero } => WindowMessage.CreateSupportHeroDetailWindow(sceneName, hero, OpenWindowType.OpenWindow),
        { SupportSidekickCard: { } sidekick } =>
            WindowMessage.CreateSupportSidekickDetailWindow(sceneName, sidekick, sidekick.Level, OpenWindowType.OpenWindow),
        _ => null,
    })?.PublishWithOverlay();
}

/// <summary>One of the player's own support cards was tapped.</summary>
public sealed class PlayerSupportIconSelectMessage(int id, IconType type, bool longTap, Element supportElement)
{
    public IconType Type { get; set; } = type;

    public int Id { get; set; } = id;

    public bool LongTap { get; set; } = longTap;

    /// <summary>There is one support card for each element.</summary>
    public Element SupportElement { get; set; } = supportElement;
}
