using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>The pieces of a figure's address.</summary>
/// <param name="CardType">"h" or "s".</param>
/// <param name="VisualType">"1" or "2".</param>
/// <param name="FacePrefix">The letter of the face, or empty.</param>
/// <param name="SkinNo">0 when the address names no skin.</param>
public readonly record struct ImagePattern(
    string ResourceName, string CardType, string VisualType, string FacePrefix, int SkinNo)
{
    public ImagePattern(string resourceName, string cardType, string visualType, string facePrefix, string skinNo)
        : this(resourceName, cardType, visualType, facePrefix, ParseSkin(skinNo))
    {
    }

    private static int ParseSkin(string skinNo) =>
        int.TryParse(skinNo, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var skin) ? skin : 0;
}
