using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Resource;

namespace Quillfen.Desktop;

/// <summary>
/// Opens one screen as a named player, with its sample arguments: in a window that follows every saved file, or as a
/// picture in a file.
/// </summary>
internal sealed class ScreenPreview(GameHost host, Options options) : IDisposable
{
    private readonly GameSandbox _sandbox = new(host, options.Content, options.Sources);

    private TemplateFolder Templates => _sandbox.Stage.Templates;

    public void Dispose() => _sandbox.Dispose();

    /// <summary>The program's exit code.</summary>
    public int Show(string address)
    {
        if (!Run(() => _sandbox.Start(options.Player ?? GameSandbox.GrownPlayer, options.Changes)))
        {
            return 1;
        }

        var isOpen = Run(() => Open(address));
        if (options.Shot is { } file)
        {
            if (!isOpen)
            {
                return 1;
            }

            Pass(options.After);
            WaitForPictures();
            new GameDriver(host).Save(file);
            Console.WriteLine(file);
            return 0;
        }

        using var window = new GameWindow(host, address);
        using var keys = new WorkshopKeys(host, window);
        Templates.Saved += _ => host.Thread.Post(_ => Reopen(address), null);
        Templates.Watch();
        window.Run();
        return 0;
    }

    private void Reopen(string address)
    {
        Templates.Scan();
        host.Assets.Remount(Templates);
        ResourceLoader.UnloadAll();
        Open(address).Forget();
    }

    private Task Open(string address) =>
        _sandbox.Stage.Open(address, options.Arguments ?? SampleCases.Of(Templates, address).Arguments(options.Case));

    private void WaitForPictures()
    {
        // Whoever waits for a picture hears of it from another thread, a moment later, and may then want another.
        for (var quiet = 0; quiet < 2; quiet = host.Assets.IsLoading ? 0 : quiet + 1)
        {
            Pass(0.1);
        }
    }

    /// <summary>Slower than a test, so that other threads get their turn.</summary>
    private void Pass(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += GameDriver.FrameSeconds)
        {
            host.Step(GameDriver.FrameSeconds);
            Thread.Sleep(5);
        }
    }

    /// <summary>Lets the game run until the work is done; false when it has failed.</summary>
    private bool Run(Func<Task> work)
    {
        var task = Guard(work);
        while (!task.IsCompleted)
        {
            host.Step(GameDriver.FrameSeconds);
            Thread.Sleep(1);
        }

        switch (task.Exception?.InnerException)
        {
            case null:
                break;
            case TemplateException or AssetMissingException or InvalidDataException:
                Log.Error("{0}", task.Exception.InnerException.Message);
                break;
            case var failure:
                Log.Error(failure, "{0} could not be opened", options.Screen);
                break;
        }

        return task.IsCompletedSuccessfully;

        static async Task Guard(Func<Task> work) => await work();
    }
}
