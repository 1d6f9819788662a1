using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Shows what was seen when it was taken. It lies over the whole screen and takes the touches; what it hides is not drawn.
/// </summary>
[Element("still")]
public sealed class StillPicture : Graphic
{
    private readonly SKPaint _paint = new();
    private SKImage? _image;
    private SKRect _viewport;

    /// <summary>Whether it lies over the screen and has not begun to fade.</summary>
    internal bool IsWhole => Alpha >= 1 && IsActive;

    /// <summary>Whether nothing below needs to be drawn.</summary>
    internal bool HidesAll => _image is not null && IsWhole;

    /// <param name="below">The order in the front layer from which on canvases are left out.</param>
    public void Take(int below)
    {
        var taken = GameHost.Current.Picture.Take(below);
        Clear();
        (_image, _viewport) = taken ?? default;
        Alpha = 1;
    }

    /// <summary>Returns whether what it hides can be shown without making a graphics card stutter. Ask in each frame.</summary>
    /// <param name="isNew">It hides another screen than before.</param>
    public bool IsNextDrawn(bool isNew) => GameHost.Current.Picture.DrawHidden(isNew);

    /// <summary>Frees the pixels.</summary>
    public void Clear()
    {
        _image?.Dispose();
        _image = null;
        Changed();
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_image is not null)
        {
            _paint.Color = SKColors.White.WithAlpha((byte)(Alpha * 255));
            canvas.DrawImage(
                _image, _viewport, SKRect.Create(extent.X, extent.Y), new SKSamplingOptions(SKFilterMode.Linear), _paint);
        }
    }

    protected override void OnEnabled() => GameHost.Current.Picture.Still = this;

    protected override void OnDisabled() => GameHost.Current.Touches.NoteNewSight();

    protected override void OnDestroyed() => Clear();
}
