/*
 * Starts the program and turns the outcome into an exit status: 2 for a line that can't be
 * understood, 1 for a StartException, otherwise what Start returns. With "check" as first argument
 * it only reads the rest of the line and touches no folder.
 */
using Quillfen.Desktop;
using Quillfen.Engine;
using Quillfen.Game;
using Quillfen.SceneManagement;

// ./run asks this way before it starts the server.
var onlyChecks = args is ["check", ..];
Options options;
try
{
    options = Options.Read(onlyChecks ? args[1..] : args);
}
catch (ArgumentException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 2;
}

if (onlyChecks)
{
    return 0;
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
    Installation.RequireContent(options);
    // Must precede the lock and the log, which both open in this folder.
    Device.DataFolder = options.IsSandbox ? ThrowAwayFolder.Create() : options.DataFolder ?? Device.DataFolder;
    using var folderLock = options.IsSandbox ? null : DataFolderLock.Take(Device.DataFolder);
    using var log = options.IsSandbox ? null : LogFile.Open(Device.DataFolder);
    DomainInformationHolder.Configure(options.ApiAddress, options.ResourceAddress);
    DomainInformationHolder.StoreUrl = options.StoreAddress;
    using var host = new GameHost();
    Installation.Mount(host, options);
    if (options.IsSandbox)
    {
        using var preview = new ScreenPreview(host, options);
        var address = options.Screen ?? nameof(SceneCategory.Add_Home);
        // The order of the cases matters: a folder for all pictures wins over a single one.
        return options switch
        {
            { Shots: { } folder } => preview.SaveAll(folder),
            { Shot: { } file } => preview.Save(address, file),
            _ => preview.Show(address),
        };
    }

    using var window = new GameWindow(host, Installation.Name, options.ForcesOpenGl);
    using var keys = new WorkshopKeys(host, window);
    Installation.ShowIcon(host, window).Forget();
    GameStart.Open().Forget();
    window.Run();
    // Runs before the using declarations are disposed, so the data folder is still locked while
    // the preferences are written.
    Preferences.Flush();
    return 0;
}
