using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>How a body differs from the standard one on which all parts are drawn.</summary>
public sealed record Body
{
    public float[] Arm { get; init; } = [180, 165];
    public float[] Leg { get; init; } = [355, 345];
    public float ArmWidth { get; init; } = 1;
    public float LegWidth { get; init; } = 1;
    public float HandSize { get; init; } = 1;
    public float HeadSize { get; init; } = 1;
    public float FootSize { get; init; } = 1;

    /// <summary>
    /// Rows of: height on the standard torso, height on this one, width of the left side, width of the right side.
    /// </summary>
    public float[][] Torso { get; init; } = [[-500, -500, 1, 1], [0, 0, 1, 1]];
    public string Skin { get; init; } = "body/plain";

    /// <summary>Put before the name of a hand, "paw-" for beasts.</summary>
    public string Hands { get; init; } = "";

    public static readonly SKPoint Head = new(-4, -500),
        ShoulderN = new(104, -392), ShoulderF = new(-100, -394), HipN = new(56, 20), HipF = new(-52, 16);

    public static readonly float[] StandardArm = [180, 165], StandardLeg = [355, 345];

    /// <summary>
    /// The same body for the battle: big head, big hands, short legs, so that it reads at a quarter of the size.
    /// </summary>
    public Body Small() => this with
    {
        HeadSize = HeadSize * 1.34f,
        HandSize = HandSize * 1.25f,
        FootSize = FootSize * 1.2f,
        ArmWidth = ArmWidth * 1.12f,
        LegWidth = LegWidth * 1.1f,
        Arm = [.. Arm.Select(a => a * 0.88f)],
        Leg = [.. Leg.Select(a => a * 0.76f)],
        Torso = [.. Torso.Select(t => new[] { t[0], t[1] * 0.86f, t[2], t[3] })],
    };

    public SKPoint OnTorso(SKPoint p)
    {
        int i = 0;
        while (i < Torso.Length - 2 && p.Y > Torso[i + 1][0])
        {
            i++;
        }

        float[] a = Torso[i], b = Torso[i + 1];
        float t = (p.Y - a[0]) / (b[0] - a[0]), c = Math.Clamp(t, 0, 1);
        c = c * c * (3 - 2 * c);
        float w = p.X < 0 ? a[2] + (b[2] - a[2]) * c : a[3] + (b[3] - a[3]) * c;
        float y = t < 0 ? a[1] + (p.Y - a[0]) : t > 1 ? b[1] + (p.Y - b[0]) : a[1] + (b[1] - a[1]) * t;
        return new(p.X * w, y);
    }
}

/// <summary>
/// A limb as a bending strip: drawn hanging straight down, laid along a spine that turns smoothly at the joint.
/// </summary>
public sealed class Limb
{
    private const float Step = 2;
    private readonly List<(SKPoint At, float Turn)> _spine = [];
    private readonly float[] _standard, _lengths;
    private readonly float _width, _mirror, _end;

    public Limb(
        SKPoint root, float[] standard, float[] lengths, float width, float[] angles, bool mirrored, float soft = 46,
        float end = 1)
    {
        (_standard, _lengths, _width, _end, _mirror) =
            (standard, lengths, width, end, mirrored ? -1 : 1);
        var at = root;
        for (float s = 0; s <= lengths[0] + lengths[1] + 300; s += Step)
        {
            float t = Math.Clamp((s - lengths[0] + soft) / (2 * soft), 0, 1);
            float turn = (angles[0] + angles[1] * t * t * (3 - 2 * t)) * MathF.PI / 180;
            _spine.Add((at, turn));
            at = new(at.X - MathF.Sin(turn) * Step, at.Y + MathF.Cos(turn) * Step);
        }
    }

    public SKPoint Map(SKPoint p)
    {
        float s = p.Y < _standard[0] ? p.Y * _lengths[0] / _standard[0]
            : p.Y < _standard[0] + _standard[1] ? _lengths[0] + (p.Y - _standard[0]) * _lengths[1] / _standard[1]
            : _lengths[0] + _lengths[1] + (p.Y - _standard[0] - _standard[1]) * _end;
        float x = p.X * _width * _mirror;
        float f = Math.Clamp(s / Step, 0, _spine.Count - 1.001f);
        var (a, ta) = _spine[(int)f];
        var (b, tb) = _spine[(int)f + 1];
        float k = f - (int)f, turn = ta + (tb - ta) * k, over = s < 0 ? s : 0;
        return new(
            a.X + (b.X - a.X) * k + MathF.Cos(turn) * x - MathF.Sin(turn) * over,
            a.Y + (b.Y - a.Y) * k + MathF.Sin(turn) * x + MathF.Cos(turn) * over);
    }

    /// <summary>Where the hand or foot sits: position and direction at the end of the limb.</summary>
    public (SKPoint At, float Degrees) End
    {
        get
        {
            var (at, turn) = _spine[(int)((_lengths[0] + _lengths[1]) / Step)];
            return (at, turn * 180 / MathF.PI);
        }
    }
}
