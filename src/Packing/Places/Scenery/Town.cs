/*
 * Holds the colours that the scenery has in common and draws lanterns, street lamps and strings of
 * flags or bulbs. Each light is painted twice: first as a solid object, then as a glow and a
 * brighter surface handed to brush.Shine, reusing the same outline so that both match. DrawBunting
 * hangs its cord along a curve and places a flag or bulb in each equal part of it.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Colours, lamps and flags that many places share.</summary>
internal static class Town
{
    public const string Cream = "#fff1d8", Timber = "#7a4e38", Velvet = "#14686a", Gold = "#f2b544", Cherry = "#d64560";

    public const string Wood = "#8a5a44", LightWood = "#a8694a", DarkWood = "#7a4e48", Ink = "#4a3038";
    public const string Terracotta = "#c4694e", Slate = "#6f7f92", Teal = "#2f8a84", LampLight = "#ffe9a8";

    private const string Iron = "#2f6a66";

    /// <summary>
    /// DrawBunting goes round this list in order, so neighbouring flags differ.
    /// </summary>
    private static readonly string[] Flags = [Cherry, Gold, Velvet, Cream, "#ee8a4c"];

    /// <summary>A paper lantern that hangs from its upper end.</summary>
    public static void DrawLantern(Brush brush, float x, float y, float size, string paper = "#e2553f", string? word = null)
    {
        // Lantern parts are given in fractions of its size, from y at the top of the body; the
        // cord goes up another half.
        var lantern = new ScaledOutline(x, y, size);
        // Compares text, so only exactly this constant counts as cream. It decides the ink and the
        // light, because cream letters would vanish on cream paper.
        bool isCream = paper == Cream;
        SKPoint[] corners =
        [
            lantern.At(-.2f, .1f), lantern.At(.2f, .1f), lantern.At(.42f, .55f), lantern.At(.2f, 1), lantern.At(-.2f, 1),
            lantern.At(-.42f, .55f)
        ];
        var body = Outline.Smooth(Array.ConvertAll(corners, ToTenths));
        // Never thinner than one pixel: at size 20 the factor would give 0.8.
        brush.Line(Outline.Polygon([lantern.At(0, -0.5f), new(x, y)]), "#5a3b3a", MathF.Max(1, size * 0.04f), brush: false);
        brush.Form(lantern.Rectangle(-0.2f, 0, 0.4f, 0.12f, 1), Ink, cast: 0);
        // The five ribs lie at 0.25, 0.4, 0.55, 0.7 and 0.85 of the height, and are wider than the
        // body.
        brush.Form(
            body, paper,
            [
                Shape.On(lantern.Oval(-.08f, .5f, .26f, .36f), "#fff0b0", 0.45f, blur: size * 0.1f),
                .. Enumerable.Range(1, 5).Select(i => Shape.On(
                    Outline.Rectangle(x - size, y + size * (0.1f + i * 0.15f), size * 2, MathF.Max(0.8f, size * 0.02f)), "#5a2030", 0.3f)),
            ],
            cast: 3);
        Write(isCream ? Cherry : Cream);
        brush.Form(lantern.Rectangle(-0.2f, 0.97f, 0.4f, 0.1f, 1), Ink, cast: 0);
        brush.Shine(() =>
        {
            brush.Glow(x, y + size * 0.55f, size * 2.1f, size * 2.1f, "#ffa040", 0.5f);
            brush.Wash(body, y, y + size, isCream ? "#fff3c8" : "#ff9a5a", isCream ? "#ffd080" : "#ff6a3c");
            // Follows the wash over the body, which would otherwise cover the word.
            Write(isCream ? Cherry : "#fff6d8");
        });

        void Write(string ink)
        {
            if (word != null)
            {
                brush.Flat(Lettering.Word(word, x, y + size * 0.7f, size * 0.44f), ink);
            }
        }
    }

    // Of a pixel.
    private static SKPoint ToTenths(SKPoint point) => new(ToTenths(point.X), ToTenths(point.Y));

    /// <summary>
    /// Halves go outwards, so 0.25 becomes 0.3 and -0.25 becomes -0.3; the default rounding would
    /// give 0.2 and -0.2.
    /// </summary>
    private static float ToTenths(float pixels) => (float)Math.Round(pixels, 1, MidpointRounding.AwayFromZero);

    /// <summary>A street lamp that stands at (x, y); a metre has so many pixels there.</summary>
    public static void DrawLamp(Brush brush, float x, float y, float metre)
    {
        // Heights above the ground are negative here. The knob ends at -3.75, so with 40 pixels to
        // a metre the lamp is 150 high.
        var lamp = new ScaledOutline(x, y, metre);
        brush.Form(lamp.Smooth("-.2,0 -.2,0 -.14,-.3 -.08,-.5 -.07,-2.9 -.07,-2.9 .07,-2.9 .07,-2.9 .08,-.5 .14,-.3 .2,0 .2,0"), Iron);
        foreach (float height in new[] { 0.55f, 1.0f, 2.6f })
        {
            brush.Form(lamp.Rectangle(-.09f, -height, .18f, .07f, 3), Gold);
        }

        brush.Form(lamp.Polygon("-.3,-2.72 .3,-2.72 .3,-2.66 -.3,-2.66"), Iron);
        var glass = lamp.Polygon("-.15,-2.92 .15,-2.92 .22,-3.42 -.22,-3.42");
        brush.Form(
            glass, "#ffedb8",
            [
                Shape.On(lamp.Oval(0, -3.1f, .1f, .16f), "#ffb74a", 0.8f, blur: .03f * metre),
                Shape.On(lamp.Rectangle(-.015f, -3.5f, .03f, .6f), Iron)
            ]);
        brush.Form(lamp.Rectangle(-.17f, -2.95f, .34f, .07f, 2), Iron);
        brush.Form(lamp.Smooth("-.28,-3.4 -.28,-3.4 -.12,-3.6 0,-3.66 .12,-3.6 .28,-3.4 .28,-3.4"), Iron);
        brush.Form(lamp.Oval(0, -3.7f, .05f), Gold);
        brush.Shine(() =>
        {
            // Glow and wash take plain pixels, not the lamp's units, so metres are converted by
            // hand.
            brush.Glow(x, y - 3.15f * metre, 1.9f * metre, 1.9f * metre, "#ffb050", 0.75f);
            brush.Wash(glass, y - 3.4f * metre, y - 2.9f * metre, "#fff6d0", "#ffc860");
        });
    }

    /// <summary>A string of flags or bulbs from one point to another, which sags by so much in its middle.</summary>
    public static void DrawBunting(Brush brush, SKPoint from, SKPoint to, float sag, float size, bool bulbs = false)
    {
        // The term 4t(1 - t) is 0 at both ends and 1 in the middle: with a sag of 20 the cord
        // hangs 15 lower at a quarter and 20 at half.
        SKPoint At(float t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + sag * 4 * t * (1 - t));
        brush.Line(
            Outline.Smooth([.. Enumerable.Range(0, 13).Select(i => At(i / 12f))], closed: false), DarkWood,
            MathF.Max(1.2f, size * 0.07f), brush: false);
        // The factor 1.05 allows for the sag. Over 500 pixels at size 30 there are 525 / 37.5 = 14
        // pieces; a very short string gets none and is only a cord.
        int count = (int)(SKPoint.Distance(from, to) * 1.05f / (size * 1.25f));
        for (int i = 0; i < count; i++)
        {
            // Drawn for bulbs too, so both kinds take this number from the brush.
            float sway = brush.Between(-0.12f, 0.16f) * size;
            if (bulbs)
            {
                DrawBulb(brush, At((i + 0.5f) / count), size);
            }
            else
            {
                // A flag spans the middle 60 percent of its part, which leaves gaps between
                // neighbours.
                DrawFlag(brush, At((i + 0.2f) / count), At((i + 0.8f) / count), size, sway, Flags[i % Flags.Length]);
            }
        }
    }

    private static void DrawBulb(Brush brush, SKPoint socket, float size)
    {
        var glass = Outline.Oval(socket.X, socket.Y + size * .5f, size * .3f);
        brush.Form(glass, "#fff0b8", depth: 2, cast: 0, line: 0.7f);
        brush.Shine(() =>
        {
            brush.Glow(socket.X, socket.Y + size * .5f, size * 1.6f, size * 1.6f, "#ffc060", 0.7f);
            brush.Flat(glass, "#fff6d4");
        });
    }

    /// <summary>
    /// Sway shifts only the lower tip; the upper corners stay on the cord.
    /// </summary>
    private static void DrawFlag(Brush brush, SKPoint left, SKPoint right, float size, float sway, string colour) => brush.Form(
        Outline.Smooth([
            left, left, right, right, .. Corner.At((left.X + right.X) / 2 + sway, (left.Y + right.Y) / 2 + size * 1.15f)
        ]),
        colour, depth: size * 0.09f, cast: 0, line: 0.8f);
}
