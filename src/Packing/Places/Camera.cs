using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Looks level into the depth, along z. Places are measured in metres, from the ground below the camera.</summary>
/// <param name="X">Where in the picture things vanish in the distance.</param>
/// <param name="Y">The horizon of the picture.</param>
/// <param name="FocalLength">So many pixels has a metre that is one metre away.</param>
/// <param name="Eye">Its height above the ground.</param>
internal sealed record Camera(float X, float Y, float FocalLength, float Eye)
{
    private const float Nearest = 0.4f;

    public SKPoint At(Vector3 place)
    {
        float distance = MathF.Max(place.Z, Nearest);
        return new(X + FocalLength * place.X / distance, Y - FocalLength * (place.Y - Eye) / distance);
    }

    public SKPoint OnGround(float x, float z) => At(new(x, 0, z));

    public SKPath RectangleOnGround(float left, float right, float near, float far) => Outline.Polygon([
        OnGround(left, near), OnGround(right, near), OnGround(right, far), OnGround(left, far)
    ]);
}
