/*
 * Paints the lowest layer of the map from back to front: sea, land, grass, river, roads. Draw
 * makes one object for the run, and its steps share the brush and the land's outline, which serves
 * both to paint the land and to test where grass may grow. Later steps lie on earlier ones, so the
 * land hides the waves that fall under it and the roads cross over the river.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>What the map's sights stand on: sea and land, a river and roads.</summary>
internal sealed class MapGround
{
    private const string Foam = "#e8fbf4";

    private const string Coast =
        """
        -60,-60 -60,-60 700,-60 700,-60 700,640 640,668 596,650 548,668 520,700 470,690 430,716 440,770 410,800 420,850 392,900 340,934
        288,914 270,860 290,810 250,780 200,800 130,782 80,810 20,780 -60,800 -60,800
        """;

    /// <summary>
    /// Painted in this order, so a later area lies over an earlier one where they overlap. Nothing
    /// clips them to the land, so their points have to stay within the coast.
    /// </summary>
    private static readonly (string Outline, string Colour)[] Areas =
    [
        ("-60,-60 240,-60 270,120 250,300 120,330 -60,320", "#d4dc9c"), // The hill of the bell.
        ("240,-60 700,-60 700,330 560,340 420,290 300,200", "#dcc8a4"), // Mountains.
        ("230,290 330,262 420,300 410,380 300,400 216,360", "#bcd488"), // Tea.
        ("-60,350 90,340 220,400 220,520 120,600 -60,590", "#a4c484"), // The wood of the shrine.
        ("470,360 600,340 700,380 700,560 560,560 470,480", "#ecd2b0"), // Hot springs.
        ("230,430 420,420 490,520 460,620 300,650 200,580", "#f6d8a8"), // The town.
        ("90,620 240,640 260,740 110,760 30,720", "#f0cca4") // The old theatre.
    ];

    /// <summary>
    /// The roads end at the places listed as Spots in Map, such as 330,500 for the main street. The
    /// two lists are separate, so a spot that moves needs its roads changed here as well. Points in
    /// between only bend the road.
    /// </summary>
    private static readonly string[] Roads =
    [
        "330,500 250,470 120,452", "330,500 316,420 312,330", "312,330 230,290 150,250",
        "312,330 400,290 470,236", "330,500 440,470 536,440", "330,500 260,590 172,672",
        "330,500 400,610 476,716", "476,716 420,790 330,890"
    ];

    private readonly Brush _brush;
    private readonly SKPath _land = Outline.Smooth(Coast);

    private MapGround(Brush brush) => _brush = brush;

    public static void Draw(Brush brush)
    {
        var ground = new MapGround(brush);
        ground.DrawSea();
        ground.DrawLand();
        ground.DrawGrass();
        ground.DrawRiver();
        ground.DrawRoads();
    }

    private void DrawSea()
    {
        _brush.Wash(null, 0, 1136, "#a9d8d4", "#8fcad0", "#7abcc8");
        for (int i = 0; i < 90; i++)
        {
            float x = _brush.Between(-30, 670), y = _brush.Between(60, 1130);
            // Invariant, because a culture with a decimal comma would write extra commas into the
            // path and break its coordinates. The wave is a crest and a trough, 28 wide together.
            var wave = Outline.Parse(FormattableString.Invariant($"M{x},{y} q7,-5 14,0 q7,5 14,0"));
            _brush.Line(wave, Foam, 1.6f, .7f, brush: false);
        }
    }

    private void DrawLand()
    {
        // Both lines run along the coast and the land then covers their inner halves. That leaves
        // 22 and 13 of pale water outside, brighter near the shore where they overlap.
        _brush.Line(_land, "#e8fbf0", 44, .22f, brush: false);
        _brush.Line(_land, "#e8fbf0", 26, .3f, brush: false);
        _brush.Form(_land, "#f5e0b0", cast: 10, line: 1.4f);
        foreach (var (outline, colour) in Areas)
        {
            _brush.Flat(Outline.Smooth(outline), colour, .85f, blur: 5);
        }
    }

    private void DrawGrass()
    {
        for (int i = 0; i < 200; i++)
        {
            float x = _brush.Between(-30, 670), y = _brush.Between(60, 780);
            // Places in the sea are dropped, so 200 is the number of tries, not of tufts. Only the
            // root of the first blade is tested.
            if (_land.Contains(x, y))
            {
                var blades = Outline.Parse(FormattableString.Invariant($"M{x},{y} l2,-6 M{x + 4},{y} l1,-5"));
                _brush.Line(blades, "#8a9c5c", 1.2f, .45f, brush: false);
            }
        }
    }

    // It comes from the mountain, passes the town and ends in the harbour.
    private void DrawRiver()
    {
        // The upper end lies under the peak that MapSights paints later at 512,176; the lower end
        // runs past the coast into the sea.
        var river = Outline.Smooth("560,150 530,230 566,310 500,380 440,400 430,470 470,560 476,640 470,720", closed: false);
        _brush.Line(river, "#7a9a8c", 17, .8f, brush: false);
        // Narrower than the line below it, which leaves 1.75 of darker bank on either side.
        _brush.Line(river, "#8fd0d4", 13.5f, brush: false);
        _brush.Line(river, Foam, 2, .6f, brush: false);
    }

    // Dots on a pale band.
    private void DrawRoads()
    {
        using var dots = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 6.5f,
            StrokeCap = SKStrokeCap.Round,
            Color = SKColor.Parse("#b9785a"),
            PathEffect = SKPathEffect.CreateDash([1, 15], 0)
        };
        // With round caps 6.5 wide, a dash of 1 becomes a dot 7.5 long, and dots repeat every 16.
        // The pale band of 11 has to be painted first to show on both sides of them.
        foreach (string points in Roads)
        {
            var road = Outline.Smooth(points, closed: false);
            _brush.Line(road, "#fff3d6", 11, .8f, brush: false);
            _brush.Canvas.DrawPath(road, dots);
        }
    }
}
