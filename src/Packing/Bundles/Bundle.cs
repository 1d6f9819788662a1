using System.IO.Compression;
using System.Text;
using Quillfen.Engine;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Texts;

namespace Quillfen.Packing.Bundles;

/// <summary>
/// The assets of one downloadable bundle, or of a folder that ships with the program. Putting them together is a job of its own: it
/// takes the parts that other jobs have made, and its result is kept like theirs.
/// </summary>
internal sealed class Bundle(string name, IReadOnlyList<Made> parts, string code)
{
    public const string ArchiveFile = "archive.zip";

    // Archives have to come out the same on every run.
    private static readonly DateTimeOffset Dated = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly HashSet<string> Pressed = [".png", ".webp", ".ogg"];

    private readonly Dictionary<string, byte[]> _files = [];

    public string Name => name;

    /// <summary>Makes <see cref="ArchiveFile"/>, which holds all files and their index.</summary>
    public Job Archive => MakeJob("archive", bench => bench.Write(ArchiveFile, WriteArchive()));

    /// <summary>Makes the files themselves.</summary>
    public Job Folder => MakeJob("folder", bench =>
    {
        Gather();
        foreach (var (path, content) in _files)
        {
            bench.Write(path, content);
        }
    });

    private Job MakeJob(string form, Action<Workbench> make) => new($"{form}-{name}", name, make)
    {
        // The form of the index changes with the records that it is made of.
        Code = code + string.Concat(parts.Select(part => part.Job + part.Digest))
            + Encoding.UTF8.GetString(GameFiles.Write(parts.SelectMany(part => part.Assets))),
    };

    private byte[] WriteArchive()
    {
        Gather();
        using var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, content) in _files.OrderBy(file => file.Key, StringComparer.Ordinal))
            {
                bool pressed = Pressed.Contains(Path.GetExtension(path));
                var entry = zip.CreateEntry(path, pressed ? CompressionLevel.NoCompression : CompressionLevel.SmallestSize);
                entry.LastWriteTime = Dated;
                using var to = entry.Open();
                to.Write(content);
            }
        }

        return archive.ToArray();
    }

    private void Gather()
    {
        var assets = new List<AssetEntry>();
        var all = parts.SelectMany(part => part.Assets.Select(asset => (From: part, Asset: asset))).ToList();
        foreach (var atlas in all.Where(made => made.Asset.Atlas != null).GroupBy(made => made.Asset.Atlas!))
        {
            assets.AddRange(AtlasPacker.Pack(atlas.Key, [.. atlas], Add));
        }

        assets.AddRange(all.Where(made => made.Asset.Atlas == null).Select(made => made.Asset));

        var packed = all.Where(made => made.Asset.Atlas != null)
            .Select(made => Path.Combine(made.From.Folder, made.Asset.File))
            .ToHashSet();
        foreach (string file in parts.SelectMany(part => part.FindFiles()).Where(file => !packed.Contains(file)))
        {
            Add(Path.GetFileName(file), File.ReadAllBytes(file));
        }

        assets.Sort((one, other) => string.CompareOrdinal(one.Address, other.Address));
        Add(AssetBundle.IndexFile, GameFiles.Write(new AssetIndex { Assets = assets }));
    }

    private void Add(string file, byte[] content)
    {
        lock (_files)
        {
            if (!_files.TryAdd(file, content))
            {
                throw new InvalidDataException($"{name}: two parts make {file}");
            }
        }
    }
}
