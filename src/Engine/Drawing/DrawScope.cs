using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Embraces the drawing of its object and all below it.</summary>
public abstract class DrawScope : Component
{
    /// <summary>Prepares the canvas; false leaves everything inside undrawn. The matrix is that of this object.</summary>
    protected internal abstract bool Open(SKCanvas canvas, Vector2 extent);

    protected internal abstract void Close(SKCanvas canvas);

    /// <summary>Whether a touch at a point of the object's own coordinates reaches what lies inside.</summary>
    protected internal virtual bool LetsTouch(Vector2 local) => true;
}
