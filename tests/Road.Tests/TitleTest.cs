namespace Quillfen.Tests;

/// <summary>The game on an empty device, with a server in a process of its own: the way from the title, downloads included.</summary>
public abstract class TitleTest : TapTest
{
    private protected TitleTest()
    {
        Server = new ServerProcess(Path.Combine(Device.DataFolder, "start.db"), Content);
        DomainInformationHolder.Configure(Server.Address, Server.Address + "/content");
    }

    private protected ServerProcess Server { get; }

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }
}
