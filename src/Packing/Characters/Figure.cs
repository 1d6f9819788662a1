using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Puts the parts of one recipe together and draws them.</summary>
public sealed partial class Figure
{
    private readonly Kit _kit;
    private readonly Recipe _recipe;
    private readonly Expression _look;
    private readonly Body _body;
    private readonly Pose _pose;
    private readonly Palette _palette;
    private readonly Part _skin, _hair;
    private readonly Part[] _wear;
    private readonly bool _small;
    private readonly Part? _tears;

    public Figure(Kit kit, Recipe recipe, string look = "neutral", bool damaged = false, bool small = false)
    {
        (_kit, _recipe, _look, _pose) = (kit, recipe, kit.Look(look), kit.Pose(recipe));
        if (damaged)
        {
            _pose = _pose with { Chest = _pose.Chest - 4, Head = _pose.Head - 7 };
        }

        _small = small;
        // For the battle model limbs hang straight.
        if (small)
        {
            _pose = new Pose { ArmN = [0, 0, 0], ArmF = [0, 0, 0], LegN = [0, 0], LegF = [0, 0] };
        }

        _body = small ? kit.Body(recipe.Body).Small() : kit.Body(recipe.Body);
        _palette = new Palette(recipe.Colours);
        (_skin, _hair) = (kit.Part(_body.Skin), kit.Part("hair/" + recipe.Hair));
        _wear = [.. recipe.Wear.Select(w => kit.Part("wear/" + w))];
        _tears = damaged ? kit.Part("damage") : null;
    }

    private Painter On(SKCanvas canvas) => new(canvas, _palette, InkScale);
    public float InkScale { get; init; } = 1;

    private Limb Arm(bool near) =>
        new(
            Torso(near ? Body.ShoulderN : Body.ShoulderF), Body.StandardArm, _body.Arm, _body.ArmWidth,
            near ? _pose.ArmN : _pose.ArmF, !near, 54 * MathF.Max(1, _body.ArmWidth));

    // In the battle legs are seen from the side: close together, both feet pointing ahead.
    private Limb Leg(bool near) =>
        new(
            Torso(Hip(near)), Body.StandardLeg, _body.Leg, _body.LegWidth, near ? _pose.LegN : _pose.LegF, _small || !near,
            60, _body.FootSize);

    private SKPoint Hip(bool near) => near ? _small ? new(34, 20) : Body.HipN : _small ? new(-34, 16) : Body.HipF;

    /// <summary>How far the soles are below the hips.</summary>
    public float Floor => MathF.Max(Leg(true).End.At.Y, Leg(false).End.At.Y) + 62 * _body.FootSize;

    /// <summary>Long skirts and coats allow only small steps.</summary>
    public float Stride =>
        _wear.SelectMany(part => part["hip"].Concat(part["torso"])).Any(shape => shape.Path.TightBounds.Bottom > 380) ? 0.62f : 1;

    public SKPoint HeadAt => Torso(Body.Head);
    public float HeadSize => _body.HeadSize;

    // The trunk is a strip as well: it turns with the hips below the waist and with the chest above it.
    private SKPoint Torso(SKPoint p)
    {
        // Turned a little aside for the battle: what lies in the middle moves to the left, the edges stay.
        if (_small && MathF.Abs(p.X) < 120)
        {
            p.X -= 26 * (1 - p.X * p.X / 14400);
        }

        p = _body.OnTorso(p);
        const float step = 10, waist = -150, soft = 110;
        float Turn(float y)
        {
            float t = Math.Clamp((waist + soft - y) / (2 * soft), 0, 1);
            return (_pose.Hips + (_pose.Chest - _pose.Hips) * t * t * (3 - 2 * t)) * MathF.PI / 180;
        }
        SKPoint at = new(_pose.Shift, 0);
        float y = 0;
        for (; y - step >= p.Y; y -= step)
        {
            at = new(at.X + MathF.Sin(Turn(y)) * step, at.Y - MathF.Cos(Turn(y)) * step);
        }

        float a = Turn(Math.Min(p.Y, 0)), rest = p.Y - y;
        return new(at.X + MathF.Cos(a) * p.X - MathF.Sin(a) * rest, at.Y + MathF.Sin(a) * p.X + MathF.Cos(a) * rest);
    }

    private SKMatrix HeadMatrix => SKMatrix.CreateScale(_body.HeadSize, _body.HeadSize)
        .PostConcat(SKMatrix.CreateRotationDegrees(_pose.Chest + _pose.Head)).PostConcat(
            SKMatrix.CreateTranslation(HeadAt.X, HeadAt.Y));

    /// <summary>The whole standing figure, the point between the hips at the origin.</summary>
    public void Draw(SKCanvas canvas)
    {
        var p = On(canvas);
        var head = HeadMatrix;
        if (_pose.HeldBehind)
        {
            Held(p, true);
        }

        Worn(p, "back", Torso);
        p.Draw(_wear.SelectMany(part => part["hat-back"]).Concat(_hair["back"]).Select(shape => shape.Map(head)));
        if (!_pose.ArmFInFront)
        {
            ArmWithHand(p, false);
        }

        p.Draw(_skin["torso"].Select(shape => shape.Map(Torso)));
        Legs(p);
        Worn(p, "hip", Torso);
        Worn(p, "torso", Torso);
        if (_pose.ArmFInFront)
        {
            ArmWithHand(p, false);
        }

        if (!_pose.ArmNInFront)
        {
            ArmWithHand(p, true);
        }

        Worn(p, "over", Torso);
        DrawFace(canvas);
        if (_pose.ArmNInFront)
        {
            ArmWithHand(p, true);
        }
    }

    private void Worn(Painter p, string layer, Func<SKPoint, SKPoint> map, string? side = null)
    {
        foreach (var part in _wear)
        {
            p.Draw(Torn(part[layer], layer + side).Select(shape => shape.Map(map)));
        }
    }

    // Damage cuts holes into clothes and leaves marks on them; the parts themselves know nothing of it.
    private IEnumerable<Shape> Torn(IEnumerable<Shape> shapes, string layer)
    {
        var harm = _tears?[layer] ?? [];
        return harm.Count == 0 ? shapes : shapes.SelectMany(shape => shape.Role != Role.Form ? [shape] :
            harm.Where(shape => shape.Role == Role.On)
                .Prepend(
                    shape with
                    {
                        Path = harm.Where(shape => shape.Role == Role.Form)
                            .Aggregate(shape.Path, (path, hole) => path.Op(hole.Path, SKPathOp.Difference))
                    }));
    }

    // Garment by garment, so that trousers can be one shape: both legs and the seat, melted together.
    private void Legs(Painter p)
    {
        Limb far = Leg(false), near = Leg(true);
        foreach (var part in _wear.Prepend(_skin))
        {
            IEnumerable<Shape> Worn(string side) => part == _skin ? part["leg"] : Torn(part["leg"], side);
            List<Shape> f = [.. Worn("legF").Select(shape => shape.Map(far.Map))], n =
            [
                .. Worn("legN").Select(shape => shape.Map(near.Map))
            ];
            var seat = part["seat"].Select(shape => shape.Map(Torso)).ToList();
            if (seat.Count > 0)
            {
                p.Draw([
                    seat[0] with { Path = seat[0].Path.Op(f[0].Path, SKPathOp.Union).Op(n[0].Path, SKPathOp.Union) }
                ]);
                (f, n) = ([.. f.Skip(1)], [.. n.Skip(1), .. seat.Skip(1)]);
            }

            p.Draw(f);
            p.Draw(n);
        }
    }

    private void ArmWithHand(Painter p, bool near)
    {
        var arm = Arm(near);
        var hand = Hand(near);
        var matrix = HandMatrix(near);
        p.Draw(hand["under"].Select(shape => shape.Map(matrix)));
        if (!_pose.HeldBehind)
        {
            Held(p, near);
        }

        p.Draw(hand["over"].Select(shape => shape.Map(matrix)));
        p.Draw(_skin["arm"].Select(shape => shape.Map(arm.Map)));
        Worn(p, "arm", arm.Map, near ? "N" : "F");
    }

    private Part Hand(bool near) => _kit.Part("hand/" + _body.Hands + (near ? _pose.HandN : _pose.HandF));
    private bool Grips(bool near) => Hand(near)["rod"].Count > 0;

    // A gripping hand follows what it holds, any other one the arm.
    private SKMatrix HandMatrix(bool near)
    {
        var (at, turn) = Arm(near).End;
        float angle = Grips(near) ? near ? _pose.HeldN : _pose.HeldF : turn + (near ? _pose.ArmN : _pose.ArmF)[2];
        return SKMatrix.CreateScale(near ? _body.HandSize : -_body.HandSize, _body.HandSize)
            .PostConcat(SKMatrix.CreateRotationDegrees(angle))
            .PostConcat(SKMatrix.CreateTranslation(at.X, at.Y));
    }

    private void Held(Painter p, bool near)
    {
        if (!_recipe.Hold.TryGetValue(near ? "near" : "far", out var name))
        {
            return;
        }

        var rod = Hand(near)["rod"] is [var shape, ..] ? shape.Path.TightBounds : default;
        var at = HandMatrix(near).MapPoint(rod.MidX, rod.MidY);
        float size = MathF.Sqrt(_body.HandSize);
        var matrix = SKMatrix.CreateScale(size, size)
            .PostConcat(SKMatrix.CreateRotationDegrees(near ? _pose.HeldN : _pose.HeldF))
            .PostConcat(SKMatrix.CreateTranslation(at.X, at.Y));
        p.Draw(_kit.Part("hold/" + name)["held"].Select(shape => shape.Map(matrix)));
    }
}
