using System.Diagnostics;
using Quillfen.Desktop;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Packing;
using SkiaSharp;

namespace Quillfen.Bench;

/// <summary>
/// What the frames of a real battle cost when the processor draws them: four heroes against four opponents, with highlights. The
/// yardstick is one half-transparent picture that is drawn scaled over the whole screen.
/// </summary>
internal sealed class BattleFrameBench : IDisposable
{
    private const int Quest = 105003, Seed = 7;
    private const int Width = 640, Height = 1136;
    private const double Limit = 8;

    /// <summary>Other programs lengthen a drawing, so a record counts only when it holds this many times.</summary>
    private const int Tries = 8;

    private static readonly int[] SkillOfTurn = [2, 3, 1, 0];

    private readonly GameHost _host = new() { Looks = new Random(Seed) };
    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
    private readonly List<double> _frames = [];
    private (double Drawing, double Step, string What) _busiest;
    private (double Total, string What) _slowest;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        using var bench = new BattleFrameBench();
        using var sandbox = bench.OpenBattle(sources);
        bench.Play();
        bench.Write(output);
    }

    public void Dispose()
    {
        _host.Dispose();
        _surface.Dispose();
    }

    private GameSandbox OpenBattle(Sources sources)
    {
        var content = Path.Combine(sources.Made, "content");
        ComponentClasses.Register(typeof(Messenger).Assembly);
        _host.Assets.Mount(AssetBundle.Open(Path.Combine(content, "builtin")));
        Theme.Current = new Theme(JObject.Parse(System.IO.File.ReadAllText(Path.Combine(content, "builtin", "theme.json"))));
        var sandbox = new GameSandbox(_host, content, sources.Content);
        var driver = new GameDriver(_host);
        driver.Await(sandbox.Start(), "the login");
        BattleChance.Source = new Random(Seed);
        driver.Await(sandbox.Stage.Open("Main_QuestBattle", new JObject { ["questId"] = Quest }), "the battle");

        // In the game this first drawing happens behind the loading overlay.
        Draw();
        return sandbox;
    }

    private void Play()
    {
        var battle = BattleDataHolder.Instance;
        while (battle.End is null)
        {
            SpinWait.SpinUntil(() => _host.Thread.RunningJobs == 0);
            var step = Milliseconds(() =>
            {
                Command(battle);
                _host.Step(GameDriver.FrameSeconds);
            });
            if (battle.Failure is { } failure)
            {
                throw new InvalidOperationException("The battle failed", failure);
            }

            Note(step, Draw());
        }
    }

    /// <summary>Auto-play would only ever attack. Turn by turn the heroes try highlight, sidekick, second skill and attack.</summary>
    private static void Command(BattleDataHolder battle)
    {
        if (battle.NowAttackCharacter is not { AwaitsCommand: true } hero)
        {
            return;
        }

        var skill = hero.Skill.Skills.ElementAtOrDefault(SkillOfTurn[(battle.NowTurn.Value - 1) % SkillOfTurn.Length]);
        if (skill is not null && Array.Find(battle.GetAllCharacter(), one => one.IsAlive && skill.CheckTrigger(hero, one)) is { } target)
        {
            hero.ExecCommandSkill(target, skill);
        }
        else
        {
            hero.ExecAutoSkill();
        }
    }

    private void Note(double step, double drawing)
    {
        _frames.Add(step + drawing);
        if (step + drawing > _slowest.Total)
        {
            _slowest = (step + drawing, FormattableString.Invariant($"{drawing:0.0} of them drawing; {Moment()}"));
        }

        for (var i = 0; i < Tries && drawing > _busiest.Drawing; i++)
        {
            drawing = Math.Min(drawing, Draw());
        }

        if (drawing > _busiest.Drawing)
        {
            _busiest = (drawing, step, Moment());
        }
    }

    private string Moment()
    {
        var cutin = _host.Scenes.FindFirst<BattleCutinPresenter>()?.NowPlayDirector?.Object.Name ?? "no cut-in";
        return $"frame {_frames.Count}, {_host.Picture.DrawnCount} graphics, {cutin}";
    }

    private double Draw()
    {
        _host.Picture.Changed();
        return Milliseconds(() => _host.Draw(_surface.Canvas, Width, Height));
    }

    /// <summary>The clock also counts other programs, and the processor time other threads: the smaller of the two is nearer.</summary>
    private static double Milliseconds(Action work)
    {
        var (processor, clock) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        work();
        return Math.Min(Stopwatch.GetElapsedTime(clock).TotalMilliseconds, (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds);
    }

    private void Write(TextWriter output)
    {
        var (yardstick, busiest) = (Yardstick(), _busiest.Drawing + _busiest.Step);
        var median = _frames.Order().ElementAt(_frames.Count / 2);
        output.WriteLine(FormattableString.Invariant($"A battle of {_frames.Count} frames: {median:0.0} ms for the median frame"));
        output.WriteLine(FormattableString.Invariant($"  the busiest takes {busiest:0.0} ms ({_busiest.What})"));
        output.WriteLine(FormattableString.Invariant(
            $"  ratio {busiest / yardstick:0.0} to a half-transparent picture over the screen, {yardstick:0.00} ms (at most {Limit:0.0})"));
        output.WriteLine(FormattableString.Invariant($"  the slowest took {_slowest.Total:0.0} ms ({_slowest.What})"));
    }

    private double Yardstick()
    {
        using var source = SKSurface.Create(new SKImageInfo(Width / 2, Height / 2));
        source.Canvas.Clear(SKColors.Gold);
        using var picture = source.Snapshot();
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(128) };
        return Enumerable.Range(0, 200).Min(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            _surface.Canvas.DrawImage(picture, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
    }
}
