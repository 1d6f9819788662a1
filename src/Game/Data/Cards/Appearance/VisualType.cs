namespace Quillfen.Game.Data;

/// <summary>The picture set of a character; the alias is its part in an address.</summary>
public enum VisualType
{
    None = 0,

    [AliasName("01")]
    Stand = 1,

    [AliasName("02")]
    Still = 2,
}

public static class VisualTypeExtension
{
    /// <summary>Cards of rarity 5 and more have a picture of their own in place of the standing figure.</summary>
    public static VisualType GetVisualType(int rarity) => rarity < 5 ? VisualType.Stand : VisualType.Still;
}
