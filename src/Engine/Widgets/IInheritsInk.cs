using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Takes the colour of the panel that it lies on, unless it has one of its own.</summary>
internal interface IInheritsInk
{
    void TakeInk(SKColor ink);
}
