using Newtonsoft.Json.Linq;
using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>What ships with the program: its theme and the bundle with the title, the font and the network windows.</summary>
internal static class Installation
{
    public static void Mount(GameHost host, Options options)
    {
        ComponentClasses.Register(typeof(Messaging.Messenger).Assembly);
        var builtIn = Path.Combine(options.Content, "builtin");
        if (Directory.Exists(builtIn))
        {
            host.Assets.Mount(AssetBundle.Open(builtIn));
        }

        Theme.Current = new Theme(JObject.Parse(File.ReadAllText(Path.Combine(options.Sources, "theme.json"))));
    }
}
