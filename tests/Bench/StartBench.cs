/*
 * Times a start of the game against a local server in a process of its own. Run packs the content,
 * starts the server and plays an earlier start untimed, so that Measure sees a player who has been
 * there before. Begin sets up a host and runs a task on it, while RunUntil keeps the frames going
 * until a condition holds. Two Steps collect the times, one up to the title and one from the tap
 * to the home screen; the second also learns of steps from the log.
 */
using System.Diagnostics;
using Quillfen.Engine.Workshop;
using Quillfen.Packing;
using Quillfen.SceneManagement;
using Quillfen.Tests;
using SkiaSharp;

namespace Quillfen.Bench;

/// <summary>
/// How long a player waits: from the launch to the title that can be tapped, and from the tap to the home screen on a second
/// start, with what each step took. The game runs at its own pace against the local server.
/// </summary>
internal static class StartBench
{
    private const double LongestToTitle = 2, LongestToHome = 3;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        var content = Path.Combine(sources.Made, "content");
        var server = new Process { StartInfo = ServerCall(content) };
        server.Start();
        try
        {
            // Waits until the server prints its first line, which is its address. The game can't
            // be configured before that.
            var address = server.StandardOutput.ReadLine();
            DomainInformationHolder.Configure(address, address + "/content");
            // This host is disposed before the measured one is made; what the start left in the
            // data folder and on the server stays.
            Begin(content, EarlierStart.Play).Dispose();
            Measure(content, output);
        }
        finally
        {
            server.Kill();
            // The server's database lies in the data folder, which is deleted after the bench, so
            // the process has to be gone by then.
            server.WaitForExit();
        }
    }

    private static ProcessStartInfo ServerCall(string content) =>
        new(Path.Combine(AppContext.BaseDirectory, "Quillfen.LocalServer"))
        {
            ArgumentList = { "--data", Path.Combine(Device.DataFolder, "bench.db"), "--content", content },
            Environment = { ["DOTNET_EnableWriteXorExecute"] = null }, // Only the game goes without it.
            RedirectStandardOutput = true,
        };

    private static void Measure(string content, TextWriter output)
    {
        // The clock starts with this object, so it has to be made before Begin to cover the
        // setting up of the host.
        var launch = new Steps("From the launch to the title", LongestToTitle);
        using var host = Begin(content, GameStart.Open, launch);
        var driver = new GameDriver(host);
        RunUntil(host, () => driver.Sees("TapArea"));
        launch.Note("title shown");
        launch.Write(output);
        // Waits for the title's opening animation in neither measurement: the first is written
        // already, and the second clock starts below.
        RunUntil(host, () => GameHost.Current.Scenes.FindFirst<Game.Startup.TitlePresenter>()!.TimelineInitEnd);

        var tap = new Steps("From the tap to the home screen", LongestToHome);
        // Listens before the tap, so that no line is missed.
        Log.Written += Follow;
        driver.Tap("TapArea");
        RunUntil(host, () => SceneManager.Instance.NowAdditiveScene is not null);
        tap.Note("home scene made");
        // The home counts as shown only when its presenter is there and neither the load manager
        // nor the assets are still loading.
        RunUntil(host, () => driver.Sees("HomePresenter") && !LoadManager.Instance.Loading && !host.Assets.IsLoading);
        tap.Note("pictures, home shown");
        // Write goes through the notes without the lock, so no log line may add one by then.
        Log.Written -= Follow;
        tap.Write(output);

        // Recognises steps by how their log lines begin. If such a text changes, the step vanishes
        // from the output and its time falls to the next one.
        void Follow(LogLine line)
        {
            if (line.Text.StartsWith("TextBundle create start", StringComparison.Ordinal))
            {
                tap.Note("versions and lists of files");
            }

            if (line.Text.StartsWith("Main_Menu : ", StringComparison.Ordinal))
            {
                tap.Note("texts, tables and login");
            }
        }
    }

    /// <summary>
    /// The built-in assets and the theme are put in place before the work starts. Whoever calls
    /// this has to dispose the host.
    /// </summary>
    private static GameHost Begin(string content, Func<Task> work, Steps? steps = null)
    {
        var host = new GameHost();
        ComponentClasses.Register(typeof(Messenger).Assembly);
        host.Assets.Mount(AssetBundle.Open(Path.Combine(content, "builtin")));
        Theme.Current = new Theme(JObject.Parse(System.IO.File.ReadAllText(Path.Combine(content, "builtin", "theme.json"))));
        steps?.Note("theme and built-in assets");
        // The frames go on while the task runs. Once it has completed, GetResult no longer waits
        // but throws what the task failed with.
        var task = work();
        RunUntil(host, () => task.IsCompleted);
        task.GetAwaiter().GetResult();
        steps?.Note("texts and first scene");
        return host;
    }

    /// <summary>Steps and draws 60 frames a second, as the window does.</summary>
    private static void RunUntil(GameHost host, Func<bool> holds)
    {
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        var last = Stopwatch.GetTimestamp();
        while (!holds())
        {
            var passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            // After a long halt the game moves on by a tenth of a second at most, not by the whole
            // gap.
            host.Step(Math.Min(passed, 0.1));
            host.Draw(surface.Canvas, 640, 1136);
            // What is left of the frame after stepping and drawing: 5 ms of work in a frame of
            // 16.7 leave 11.7 to sleep. A frame that took too long is followed by the next at
            // once.
            var rest = GameDriver.FrameSeconds - Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (rest > 0)
            {
                Thread.Sleep(TimeSpan.FromSeconds(rest));
            }
        }
    }

    private sealed class Steps(string what, double longest)
    {
        private readonly List<(string Name, double At)> _notes = [];
        private readonly long _start = Stopwatch.GetTimestamp();

        /// <summary>The step that ends now; only its first end counts.</summary>
        public void Note(string step)
        {
            // Notes can also come through the log's event, on whichever thread writes the line.
            lock (_notes)
            {
                if (!_notes.Exists(note => note.Name == step))
                {
                    _notes.Add((step, Stopwatch.GetElapsedTime(_start).TotalSeconds));
                }
            }
        }

        public void Write(TextWriter output)
        {
            // The last note gives the total, so there has to be at least one.
            output.WriteLine(FormattableString.Invariant($"{what}: {_notes[^1].At:0.00} s (at most {longest:0.00})"));
            var before = 0.0;
            foreach (var (name, at) in _notes)
            {
                // Notes hold the time since the start, and the lines show the differences: notes
                // at 0.40 and 1.00 print 0.40 and 0.60.
                output.WriteLine(FormattableString.Invariant($"  {at - before:0.00} s {name}"));
                before = at;
            }
        }
    }
}
