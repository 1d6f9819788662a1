using Quillfen.Desktop;
using Quillfen.Engine;
using Quillfen.Game;
using Quillfen.SceneManagement;

Options options;
try
{
    options = Options.Read(args);
}
catch (Exception failure) when (failure is ArgumentException or FormatException or Newtonsoft.Json.JsonException)
{
    Console.Error.WriteLine(failure.Message);
    return 2;
}

try
{
    return Start(options);
}
catch (StartException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}

static int Start(Options options)
{
    Device.DataFolder = options.DataFolder ?? Device.DataFolder;
    // Previews may run side by side, and beside the game.
    using var folderLock = options.Screen is null ? DataFolderLock.Take(Device.DataFolder) : null;
    using var log = options.Screen is null ? LogFile.Open(Device.DataFolder) : null;
    DomainInformationHolder.Configure(options.ApiAddress, options.ResourceAddress);
    DomainInformationHolder.StoreUrl = options.StoreAddress;
    using var host = new GameHost();
    Installation.Mount(host, options);
    if (options.Screen is { } address)
    {
        return new ScreenPreview(host, options).Show(address);
    }

    using var window = new GameWindow(host, "喝采通り");
    using var keys = new WorkshopKeys(host, window);
    GameStart.Open().Forget();
    window.Run();
    Preferences.Flush();
    return 0;
}
