namespace Quillfen.Packing.Characters;

/// <summary>
/// Angles in degrees, positive turns clockwise; arms as upper, lower, hand and legs as upper, lower. N is the near side,
/// on the right of the picture, F the far one.
/// </summary>
internal sealed record Pose
{
    public float Hips { get; init; }
    public float Chest { get; init; }
    public float Head { get; init; }

    /// <summary>Moves the hips over the leg that bears the weight.</summary>
    public float Shift { get; init; }

    public float[] ArmN { get; init; } = [-8, -6, 0];
    public float[] ArmF { get; init; } = [8, 6, 0];
    public float[] LegN { get; init; } = [-4, 2];
    public float[] LegF { get; init; } = [5, -2];
    public string HandN { get; init; } = "rest";
    public string HandF { get; init; } = "rest";

    /// <summary>Angle of what a hand grips; the hand follows it.</summary>
    public float HeldN { get; init; }

    public float HeldF { get; init; }

    /// <summary>The near hand holds its thing behind the back.</summary>
    public bool HeldBehind { get; init; }

    /// <summary>How far the irises move.</summary>
    public float[] Gaze { get; init; } = [-2, 0];

    /// <summary>For the battle model, whose movements turn the limbs: they hang straight.</summary>
    public static Pose Straight { get; } = new() { ArmN = [0, 0, 0], ArmF = [0, 0, 0], LegN = [0, 0], LegF = [0, 0] };

    /// <summary>The same pose of somebody who is hurt.</summary>
    public Pose Bowed() => this with { Chest = Chest - 4, Head = Head - 7 };

    public float[] Arm(Side side) => side == Side.Near ? ArmN : ArmF;
    public float[] Leg(Side side) => side == Side.Near ? LegN : LegF;
    public string Hand(Side side) => side == Side.Near ? HandN : HandF;
    public float Held(Side side) => side == Side.Near ? HeldN : HeldF;
}
