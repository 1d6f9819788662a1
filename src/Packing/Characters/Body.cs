using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>How a body differs from the standard one on which all parts are drawn.</summary>
internal sealed record Body
{
    /// <summary>Where head and neck meet on the standard torso; the origin lies between the hips.</summary>
    public static readonly SKPoint Neck = new(-4, -500);

    /// <summary>Lengths of the standard limbs: upper and lower arm, thigh and shin.</summary>
    public static readonly float[] StandardArm = [180, 165], StandardLeg = [355, 345];

    public float[] Arm { get; init; } = [.. StandardArm];
    public float[] Leg { get; init; } = [.. StandardLeg];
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
        Arm = [.. Arm.Select(length => length * 0.88f)],
        Leg = [.. Leg.Select(length => length * 0.76f)],
        Torso = [.. Torso.Select(row => new[] { row[0], row[1] * 0.86f, row[2], row[3] })],
    };

    /// <summary>Where a point of the standard torso lies on this one.</summary>
    public SKPoint OnTorso(SKPoint point)
    {
        int row = 0;
        while (row < Torso.Length - 2 && point.Y > Torso[row + 1][0])
        {
            row++;
        }

        float[] upper = Torso[row], lower = Torso[row + 1];
        float t = (point.Y - upper[0]) / (lower[0] - upper[0]);
        float y = t < 0 ? upper[1] + (point.Y - upper[0])
            : t > 1 ? lower[1] + (point.Y - lower[0])
            : upper[1] + (lower[1] - upper[1]) * t;
        int width = point.X < 0 ? 2 : 3;
        float soft = Math.Clamp(t, 0, 1);
        soft = soft * soft * (3 - 2 * soft);
        return new(point.X * (upper[width] + (lower[width] - upper[width]) * soft), y);
    }
}
