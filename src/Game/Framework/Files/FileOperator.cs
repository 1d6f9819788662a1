using System.Security.Cryptography;
using System.Text;
using IOFile = System.IO.File;

namespace Quillfen.Game.File;

/// <summary>Every read, write and removal of the client's own files.</summary>
/// <remarks>A save or move that the device refuses throws <see cref="FileWriteException"/>.</remarks>
public static class FileOperator
{
    /// <summary>Whether the device's backup may include a file; none of the supported platforms uses it.</summary>
    public enum BackupScope
    {
        NoAction = 0,
        DisableBackupFile = 1,
        DisableBackupDirectory = 2,
        EnableBackupFile = 3,
        EnableBackupDirectory = 4,
    }

    public static bool Save(FilePath path, byte[] content, BackupScope scope = BackupScope.NoAction) =>
        Replace(path, file => file.Write(content));

    /// <summary>Reads the stream to its end and closes it.</summary>
    public static bool Save(FilePath path, Stream content, BackupScope scope = BackupScope.NoAction)
    {
        using (content)
        {
            return Replace(path, file => content.CopyTo(file));
        }
    }

    /// <param name="survivesPowerCut">Waits for the disk. Without it a power cut may leave the file as it was before, or empty.</param>
    public static bool Save(
        FilePath path, string text, BackupScope scope = BackupScope.NoAction, bool survivesPowerCut = true) =>
        Replace(path, file => file.Write(Encoding.UTF8.GetBytes(text)), survivesPowerCut);

    /// <summary>False only when a file is there and cannot be deleted.</summary>
    public static bool Remove(FilePath path)
    {
        try
        {
            var file = path.GetFullPath();
            if (IOFile.Exists(file))
            {
                IOFile.Delete(file);
            }

            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    public static bool Exists(FilePath path) => IOFile.Exists(path.GetFullPath());

    /// <summary>The whole text of the file; null when there is no such file.</summary>
    public static string? Load(FilePath path) => Exists(path) ? IOFile.ReadAllText(path.GetFullPath()) : null;

    /// <summary>The files directly inside the directory; none when it does not exist.</summary>
    public static IEnumerable<FileInfo> GetDirFiles(FilePath directory)
    {
        var entry = new DirectoryInfo(directory.GetFullPath() + "/");
        return entry.Exists ? entry.EnumerateFiles() : [];
    }

    /// <summary>The directories directly inside the directory; none when it does not exist.</summary>
    public static IEnumerable<DirectoryInfo> GetDirectories(FilePath directory)
    {
        var entry = new DirectoryInfo(directory.GetFullPath() + "/");
        return entry.Exists ? entry.EnumerateDirectories() : [];
    }

    /// <summary>Replaces the destination with the source atomically; does nothing when the source is missing.</summary>
    public static void Move(FilePath source, FilePath destination)
    {
        try
        {
            if (Exists(source))
            {
                IOFile.Move(source.GetFullPath(), destination.GetFullPath(), overwrite: true);
            }
        }
        catch (Exception failure) when (FileWriteException.IsCause(failure))
        {
            throw new FileWriteException(failure);
        }
    }

    /// <summary>Deletes the directory with everything in it, read-only entries included.</summary>
    public static void RemoveDirectory(FilePath directory)
    {
        var entry = new DirectoryInfo(directory.GetFullPath());
        if (!entry.Exists)
        {
            return;
        }

        foreach (var inner in entry.EnumerateFileSystemInfos("*", SearchOption.AllDirectories))
        {
            inner.Attributes = inner is DirectoryInfo ? FileAttributes.Directory : FileAttributes.Normal;
        }

        entry.Delete(recursive: true);
    }

    /// <summary>32 upper-case hexadecimal digits; an empty string when there is no such file.</summary>
    public static string GetMD5Hash(FilePath path) => GetMD5Hash(new FileInfo(path.GetFullPath()));

    /// <inheritdoc cref="GetMD5Hash(FilePath)"/>
    public static string GetMD5Hash(FileInfo file)
    {
        if (!file.Exists)
        {
            return "";
        }

        using var content = file.OpenRead();
        return Convert.ToHexString(MD5.HashData(content));
    }

    // The old file stays intact until the new one is fully written to disk: one of these files is the player's account.
    private static bool Replace(FilePath path, Action<Stream> write, bool survivesPowerCut = true)
    {
        var target = path.GetFullPath();
        var temporary = target + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            using (var file = CreatePrivateFile(temporary))
            {
                write(file);
                file.Flush(flushToDisk: survivesPowerCut);
            }

            IOFile.Move(temporary, target, overwrite: true);
            return true;
        }
        catch (Exception failure) when (FileWriteException.IsCause(failure))
        {
            throw new FileWriteException(failure);
        }
        finally
        {
            Remove(temporary);
        }
    }

    private static FileStream CreatePrivateFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        return new FileStream(path, options);
    }
}
