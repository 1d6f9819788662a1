using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Packing.Jobs;

/// <summary>
/// Records from which content and program the packed folder was made. While they are the same nothing is written
/// again, so that a running game or test never finds a file half done.
/// </summary>
internal sealed class PackStamp(Sources sources)
{
    private readonly string _file = Path.Combine(sources.Made, "content", "packed.digest");
    private readonly string _digest = Digest(sources);

    public bool IsCurrent => File.Exists(_file) && File.ReadAllText(_file) == _digest;

    /// <summary>Waits until no other process is packing: the shards of a test run all find the same stale stamp.</summary>
    public IDisposable Lock() => Engine.LockFile.Wait(Path.Combine(sources.Made, "packing.lock"), TimeSpan.FromSeconds(3),
        () => Console.Error.WriteLine("packing: waiting for another start that is packing already"));

    /// <summary>Before the folder is changed: a run that fails leaves it matching no sources at all.</summary>
    public void Remove()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        File.Delete(_file);
    }

    public void Write() => File.WriteAllText(_file, _digest);

    private static string Digest(Sources sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        hash.AppendData(typeof(PackStamp).Module.ModuleVersionId.ToByteArray());
        hash.AppendData(typeof(Quillfen.Engine.Log).Module.ModuleVersionId.ToByteArray());
        foreach (string file in sources.Files("", "*"))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(sources.Content, file)));
            hash.AppendData(File.ReadAllBytes(file));
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
