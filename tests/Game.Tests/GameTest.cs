using Quillfen.Engine.Workshop;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// A running game without a window, whose time the test moves. An error in the log that the test does not expect fails it.
/// Every static table and cache of the game is reset before it begins.
/// </summary>
public abstract class GameTest : IDisposable
{
    private const double FrameSeconds = 1 / 60.0;

    private readonly List<LogLine> _lines = [];
    private readonly List<string> _folders = [];

    static GameTest()
    {
        ComponentClasses.Register(typeof(Messenger).Assembly);
        ComponentClasses.Register(typeof(GameTest).Assembly);
        Theme.Current = new Theme(JObject.Parse(System.IO.File.ReadAllText(Path.Combine(SampleGame.Folder, "theme.json"))));
    }

    protected GameTest()
    {
        TestSetup.Untouched.Restore();
        Log.ToConsole = false;
        Log.Written += Keep;

        // A server on a busy machine is slow, not silent.
        NetRequest.LongestSilence = TimeSpan.FromMinutes(2);
        Host = new GameHost(new DateTimeOffset(2026, 4, 1, 3, 0, 0, TimeSpan.Zero));
        Driver = new GameDriver(Host) { Patience = 120 };
    }

    protected GameHost Host { get; }

    protected GameDriver Driver { get; }

    /// <summary>What the game has logged since its start.</summary>
    protected IReadOnlyList<string> Logged
    {
        get
        {
            lock (_lines)
            {
                return _lines.Select(line => line.Text).ToList();
            }
        }
    }

    public virtual void Dispose()
    {
        ResourceLoader.UnloadAll();
        Host.Dispose();
        SpinWait.SpinUntil(() => Host.Thread.RunningJobs == 0, TimeSpan.FromSeconds(1));
        LoadingOverlay.Lower();
        EmptyStorage();
        Log.Written -= Keep;
        _folders.ForEach(folder => Directory.Delete(folder, recursive: true));
        GC.SuppressFinalize(this);

        // A machine without the font is no fault of the code.
        var errors = _lines.Where(line => line.Level == LogLevel.Error && !line.Text.StartsWith("The font ")).ToList();
        Assert.True(errors.Count == 0, "Unexpected errors:\n" + string.Join("\n", errors));
    }

    /// <summary>Takes every error with this text out of the log; there must be one.</summary>
    protected void ExpectError(string part)
    {
        lock (_lines)
        {
            Assert.True(_lines.RemoveAll(line => line.Level == LogLevel.Error && line.ToString().Contains(part)) > 0,
                $"No error with '{part}' in:\n" + string.Join("\n", _lines));
        }
    }

    /// <summary>Adds text assets, templates and scenes, each as it is written in its file.</summary>
    protected void Mount(params (string Address, string Content)[] assets) => MountAs("text", assets);

    protected void MountAs(string kind, params (string Address, string Content)[] assets)
    {
        var folder = Directory.CreateTempSubdirectory("starvale-assets-").FullName;
        _folders.Add(folder);
        foreach (var (address, content) in assets)
        {
            System.IO.File.WriteAllText(Path.Combine(folder, address), content);
        }

        var entries = assets.Select(asset => new AssetEntry { Address = asset.Address, Kind = kind, File = asset.Address });
        System.IO.File.WriteAllText(
            Path.Combine(folder, AssetBundle.IndexFile),
            JsonConvert.SerializeObject(new AssetIndex { Assets = entries.ToList() }));
        Assets.Current.Mount(AssetBundle.Open(folder));
    }

    protected void Frame(int count = 1)
    {
        for (var frame = 0; frame < count; frame++)
        {
            Host.Step(FrameSeconds);
        }
    }

    protected void Pass(double seconds) => Frame((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Runs frames until the condition holds; time stands still while other threads work.</summary>
    protected void RunUntil(Func<bool> condition) => Driver.WaitUntil(condition, "a condition");

    /// <summary>Runs frames until the work is done; its failure is the test's.</summary>
    protected void Run(Func<Task> work)
    {
        var task = work();
        RunUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    protected T Run<T>(Func<Task<T>> work)
    {
        var task = work();
        RunUntil(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Every test begins with nothing on the device.</summary>
    private static void EmptyStorage()
    {
        Preferences.Flush();
        FileOperator.RemoveDirectory("");
        Preferences.Reload();
    }

    private void Keep(LogLine line)
    {
        lock (_lines)
        {
            _lines.Add(line);
        }
    }
}
