using Quillfen.Engine.Skeletons;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>One picture of a battle model. All pieces lie in the same space, the body standing at attention.</summary>
internal sealed record Piece(PuppetPiece Info, Action<SKCanvas> Draw)
{
    /// <summary>The piece as it is seen only with this look.</summary>
    public Piece As(string look) => this with { Info = Info with { Look = look } };
}
