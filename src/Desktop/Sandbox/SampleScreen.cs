using System.Xml.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Framework;

namespace Quillfen.Desktop;

/// <summary>A window or a scene of the main menu with one of its sample cases.</summary>
/// <param name="Room">The folder of its template, below content/screens.</param>
public sealed record SampleScreen(string Room, string Address, string Case, bool IsFirstCase)
{
    private const string MenuScenePrefix = "Add_";

    /// <summary>ADDRESS for the first case, ADDRESS.CASE for the others.</summary>
    public string Name => IsFirstCase ? Address : $"{Address}.{Case}";

    /// <summary>Every case of every window and menu scene, in the order of their files. A base window is shown by its scene.</summary>
    /// <param name="only">Rooms or beginnings of addresses, separated by spaces or commas; everything when empty.</param>
    public static List<SampleScreen> All(TemplateFolder templates, string? only = null)
    {
        var wanted = (only ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var baseWindows = BaseWindows(templates);
        return
        [
            .. from entry in templates.Index.Assets
               let room = Path.GetDirectoryName(entry.File) ?? ""
               where wanted.Length == 0 || wanted.Any(word => word == room || entry.Address.StartsWith(word, StringComparison.Ordinal))
               where IsMenuScene(entry) || (!baseWindows.Contains(entry.Address) && IsWindow(templates, entry))
               from sample in SampleCases.Of(templates, entry.Address).Names.Index()
               select new SampleScreen(room, entry.Address, sample.Item, sample.Index == 0),
        ];
    }

    private static HashSet<string> BaseWindows(TemplateFolder templates) =>
    [
        .. from entry in templates.Index.Assets
           where entry.Kind == "scene"
           from attribute in XElement.Load(templates.FileOf(entry.Address)!).Descendants().Attributes()
           where attribute.Name.LocalName.Equals(nameof(WindowManager.BaseWindow), StringComparison.OrdinalIgnoreCase)
           select attribute.Value,
    ];

    private static bool IsMenuScene(AssetEntry entry) =>
        entry.Kind == "scene" && entry.Address.StartsWith(MenuScenePrefix, StringComparison.Ordinal);

    /// <summary>A template that cannot be read counts as a window, so that opening it reports the error.</summary>
    private static bool IsWindow(TemplateFolder templates, AssetEntry entry)
    {
        try
        {
            return entry.Kind == "screen" && Read(templates, entry).ComponentTypes().Any(typeof(WindowBase).IsAssignableFrom);
        }
        catch (Exception failure) when (failure is TemplateException or System.Xml.XmlException)
        {
            return true;
        }
    }

    private static Template Read(TemplateFolder templates, AssetEntry entry) => Template.Read(
        entry.Address,
        File.ReadAllText(templates.FileOf(entry.Address)!),
        entry.File,
        piece => templates.FileOf(piece) is { } file ? XElement.Load(file) : null);
}
