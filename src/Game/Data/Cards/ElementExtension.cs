namespace Quillfen.Game.Character;

public static class ElementExtension
{
    /// <summary>The damage multiplier of an advantageous element.</summary>
    public const float StrongRate = 1.5f;

    private const float WeakRate = 0.75f;

    /// <summary>Whether the attacker's element beats the target's.</summary>
    public static bool IsStrong(Element attacker, Element target) => Enum.IsDefined(attacker)
        ? GetElementRate(attacker, target) == StrongRate
        : throw new ArgumentOutOfRangeException(nameof(attacker));

    /// <summary>
    /// The elemental damage multiplier. Fire beats earth, earth water, water fire; light and shadow beat each other.
    /// </summary>
    public static float GetElementRate(Element attacker, Element defence) => (attacker, defence) switch
    {
        (Element.Fire, Element.Earth) or (Element.Water, Element.Fire) or (Element.Earth, Element.Water) => StrongRate,
        (Element.Light, Element.Shadow) or (Element.Shadow, Element.Light) => StrongRate,
        (Element.Fire, Element.Water) or (Element.Water, Element.Earth) or (Element.Earth, Element.Fire) => WeakRate,
        _ => 1,
    };

    public static string GetElementName(this Element element) => GameText.Get(element switch
    {
        Element.None => "UI_ELEMENT_NONE",
        Element.Fire => "UI_FIRE",
        Element.Water => "UI_WATER",
        Element.Earth => "UI_EARTH",
        Element.Light => "UI_LIGHT",
        Element.Shadow => "UI_SHADOW",
        _ => throw new ArgumentOutOfRangeException(nameof(element)),
    });

    public static string GetIconAddress(this Element element) => "icon_element_" + GetAddressPart(element);

    /// <summary>Element.None has no frame and uses that of shadow.</summary>
    public static string GetFrameAddress(this Element element) =>
        "ui_frame_h_base_" + GetAddressPart(element == Element.None ? Element.Shadow : element);

    /// <summary>The position in a player's support group of the support card for the element.</summary>
    public static int ConvertElementToPositionId(this Element element) => (int)element + 1;

    private static string GetAddressPart(Element element) => element switch
    {
        Element.None => "none",
        Element.Fire => "fire",
        Element.Water => "water",
        Element.Earth => "earth",
        Element.Light => "light",
        Element.Shadow => "shadow",
        _ => throw new ArgumentOutOfRangeException(nameof(element)),
    };
}
