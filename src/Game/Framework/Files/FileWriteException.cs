namespace Quillfen.Game.File;

/// <summary>The device refuses a file: the disk is full or the folder cannot be written.</summary>
public sealed class FileWriteException(Exception cause) : IOException(cause.Message, cause)
{
    /// <summary>Whether the failure of a write comes from the file system.</summary>
    public static bool IsCause(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
