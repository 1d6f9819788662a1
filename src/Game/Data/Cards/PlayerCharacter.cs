using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>
/// The player's own character: a card like others, whose name, pictures and voice follow the profile at every read.
/// </summary>
public static class PlayerCharacter
{
    public const int CharacterId = 999;
    public const string NameMark = "@playerName";
    public const string IconMark = "@playerIcon";

    /// <summary>The player's name as texts show it, whatever signs the player chose.</summary>
    public static string Name => Text.Plain(UserProfile.Instance?.UserName ?? "");

    /// <summary>The stem of the character's pictures.</summary>
    public static string BodyResourceName => UserProfile.Instance?.GetBodyResourceName() ?? "";

    /// <summary>The stem of the character's voices and line texts.</summary>
    public static string VoiceResourceName => UserProfile.Instance?.GetVoiceResourceName() ?? "";

    public static string VoiceActorName => UserProfile.Instance?.GetVoiceActorName() ?? "";

    /// <summary>A text of the master data with the player's name put in.</summary>
    public static string FillName(string text) =>
        text.Contains(NameMark, StringComparison.Ordinal) ? text.Replace(NameMark, Name) : text;

    /// <summary>A resource name of the master data with the character's pictures put in.</summary>
    public static string FillIcon(string resourceName) =>
        resourceName.Contains(IconMark, StringComparison.Ordinal)
            ? resourceName.Replace(IconMark, BodyResourceName)
            : resourceName;

    /// <summary>
    /// The resource name of a snapshot of any character; that of the player's character takes the number of its
    /// owner's body or voice.
    /// </summary>
    public static string GetResourceName(int characterId, string resourceName, int ownerType) =>
        characterId == CharacterId
            ? resourceName + ownerType.ToString(CultureInfo.InvariantCulture)
            : resourceName;
}
