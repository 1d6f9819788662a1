using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Quillfen.Engine;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Texts;

namespace Quillfen.Packing.Bundles;

/// <summary>The assets of one downloadable bundle, or of a folder that ships with the program.</summary>
public sealed class Bundle(string name, IReadOnlyList<Made> parts, string code)
{
    // Archives have to come out the same on every run.
    private static readonly DateTimeOffset Dated = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly HashSet<string> Pressed = [".png", ".webp", ".ogg"];

    private readonly Dictionary<string, byte[]> _files = [];

    public string Name => name;

    /// <summary>Changes with everything that is in it, and with the form of the index.</summary>
    public string Digest { get; } = Convert.ToHexStringLower(MD5.HashData(
        [.. Encoding.UTF8.GetBytes(code + string.Concat(parts.Select(p => p.Job + p.Digest))),
            .. GameFiles.Write(parts.SelectMany(p => p.Assets))]));

    public void WriteArchive(string file)
    {
        Gather();
        string unfinished = file + ".new";
        using (var zip = new ZipArchive(File.Create(unfinished), ZipArchiveMode.Create))
        {
            foreach (var (path, content) in _files.OrderBy(f => f.Key, StringComparer.Ordinal))
            {
                bool pressed = Pressed.Contains(Path.GetExtension(path));
                var entry = zip.CreateEntry(
                    path, pressed ? CompressionLevel.NoCompression : CompressionLevel.SmallestSize);
                entry.LastWriteTime = Dated;
                using var to = entry.Open();
                to.Write(content);
            }
        }

        File.Move(unfinished, file, true);
    }

    public void WriteFolder(string folder)
    {
        Gather();
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, true);
        }

        Directory.CreateDirectory(folder);
        foreach (var (path, content) in _files)
        {
            File.WriteAllBytes(Path.Combine(folder, path), content);
        }
    }

    private void Gather()
    {
        if (_files.Count > 0)
        {
            return;
        }

        var assets = new List<AssetEntry>();
        var all = parts.SelectMany(p => p.Assets.Select(a => (From: p, Asset: a))).ToList();
        foreach (var atlas in all.Where(a => a.Asset.Atlas != null).GroupBy(a => a.Asset.Atlas!))
        {
            assets.AddRange(AtlasPacker.Pack(atlas.Key, [.. atlas], Add));
        }

        assets.AddRange(all.Where(a => a.Asset.Atlas == null).Select(a => a.Asset));

        var packed = all.Where(a => a.Asset.Atlas != null)
            .Select(a => Path.Combine(a.From.Folder, a.Asset.File))
            .ToHashSet();
        foreach (var part in parts)
        {
            foreach (string file in Directory.GetFiles(part.Folder))
            {
                if (!packed.Contains(file) && Path.GetFileName(file) != JobRunner.Record)
                {
                    Add(Path.GetFileName(file), File.ReadAllBytes(file));
                }
            }
        }

        assets.Sort((a, b) => string.CompareOrdinal(a.Address, b.Address));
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
