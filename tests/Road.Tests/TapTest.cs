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
        Driver = new GameDriver(Host) { Patience = 60 };
    }

    private protected ServerProcess Server { get; }

    protected GameDriver Driver { get; }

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
        Driver.WaitFor(nameOrText);
        Driver.Seconds(0.3);
        Driver.Tap(nameOrText);
    }

    private static string Pack()
    {
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        return Path.Combine(sources.Made, "content");
    }
}
