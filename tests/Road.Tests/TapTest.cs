using Quillfen.Engine.Workshop;
using Quillfen.Packing;

namespace Quillfen.Tests;

/// <summary>The game with everything that is packed for it, used by taps.</summary>
public abstract class TapTest : GameTest
{
    private static readonly Lazy<string> Packed = new(Pack);

    private protected TapTest()
    {
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(Content, "builtin")));
        Driver = new GameDriver(Host) { Patience = 60 };
    }

    protected static Sources Sources { get; } = Sources.Find(AppContext.BaseDirectory);

    /// <summary>The folder of the packed content.</summary>
    protected static string Content => Packed.Value;

    protected GameDriver Driver { get; }

    protected bool IsHome => Host.Scenes.Find("Add_Home") is not null;

    /// <summary>Puts a text in the place of what stands in a field.</summary>
    protected void Write(string field, string text)
    {
        Tap(field);
        TextInput.Current.Press(TextKey.SelectAll);
        TextInput.Current.Insert(text);
    }

    /// <summary>Windows grow while they open, and a person waits for that.</summary>
    protected void Tap(string nameOrText)
    {
        Driver.WaitFor(nameOrText);
        Driver.Seconds(0.3);
        Driver.Tap(nameOrText);
    }

    private static string Pack()
    {
        PackCommand.Run(Sources);
        return Path.Combine(Sources.Made, "content");
    }
}
