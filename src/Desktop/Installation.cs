using Newtonsoft.Json.Linq;
using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>What ships with the program: its theme and the bundle with the title, the texts and the network windows.</summary>
internal static class Installation
{
    /// <summary>The game's name, for its window.</summary>
    public const string Name = "喝采通り";

    /// <summary>Asked before the drawing library is loaded, as ./run also installs what that needs.</summary>
    /// <exception cref="StartException">The content isn't packed.</exception>
    public static void RequireContent(Options options)
    {
        if (!Directory.Exists(FindBundle(options)))
        {
            throw new StartException($"There is no packed content in {options.Content}. ./run packs it.");
        }
    }

    public static void Mount(GameHost host, Options options)
    {
        ComponentClasses.Register(typeof(Messaging.Messenger).Assembly);
        var builtIn = FindBundle(options);
        host.Assets.Mount(AssetBundle.Open(builtIn));
        Fonts.Ship(builtIn);
        Theme.Current = new Theme(JObject.Parse(File.ReadAllText(FindTheme(options, builtIn))));
    }

    public static async Task ShowIcon(GameHost host, GameWindow window)
    {
        var icon = host.Assets.Load<Sprite>("ui_window_icon");
        window.ShowIcon(await icon.Task);
        icon.Release();
    }

    private static string FindBundle(Options options) => Path.Combine(options.Content, "builtin");

    /// <summary>A developer who works on the look sees the source at once.</summary>
    private static string FindTheme(Options options, string builtIn) =>
        Path.Combine(options.Sources, "theme.json") is var source && File.Exists(source)
            ? source : Path.Combine(builtIn, "theme.json");
}
