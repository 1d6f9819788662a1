namespace Quillfen.Engine;

/// <summary>Keeps a second copy of the game out of a data folder. The system frees it when the process ends.</summary>
public static class DataFolderLock
{
    /// <exception cref="StartException">Another copy has the folder, or it cannot be written.</exception>
    public static IDisposable Take(string folder)
    {
        try
        {
            return LockFile.Take(Path.Combine(folder, "game.lock"));
        }
        catch (IOException failure) when (LockFile.IsHeld(failure))
        {
            throw new StartException($"The game is already running on {folder}. End it, or name another folder with --data.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The data folder {folder} cannot be written: {failure.Message}");
        }
    }
}
