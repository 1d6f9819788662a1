using Quillfen.Packing;

namespace Quillfen.Tests;

/// <summary>The game with everything that is packed for it, used by taps.</summary>
public abstract class TapTest : GameTest
{
    private static readonly Lazy<string> Packed = new(Pack);

    private protected TapTest()
    {
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(Content, "builtin")));
    }

    protected static Sources Sources { get; } = Sources.Find(AppContext.BaseDirectory);

    /// <summary>The folder of the packed content.</summary>
    protected static string Content => Packed.Value;

    protected bool IsHome => Host.Scenes.Find("Add_Home") is not null;

    /// <summary>Puts a text in the place of what stands in a field.</summary>
    protected void Write(string field, string text)
    {
        Tap(field);
        TextInput.Current.Press(TextKey.SelectAll);
        TextInput.Current.Insert(text);
    }

    protected void Tap(string nameOrText) => Driver.Tap(nameOrText);

    private static string Pack()
    {
        PackCommand.Run(Sources);
        return Path.Combine(Sources.Made, "content");
    }
}
