namespace Quillfen.Game.Data;

/// <summary>
/// The addresses of a character's pictures, battle model and voices, made from its resource name.
/// A card type or visual type without an alias has no address and raises an <see cref="ArgumentException"/>.
/// </summary>
public static class ResourceAddressBuilder
{
    public static string GetIconFilename(
        string resourceName, ResourceCardType cardType, VisualType visualType, int skinId) =>
        "icon_" + resourceName + cardType.ToAliasName() + visualType.ToAliasName() + GetSkinPart(skinId);

    public static string GetIconFilename(string resourceName, int rarity) =>
        GetIconFilename(resourceName, ResourceCardType.Hero, VisualTypeExtension.GetVisualType(rarity), 0);

    public static string GetFigureFilename(
        string resourceName, ResourceCardType cardType, VisualType visualType, string? faceId, int skinId) =>
        "fg_" + resourceName + cardType.ToAliasName() + visualType.ToAliasName() + faceId + GetSkinPart(skinId);

    public static string GetFigureFilename(
        string resourceName, CardType cardType, VisualType visualType, string? faceId, int skinId) =>
        GetFigureFilename(resourceName, cardType.ToResourceCardType(), visualType, faceId, skinId);

    public static string GetFigureFilename(string resourceName, int rarity, string? faceId, int skinId) =>
        GetFigureFilename(
            resourceName, ResourceCardType.Hero, VisualTypeExtension.GetVisualType(rarity), faceId, skinId);

    /// <summary>The figure of a pattern without its face and skin.</summary>
    public static string GetFigureFilename(ImagePattern pattern) =>
        "fg_" + pattern.ResourceName + "_" + pattern.CardType + "0" + pattern.VisualType;

    /// <summary>The battle model, of heroes and sidekicks alike.</summary>
    public static string GetSpineFilename(string resourceName) => "spine_" + resourceName + "_h01";

    public static string GetVoiceFilename(string resourceName, VoiceKind kind) => $"voice_{resourceName}_{kind}";

    private static string GetSkinPart(int skinId) => skinId == 0 ? "" : FormattableString.Invariant($"_skin{skinId}");

    private static ResourceCardType ToResourceCardType(this CardType cardType) => cardType switch
    {
        CardType.None => ResourceCardType.None,
        CardType.Hero => ResourceCardType.Hero,
        CardType.Sidekick => ResourceCardType.Sidekick,
        _ => throw new ArgumentException("No resource card type for " + cardType + ".", nameof(cardType)),
    };
}
