namespace Quillfen.Game.Character;

public enum Element { None, Fire, Water, Earth, Light, Shadow }

public static class ElementExtension
{
    /// <summary>The position of a player's support group that holds the card lent for the element.</summary>
    public static int ConvertElementToPositionId(this Element element) => (int)element + 1;
}
