/*
 * Draws a table of measurements over the game's picture for as long as the object lives. The
 * constructor hooks Draw into the picture's Overlay event and starts a timer that asks for a
 * partial redraw twice a second, so the numbers go on changing while the game stands still.
 * Dispose undoes both.
 */
using System.Globalization;
using SkiaSharp;

namespace Quillfen.Engine.Workshop;

/// <summary>A profiling overlay: milliseconds by phase, allocated bytes, objects and drawn graphics.</summary>
public sealed class FrameOverlay : IDisposable
{
    private readonly GameHost _host;
    private readonly SKFont _font = new(SKTypeface.FromFamilyName("monospace"), 15);
    private readonly SKPaint _ground = new() { Color = new SKColor(0, 0, 0, 190) };
    private readonly SKPaint _ink = new() { Color = SKColors.White, IsAntialias = true };
    private readonly IDisposable _everyFrame;

    public FrameOverlay(GameHost host)
    {
        _host = host;
        host.Picture.Overlay += Draw;
        _everyFrame = R3.ObservableSubscribeExtensions.Subscribe(
            R3.Observable.Interval(TimeSpan.FromSeconds(0.5)), _ => host.Picture.PartChanged());
    }

    public void Dispose()
    {
        _everyFrame.Dispose();
        _host.Picture.Overlay -= Draw;
        // One more redraw, now without Draw, removes the table from the window.
        _host.Picture.PartChanged();
    }

    private void Draw(SKCanvas canvas)
    {
        // The array fixes the number of lines before the ground is drawn: five lines make it 100
        // high.
        var lines = Lines().ToArray();
        canvas.DrawRect(4, 90, 250, 10 + (lines.Length * 18), _ground);
        for (var i = 0; i < lines.Length; i++)
        {
            canvas.DrawText(lines[i], 12, 110 + (i * 18), SKTextAlign.Left, _font, _ink);
        }
    }

    private IEnumerable<string> Lines()
    {
        var report = _host.Report;
        foreach (var phase in Enum.GetValues<FramePhase>())
        {
            yield return string.Create(CultureInfo.InvariantCulture, $"{phase,-14}{report[phase],8:0.00} ms");
        }

        // The labels are padded by hand to the 14 characters that the phases get from their
        // format.
        yield return string.Create(CultureInfo.InvariantCulture, $"allocated     {report.AllocatedBytes,8} B");
        yield return string.Create(CultureInfo.InvariantCulture, $"objects       {Count(),8}");
        yield return string.Create(CultureInfo.InvariantCulture, $"drawn         {_host.Picture.DrawnCount,8}");
    }

    private int Count() => _host.Scenes.AllRoots().Sum(Count);

    /// <summary>
    /// Counts the object itself and everything below it, hidden objects included: one with two
    /// childless children gives 3.
    /// </summary>
    private static int Count(SceneObject at) => 1 + at.Children.Sum(Count);
}
