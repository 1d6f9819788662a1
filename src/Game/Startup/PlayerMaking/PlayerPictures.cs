using System.Globalization;

namespace Quillfen.Game.PlayerMaking;

/// <summary>The pictures of the player's own character, by body.</summary>
internal static class PlayerPictures
{
    public static string FigureOf(BodyType body) =>
        string.Create(CultureInfo.InvariantCulture, $"fg_player{(int)body}_s01");

    /// <summary>An empty address for a body that has no icon.</summary>
    public static string IconOf(BodyType body) => body is BodyType.None || !Enum.IsDefined(body)
        ? "" : string.Create(CultureInfo.InvariantCulture, $"icon_player{(int)body}_s01");
}
