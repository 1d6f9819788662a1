using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Packing.Jobs;

/// <summary>
/// A piece of the content that is made by itself, and only when one of its files or the code that makes it has changed.
/// </summary>
public sealed record Job(string Name, string Bundle, Action<Workbench> Make)
{
    /// <summary>The files it is made from.</summary>
    public IEnumerable<string> Inputs { get; init; } = [];

    /// <summary>A digest of the program parts that make it.</summary>
    public string Code { get; init; } = "";

    /// <summary>Dearer ones begin earlier, so that all cores are done at the same time.</summary>
    public int Cost { get; init; } = 1;

    public string Digest()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        hash.AppendData(Encoding.UTF8.GetBytes(Name + Bundle + Code));
        foreach (string file in Inputs)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetFileName(file)));
            hash.AppendData(File.ReadAllBytes(file));
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}

/// <summary>What a job has made.</summary>
public sealed record Made(string Job, string Bundle, string Folder, string Digest, IReadOnlyList<Asset> Assets)
{
    public IEnumerable<string> FindFiles() =>
        Directory.GetFiles(Folder).Where(file => Path.GetFileName(file) != JobRunner.Record);
}
