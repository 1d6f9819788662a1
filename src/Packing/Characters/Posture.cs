using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// A body in a pose: where everything comes to lie that is drawn on the standard body, standing straight. The point
/// between the hips is at the origin.
/// </summary>
/// <param name="turned">
/// Turned aside for the battle: what lies in the middle of the trunk moves to the left, and the legs are seen from the
/// side, close together and with both feet pointing ahead.
/// </param>
internal sealed class Posture(Body body, Pose pose, bool turned)
{
    /// <summary>From the ankle to the sole.</summary>
    private const float FootHeight = 62;

    /// <summary>The joint of head and neck.</summary>
    public SKPoint Neck => OnTrunk(Body.Neck);

    /// <summary>How far the soles are below the hips.</summary>
    public float Floor => MathF.Max(Leg(Side.Near).End.At.Y, Leg(Side.Far).End.At.Y) + FootHeight * body.FootSize;

    public SKMatrix Head => Place(Neck, pose.Chest + pose.Head, body.HeadSize, body.HeadSize);

    public Limb Arm(Side side)
    {
        var shoulder = OnTrunk(side == Side.Near ? new(104, -392) : new(-100, -394));
        return new(shoulder, Body.StandardArm, body.Arm, pose.Arm(side), 54 * MathF.Max(1, body.ArmWidth))
        {
            Width = side == Side.Near ? body.ArmWidth : -body.ArmWidth,
        };
    }

    public Limb Leg(Side side)
    {
        bool mirrored = turned || side == Side.Far;
        return new(OnTrunk(Hip(side)), Body.StandardLeg, body.Leg, pose.Leg(side), 60)
        {
            Width = mirrored ? -body.LegWidth : body.LegWidth,
            EndSize = body.FootSize,
        };
    }

    /// <summary>A gripping hand follows what it holds, any other one the arm.</summary>
    public SKMatrix Hand(Side side, bool grips)
    {
        var (wrist, turn) = Arm(side).End;
        float angle = grips ? pose.Held(side) : turn + pose.Arm(side)[2];
        return Place(wrist, angle, side == Side.Near ? body.HandSize : -body.HandSize, body.HandSize);
    }

    /// <summary>The trunk is a strip as well: it turns with the hips below the waist and with the chest above it.</summary>
    public SKPoint OnTrunk(SKPoint point)
    {
        const float step = 10;
        point = body.OnTorso(turned ? Aside(point) : point);
        SKPoint spine = new(pose.Shift, 0);
        float y = 0;
        for (; y - step >= point.Y; y -= step)
        {
            float way = TrunkTurn(y);
            spine = new(spine.X + MathF.Sin(way) * step, spine.Y - MathF.Cos(way) * step);
        }

        float turn = TrunkTurn(Math.Min(point.Y, 0)), rest = point.Y - y;
        return new(
            spine.X + MathF.Cos(turn) * point.X - MathF.Sin(turn) * rest,
            spine.Y + MathF.Sin(turn) * point.X + MathF.Cos(turn) * rest);
    }

    /// <summary>Brings a part to its joint.</summary>
    public static SKMatrix Place(SKPoint joint, float degrees, float width, float height) =>
        SKMatrix.CreateScale(width, height)
            .PostConcat(SKMatrix.CreateRotationDegrees(degrees))
            .PostConcat(SKMatrix.CreateTranslation(joint.X, joint.Y));

    private SKPoint Hip(Side side) => (side, turned) switch
    {
        (Side.Near, true) => new(34, 20),
        (Side.Near, false) => new(56, 20),
        (_, true) => new(-34, 16),
        (_, false) => new(-52, 16),
    };

    // The edges of the trunk stay where they are.
    private static SKPoint Aside(SKPoint point) =>
        MathF.Abs(point.X) < 120 ? new(point.X - 26 * (1 - point.X * point.X / 14400), point.Y) : point;

    private float TrunkTurn(float y)
    {
        const float waist = -150, soft = 110;
        return Limb.SoftTurn(pose.Hips, pose.Chest - pose.Hips, (waist + soft - y) / (2 * soft));
    }
}
