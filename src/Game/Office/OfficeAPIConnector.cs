/*
 * Both saves return a finished task at once and make no use of their arguments.
 */
namespace Quillfen.Game.Office;

/// <summary>The requests about the office.</summary>
public static partial class OfficeAPIConnector
{
    public static Task SaveOfficeWallpaper(string bgAddress, int roomId) => Task.CompletedTask;

    public static Task SaveOfficeBgm(string bgmAddress, int roomId) => Task.CompletedTask;
}
