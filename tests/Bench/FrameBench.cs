/*
 * Compares the engine's cost for a busy screen with that of its bare drawing calls, then checks
 * what the same screen costs at rest. In each round Run times a pass of frames through the host,
 * records the next frames as pictures and times their replay. The best time of either kind makes
 * the ratio. Rest comes last because it stops the models for good. BusyScreen builds the scene,
 * whose sprites FrameBench turns itself.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quillfen.Engine.Skeletons;
using Quillfen.Packing;
using SkiaSharp;

namespace Quillfen.Bench;

/// <summary>
/// What a frame of a busy screen costs, 300 widgets with 40 turning sprites and 4 moving models, as a ratio to drawing the same
/// picture with bare calls of the drawing library. And what a frame costs when nothing moves.
/// </summary>
internal static class FrameBench
{
    /// <summary>
    /// Also the number of pictures that Record returns, which the replay indexes by frame number.
    /// </summary>
    private const int Frames = 60;
    private const int Rounds = 7;

    public static void Run(TextWriter output)
    {
        Theme.Current = new Theme(JObject.Parse(File.ReadAllText(Sources.Find(AppContext.BaseDirectory).In("theme.json"))));
        using var host = new GameHost();
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        var screen = BusyScreen.Make();
        // Finds the sprites by the name that BusyScreen.Turning gives them, and only among direct
        // children; under another name they would stand still.
        var moving = screen.Children.Where(child => child.Name == "sprite").Select(child => child.Place).ToList();
        void DrawFrame(int number)
        {
            Step(host, moving);
            host.Draw(surface.Canvas, 640, 1136);
        }

        // A pass whose time is dropped, so that first-time work such as compiling methods does not
        // enter the results.
        Milliseconds(DrawFrame);
        // Starts at the largest value, so the first round replaces it. The smallest time is kept
        // because disturbances only add to it.
        var (frame, bare) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            frame = Math.Min(frame, Milliseconds(DrawFrame));
            // Recording happens between the two measurements and is not timed. It moves the scene
            // on, so the replayed frames follow those just measured instead of repeating them.
            var calls = Record(host, moving);
            bare = Math.Min(bare, Milliseconds(number => surface.Canvas.DrawPicture(calls[number])));
            // Pictures hold native memory, so each round's 60 are released before the next round
            // records its own.
            calls.ForEach(picture => picture.Dispose());
        }

        output.WriteLine(FormattableString.Invariant($"A busy screen: {frame:0.00} ms a frame; its bare drawing takes {bare:0.00}"));
        output.WriteLine(FormattableString.Invariant($"  ratio {frame / bare:0.00} (at most 1.30)"));
        Rest(output, host, surface.Canvas, screen);
    }

    private static void Rest(TextWriter output, GameHost host, SKCanvas canvas, SceneObject screen)
    {
        // The models would move by themselves with each host step. The sprites need no stopping,
        // since only this class's Step turns them and it is not called here.
        foreach (var model in screen.FindAll<Skeleton>())
        {
            model.Speed = 0;
        }

        // One uncounted frame takes in the changes still pending from the last pass and from the
        // new speed.
        host.Step(1 / 60.0);
        host.Draw(canvas, 640, 1136);
        var bytes = 0L;
        var drawn = 0;
        for (var i = 0; i < Frames; i++)
        {
            host.Step(1 / 60.0);
            bytes += host.Report.AllocatedBytes;
            // Draw tells whether it painted anything, so an unchanged screen should add nothing.
            drawn += host.Draw(canvas, 640, 1136) ? 1 : 0;
        }

        output.WriteLine($"The same screen at rest, {Frames} frames: {bytes} bytes allocated, drawn {drawn} times (0 and 0)");
    }

    private static void Step(GameHost host, List<Engine.Place> moving)
    {
        // The rotation goes on from frame to frame, 180 in a pass of 60. It changes before the
        // host steps, so that the step already works with the new value.
        foreach (var place in moving)
        {
            place.Rotation += 3;
        }

        host.Step(1 / 60.0);
    }

    /// <summary>Everything that reaches the drawing library in each of the frames, to be drawn again without the engine.</summary>
    private static List<SKPicture> Record(GameHost host, List<Engine.Place> moving)
    {
        var frames = new List<SKPicture>();
        for (var i = 0; i < Frames; i++)
        {
            Step(host, moving);
            using var recorder = new SKPictureRecorder();
            host.Draw(recorder.BeginRecording(new SKRect(0, 0, 640, 1136)), 640, 1136);
            // The finished picture outlives its recorder, which is disposed at the end of each
            // turn of the loop; the caller has to dispose the pictures.
            frames.Add(recorder.EndRecording());
        }

        return frames;
    }

    /// <summary>The processor's own time, which other programs on the machine do not lengthen.</summary>
    private static double Milliseconds(Action<int> frame)
    {
        // Covers all threads of this process, so work done in parallel adds up here. The result is
        // the average of a frame over the pass.
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
        {
            frame(i);
        }

        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }
}

/// <summary>100 cards, each a panel with a picture and a text, and before them what moves.</summary>
internal static class BusyScreen
{
    public static SceneObject Make()
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        // One image serves the 100 cards and the 40 sprites.
        var star = Star();
        for (var i = 0; i < 100; i++)
        {
            Card(sheet, i, star);
        }

        for (var i = 0; i < 4; i++)
        {
            var model = new SceneObject("model", sheet);
            // Places the four models at x = -225, -75, 75 and 225, evenly about the middle.
            model.Place.Position = new Vector2((i * 150) - 225, -300);
            model.Add<Skeleton>().Model = Walker;
        }

        for (var i = 0; i < 40; i++)
        {
            Turning(sheet, i, star);
        }

        return sheet;
    }

    private static void Card(SceneObject sheet, int i, Sprite star)
    {
        var card = new SceneObject("card", sheet);
        // Ten columns and ten rows, by remainder and whole division: card 37 is in column 7 and
        // row 3, at (444, 360). The last card ends at (624, 1052), within the screen of 640 by
        // 1136.
        card.Place.PutTopLeft((i % 10 * 62) + 10, (i / 10 * 100) + 60, 56, 92);
        card.Add<Panel>();
        var picture = new SceneObject("picture", card);
        picture.Place.PutTopLeft(8, 8, 40, 40);
        picture.Add<Image>().Sprite = star;
        var text = new SceneObject("text", card);
        text.Place.PutTopLeft(4, 56, 48, 30);
        // The number makes each card's text different.
        text.Add<Text>().Value = "幕" + i;
    }

    private static void Turning(SceneObject sheet, int i, Sprite star)
    {
        var sprite = new SceneObject("sprite", sheet);
        // Eight columns and five rows: sprite 39 is in column 7 and row 4, at (562, 900).
        sprite.Place.PutTopLeft((i % 8 * 78) + 16, (i / 8 * 200) + 100, 48, 48);
        sprite.Add<Image>().Sprite = star;
    }

    private static Sprite Star()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        using var paint = new SKPaint { Color = SKColors.Gold, IsAntialias = true };
        surface.Canvas.DrawCircle(32, 32, 30, paint);
        // The snapshot stays valid after the surface is disposed on return.
        return new Sprite(surface.Snapshot());
    }

    /// <summary>Twelve stiff pieces and four that bend, as many as a hero has.</summary>
    private static SkeletonModel Walker { get; } = new("walker", Star().Image, new PuppetSheet
    {
        Scale = 0.2f,
        Pieces =
        [
            .. Enumerable.Range(0, 16)
                .Select(i => new PuppetPiece("p" + i, i == 0 ? "" : "p0", [i * 10, -600], [0, 0, 64, 64], [i * 20, -900 + (i * 40)])
            {
                Joints = i % 4 == 3 ? [new PuppetJoint("bend" + i, 150, 100)] : [],
            }),
        ],
        Motions = new()
        {
            ["Idle"] = new PuppetMotion
            {
                Seconds = 1,
                Loop = true,
                Frames = [.. new[] { 0f, 0.5f, 1f }.Select(at => new PuppetFrame { At = at, Turn = Turns(at == 0.5f ? 30 : 0) })],
            },
        },
    });

    /// <summary>
    /// The keys must match the names in Walker: every fourth piece turns by its joint, the others
    /// as a whole, so 3 gives "bend3" and 4 gives "p4". Walker asks for 0, 30 and 0 again, so its
    /// loop closes without a jump.
    /// </summary>
    private static Dictionary<string, float> Turns(float angle) =>
        Enumerable.Range(0, 16).ToDictionary(i => i % 4 == 3 ? "bend" + i : "p" + i, _ => angle);
}
