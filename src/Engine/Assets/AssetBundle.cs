using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>Files with an index of addresses: a folder that ships with the program, or a downloaded archive.</summary>
public abstract class AssetBundle : IDisposable
{
    public const string IndexFile = "index.json";

    private int _damages;

    /// <summary>Raised once, on the thread that first finds a file of the bundle damaged.</summary>
    public event Action<BundleDamagedException>? Damaged;

    public bool IsDamaged => _damages > 0;

    /// <summary>False once the bundle's file is deleted; what is open of it can still be read.</summary>
    public virtual bool IsOnDevice => true;

    public required string Name { get; init; }

    public AssetIndex Index { get; private set; } = new();

    public static AssetBundle Open(string path)
    {
        AssetBundle bundle = Directory.Exists(path)
            ? new FolderBundle(path) { Name = Path.GetFileName(path) }
            : new ArchiveBundle(path) { Name = Path.GetFileName(path) };
        try
        {
            using var text = new StreamReader(new MemoryStream(bundle.Read(IndexFile)));
            bundle.Index = JsonConvert.DeserializeObject<AssetIndex>(text.ReadToEnd()) ?? new AssetIndex();
            return bundle;
        }
        catch
        {
            bundle.Dispose();
            throw;
        }
    }

    /// <summary>A file's content. May be called from any thread.</summary>
    public abstract byte[] Read(string file);

    public virtual void Dispose() { }

    private protected BundleDamagedException ReportDamage(string file, Exception cause)
    {
        var damage = new BundleDamagedException($"'{file}' in {Name} is damaged", cause);
        if (Interlocked.Increment(ref _damages) == 1)
        {
            Damaged?.Invoke(damage);
        }

        return damage;
    }

    private sealed class FolderBundle(string folder) : AssetBundle
    {
        public override byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));
    }
}

/// <summary>A bundle no longer holds what was packed into it.</summary>
public sealed class BundleDamagedException(string message, Exception cause) : IOException(message, cause);
