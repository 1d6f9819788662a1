using System.Collections.Concurrent;
using System.IO.Compression;
using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>Files with an index of addresses: a folder that ships with the program, or a downloaded archive.</summary>
public abstract class AssetBundle : IDisposable
{
    public const string IndexFile = "index.json";

    public required string Name { get; init; }

    public AssetIndex Index { get; private set; } = new();

    public static AssetBundle Open(string path)
    {
        AssetBundle bundle = Directory.Exists(path)
            ? new FolderBundle(path) { Name = Path.GetFileName(path) }
            : new ArchiveBundle(path) { Name = Path.GetFileName(path) };
        using var text = new StreamReader(new MemoryStream(bundle.Read(IndexFile)));
        bundle.Index = JsonConvert.DeserializeObject<AssetIndex>(text.ReadToEnd()) ?? new AssetIndex();
        return bundle;
    }

    /// <summary>A file's content. May be called from any thread.</summary>
    public abstract byte[] Read(string file);

    public virtual void Dispose() { }

    private sealed class FolderBundle(string folder) : AssetBundle
    {
        public override byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));
    }

    /// <summary>Each reading thread opens its own view of the archive, so that none blocks another.</summary>
    private sealed class ArchiveBundle(string path) : AssetBundle
    {
        private readonly ConcurrentBag<ZipArchive> _idle = [ZipFile.OpenRead(path)];

        public override byte[] Read(string file)
        {
            var archive = _idle.TryTake(out var idle) ? idle : ZipFile.OpenRead(path);
            var entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"{Name} has no '{file}'");
            var content = new byte[entry.Length];
            using (var stream = entry.Open())
            {
                stream.ReadExactly(content);
            }

            _idle.Add(archive);
            return content;
        }

        public override void Dispose()
        {
            while (_idle.TryTake(out var archive))
            {
                archive.Dispose();
            }
        }
    }
}
