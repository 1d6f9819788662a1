using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>
/// The player's own character: an ordinary card whose name, images and voice are read from the profile on each access.
/// </summary>
public static class PlayerCharacter
{
    public const int CharacterId = 999;
    public const string NameMark = "@playerName";
    public const string IconMark = "@playerIcon";

    /// <summary>The player's name as plain text, safe to insert whatever characters it contains.</summary>
    public static string Name => Text.Plain(UserProfile.Instance?.UserName ?? "");

    /// <summary>The base name of the character's image addresses.</summary>
    public static string BodyResourceName => UserProfile.Instance?.GetBodyResourceName() ?? "";

    /// <summary>The base name of the character's voice addresses and line text keys.</summary>
    public static string VoiceResourceName => UserProfile.Instance?.GetVoiceResourceName() ?? "";

    public static string VoiceActorName => UserProfile.Instance?.GetVoiceActorName() ?? "";

    /// <summary>Inserts the player's name into a master data text.</summary>
    public static string FillName(string text) =>
        text.Contains(NameMark, StringComparison.Ordinal) ? text.Replace(NameMark, Name) : text;

    /// <summary>Inserts the player character's image name into a master data resource name.</summary>
    public static string FillIcon(string resourceName) =>
        resourceName.Contains(IconMark, StringComparison.Ordinal)
            ? resourceName.Replace(IconMark, BodyResourceName)
            : resourceName;

    /// <summary>
    /// The resource name for a character snapshot. For the player character it includes the number of the
    /// owner's body or voice.
    /// </summary>
    public static string GetResourceName(int characterId, string resourceName, int ownerType) =>
        characterId == CharacterId
            ? resourceName + ownerType.ToString(CultureInfo.InvariantCulture)
            : resourceName;
}
