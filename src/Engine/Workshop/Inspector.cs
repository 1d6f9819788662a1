/*
 * Paints a debugging overlay on the game's picture from construction until disposal. Pointer input
 * only marks the picture as changed; when it raises its overlay event, Draw hit-tests the
 * pointer's current position and paints the frame and text. No hit is kept between draws, so each
 * one shows the tree as it is then.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine.Workshop;

/// <summary>Outlines the object under the pointer and shows its name, rectangle, components and ancestors.</summary>
public sealed class Inspector : IDisposable
{
    private readonly GameHost _host;
    private readonly SKFont _font = new(SKTypeface.FromFamilyName("monospace"), 14);
    private readonly SKPaint _ground = new() { Color = new SKColor(0, 0, 0, 210) };
    private readonly SKPaint _ink = new() { Color = SKColors.White, IsAntialias = true };
    private readonly SKPaint _frame = new() { Color = SKColors.Magenta, Style = SKPaintStyle.Stroke, StrokeWidth = 2 };

    public Inspector(GameHost host)
    {
        _host = host;
        host.Picture.Overlay += Draw;
        host.Touches.Seen += Follow;
        host.Picture.PartChanged();
    }

    public void Dispose()
    {
        _host.Picture.Overlay -= Draw;
        _host.Touches.Seen -= Follow;
        _host.Picture.PartChanged();
    }

    private void Follow(TouchInput input) => _host.Picture.PartChanged();

    private void Draw(SKCanvas canvas)
    {
        if (_host.Picture.HitTest(_host.Touches.Position)?.Object is not { } hit)
        {
            return;
        }

        var extent = hit.Place.Extent;
        var middle = GameDriver.ScreenPoint(hit);
        // The middle's Y counts up from the bottom of the screen and the canvas counts down, so Y
        // is flipped before half the extent is taken off for the top left corner.
        canvas.DrawRect(
            middle.X - (extent.X / 2), Screen.Height - middle.Y - (extent.Y / 2), extent.X, extent.Y, _frame);
        var lines = Lines(hit).ToArray();
        canvas.DrawRect(0, Screen.Height - 12 - (lines.Length * 18), Screen.Width, 12 + (lines.Length * 18), _ground);
        for (var i = 0; i < lines.Length; i++)
        {
            // The last line stays 10 above the bottom edge and earlier ones stack upwards by 18:
            // two lines sit at 28 and 10, on a ground 48 high.
            canvas.DrawText(
                lines[i], 8, Screen.Height - 10 - ((lines.Length - 1 - i) * 18), SKTextAlign.Left, _font, _ink);
        }
    }

    private static IEnumerable<string> Lines(SceneObject hit)
    {
        var line = new List<SceneObject>();
        for (var at = hit; at is not null; at = at.Parent)
        {
            line.Add(at);
        }

        // Collected from the hit object up to its root, so reversing puts the root first.
        line.Reverse();
        foreach (var at in line)
        {
            yield return TreeText.Line(at);
        }

        yield return string.Create(
            CultureInfo.InvariantCulture, $"size {Text(hit.Place.Extent)}  position {Text(hit.Place.Position)}");
    }

    private static string Text(Vector2 pair) => string.Create(CultureInfo.InvariantCulture, $"{pair.X:0.#} x {pair.Y:0.#}");
}
