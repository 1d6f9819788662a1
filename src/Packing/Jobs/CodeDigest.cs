using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Packing.Jobs;

/// <summary>Hashes of this program's source folders, so that a code change invalidates the cached results.</summary>
internal sealed class CodeDigest(Sources sources)
{
    private readonly ConcurrentDictionary<string, string> _known = [];

    /// <summary>Folders below src/, for example "Packing/Drawing".</summary>
    public string Of(params string[] folders) => string.Concat(folders.Select(folder => _known.GetOrAdd(folder, Read)));

    private string Read(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        string root = Path.Combine(sources.Root, "src", folder);
        foreach (string file in Directory.GetFiles(root, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Bare(file)));
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }

    // Layout and comments change no picture.
    private static string Bare(string file) => string.Concat(
        File.ReadLines(file).Select(line => line.Trim()).Where(line => !line.StartsWith("//", StringComparison.Ordinal))
            .SelectMany(line => line.Where(letter => !char.IsWhiteSpace(letter))));
}
