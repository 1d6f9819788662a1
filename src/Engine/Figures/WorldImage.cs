using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A picture that stands in the world in its own size, with its pivot at the object's.</summary>
[Element("world-image")]
public sealed class WorldImage : Image
{
    private Vector2 Size => Measure(0) / Screen.PixelsPerUnit;

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var corner = (extent - Size) * new Vector2(Place.Pivot.X, 1 - Place.Pivot.Y);
        canvas.Translate(corner.X, corner.Y);
        canvas.Scale(1 / Screen.PixelsPerUnit);
        base.Draw(canvas, Measure(0));
    }

    protected internal override bool IsHit(Vector2 local)
    {
        var corner = local + (Place.Pivot * Size);
        return corner.X >= 0 && corner.Y >= 0 && corner.X <= Size.X && corner.Y <= Size.Y;
    }
}
