using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// A limb as a bending strip: drawn hanging straight down, laid along a spine that turns smoothly at the joint.
/// </summary>
internal sealed class Limb
{
    private const float Step = 2;

    /// <summary>How far the spine goes on for what is drawn beyond the ankle or the wrist.</summary>
    private const float Beyond = 300;

    private readonly List<(SKPoint At, float Turn)> _spine = [];
    private readonly float[] _standard, _lengths;

    /// <param name="root">The shoulder or the hip.</param>
    /// <param name="standard">How long upper and lower part are drawn.</param>
    /// <param name="lengths">How long they are on this body.</param>
    /// <param name="angles">Degrees, clockwise: of the upper part, and how much more the lower one turns.</param>
    /// <param name="soft">How far from the joint the limb begins to bend.</param>
    public Limb(SKPoint root, float[] standard, float[] lengths, float[] angles, float soft)
    {
        (_standard, _lengths) = (standard, lengths);
        var at = root;
        for (float along = 0; along <= lengths[0] + lengths[1] + Beyond; along += Step)
        {
            float turn = SoftTurn(angles[0], angles[1], (along - lengths[0] + soft) / (2 * soft));
            _spine.Add((at, turn));
            at = new(at.X - MathF.Sin(turn) * Step, at.Y + MathF.Cos(turn) * Step);
        }
    }

    /// <summary>Below 0 the limb is mirrored.</summary>
    public float Width { get; init; } = 1;

    /// <summary>How large the foot is; an arm ends at the wrist.</summary>
    public float EndSize { get; init; } = 1;

    /// <summary>Where the hand or foot sits: position and direction at the end of the limb.</summary>
    public (SKPoint At, float Degrees) End
    {
        get
        {
            var (at, turn) = _spine[(int)((_lengths[0] + _lengths[1]) / Step)];
            return (at, turn * 180 / MathF.PI);
        }
    }

    /// <summary>
    /// The direction, in radians, of a spine that begins with one angle and slowly turns by another while t goes from 0 to 1.
    /// </summary>
    public static float SoftTurn(float degrees, float more, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return (degrees + more * t * t * (3 - 2 * t)) * MathF.PI / 180;
    }

    public SKPoint Map(SKPoint point)
    {
        float along = Along(point.Y), aside = point.X * Width;
        float index = Math.Clamp(along / Step, 0, _spine.Count - 1.001f), part = index - (int)index;
        var (from, fromTurn) = _spine[(int)index];
        var (to, toTurn) = _spine[(int)index + 1];
        float turn = fromTurn + (toTurn - fromTurn) * part, above = along < 0 ? along : 0;
        return new(
            from.X + (to.X - from.X) * part + MathF.Cos(turn) * aside - MathF.Sin(turn) * above,
            from.Y + (to.Y - from.Y) * part + MathF.Sin(turn) * aside + MathF.Cos(turn) * above);
    }

    private float Along(float y)
    {
        float joint = _standard[0], end = _standard[0] + _standard[1];
        return y < joint ? y * _lengths[0] / joint
            : y < end ? _lengths[0] + (y - joint) * _lengths[1] / _standard[1]
            : _lengths[0] + _lengths[1] + (y - joint - _standard[1]) * EndSize;
    }
}
