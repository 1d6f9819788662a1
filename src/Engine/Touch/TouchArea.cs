using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Takes touches and draws nothing, in the interface or in the world.</summary>
[Element("touch")]
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(SkiaSharp.SKCanvas canvas, Vector2 extent) { }
}
