/*
 * Describes banners as data and paints them. The Form of a banner sets its size, its address and
 * the steps that Draw takes: a logo is a board with words, a ground is the bare place, a poster
 * has its words over the picture, and the rest have a leaning plate under theirs. Each step paints
 * over the one before, so their order decides what hides what. Words end up in Fit, which narrows
 * them to their room.
 */
using Newtonsoft.Json;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Who stands on a banner: the middle of the head, and its width in pixels.</summary>
public sealed record BannerCharacter
{
    public string Id { get; init; } = "";
    public string Look { get; init; } = "neutral";
    public float X { get; init; }
    public float Y { get; init; }
    public float Head { get; init; } = 90;
}

/// <summary>
/// A banner in a few words. Place is cut out around (X, Y), which comes to the middle; Plate is the colour under the
/// title.
/// </summary>
public sealed record Banner
{
    public string Id { get; init; } = "";
    public string Form { get; init; } = "";
    public string Place { get; init; } = "";
    public float X { get; init; }
    public float Y { get; init; }
    public float Zoom { get; init; }
    public BannerCharacter[] Characters { get; init; } = [];
    public string Kicker { get; init; } = "";
    public string Title { get; init; } = "";
    public string Until { get; init; } = "";
    public string Plate { get; init; } = "#14686a";
    public bool Rays { get; init; }

    /// <summary>
    /// Size looks a form up here directly, so a Form without an entry, such as the empty default,
    /// throws when the size is read.
    /// </summary>
    private static readonly Dictionary<string, SKSizeI> Sizes = new()
    {
        ["home"] = new(320, 104),
        ["event"] = new(592, 152),
        ["chapter"] = new(476, 164),
        ["store"] = new(592, 152),
        ["ground"] = new(592, 152),
        ["poster"] = new(544, 456),
        ["logo"] = new(468, 200),
    };

    public static IReadOnlyCollection<string> Forms => Sizes.Keys;

    /// <summary>
    /// Derived from Form, so it is kept out of the JSON that BannerJobs puts into a job's Code.
    /// </summary>
    [JsonIgnore] public SKSizeI Size => Sizes[Form];

    /// <summary>
    /// Only chapter and store turn dashes into underscores: the Id "a-b" gives "banner_chapter_a_b"
    /// for a chapter but "ui_banner_event_a-b" for home. Posters take the last case, as would a
    /// form not named here.
    /// </summary>
    [JsonIgnore]
    public string Address => Form switch
    {
        "home" => "ui_banner_event_" + Id,
        "event" => "ui_banner_event_questbanner_" + Id,
        "chapter" or "store" => $"banner_{Form}_{Id.Replace('-', '_')}",
        "logo" => "ui_logo_event_" + Id,
        "ground" => "ui_window_quest_" + Id,
        _ => "poster_" + Id,
    };
}

/// <summary>Draws banners. The place comes without watchers and strings of flags.</summary>
public sealed class BannerPainter(Kit kit, Func<string, SKImage> placeBehind)
{
    private const string Gold = "#f2b544", Cream = "#fffaf0", Soft = "#ffe9a8", Plum = "#4a1c34";
    private const int Bulbs = 40;

    public SKImage Draw(Banner banner) => Images.Draw(banner.Size.Width, banner.Size.Height, canvas =>
    {
        var brush = new Brush(canvas) { Ink = 1.6f };
        if (banner.Form == "logo")
        {
            DrawSignBoard(brush, banner);
            return;
        }

        DrawPlace(brush, banner);
        if (banner.Form == "ground")
        {
            return;
        }

        if (banner.Form != "poster")
        {
            DrawPlate(brush, banner);
        }

        foreach (var character in banner.Characters)
        {
            DrawCharacter(canvas, banner.Size, character);
        }

        // Words come after the characters, so a figure that reaches over the plate cannot hide
        // them.
        if (banner.Form == "poster")
        {
            DrawPlaybill(brush, banner);
        }
        else
        {
            DrawWords(brush, banner);
        }
    });

    // A logo is a board with bulbs round it; its words are centred.
    private static void DrawSignBoard(Brush brush, Banner banner)
    {
        float w = banner.Size.Width, h = banner.Size.Height;
        brush.Form(Outline.Rectangle(8, 6, w - 20, h - 22, 34), Gold, depth: 5, cast: 6);
        brush.Form(Outline.Rectangle(32, 30, w - 68, h - 70, 16), banner.Plate, depth: 5, cast: 0);
        // The ring runs 12 pixels inside the gold board and 12 outside the inner one, so the bulbs
        // sit in the middle of the gold frame.
        using var ring = Outline.Rectangle(20, 18, w - 44, h - 46, 26);
        using var along = new SKPathMeasure(ring, true);
        for (int i = 0; i < Bulbs; i++)
        {
            // The ring is closed, so step 40 would fall on bulb 0 again; the loop stops before it.
            along.GetPosition(along.Length * i / Bulbs, out var bulb);
            brush.Form(Outline.Oval(bulb.X, bulb.Y, 5.5f), "#fff8dc", depth: 1, cast: 1, line: .5f);
        }

        Centre(banner.Kicker, 68, 24, Soft, 0);
        Centre(banner.Title, 134, 56, Cream, 5);

        void Centre(string text, float y, float size, string colour, float thick)
        {
            // The text is measured first, because its start depends on the width it will have
            // after squeezing. On a board 468 wide the limit is 364: a text of 400 starts at (460
            // - 364) / 2 = 48 and is narrowed to 0.91.
            using var words = Lettering.Word(text, 0, 0, size, true, false);
            float width = MathF.Min(words.TightBounds.Width, w - 104);
            Fit(brush, text, (w - 8 - width) / 2, y, size, width, colour, thick);
        }
    }

    private void DrawPlace(Brush brush, Banner banner)
    {
        var (w, h) = (banner.Size.Width, banner.Size.Height);
        // BannerJobs hands the same picture to several banners, so it must not be disposed here.
        var place = placeBehind(banner.Place);
        // The plate hides the left part, so the chosen point of the place moves right, to about
        // 414 of 592 pixels on an event banner. Without a plate it stays in the middle.
        var middle = new SKPoint(banner.Form is "poster" or "ground" ? w / 2f : w * .7f, h / 2f);
        brush.Canvas.Save();
        brush.Canvas.Concat(Images.Place(middle, banner.Zoom, new(banner.X, banner.Y)));
        brush.Canvas.DrawImage(place, 0, 0, Images.Smooth);
        brush.Canvas.Restore();
        if (banner.Rays)
        {
            for (int i = 0; i < 14; i++)
            {
                float a = i * MathF.Tau / 14;
                // At 700 pixels the ends lie beyond the corners of the largest form, so no ray
                // stops inside the picture. Rays start 0.449 radians apart and are 0.22 wide,
                // which leaves gaps about as wide as the rays.
                SKPoint Ray(float turn) => new(w * .55f + MathF.Cos(turn) * 700, h * .6f + MathF.Sin(turn) * 700);
                brush.Flat(Outline.Polygon([new(w * .55f, h * .6f), Ray(a), Ray(a + .22f)]), "#fff6d0", .3f);
            }
        }

        // Posters are left out because DrawPlaybill darkens their lower part itself.
        if (banner.Form != "poster")
        {
            brush.Wash(null, 0, h, "#00ffffff", "#33301028");
        }
    }

    // The plate leans like a half-drawn curtain; the players stand before its edge.
    private static void DrawPlate(Brush brush, Banner banner)
    {
        // The edge is measured half way up. For home it is 192 with a lean of 27, so the plate
        // ends at about 219 at the top and 165 at the bottom. The gold shape is 9 pixels wider and
        // goes first, which leaves a gold border.
        float w = banner.Size.Width,
            h = banner.Size.Height, edge = w * (banner.Form == "home" ? .60f : .56f), lean = h * .26f;
        brush.Flat(Outline.Polygon(0, 0, edge + lean + 9, 0, edge - lean + 9, h, 0, h), Gold);
        var plate = Outline.Polygon(0, 0, edge + lean, 0, edge - lean, h, 0, h);
        // SKColor writes itself as #aarrggbb; the last six digits drop the alpha.
        string deep = "#" + Palette.Shade(SKColor.Parse(banner.Plate)).ToString()[^6..];
        brush.Wash(plate, 0, 0, edge, h, SKBlendMode.SrcOver, banner.Plate, deep);
        brush.Inside(plate, () =>
        {
            // Stripes move right by 0.52 of the height on their way up, twice the lean, so they
            // run parallel to the plate's edge. They start left of the picture so that its left
            // corner is covered too.
            for (float x = -h; x < edge + 40; x += 26)
            {
                brush.Flat(Outline.Polygon(x, h, x + 9, h, x + 9 + h * .52f, 0, x + h * .52f, 0), "#ffffff", .05f);
            }
        });
    }

    private void DrawCharacter(SKCanvas canvas, SKSizeI size, BannerCharacter p)
    {
        var recipe = kit.Recipe(p.Id);
        var figure = new Figure(kit, recipe, p.Look);
        // A head counts as 300 units wide at HeadSize 1, so a Head of 90 pixels gives a scale of
        // 0.3.
        float k = p.Head / (300 * figure.HeadSize);
        // The figure is drawn at twice the size and shrunk when it is put on the banner, which
        // smooths its edges. StageLight therefore gets the doubled scale, while the shadow is
        // added at banner size.
        using var raw = Images.Draw(size.Width * 2, size.Height * 2, big =>
        {
            big.Scale(2);
            // The middle of the head lies 135 units, times HeadSize, above HeadAt; this point is
            // brought to (X, Y).
            big.Concat(Images.Place(new(p.X, p.Y), k, new(figure.HeadAt.X, figure.HeadAt.Y - 135 * figure.HeadSize)));
            figure.Draw(big);
        });
        using var lit = StageLight.Finish(raw, recipe.ElementName, k * 2);
        using var lift = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateDropShadow(2, 4, 6, 6, new SKColor(40, 10, 30, 110)),
        };
        canvas.DrawImage(lit, SKRect.Create(size.Width, size.Height), Images.Smooth, lift);
    }

    // A poster has its title on the picture.
    private static void DrawPlaybill(Brush brush, Banner banner)
    {
        float w = banner.Size.Width, h = banner.Size.Height;
        string[] lines = banner.Title.Split('\n');
        // Counts back from the bottom so that the last line always stands 22 pixels above it. With
        // two lines on a height of 456 they stand at 382 and 434, and the kicker at 328.
        float y = h - 22 - (lines.Length - 1) * 52;
        brush.Wash(Outline.Rectangle(0, h - 150, w, 150), h - 150, h, "#00401020", "#b0401020");
        Fit(brush, banner.Kicker, 26, y - 54, 20, w - 60, Soft, 3);
        for (int i = 0; i < lines.Length; i++)
        {
            Fit(brush, lines[i], 24, y + i * 52, 48, w - 50, Cream, 6);
        }
    }

    private static void DrawWords(Brush brush, Banner banner)
    {
        bool home = banner.Form == "home";
        string[] lines = banner.Title.Split('\n');
        float k = home ? 1 : banner.Form == "chapter" ? 1.34f : 1.3f, room = banner.Size.Width * (home ? .60f : .54f) - 12 * k;
        float size = (lines.Length > 1 ? 22 : 25) * k,
            first = (lines.Length > 1 ? 45 : 54) * k, top = banner.Form == "event" ? 8 : 4;
        Fit(brush, banner.Kicker, 13 * k, 21 * k + top * .3f, 14.5f * k, room, Soft, black: false);
        for (int i = 0; i < lines.Length; i++)
        {
            // The plate gets narrower downwards, so each further line has 14 * k less room.
            Fit(brush, lines[i], 12 * k, first + i * 26 * k, size, room - i * 14 * k, Cream);
        }

        if (banner.Until != "")
        {
            DrawUntil(brush, banner, k);
        }
    }

    private static void DrawUntil(Brush brush, Banner banner, float k)
    {
        using var words = Lettering.Word(banner.Until, 0, 0, 14 * k, false, false);
        // The text starts at 33 * k and the label at 11 * k, so the added 34 * k leaves 12 * k
        // free after the text.
        float y = banner.Size.Height - 31 * k + 4, width = words.TightBounds.Right + 34 * k;
        brush.Flat(Outline.Rectangle(11 * k, y, width, 22 * k, 7 * k), "#fff6e4");
        DrawClock(brush, 23 * k, y + 11 * k, 6 * k, "#99193a");
        Fit(brush, banner.Until, 33 * k, y + 16 * k, 14 * k, width, "#17383b", black: false);
    }

    private static void DrawClock(Brush brush, float x, float y, float r, string colour)
    {
        brush.Line(Outline.Oval(x, y, r), colour, r * .3f, 1, false);
        brush.Line(Outline.Polygon(x, y - r * .5f, x, y), colour, r * .28f, 1, false);
        brush.Line(Outline.Polygon(x, y, x + r * .4f, y + r * .14f), colour, r * .28f, 1, false);
    }

    // Text that is pressed together when it has no room; thick: width of a dark edge.
    private static void Fit(
        Brush brush, string text, float x, float y, float size, float room, string colour, float thick = 0, bool black = true)
    {
        using var path = Lettering.Word(text, 0, 0, size, black, false);
        brush.Canvas.Save();
        brush.Canvas.Translate(x, y);
        // Only the width shrinks, and short text is not stretched: 200 pixels in a room of 150
        // give 0.75, 100 give 1.
        brush.Canvas.Scale(MathF.Min(1, room / path.TightBounds.Width), 1);
        if (thick > 0)
        {
            // Half of a stroke falls inside the letters and is covered by the fill below, so it is
            // drawn twice as wide as the edge that shows. The fill has to come last.
            brush.Line(path, Plum, thick * 2, 1, false);
            brush.At(0, thick * .7f, 1, () => brush.Line(path, Plum, thick * 2, 1, false));
        }

        brush.Flat(path, colour);
        brush.Canvas.Restore();
    }
}
