using System.Diagnostics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Draws a screen for the first time while a still picture hides it, a part of it in each frame: all at once, what a graphics card
/// has to take in would hold up the picture.
/// </summary>
internal sealed class FirstDrawing : IDrawChoice
{
    /// <summary>For each frame, which draws a graphic at least.</summary>
    private const double Milliseconds = 8;

    private long _begin;
    private int _first;
    private int _next;
    private int _done;

    /// <summary>Whether everything was drawn.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Begins a frame.</summary>
    public void Begin() => (_begin, _first, _next, IsDone) = (Stopwatch.GetTimestamp(), _done, 0, true);

    public bool Needs(SKCanvas canvas, IDrawn drawn)
    {
        var at = _next++;
        if (at < _done)
        {
            return false;
        }

        IsDone &= at == _first || Stopwatch.GetElapsedTime(_begin).TotalMilliseconds < Milliseconds;
        _done += IsDone ? 1 : 0;
        return IsDone;
    }
}
