using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Texts;

namespace Quillfen.Packing.Bundles;

/// <summary>The folder from which the game is delivered, laid out as the client asks for it.</summary>
public sealed partial class Delivery(Sources sources)
{
    private const string BuiltIn = "builtin";

    /// <summary>Where the client keeps and looks for its bundles.</summary>
    private const string BundleFolder = "Assetbundle/Android";

    private readonly string _root = Path.Combine(sources.Made, "content");
    private readonly Versions _versions = Versions.Read(sources);

    private string Application => Path.Combine(_root, "delivery", _versions.Client);
    private string Datas => Path.Combine(_root, "delivery", "datas");

    public void WriteBundles(IReadOnlyList<Made> made)
    {
        string code = new CodeDigest(sources).Of("Packing/Bundles");
        string folder = Path.Combine(Application, BundleFolder);
        Directory.CreateDirectory(folder);
        var bundles = made.GroupBy(m => m.Bundle).Select(g => new Bundle(g.Key, [.. g], code)).ToList();

        WriteBuiltIn(bundles.FirstOrDefault(b => b.Name == BuiltIn));
        // A client never fetches a file again that it has, so the name changes with the content.
        var files = bundles.Where(b => b.Name != BuiltIn)
            .ToDictionary(b => $"{b.Name}.{b.Digest[..12]}.bundle", b => b);
        Parallel.ForEach(files.Where(f => !File.Exists(Path.Combine(folder, f.Key))), f =>
            f.Value.WriteArchive(Path.Combine(folder, f.Key)));
        foreach (string old in Directory.GetFiles(folder))
        {
            if (!files.ContainsKey(Path.GetFileName(old)))
            {
                File.Delete(old);
            }
        }

        var lines = files.Keys.Order(StringComparer.Ordinal).Select(name =>
        {
            var (hash, size) = Measure(Path.Combine(folder, name));
            return FormattableString.Invariant($"{BundleFolder}/{name},{hash},{size}\n");
        });
        File.WriteAllText(Path.Combine(Application, "assetList.Android"), string.Concat(lines));
    }

    private void WriteBuiltIn(Bundle? bundle)
    {
        string stamp = Path.Combine(_root, BuiltIn + ".digest");
        if (bundle == null || File.Exists(stamp) && File.ReadAllText(stamp) == bundle.Digest)
        {
            return;
        }

        File.Delete(stamp);
        bundle.WriteFolder(Path.Combine(_root, BuiltIn));
        File.WriteAllText(stamp, bundle.Digest);
    }

    /// <summary>One file for each master table, with their digests.</summary>
    public void WriteTables(IReadOnlyDictionary<string, JToken> tables) =>
        WriteCatalog(Path.Combine(Datas, "master", $"{_versions.Master}"), "MasterDataCatalog", tables);

    public void WriteTexts(IReadOnlyDictionary<string, string> japanese) =>
        WriteCatalog(Path.Combine(Datas, "catalog"), "TextJsonCatalog", new Dictionary<string, object> { ["Japanese.json"] = japanese });

    /// <summary>Web pages that the game shows, as they are written, and the pictures that they name by their files.</summary>
    public void WritePages(IReadOnlyList<Made> made)
    {
        string folder = Path.Combine(_root, "delivery", "pages");
        Directory.CreateDirectory(folder);
        foreach (string page in sources.Files("pages", "*.*"))
        {
            File.Copy(page, Path.Combine(folder, Path.GetFileName(page)), overwrite: true);
            foreach (Match picture in PagePicture().Matches(File.ReadAllText(page)))
            {
                string name = picture.Groups[1].Value;
                var maker = made.FirstOrDefault(m => m.Assets.Any(asset => asset.File == name))
                    ?? throw new InvalidDataException($"{page}: there is no {name}");
                File.Copy(Path.Combine(maker.Folder, name), Path.Combine(folder, name), overwrite: true);
            }
        }
    }

    [GeneratedRegex("<img src=\"([^\"]+)\"")]
    private static partial Regex PagePicture();

    /// <summary>What the game server reads and no client gets.</summary>
    public void WriteServerData(IReadOnlyDictionary<string, JToken> files)
    {
        string folder = Path.Combine(_root, "server");
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, true);
        }

        Directory.CreateDirectory(folder);
        foreach (var (name, content) in files)
        {
            File.WriteAllBytes(Path.Combine(folder, name + ".json"), GameFiles.Write(content));
        }
    }

    public void WriteVersions() => File.WriteAllBytes(Path.Combine(_root, "versions.json"), GameFiles.Write(_versions));

    /// <summary>Every address with its kind and bundle, for whoever looks for a name.</summary>
    public void WriteAddresses(IReadOnlyList<Made> made)
    {
        var assets = made.SelectMany(m => m.Assets.Select(a => (a.Address, a.Kind, m.Job))).ToList();
        foreach (var twice in assets.GroupBy(a => a.Address).Where(g => g.Count() > 1))
        {
            throw new InvalidDataException(
                $"{twice.Key} is made twice, by {string.Join(" and ", twice.Select(a => a.Job))}");
        }

        Directory.CreateDirectory(_root);
        File.WriteAllLines(Path.Combine(_root, "addresses.txt"),
            assets.OrderBy(a => a.Address, StringComparer.Ordinal).Select(a => $"{a.Address} {a.Kind}"));
    }

    private static void WriteCatalog<T>(string folder, string catalog, IReadOnlyDictionary<string, T> files)
        where T : notnull
    {
        Directory.CreateDirectory(folder);
        foreach (string old in Directory.GetFiles(folder))
        {
            if (!files.ContainsKey(Path.GetFileName(old)) && Path.GetFileName(old) != catalog)
            {
                File.Delete(old);
            }
        }

        var lines = new Dictionary<string, string>();
        foreach (var (name, json) in files)
        {
            byte[] content = GameFiles.Write(json);
            File.WriteAllBytes(Path.Combine(folder, name), content);
            lines[name] = $"{Hex(MD5.HashData(content))}@{content.Length}";
        }

        File.WriteAllBytes(Path.Combine(folder, catalog), GameFiles.Write(lines));
    }

    private static (string Hash, long Size) Measure(string file)
    {
        using var content = File.OpenRead(file);
        return (Hex(MD5.HashData(content)), content.Length);
    }

    private static string Hex(byte[] digest) => Convert.ToHexString(digest);
}
