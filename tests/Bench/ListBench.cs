/*
 * Times 600 frames of a scrolling RecyclingList with 50 cards and with 5,000, and prints the ratio
 * of the two. Run keeps the best of several rounds; for each round Seconds builds a new host and
 * list, moves the scroll position and draws to an off-screen surface. The list shows BenchRows,
 * which make their cards once in OnCreated and only recolour them when Fill brings another row
 * index.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Bench;

/// <summary>What a frame of a flung card list costs with 5,000 cards, as a ratio to one with 50.</summary>
internal static class ListBench
{
    /// <summary>
    /// BenchRow.OnCreated makes its cards with a literal 4, which has to agree with this.
    /// </summary>
    private const int CardsInRow = 4;
    private const int Frames = 600;
    private const int Rounds = 15;

    public static void Run(TextWriter output)
    {
        ComponentClasses.Register(typeof(ListBench).Assembly);
        // The first round of each size also pays for compiling the code, so these two results are
        // dropped.
        Seconds(50);
        Seconds(5000);
        var (few, many) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Rounds; i++)
        {
            few = Math.Min(few, Seconds(50));
            many = Math.Min(many, Seconds(5000));
        }

        output.WriteLine(FormattableString.Invariant(
            $"A scrolling list of 5,000 cards: {many / Frames * 1e6:0} us a frame; one of 50 takes {few / Frames * 1e6:0}"));
        output.WriteLine(FormattableString.Invariant($"  ratio {many / few:0.00} (at most 1.10)"));
    }

    /// <summary>Scrolls to and fro over the same stretch, drawing every frame.</summary>
    private static double Seconds(int cards)
    {
        using var host = new GameHost();
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        var list = NewList();
        var row = Template.Read("row", "<group class='BenchRow'/>", "row.xml", _ => null);
        // Rounds up to whole rows: 50 cards give 53 / 4 = 13 rows, 5,000 give 1,250.
        list.Show<BenchRow>(row, 182, (cards + CardsInRow - 1) / CardsInRow, (made, index) => made.Fill(index));
        host.Step(1 / 60.0);
        // Processor time of the whole process, so waiting doesn't count. Building the list and its
        // first step are already over.
        var start = Environment.CpuUsage.TotalTime;
        for (var frame = 0; frame < Frames; frame++)
        {
            // Runs between 10 and 1190 whatever the number of cards; one swing takes about 126
            // frames.
            list.ScrollPosition = 600 + (MathF.Sin(frame / 20f) * 590);
            host.Step(1 / 60.0);
            host.Draw(surface.Canvas, 640, 1136);
        }

        return (Environment.CpuUsage.TotalTime - start).TotalSeconds;
    }

    private static RecyclingList NewList()
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var made = new SceneObject("list", sheet);
        made.Place.PutTopLeft(0, 152, 640, 984);
        made.Add<Mask>();
        made.Add<TouchArea>();
        return made.Add<RecyclingList>();
    }
}

internal sealed class BenchRow : CellView
{
    private readonly List<BenchCard> _cards = [];

    /// <summary>
    /// Row 20 gets 460 % 360 = 100. The marks aren't in the list, so they keep their first colour.
    /// </summary>
    public void Fill(int index) => _cards.ForEach(card => card.Hue = index * 23 % 360);

    protected override void OnCreated()
    {
        for (var i = 0; i < 4; i++)
        {
            var card = new SceneObject("card", Object);
            card.Place.PutTopLeft(24 + (i * 152), 0, 136, 136);
            _cards.Add(card.Add<BenchCard>());
            var mark = new SceneObject("mark", card);
            mark.Place.PutTopLeft(4, 4, 44, 44);
            mark.Add<BenchCard>();
        }
    }
}

internal sealed class BenchCard : Graphic
{
    private readonly SKPaint _paint = new() { IsAntialias = true };

    public float Hue
    {
        set
        {
            _paint.Color = SKColor.FromHsl(value, 60, 60);
            Changed();
        }
    }

    protected override void Draw(SKCanvas canvas, Vector2 extent) => canvas.DrawRoundRect(0, 0, extent.X, extent.Y, 16, 16, _paint);
}
