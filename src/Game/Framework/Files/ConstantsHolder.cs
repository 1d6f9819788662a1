namespace Quillfen.Game.Framework;

public static class ConstantsHolder
{
    /// <summary>The root folder of all files that the client stores, without a trailing slash.</summary>
    public static string STORAGE_PATH { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Device.DataFolder));
}
