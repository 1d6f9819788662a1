using System.Globalization;

namespace Quillfen.Game.Framework;

/// <summary>The server's list of bundles: on every line a file name, its MD5 and its size, separated by commas.</summary>
public sealed class AssetList
{
    private const int DigestLength = 32;

    /// <param name="address">Where the listed files are fetched from.</param>
    public AssetList(string text, string address)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (ReadLine(line, address) is { } file)
            {
                Files.Add(file);
                continue;
            }

            HasFaults = true;
            Log.Error("A line of the asset list is refused: {0}", line);
        }

        // The game has bundles at any time.
        HasFaults |= Files.Count == 0;
    }

    public List<DownloadFile> Files { get; } = [];

    /// <summary>True when the list is empty or a line was invalid, so a file that it lacks may still belong to the game.</summary>
    public bool HasFaults { get; }

    private static DownloadFile? ReadLine(string line, string address) =>
        line.Split(',') is [var name, { Length: DigestLength } digest, var bytes]
        && digest.All(char.IsAsciiHexDigit)
        && long.TryParse(bytes, NumberStyles.None, CultureInfo.InvariantCulture, out var size)
        && IsBundleName(name)
            ? new DownloadFile(address + "/" + name, name, size, digest)
            : null;

    // The list is untrusted input and must not be able to name any other file on the device.
    private static bool IsBundleName(string name) =>
        !name.Contains('\0')
        && !Path.IsPathRooted(name)
        && Path.GetFullPath(Path.Combine(ConstantsHolder.STORAGE_PATH, name)) is var path
        && path.StartsWith(Path.GetFullPath(ResourceLoader.AssetBundlesDir), StringComparison.Ordinal)
        && Path.GetFileName(path) != "";
}
