using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>What rooms are made of. Places on the floor are in metres: x from the middle to the right, z away from the eye.</summary>
internal static class Interior
{
    /// <summary>The eye of somebody who stands in the same room.</summary>
    public static readonly Camera Level = new(320, 500, 640, 1.36f);

    /// <summary>Draws something that is measured in centimetres where it stands on the floor.</summary>
    public static void Put(Brush brush, Camera camera, float x, float z, Action draw)
    {
        var foot = camera.OnGround(x, z);
        float scale = camera.FocalLength / z / 100, ink = brush.Ink;
        brush.Ink = 1.5f / scale;
        brush.At(foot.X, foot.Y, scale, draw);
        brush.Ink = ink;
    }

    /// <summary>Boards that run away from the eye, up to the back wall.</summary>
    public static void DrawFloorboards(Brush brush, Camera camera, float back, params string[] colours)
    {
        const float width = .3f, lowerEdge = 1150;
        float near = camera.FocalLength * camera.Eye / (lowerEdge - camera.Y);
        for (float x = -width * 14; x < width * 14; x += width)
        {
            float start = near + brush.Between(-.6f, 0);
            while (start < back)
            {
                float end = MathF.Min(back, start + brush.Between(1.2f, 2.6f));
                brush.Form(camera.RectangleOnGround(x, x + width, start, end), brush.AnyOf(colours), depth: 1, cast: 0, line: .55f);
                start = end;
            }
        }
    }

    /// <summary>The light of a window with three panes on the floor, from (x, z) towards the eye.</summary>
    public static void DrawSunlight(
        Brush brush, Camera camera, float x, float z, float width, float length, string colour = "#fff4cc", float strength = .5f)
    {
        for (int i = 0; i < 3; i++)
        {
            float left = x + i * width / 3, right = x + (i + .86f) * width / 3, slant = length * .45f;
            var pane = Outline.Polygon([
                camera.OnGround(left, z), camera.OnGround(right, z),
                camera.OnGround(right + slant, z - length), camera.OnGround(left + slant, z - length),
            ]);
            brush.Flat(pane, colour, strength, blur: 4, SKBlendMode.SoftLight);
        }
    }

    /// <summary>A lamp with a round shade that hangs from the ceiling; y is the lower edge of the shade.</summary>
    public static void DrawPendantLamp(Brush brush, float x, float ceiling, float y, float radius, string colour)
    {
        brush.Line(Outline.Polygon(x, ceiling, x, y - radius * .8f), Town.Ink, 2, brush: false);
        brush.Form(Outline.Oval(x, y + radius * .1f, radius * .34f), "#fff3c0", depth: 1, cast: 0);
        var shade = Outline.Smooth([
            .. Corner.At(x - radius, y), new(x - radius * .7f, y - radius * .5f), new(x - radius * .2f, y - radius * .8f),
            new(x + radius * .2f, y - radius * .8f), new(x + radius * .7f, y - radius * .5f), .. Corner.At(x + radius, y),
        ]);
        brush.Form(shade, colour);
        brush.Glow(x, y + radius * .4f, radius * 3.4f, radius * 3, "#ffd890", .5f);
    }
}
