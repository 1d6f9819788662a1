using System.Xml.Linq;

namespace Quillfen.Engine.Workshop;

/// <summary>
/// The templates of a source folder, straight from their files, so that a saved file shows at once. Pieces lie in a folder
/// "pieces"; a file's name is its address.
/// </summary>
public sealed class TemplateFolder : AssetBundle
{
    private readonly string _folder;
    private readonly FileSystemWatcher _watcher;

    private TemplateFolder(string folder)
    {
        _folder = folder;
        _watcher = new FileSystemWatcher(folder, "*.xml") { IncludeSubdirectories = true };
        _watcher.Filters.Add("*" + SampleCases.Extension);
        _watcher.Changed += (_, change) => Saved?.Invoke(change.FullPath);
        _watcher.Created += (_, change) => Saved?.Invoke(change.FullPath);
        _watcher.Renamed += (_, change) => Saved?.Invoke(change.FullPath);
    }

    /// <summary>A file was saved. Raised on another thread.</summary>
    public event Action<string>? Saved;

    public static TemplateFolder OpenFolder(string folder)
    {
        var found = new TemplateFolder(folder) { Name = Path.GetFileName(folder) };
        found.Scan();
        return found;
    }

    public void Watch() => _watcher.EnableRaisingEvents = true;

    public void Scan()
    {
        Index.Assets.Clear();
        foreach (var file in Directory.EnumerateFiles(_folder, "*.xml", SearchOption.AllDirectories).Order())
        {
            Index.Assets.Add(new AssetEntry
            {
                Address = Path.GetFileNameWithoutExtension(file),
                Kind = KindOf(file),
                File = Path.GetRelativePath(_folder, file),
            });
        }
    }

    /// <summary>The path of a template's file; null for an address that is not in this folder.</summary>
    public string? FileOf(string address) =>
        Index.Assets.Find(entry => entry.Address == address) is { } found ? Path.Combine(_folder, found.File) : null;

    /// <summary>The element with which a template begins, a piece perhaps; null for an address that is not in this folder.</summary>
    public string? RootOf(string address)
    {
        var root = FileOf(address) is { } file ? XElement.Load(file) : null;
        return (root?.Name.LocalName == "piece" ? root.Elements().FirstOrDefault() : root)?.Name.LocalName;
    }

    public override byte[] Read(string file) => File.ReadAllBytes(Path.Combine(_folder, file));

    public override void Dispose() => _watcher.Dispose();

    /// <summary>A file that cannot be parsed yet counts as a screen; opening it reports the error.</summary>
    private static string KindOf(string file)
    {
        try
        {
            return XElement.Load(file).Name.LocalName switch
            {
                "piece" => "piece",
                "scene" => "scene",
                _ => "screen",
            };
        }
        catch (System.Xml.XmlException)
        {
            return "screen";
        }
    }
}
