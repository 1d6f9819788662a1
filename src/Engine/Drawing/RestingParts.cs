using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A graphic or a scope, which tells of every change of its look except those of its place.</summary>
internal interface IDrawn
{
    Place Place { get; }

    /// <summary>Grows with each change.</summary>
    int Changes { get; }

    /// <summary>False for what shows changes of others, or blends with what comes after it.</summary>
    bool IsSettled => true;
}

/// <summary>Tells what of the picture is drawn.</summary>
internal interface IDrawChoice
{
    /// <summary>Called for everything in the order of drawing; returns whether it has to be drawn.</summary>
    bool Needs(SKCanvas canvas, IDrawn drawn);
}

/// <summary>
/// The pixels of all that rests: the street behind a breathing figure and the panels in front of it are drawn once and not in
/// every frame. Parts that follow each other in the order of drawing are kept as one picture.
/// </summary>
internal sealed class RestingParts : IDrawChoice
{
    /// <summary>
    /// Frames for which a part has to stay as it is. They last more than a second, or a running clock would be kept again and again.
    /// </summary>
    private const int Patience = 80;

    /// <summary>A kept picture is as large as the screen and takes as long to draw as about five parts.</summary>
    private const int LeastParts = 8;

    private readonly List<Part> _parts = [];
    private readonly List<Stretch> _kept = [];
    private (Matrix3x2 World, SKRect Viewport) _view;
    private SKPointI _corner;
    private Stretch? _taken;
    private int _depth;
    private int _next;

    /// <summary>Something has changed that no part tells of.</summary>
    public void Forget() => ForgetFrom(0);

    /// <summary>Begins a frame on a canvas that no scope has changed yet.</summary>
    /// <param name="corner">Where the pixels that are taken lie on the canvas.</param>
    public void Begin(SKCanvas canvas, (Matrix3x2 World, SKRect Viewport) view, SKPointI corner)
    {
        if (_view != view)
        {
            _view = view;
            Forget();
        }

        (_depth, _next, _corner) = (canvas.SaveCount, 0, corner);
        if (Watch())
        {
            Join();
        }
    }

    /// <summary>
    /// Whether pixels have to be taken: draw everything on an empty canvas, then call <see cref="Keep"/>. One stretch a frame, as all of
    /// them at once would make a large window stutter.
    /// </summary>
    public bool Take() => (_taken = _kept.Find(static stretch => stretch.Pixels is null)) is not null;

    public void Keep(SKImage pixels)
    {
        _taken!.Pixels = pixels;
        (_taken, _next) = (null, 0);
    }

    public bool Needs(SKCanvas canvas, IDrawn drawn)
    {
        var at = _next++;
        if (_taken is not null)
        {
            return _taken.Has(at);
        }

        var isFree = canvas.SaveCount == _depth;
        if (at == _parts.Count || _parts[at].Drawn != drawn)
        {
            ForgetFrom(at);
            _parts.Add(new Part(drawn, Look.Of(drawn), isFree, 0));
        }
        else if (_parts[at].IsFree != isFree)
        {
            _parts[at] = _parts[at] with { IsFree = isFree };
            Drop(at, at + 1); // The group around it has begun or ceased to fade.
        }

        var kept = Find(at);
        if (kept?.From == at)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(kept.Pixels, _corner.X, _corner.Y, SKSamplingOptions.Default);
        }

        return kept is null;
    }

    /// <summary>
    /// Returns whether it is time to look for stretches: when a part has come to rest, and regularly after that, for a change drops
    /// the whole stretch around it.
    /// </summary>
    private bool Watch()
    {
        var isTime = false;
        for (var i = 0; i < _parts.Count; i++)
        {
            ref var part = ref CollectionsMarshal.AsSpan(_parts)[i];
            var look = Look.Of(part.Drawn);
            if (part.Look == look && part.Drawn.IsSettled)
            {
                isTime |= ++part.Rested % Patience == 0;
                continue;
            }

            (part.Look, part.Rested) = (look, 0);
            Drop(i, i + 1);
        }

        return isTime;
    }

    /// <summary>
    /// Finds the longest stretches of resting parts. A stretch is drawn where it begins, so nothing may clip or blend that place.
    /// The first one has the background, which is worth keeping alone.
    /// </summary>
    private void Join()
    {
        for (var from = 0; from < _parts.Count; from++)
        {
            if (!_parts[from].IsFree)
            {
                continue;
            }

            var to = from;
            while (to < _parts.Count && _parts[to].Rested >= Patience)
            {
                to++;
            }

            if (to - from >= (from == 0 ? 1 : LeastParts) && Find(from)?.To != to)
            {
                Drop(from, to);
                _kept.Add(new Stretch(from, to));
            }

            from = to;
        }
    }

    private Stretch? Find(int part)
    {
        foreach (var stretch in _kept)
        {
            if (stretch.Has(part) && stretch.Pixels is not null)
            {
                return stretch;
            }
        }

        return null;
    }

    private void ForgetFrom(int part)
    {
        Drop(part, int.MaxValue);
        _parts.RemoveRange(part, _parts.Count - part);
    }

    private void Drop(int from, int to)
    {
        for (var i = _kept.Count - 1; i >= 0; i--)
        {
            if (_kept[i].From < to && _kept[i].To > from)
            {
                _kept[i].Pixels?.Dispose();
                _kept.RemoveAt(i);
            }
        }
    }

    /// <param name="IsFree">Nothing clips it or blends it with others.</param>
    /// <param name="Rested">For how many frames it has stayed as it is.</param>
    private record struct Part(IDrawn Drawn, Look Look, bool IsFree, int Rested);

    private readonly record struct Look(int Changes, Matrix3x2 Drawing, Vector2 Extent, Vector2 Pivot)
    {
        public static Look Of(IDrawn drawn) =>
            new(drawn.Changes, drawn.Place.Drawing, drawn.Place.Extent, drawn.Place.Pivot);
    }

    private sealed class Stretch(int from, int to)
    {
        public int From => from;
        public int To => to;
        public SKImage? Pixels { get; set; }

        public bool Has(int part) => part >= from && part < to;
    }
}
