using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Distances from the edges, in reference pixels.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}
