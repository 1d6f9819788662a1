using Quillfen.Engine.Workshop;
using Quillfen.Packing;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game with everything that is packed for it and a server of its own, used by taps.</summary>
public abstract class TapTest : GameTest
{
    private static readonly Lazy<string> Content = new(Pack);

    private protected TapTest()
    {
        Server = new ServerProcess(Path.Combine(Device.DataFolder, "start.db"), Content.Value);
        DomainInformationHolder.Configure(Server.Address, Server.Address + "/content");
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(Content.Value, "builtin")));
        FileOperator.RemoveDirectory("datas");
        FileOperator.RemoveDirectory("Assetbundle");
        Preferences.Delete("term-version");
        Player = new Player(Host) { Patience = 60 };
    }

    private protected ServerProcess Server { get; }

    protected Player Player { get; }

    protected bool IsHome => Host.Scenes.Find("Add_Home") is not null;

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }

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
        Player.WaitFor(nameOrText);
        Player.Seconds(0.3);
        Player.Tap(nameOrText);
    }

    private static string Pack()
    {
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        return Path.Combine(sources.Made, "content");
    }
}
