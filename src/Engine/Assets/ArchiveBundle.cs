using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Hashing;

namespace Quillfen.Engine;

/// <summary>A zip archive. Each reading thread opens its own view of it, so that none blocks another.</summary>
internal sealed class ArchiveBundle(string path) : AssetBundle
{
    private readonly ConcurrentBag<ZipArchive> _idle = [];

    public override bool IsOnDevice => File.Exists(path);

    /// <exception cref="BundleDamagedException">The file is missing, cannot be unpacked or fails its checksum.</exception>
    public override byte[] Read(string file)
    {
        ZipArchive? archive = null;
        try
        {
            archive = _idle.TryTake(out var idle) ? idle : OpenView();
            var content = Unpack(archive.GetEntry(file) ?? throw new FileNotFoundException($"{Name} has no '{file}'"));
            _idle.Add(archive);
            return content;
        }
        catch (Exception failure)
        {
            // Damaged headers come out of the zip reader as many kinds of exception, down to an overflow.
            archive?.Dispose();
            throw ReportDamage(file, failure);
        }
    }

    public override void Dispose()
    {
        while (_idle.TryTake(out var archive))
        {
            archive.Dispose();
        }
    }

    // A bundle is deleted while it is open when it turns out to be damaged.
    private ZipArchive OpenView()
    {
        var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            return new ZipArchive(stream);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    // The zip reader does not compare checksums, and most damage still unpacks to something.
    private static byte[] Unpack(ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(content);
        return Crc32.HashToUInt32(content) == entry.Crc32 ? content : throw new InvalidDataException("The checksum differs");
    }
}
