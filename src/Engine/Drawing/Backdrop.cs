using System.Numerics;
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

/// <summary>
/// The pixels of all that is drawn before the first graphic that moves. A frame begins with them while nothing among it changes:
/// behind a breathing figure, the street is drawn once and not in every frame.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>Frames for which a graphic has to stay as it is before it is kept.</summary>
    private const int Patience = 30;

    private readonly List<Part> _parts = [];
    private readonly SKPaint _copy = new() { BlendMode = SKBlendMode.Src };
    private (Matrix3x2 World, Matrix3x2 Screen, SKSizeI Size) _view;
    private SKImage? _pixels;
    private bool _isTaking;
    private int _kept;
    private int _next;
    private int _calm;
    private int _frames;

    /// <summary>Something has changed that no part tells of.</summary>
    public void Forget()
    {
        Drop();
        _parts.Clear();
    }

    /// <summary>Begins a frame. True when the pixels have to be taken anew: draw with it, then call <see cref="Keep"/>.</summary>
    public bool Begin(Matrix3x2 world, Matrix3x2 screen, SKSizeI size)
    {
        if (_view != (world, screen, size) || !HasStayed())
        {
            _view = (world, screen, size);
            Drop();
        }

        _next = 0;
        if (++_frames < Patience)
        {
            return false;
        }

        _isTaking = _calm > _kept;
        _kept = Math.Max(_calm, _kept);
        (_frames, _calm) = (0, _parts.Count);
        return _isTaking;
    }

    public void Keep(SKImage pixels)
    {
        _pixels?.Dispose();
        _pixels = pixels;
        _isTaking = false;
        _next = 0;
    }

    /// <summary>Draws what is kept.</summary>
    public void Draw(SKCanvas canvas)
    {
        if (_pixels is not null)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(_pixels, 0, 0, SKSamplingOptions.Default, _copy);
        }
    }

    /// <summary>Called for everything in the order of drawing; returns whether it has to be drawn.</summary>
    public bool Needs(IDrawn drawn)
    {
        var at = _next++;
        if (_isTaking)
        {
            return at < _kept;
        }

        if (at >= _kept)
        {
            Watch(at, drawn);
        }

        return at >= _kept;
    }

    private void Watch(int at, IDrawn drawn)
    {
        var part = Part.Of(drawn);
        if (at == _parts.Count)
        {
            _parts.Add(part);
            _calm = Math.Min(_calm, at);
        }
        else if (_parts[at] != part || !drawn.IsSettled)
        {
            _parts[at] = part;
            _calm = Math.Min(_calm, at);
        }
    }

    private bool HasStayed()
    {
        for (var i = 0; i < _kept; i++)
        {
            if (_parts[i] != Part.Of(_parts[i].Drawn))
            {
                return false;
            }
        }

        return true;
    }

    private void Drop()
    {
        _pixels?.Dispose();
        _pixels = null;
        _kept = _calm = _frames = 0;
    }

    private readonly record struct Part(IDrawn Drawn, int Changes, Matrix3x2 Drawing, Vector2 Extent, Vector2 Pivot)
    {
        public static Part Of(IDrawn drawn) =>
            new(drawn, drawn.Changes, drawn.Place.Drawing, drawn.Place.Extent, drawn.Place.Pivot);
    }
}
