using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The reference screen. It lies letterboxed in any window; screen points are measured in its pixels from the lower left
/// corner, whatever the window's size.
/// </summary>
public static class Screen
{
    public const float Width = 640;
    public const float Height = 1136;

    /// <summary>The screen's height in world units at the default zoom.</summary>
    public const float WorldHeight = 11.2f;

    public const float PixelsPerUnit = Height / WorldHeight;

    public static readonly Vector2 Size = new(Width, Height);

    /// <summary>In pixels: by so much a calculated edge may miss the border between two pixels on which it lies.</summary>
    private const float RoundingError = 0.01f;

    /// <summary>The letterboxed viewport in a window of the given pixel size.</summary>
    public static SKRect Letterbox(float width, float height)
    {
        var (byWidth, byHeight) = (width / Width, height / Height);
        var isFilled = MathF.Abs(byWidth - byHeight) * Height < 2; // A bar of less than a pixel would only darken the edge.
        var scale = isFilled ? Math.Max(byWidth, byHeight) : Math.Min(byWidth, byHeight);
        var left = (width - (Width * scale)) / 2;
        var top = (height - (Height * scale)) / 2;
        return new SKRect(left, top, left + (Width * scale), top + (Height * scale));
    }

    /// <summary>
    /// The screen without the bars beside it: the window's pixels that lie wholly in it, and the viewport seen from their corner. A pixel
    /// that its edge cuts belongs to the bars: whatever covers the screen covers only half of that one, and what lies below would show.
    /// </summary>
    internal static (SKRectI Pixels, SKRect Viewport) CutBars(SKRect viewport)
    {
        var (left, right) = WholePixels(viewport.Left, viewport.Right);
        var (top, bottom) = WholePixels(viewport.Top, viewport.Bottom);
        var pixels = new SKRectI(left, top, right, bottom);
        viewport.Offset(-pixels.Left, -pixels.Top);
        return (pixels, viewport);
    }

    /// <summary>From a window's pixels (y downwards) to a screen point.</summary>
    public static Vector2 FromWindow(Vector2 pixel, float width, float height)
    {
        var box = Letterbox(width, height);
        var scale = Width / box.Width;
        return new Vector2((pixel.X - box.Left) * scale, Height - ((pixel.Y - box.Top) * scale));
    }

    /// <summary>From a screen point to a window's pixels.</summary>
    public static Vector2 ToWindow(Vector2 screen, float width, float height)
    {
        var box = Letterbox(width, height);
        var scale = box.Width / Width;
        return new Vector2(box.Left + (screen.X * scale), box.Top + ((Height - screen.Y) * scale));
    }

    /// <summary>From a screen point to the coordinates of root canvases, whose origin is the screen's middle.</summary>
    public static Vector2 ToCanvas(Vector2 screen) => screen - (Size / 2);

    public static Vector2 FromCanvas(Vector2 canvas) => canvas + (Size / 2);

    /// <summary>At least the one in the middle: in a tiny window the screen covers none, and there is no surface without pixels.</summary>
    private static (int First, int End) WholePixels(float from, float to)
    {
        var (first, end) = ((int)MathF.Ceiling(from - RoundingError), (int)MathF.Floor(to + RoundingError));
        var middle = (int)((from + to) / 2);
        return first < end ? (first, end) : (middle, middle + 1);
    }
}
