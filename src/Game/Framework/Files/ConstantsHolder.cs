namespace Quillfen.Game.Framework;

public static class ConstantsHolder
{
    /// <summary>The folder of every file that the client keeps, without a closing slash.</summary>
    public static string STORAGE_PATH { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Device.DataFolder));
}
