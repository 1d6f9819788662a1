/*
 * Opens game screens for a logged-in player, and either keeps one in a window or saves one or many
 * as pictures. Each way begins with Start, which logs the player in before a screen opens. The
 * sandbox's stage then opens the screen, while the driver waits for it and lets time pass until
 * the picture is taken. Try turns failures into log lines, and CountError counts those for the
 * exit code of the saving methods.
 */
using System.Diagnostics;
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Framework;
using Quillfen.Resource;

namespace Quillfen.Desktop;

/// <summary>
/// Opens screens as a named player, with their sample arguments: in a window that follows every saved file, or as
/// pictures in files. Each public method returns the program's exit code.
/// </summary>
internal sealed class ScreenPreview : IDisposable
{
    private readonly GameHost _host;
    private readonly Options _options;
    private readonly GameSandbox _sandbox;
    private readonly GameDriver _driver;
    /// <summary>
    /// Goes up by one for each log line of level Error and for each child process that fails. The
    /// saving methods return 1 once it isn't 0.
    /// </summary>
    private int _errors;

    public ScreenPreview(GameHost host, Options options)
    {
        // Subscribed before the sandbox and the driver are made, so that errors logged while they
        // are set up count too.
        Log.Written += CountError;
        (_host, _options) = (host, options);
        _sandbox = new GameSandbox(host, options.Content, options.Sources);
        _driver = new GameDriver(host);
    }

    private TemplateFolder Templates => _sandbox.Stage.Templates;

    private int ExitCode => _errors == 0 ? 0 : 1;

    public int Show(string address)
    {
        if (!Start(address))
        {
            return 1;
        }

        // A broken template still gets its window: the next saving may mend it.
        Try(address, () => _driver.Await(Open(address), address));
        using var window = new GameWindow(_host, _options.Screen ?? Installation.Name, _options.ForcesOpenGl);
        using var keys = new WorkshopKeys(_host, window);
        Installation.ShowIcon(_host, window).Forget();
        Templates.Saved += _ => _host.Thread.Post(_ => Reopen(address), null);
        Templates.Watch();
        window.Run();
        return 0;
    }

    public int Save(string address, string file)
    {
        if (Start(address))
        {
            Try(address, () => SavePicture(address, ArgumentsOf(address), file));
        }

        return ExitCode;
    }

    public int SaveAll(string folder)
    {
        // The folder comes first: when it can't be made, nobody logs in. Start gets null because
        // the player serves many screens, so no single case may change it.
        if (!Try(folder, () => Directory.CreateDirectory(folder)) || !Start(null))
        {
            return ExitCode;
        }

        List<SampleScreen> screens = [];
        if (Try("The list of screens", () => screens = SampleScreen.All(Templates, _options.Only)) && screens.Count == 0)
        {
            Log.Error("No screen is '{0}'", _options.Only);
        }

        // Each screen has its own Try, so one that fails doesn't keep the others from being saved.
        screens.ForEach(screen => Try(screen.Name, () => SaveCase(screen, Path.Combine(folder, screen.Name + ".png"))));
        return ExitCode;
    }

    public void Dispose()
    {
        Log.Written -= CountError;
        _sandbox.Dispose();
    }

    /// <param name="address">The screen whose case may change the player.</param>
    private bool Start(string? address) => Try("The player", () =>
    {
        if (address is not null && !_host.Assets.Exists(address))
        {
            throw new InvalidDataException($"There is no screen, scene, timeline or the like named '{address}'");
        }

        var changes = _options.Changes ?? (address is null ? null : ArgumentsOf(address)[CaseKeys.Changes]?.ToString());
        _driver.Await(_sandbox.Start(_options.Player ?? GameSandbox.GrownPlayer, changes), "the login");
    });

    private Task Open(string address) => _sandbox.Stage.Open(address, ArgumentsOf(address));

    /// <summary>
    /// Arguments from the options replace the sample's entirely, and the chosen case is not looked
    /// up then.
    /// </summary>
    private JObject ArgumentsOf(string address) => _options.Arguments ?? SampleCases.Of(Templates, address).Arguments(_options.Case);

    private void Reopen(string address)
    {
        // The scan, the remount and the unloading come before the opening, or the screen could
        // still show what was loaded before the file was saved.
        Templates.Scan();
        _host.Assets.Remount(Templates);
        ResourceLoader.UnloadAll();
        Open(address).Forget();
    }

    private void SaveCase(SampleScreen screen, string file)
    {
        var arguments = SampleCases.Of(Templates, screen.Address).Arguments(screen.Case);
        if (arguments.ContainsKey(CaseKeys.Changes))
        {
            SaveInOwnProcess(screen, file);
            return;
        }

        LoadingOverlay.Lower();
        SavePicture(screen.Address, arguments, file);
    }

    /// <summary>The player's records are static, so a process has only one player.</summary>
    private void SaveInOwnProcess(SampleScreen screen, string file)
    {
        // Invariant, so that 1.5 keeps its point under a culture that writes a comma. Without the
        // option, the child falls back to the case's own time.
        string[] after = _options.After is { } seconds ? ["--after", seconds.ToString(CultureInfo.InvariantCulture)] : [];
        using var child = Process.Start(Environment.ProcessPath!,
        [
            "--screen", screen.Address, "--case", screen.Case, "--shot", file, "--content", _options.Content,
            "--player", _options.Player ?? GameSandbox.GrownPlayer, .. after,
        ]);
        child.WaitForExit();
        // The child logs in its own process, where CountError here can't hear it. Its exit code
        // adds one error, however many it had.
        _errors += child.ExitCode == 0 ? 0 : 1;
    }

    private void SavePicture(string address, JObject arguments, string file)
    {
        _driver.Await(_sandbox.Stage.Open(address, arguments), "the screen");
        _driver.Seconds(_options.After ?? (double?)arguments[CaseKeys.After] ?? 1);
        WaitForPictures();
        _driver.Save(file);
        Console.WriteLine(file);
    }

    /// <summary>
    /// Ends after two checks in a row that find nothing loading, so it takes at least 0.2 seconds.
    /// Quiet, loading, quiet, quiet makes four rounds, or 0.4 seconds.
    /// </summary>
    private void WaitForPictures()
    {
        // A component that waits for a picture hears of it a moment later, and may then want another.
        for (var quiet = 0; quiet < 2; quiet = _host.Assets.IsLoading ? 0 : quiet + 1)
        {
            _driver.Seconds(0.1);
        }
    }

    /// <summary>Logs a failure and returns false. A fault of the content or the command line needs no stack trace.</summary>
    private static bool Try(string what, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is TemplateException or AssetMissingException or InvalidDataException
            or IOException or UnauthorizedAccessException)
        {
            Log.Error("{0}", failure.Message);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} could not be loaded", what);
        }

        return false;
    }

    private void CountError(LogLine line) => _errors += line.Level == LogLevel.Error ? 1 : 0;
}
