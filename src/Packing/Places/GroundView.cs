using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>What lies flat on the ground, as a camera sees it: in metres, x from the middle to the right and z away from the eye.</summary>
internal static class GroundView
{
    public static SKPoint OnGround(this Camera camera, float x, float z) => camera.At(new(x, 0, z));

    public static SKPath RectangleOnGround(this Camera camera, float left, float right, float near, float far) => Outline.Polygon([
        camera.OnGround(left, near), camera.OnGround(right, near), camera.OnGround(right, far), camera.OnGround(left, far),
    ]);
}
