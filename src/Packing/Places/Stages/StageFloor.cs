using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// What the floors of all battle stages share. They are seen from above; places on them are in metres, x from the middle to the right and
/// z away from the eye.
/// </summary>
internal static class StageFloor
{
    /// <summary>The far end of the floor: its distance, and its height in the picture.</summary>
    public const float Far = 17.5f, FarY = 265;

    /// <summary>Distance of the emblem, round which the teams stand.</summary>
    private const float Middle = 12.5f;

    /// <summary>Looks down so that y = 568 lies 12.6 m away, where a metre is 124 pixels wide.</summary>
    private static readonly Camera Eye = new(320, -510, 1560, 8.7f);

    public static SKPoint OnFloor(float x, float z) => Eye.OnGround(x, z);

    public static SKPath Board(float left, float right, float near, float far) => Eye.RectangleOnGround(left, right, near, far);

    /// <summary>Pixels for a metre at a distance.</summary>
    public static float MetreAt(float z) => Eye.FocalLength / z;

    /// <summary>A circle round the middle.</summary>
    public static SKPath Ring(float radius) =>
        Outline.Smooth([.. Enumerable.Range(0, 72).Select(i => AroundMiddle(i * MathF.Tau / 72, radius))]);

    public static SKPoint AroundMiddle(float angle, float radius, float part = 1) =>
        OnFloor(MathF.Cos(angle) * radius * part, Middle + MathF.Sin(angle) * radius * part);

    /// <summary>The ground below everything, from its far end to the lower edge of the picture.</summary>
    public static void DrawGround(Brush brush, string far, string near) =>
        brush.Wash(Outline.Rectangle(-40, FarY, 720, 900), FarY, 1136, far, near);

    /// <summary>
    /// A slow turn of light and dark wedges with a star in the middle: the emblem of the stage, painted on every floor.
    /// </summary>
    public static void DrawEmblem(Brush brush, string line, string light, float strength, float radius = 2.25f)
    {
        brush.Line(Ring(radius), line, 4, strength, brush: false);
        brush.Line(Ring(radius * .93f), line, 1.6f, strength * .8f, brush: false);
        for (int i = 0; i < 16; i += 2)
        {
            brush.Flat(Wedge(i, radius), light, strength * .55f);
        }

        brush.Line(Ring(radius * .42f), line, 2, strength, brush: false);
        var star = Enumerable.Range(0, 8).Select(i => OnFloor(
            MathF.Sin(i * MathF.Tau / 8) * radius * (i % 2 == 0 ? .34f : .1f),
            Middle + MathF.Cos(i * MathF.Tau / 8) * radius * (i % 2 == 0 ? .34f : .1f)));
        brush.Flat(Outline.Polygon(star), line, strength * .8f);
    }

    private static SKPath Wedge(int sixteenth, float radius)
    {
        SKPoint Point(float turn, float part) => AroundMiddle((sixteenth + turn) * MathF.Tau / 16, radius, part);
        return Outline.Polygon([Point(0, .5f), Point(0, .88f), Point(.5f, .88f), Point(1, .88f), Point(1, .5f)]);
    }

    /// <summary>Nothing in the middle may be louder than a combatant, so the floor grows darker towards its ends.</summary>
    public static void DarkenEnds(Brush brush, string dark, string light)
    {
        brush.Glow(320, 540, 380, 300, light, .35f, SKBlendMode.SoftLight);
        brush.Wash(Outline.Rectangle(-40, FarY, 720, 60), FarY, FarY + 60, Colour.Alpha(dark, .45f), Colour.Alpha(dark, 0));
        brush.Wash(Outline.Rectangle(-40, 800, 720, 340), 800, 1136, Colour.Alpha(dark, 0), Colour.Alpha(dark, .5f));
    }

    /// <summary>A bar with bulbs along the far end, which parts the floor from the people who watch.</summary>
    public static void DrawBulbs(Brush brush, string bar)
    {
        const float top = FarY - 8, middle = top + 6.5f;
        brush.Form(Outline.Rectangle(-40, top, 720, 13), bar, depth: 1, cast: 8, line: .7f);
        for (float x = -30; x < 680; x += 20)
        {
            var bulb = Outline.Oval(x, middle, 3);
            brush.Flat(bulb, Town.LampLight);
            brush.Shine(() =>
            {
                brush.Glow(x, middle, 13, 13, "#ffc860", .7f);
                brush.Flat(bulb, "#fff6d8");
            });
        }
    }

    /// <summary>Two dark lines in the wood of a board that lies across the floor.</summary>
    public static IEnumerable<Shape> Grain(Brush brush, float left, float right, float z)
    {
        for (int i = 0; i < 2; i++)
        {
            float depth = z + brush.Between(.08f, .36f), start = brush.Between(left, right - .3f);
            SKPoint from = OnFloor(start, depth), to = OnFloor(MathF.Min(right, start + brush.Between(.4f, 1.5f)), depth);
            float middle = (from.X + to.X) / 2;
            yield return Shape.On(
                Outline.Polygon(from.X, from.Y, middle, from.Y - 1.3f, to.X, to.Y, middle, from.Y + .4f), "#8a5648", .35f);
        }
    }
}
