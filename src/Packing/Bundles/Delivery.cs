using System.Security.Cryptography;
using System.Text;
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

    private readonly Replacement _files = new(Path.Combine(sources.Made, "content"));
    private readonly Versions _versions = Versions.Read(sources);

    private string ApplicationFolder => Path.Combine("delivery", _versions.Client);
    private string DataFolder => Path.Combine("delivery", "datas");

    public void WriteBundles(IReadOnlyList<Made> made)
    {
        string code = new CodeDigest(sources).Of("Packing/Bundles");
        var bundles = made.GroupBy(part => part.Bundle).Select(group => new Bundle(group.Key, [.. group], code)).ToList();
        var packed = new JobRunner(Path.Combine(sources.Made, "packing"))
            .Run(bundles.ConvertAll(bundle => bundle.Name == BuiltIn ? bundle.Folder : bundle.Archive));

        var lines = new List<string>();
        foreach (var bundle in packed)
        {
            if (bundle.Bundle == BuiltIn)
            {
                WriteBuiltIn(bundle);
            }
            else
            {
                lines.Add(WriteBundle(bundle));
            }
        }

        byte[] list = Encoding.UTF8.GetBytes(string.Concat(lines.Order(StringComparer.Ordinal)));
        _files.Write(Path.Combine(ApplicationFolder, "assetList.Android"), list);
    }

    private void WriteBuiltIn(Made bundle)
    {
        foreach (string file in bundle.FindFiles())
        {
            _files.Write(Path.Combine(BuiltIn, Path.GetFileName(file)), File.ReadAllBytes(file));
        }
    }

    /// <summary>
    /// Returns its line in the list. A client never fetches a file again that it has, so the name changes with the content, and only
    /// with it.
    /// </summary>
    private string WriteBundle(Made bundle)
    {
        byte[] archive = File.ReadAllBytes(Path.Combine(bundle.Folder, Bundle.ArchiveFile));
        string hash = Hash(archive), file = $"{BundleFolder}/{bundle.Bundle}.{hash[..12].ToLowerInvariant()}.bundle";
        _files.Write(Path.Combine(ApplicationFolder, file), archive);
        return FormattableString.Invariant($"{file},{hash},{archive.Length}\n");
    }

    /// <summary>One file for each master table, with their digests.</summary>
    public void WriteTables(IReadOnlyDictionary<string, JToken> tables) =>
        WriteCatalog(Path.Combine(DataFolder, "master", $"{_versions.Master}"), "MasterDataCatalog", tables);

    public void WriteTexts(IReadOnlyDictionary<string, string> japanese) =>
        WriteCatalog(
            Path.Combine(DataFolder, "catalog"), "TextJsonCatalog", new Dictionary<string, object> { ["Japanese.json"] = japanese });

    private void WriteCatalog<T>(string folder, string catalog, IReadOnlyDictionary<string, T> files)
        where T : notnull
    {
        var lines = new Dictionary<string, string>();
        foreach (var (name, json) in files)
        {
            byte[] content = GameFiles.Write(json);
            _files.Write(Path.Combine(folder, name), content);
            lines[name] = $"{Hash(content)}@{content.Length}";
        }

        _files.Write(Path.Combine(folder, catalog), GameFiles.Write(lines));
    }

    private static string Hash(byte[] content) => Convert.ToHexString(MD5.HashData(content));

    /// <summary>Web pages that the game shows, as they are written, and the pictures that they name by their files.</summary>
    public void WritePages(IReadOnlyList<Made> made)
    {
        string folder = Path.Combine("delivery", "pages");
        foreach (string page in sources.Files("pages", "*.*"))
        {
            _files.Write(Path.Combine(folder, Path.GetFileName(page)), File.ReadAllBytes(page));
            foreach (Match picture in PagePicture().Matches(File.ReadAllText(page)))
            {
                string name = picture.Groups[1].Value;
                var maker = made.FirstOrDefault(part => part.Assets.Any(asset => asset.File == name))
                    ?? throw new InvalidDataException($"{page}: there is no {name}");
                _files.Write(Path.Combine(folder, name), File.ReadAllBytes(Path.Combine(maker.Folder, name)));
            }
        }
    }

    [GeneratedRegex("<img src=\"([^\"]+)\"")]
    private static partial Regex PagePicture();

    /// <summary>What the game server reads and no client gets.</summary>
    public void WriteServerData(IReadOnlyDictionary<string, JToken> files)
    {
        foreach (var (name, content) in files)
        {
            _files.Write(Path.Combine("server", name + ".json"), GameFiles.Write(content));
        }
    }

    public void WriteVersions() => _files.Write("versions.json", GameFiles.Write(_versions));

    /// <summary>Every address with its kind, to look names up in.</summary>
    public void WriteAddresses(IReadOnlyList<Made> made)
    {
        var assets = made.SelectMany(part => part.Assets.Select(asset => (asset.Address, asset.Kind, part.Job))).ToList();
        foreach (var twice in assets.GroupBy(asset => asset.Address).Where(group => group.Count() > 1))
        {
            throw new InvalidDataException(
                $"{twice.Key} is made twice, by {string.Join(" and ", twice.Select(asset => asset.Job))}");
        }

        var lines = assets.OrderBy(asset => asset.Address, StringComparer.Ordinal).Select(asset => $"{asset.Address} {asset.Kind}\n");
        _files.Write("addresses.txt", Encoding.UTF8.GetBytes(string.Concat(lines)));
    }

    /// <summary>Delivers all that was written from now on.</summary>
    public void Publish() => _files.Publish();
}
