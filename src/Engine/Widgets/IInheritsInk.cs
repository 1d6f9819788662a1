using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Inherits the ink colour of its panel, unless it has its own colour.</summary>
internal interface IInheritsInk
{
    void TakeInk(SKColor ink);
}
