/*
 * Turns one set of key values into a transform for each bone and one for the whole body. Settle
 * has to follow each change in Wanted: it derives the working angles, corrects feet and second
 * hand, and finds the ground. Bones are placed on first use, when Map or Near calls Place, which
 * asks Near for the parent first; they are then kept until the next Settle.
 */
using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>Where every piece of a model is for one set of angles.</summary>
public sealed class PuppetPose
{
    internal const int SpineLength = 33;

    private readonly PuppetRig _rig;
    /// <summary>
    /// _raw stays as the caller set it, and Settle corrects the copy in _angle. _turned includes
    /// the parents' turn.
    /// </summary>
    private readonly float[] _raw, _angle, _turned;
    private readonly bool[] _ready;
    private readonly SKMatrix[] _lie;
    private readonly (SKPoint At, float Turn)[][] _spines;

    internal PuppetPose(PuppetRig rig)
    {
        _rig = rig;
        (_raw, _angle) = (new float[rig.KeyNames.Length], new float[rig.KeyNames.Length]);
        int count = rig.Bones.Length;
        (_turned, _ready, _lie) = (new float[count], new bool[count], new SKMatrix[count]);
        _spines = [.. rig.Bones.Select(b => new (SKPoint, float)[b.Joints.Length == 0 ? 0 : SpineLength])];
    }

    public PuppetPose(PuppetSheet sheet, Func<string, float> value) : this(new PuppetRig(sheet))
    {
        for (int i = 0; i < _raw.Length; i++)
        {
            _raw[i] = value(_rig.KeyNames[i]);
        }

        Settle();
    }

    /// <summary>The target values by key index; call Settle after changing them.</summary>
    internal float[] Wanted => _raw;

    /// <summary>Puts the body on the ground, and moves, turns and squashes it.</summary>
    public SKMatrix Body { get; private set; }

    internal void Settle()
    {
        Array.Clear(_ready);
        // A fresh copy keeps the corrections below from adding up when Settle runs again on the
        // same values.
        _raw.CopyTo(_angle, 0);
        foreach (int leg in _rig.Legs)
        {
            _angle[leg] *= _rig.Sheet.Stride;
        }

        // Soles stay level as far as an ankle allows.
        foreach (var (foot, leg, knee) in _rig.Feet)
        {
            // Needs the leg's angle after the stride. A leg at 30 and a knee at 10 turn the foot
            // by -36; the correction never exceeds 45.
            _angle[foot] -= Math.Clamp(_angle[leg] + _angle[knee], -50, 50) * 0.9f;
        }

        if (_raw[_rig.Both] > 0 && _rig.Tool >= 0)
        {
            SecondHand(_raw[_rig.Both]);
        }

        // Squashed and tilted first; then whatever reaches lowest stands on the ground.
        float flat = _raw[_rig.Squash];
        var tilted = SKMatrix.CreateScale(1 + flat * 0.6f, 1 - flat)
            .PostConcat(SKMatrix.CreateRotationDegrees(_raw[_rig.Turn]));
        // Y grows downwards, so the largest Y is the lowest sole. This start value lets soles
        // above the origin count too.
        float ground = _rig.Soles.Length == 0 ? 0 : float.MinValue;
        foreach (var (bone, x, y) in _rig.Soles)
        {
            ground = Math.Max(ground, tilted.MapPoint(Map(bone, new(x, y))).Y);
        }

        Body = tilted.PostConcat(SKMatrix.CreateTranslation(_raw[_rig.X], _raw[_rig.Y] - ground));
    }

    /// <summary>Transforms a point of a piece into the pose.</summary>
    public SKPoint Map(string piece, SKPoint point) => Map(_rig.Bone(piece), point);

    /// <summary>A piece's local transform near one of its points.</summary>
    public SKMatrix Near(string piece, SKPoint point) => Near(_rig.Bone(piece), point).Lie;

    internal SKPoint Map(int bone, SKPoint point)
    {
        Place(bone);
        var piece = _rig.Bones[bone].Piece;
        if (piece.Cloth)
        {
            return Hang(bone, point);
        }

        if (_spines[bone].Length == 0)
        {
            return _lie[bone].MapPoint(point);
        }

        var (at, turn, local) = Along(bone, point);
        // With Sway the offset across the spine is not turned, so the piece shears instead of
        // rotating its cross-sections.
        float c = MathF.Cos(turn), s = MathF.Sin(turn), x = piece.Sway ? 1 : c, y = piece.Sway ? 0 : s;
        SKPoint bent = new(at.X + x * local.X - s * local.Y, at.Y + y * local.X + c * local.Y);
        return _lie[bone].MapPoint(Rotate(bent, piece.Axis, piece.Pivot));
    }

    internal (SKMatrix Lie, float Turn) Near(int bone, SKPoint point)
    {
        Place(bone);
        if (_spines[bone].Length == 0)
        {
            return (_lie[bone], _turned[bone]);
        }

        float turn = Along(bone, point).Turn * 180 / MathF.PI;
        SKPoint to = Map(bone, point), from = _lie[bone].MapPoint(point);
        // One matrix stands for the bend around this point: turned by the spine's angle there,
        // then shifted so that the point lands where Map puts it.
        var m = _lie[bone].PostConcat(SKMatrix.CreateRotationDegrees(turn, from.X, from.Y))
            .PostConcat(SKMatrix.CreateTranslation(to.X - from.X, to.Y - from.Y));
        return (m, _turned[bone] + turn);
    }

    private void Place(int bone)
    {
        if (_ready[bone])
        {
            return;
        }

        _ready[bone] = true;
        var b = _rig.Bones[bone];
        var p = b.Piece;
        SKPoint pivot = new(p.Pivot[0], p.Pivot[1]);
        var (parent, before) = b.Parent < 0 ? (SKMatrix.Identity, 0) : Near(b.Parent, pivot);
        float turn = b.Turn < 0 ? 0 : _angle[b.Turn], size = 1 + _raw[b.Size];
        if (p.Level > 0)
        {
            // Takes the parents' turn out again: with Level 1, an own angle of 20 and 30 from the
            // parents, turn becomes -10 and the total is 20.
            turn = turn * p.Level - before;
        }

        // Scaling and turning need the pivot at the origin. The parent's transform comes last and
        // was taken at this pivot, so a child follows its parent's bend at the joint.
        _lie[bone] = SKMatrix.CreateTranslation(-pivot.X, -pivot.Y)
            .PostConcat(SKMatrix.CreateScale(size * (1 + _raw[b.Wide]), size))
            .PostConcat(SKMatrix.CreateRotationDegrees(turn))
            .PostConcat(SKMatrix.CreateTranslation(pivot.X + _raw[b.X], pivot.Y + _raw[b.Y]))
            .PostConcat(parent);
        _turned[bone] = before + turn;
        Bend(b, _spines[bone]);
    }

    private void Bend(PuppetRig.BoneInfo b, (SKPoint At, float Turn)[] spine)
    {
        SKPoint at = default;
        for (int i = 0; i < spine.Length; i++)
        {
            float bend = 0;
            foreach (var (key, middle, reach) in b.Joints)
            {
                // Each joint fades in from middle - reach to middle + reach: an angle of 40 gives
                // 20 at the middle and 40 from the far end on.
                bend += _angle[key] * Smooth((i * b.Step - middle + reach) / (2 * reach)) * MathF.PI / 180;
            }

            spine[i] = (at, bend);
            at = new(at.X - MathF.Sin(bend) * b.Step, at.Y + MathF.Cos(bend) * b.Step);
        }
    }

    // The nearest point on the spine, plus the offset from there.
    private (SKPoint At, float Turn, SKPoint Local) Along(int bone, SKPoint point)
    {
        var piece = _rig.Bones[bone].Piece;
        var spine = _spines[bone];
        // Measured from the pivot and with the axis turned away, the unbent spine runs along
        // positive y. Map turns the result back with Rotate.
        float a = -piece.Axis * MathF.PI / 180, x = point.X - piece.Pivot[0], y = point.Y - piece.Pivot[1];
        (x, y) = (MathF.Cos(a) * x - MathF.Sin(a) * y, MathF.Sin(a) * x + MathF.Cos(a) * y);
        float step = _rig.Bones[bone].Step, f = Math.Clamp(y / step, 0, spine.Length - 1);
        // Leaves room for spine[i + 1]: at the very end f is 32, i is 31 and k is 1. Points beyond
        // an end keep the excess in Local.
        int i = Math.Min((int)f, spine.Length - 2);
        float k = f - i;
        var (p, s) = spine[i];
        var (q, t) = spine[i + 1];
        return (new(p.X + (q.X - p.X) * k, p.Y + (q.Y - p.Y) * k), s + (t - s) * k, new(x, y - f * step));
    }

    // Clothes: chest above the waist, hips below it, and from there the hem spreads over both legs.
    private SKPoint Hang(int bone, SKPoint p)
    {
        SKPoint chest = _lie[bone].MapPoint(p);
        // The weight of the unturned hips against the chest: 0 up to y = -190, a half at -90, 1
        // from 10 on.
        float k = Smooth((p.Y + 190) / 200);
        if (p.Y > 0)
        {
            SKPoint l = Leg(_rig.LegN, p.Y), r = Leg(_rig.LegF, p.Y);
            if (l.X > r.X)
            {
                (l, r) = (r, l);
            }

            // Both go and the swing are 0 at y = 0, so the cloth has no step at the waist.
            float side = Smooth((p.X + 130) / 260), go = 0.8f * Smooth(p.Y / 120);
            float swing = MathF.Sin(_raw[_rig.Skirt] * MathF.PI / 180) * p.Y;
            p = new(p.X + (l.X + (r.X - l.X) * side) * go - swing, p.Y + (l.Y + (r.Y - l.Y) * side) * go * 0.7f);
        }

        return new(chest.X + (p.X - chest.X) * k, chest.Y + (p.Y - chest.Y) * k);
    }

    private SKPoint Leg(int leg, float y)
    {
        float x = _rig.Bones[leg].Piece.Pivot[0];
        var q = Map(leg, new(x, y));
        return new(q.X - x, q.Y - y);
    }

    // Two-bone inverse kinematics: the near hand grips the tool below the far one.
    private void SecondHand(float weight)
    {
        PuppetRig.BoneInfo arm = _rig.Bones[_rig.ArmN], tool = _rig.Bones[_rig.Tool];
        SKPoint pivot = new(arm.Piece.Pivot[0], arm.Piece.Pivot[1]);
        float upper = arm.Joints[0].At, lower = _rig.Bones[_rig.HandN].Piece.Pivot[1] - pivot.Y - upper + 30;
        // Trunk and tool are placed here, before the arm's angles change, so neither may hang from
        // this arm.
        var (trunk, before) = Near(arm.Parent, pivot);
        SKPoint from = trunk.MapPoint(pivot), to = Map(_rig.Tool, new(tool.Piece.Pivot[0], tool.Piece.Pivot[1] + 96));
        float dx = to.X - from.X, dy = to.Y - from.Y;
        // Keeps the three lengths a real triangle, so that Acos gets a valid argument: with 100
        // and 80, d stays within 21 and 179. A grip out of reach leaves the arm almost straight.
        float d = Math.Clamp(MathF.Sqrt(dx * dx + dy * dy), MathF.Abs(upper - lower) + 1, upper + lower - 1);
        float elbow = MathF.PI - MathF.Acos((upper * upper + lower * lower - d * d) / (2 * upper * lower));
        float shoulder = MathF.Atan2(-dx, dy)
            - MathF.Atan2(lower * MathF.Sin(elbow), upper + lower * MathF.Cos(elbow));
        ref float ownArm = ref _angle[arm.Turn], ownElbow = ref _angle[_rig.ElbowN];
        // Place adds the trunk's turn to the arm, so it is taken off here. The elbow is measured
        // from the upper arm, with 0 for straight.
        ownArm += (shoulder * 180 / MathF.PI - before - ownArm) * weight;
        ownElbow += (elbow * 180 / MathF.PI - ownElbow) * weight;
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static SKPoint Rotate(SKPoint p, float degrees, float[] pivot)
    {
        float a = degrees * MathF.PI / 180, c = MathF.Cos(a), s = MathF.Sin(a);
        return new(pivot[0] + c * p.X - s * p.Y, pivot[1] + s * p.X + c * p.Y);
    }
}
