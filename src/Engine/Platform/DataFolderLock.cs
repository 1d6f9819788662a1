namespace Quillfen.Engine;

/// <summary>Keeps a second copy of the game out of a data folder. The system frees it when the process ends.</summary>
public static class DataFolderLock
{
    /// <exception cref="StartException">Another copy has the folder, or it cannot be written.</exception>
    public static IDisposable Take(string folder)
    {
        var path = Path.Combine(folder, "game.lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException failure) when (IsHeld(failure))
        {
            throw new StartException($"The game is already running on {folder}. End it, or name another folder with --data.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The data folder {folder} cannot be written: {failure.Message}");
        }
    }

    /// <summary>Another process has locked the file: EWOULDBLOCK on Linux and on macOS, a sharing violation on Windows.</summary>
    public static bool IsHeld(IOException failure) => failure.HResult is 11 or 35 or unchecked((int)0x80070020);
}
