using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Puts the parts of one recipe together and draws them.</summary>
public sealed partial class Figure
{
    readonly Kit kit;
    readonly Recipe recipe;
    readonly Expression look;
    readonly Body body;
    readonly Pose pose;
    readonly Palette palette;
    readonly Part skin, hair;
    readonly Part[] wear;
    readonly bool small;
    readonly Part? tears;

    public Figure(Kit kit, Recipe recipe, string look = "neutral", bool damaged = false, bool small = false)
    {
        (this.kit, this.recipe, this.look, pose) = (kit, recipe, kit.Look(look), kit.Pose(recipe));
        if (damaged) pose = pose with { Chest = pose.Chest - 4, Head = pose.Head - 7 };
        this.small = small;
        // For the battle model limbs hang straight.
        if (small) pose = new Pose { ArmN = [0, 0, 0], ArmF = [0, 0, 0], LegN = [0, 0], LegF = [0, 0] };
        body = small ? kit.Body(recipe.Body).Small() : kit.Body(recipe.Body);
        palette = new Palette(recipe.Colours);
        (skin, hair) = (kit.Part(body.Skin), kit.Part("hair/" + recipe.Hair));
        wear = [.. recipe.Wear.Select(w => kit.Part("wear/" + w))];
        tears = damaged ? kit.Part("damage") : null;
    }

    Painter On(SKCanvas canvas) => new(canvas, palette, InkScale);
    public float InkScale { get; init; } = 1;

    Limb Arm(bool near) =>
        new(
            Torso(near ? Body.ShoulderN : Body.ShoulderF), Body.StandardArm, body.Arm, body.ArmWidth,
            near ? pose.ArmN : pose.ArmF, !near, 54 * MathF.Max(1, body.ArmWidth));

    // In the battle legs are seen from the side: close together, both feet pointing ahead.
    Limb Leg(bool near) =>
        new(
            Torso(Hip(near)), Body.StandardLeg, body.Leg, body.LegWidth, near ? pose.LegN : pose.LegF, small || !near,
            60, body.FootSize);

    SKPoint Hip(bool near) => near ? small ? new(34, 20) : Body.HipN : small ? new(-34, 16) : Body.HipF;

    /// <summary>How far the soles are below the hips.</summary>
    public float Floor => MathF.Max(Leg(true).End.At.Y, Leg(false).End.At.Y) + 62 * body.FootSize;

    /// <summary>Long skirts and coats allow only small steps.</summary>
    public float Stride =>
        wear.SelectMany(w => w["hip"].Concat(w["torso"])).Any(s => s.Path.TightBounds.Bottom > 380) ? 0.62f : 1;

    public SKPoint HeadAt => Torso(Body.Head);
    public float HeadSize => body.HeadSize;

    // The trunk is a strip as well: it turns with the hips below the waist and with the chest above it.
    SKPoint Torso(SKPoint p)
    {
        // Turned a little aside for the battle: what lies in the middle moves to the left, the edges stay.
        if (small && MathF.Abs(p.X) < 120) p.X -= 26 * (1 - p.X * p.X / 14400);
        p = body.OnTorso(p);
        const float step = 10, waist = -150, soft = 110;
        float Turn(float y)
        {
            float t = Math.Clamp((waist + soft - y) / (2 * soft), 0, 1);
            return (pose.Hips + (pose.Chest - pose.Hips) * t * t * (3 - 2 * t)) * MathF.PI / 180;
        }
        SKPoint at = new(pose.Shift, 0);
        float y = 0;
        for (; y - step >= p.Y; y -= step) at = new(at.X + MathF.Sin(Turn(y)) * step, at.Y - MathF.Cos(Turn(y)) * step);
        float a = Turn(Math.Min(p.Y, 0)), rest = p.Y - y;
        return new(at.X + MathF.Cos(a) * p.X - MathF.Sin(a) * rest, at.Y + MathF.Sin(a) * p.X + MathF.Cos(a) * rest);
    }

    SKMatrix HeadMatrix => SKMatrix.CreateScale(body.HeadSize, body.HeadSize)
        .PostConcat(SKMatrix.CreateRotationDegrees(pose.Chest + pose.Head)).PostConcat(
            SKMatrix.CreateTranslation(HeadAt.X, HeadAt.Y));

    /// <summary>Brows, eyes and mouth of any look lie within it.</summary>
    public SKRect FaceBox => HeadMatrix.MapRect(new(-170, -270, 170, 40));

    /// <summary>The whole standing figure, the point between the hips at the origin.</summary>
    public void Draw(SKCanvas canvas)
    {
        var p = On(canvas);
        var head = HeadMatrix;
        if (pose.HeldBehind) Held(p, true);
        Worn(p, "back", Torso);
        p.Draw(wear.SelectMany(w => w["hat-back"]).Concat(hair["back"]).Select(s => s.Map(head)));
        if (!pose.ArmFInFront) ArmWithHand(p, false);
        p.Draw(skin["torso"].Select(s => s.Map(Torso)));
        Legs(p);
        Worn(p, "hip", Torso);
        Worn(p, "torso", Torso);
        if (pose.ArmFInFront) ArmWithHand(p, false);
        if (!pose.ArmNInFront) ArmWithHand(p, true);
        Worn(p, "over", Torso);
        DrawFace(canvas);
        if (pose.ArmNInFront) ArmWithHand(p, true);
    }

    /// <summary>Head with hair and hat alone, the joint of the neck at the origin.</summary>
    public void DrawHead(SKCanvas canvas)
    {
        On(canvas).Draw(wear.SelectMany(w => w["hat-back"]).Concat(hair["back"]));
        Face(On(canvas), canvas);
    }

    void DrawFace(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Concat(HeadMatrix);
        Face(On(canvas), canvas);
        canvas.Restore();
    }

    void Worn(Painter p, string layer, Func<SKPoint, SKPoint> map, string? side = null)
    {
        foreach (var w in wear) p.Draw(Torn(w[layer], layer + side).Select(s => s.Map(map)));
    }

    // Damage cuts holes into clothes and leaves marks on them; the parts themselves know nothing of it.
    IEnumerable<Shape> Torn(IEnumerable<Shape> shapes, string layer)
    {
        var harm = tears?[layer] ?? [];
        return harm.Count == 0 ? shapes : shapes.SelectMany(s => s.Role != Role.Form ? [s] :
            harm.Where(h => h.Role == Role.On)
                .Prepend(
                    s with
                    {
                        Path = harm.Where(h => h.Role == Role.Form)
                            .Aggregate(s.Path, (path, hole) => path.Op(hole.Path, SKPathOp.Difference))
                    }));
    }

    // Garment by garment, so that trousers can be one shape: both legs and the seat, melted together.
    void Legs(Painter p)
    {
        Limb far = Leg(false), near = Leg(true);
        foreach (var part in wear.Prepend(skin))
        {
            IEnumerable<Shape> Worn(string side) => part == skin ? part["leg"] : Torn(part["leg"], side);
            List<Shape> f = [.. Worn("legF").Select(s => s.Map(far.Map))], n =
            [
                .. Worn("legN").Select(s => s.Map(near.Map))
            ];
            var seat = part["seat"].Select(s => s.Map(Torso)).ToList();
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

    void ArmWithHand(Painter p, bool near)
    {
        var arm = Arm(near);
        var hand = Hand(near);
        var m = HandMatrix(near);
        p.Draw(hand["under"].Select(s => s.Map(m)));
        if (!pose.HeldBehind) Held(p, near);
        p.Draw(hand["over"].Select(s => s.Map(m)));
        p.Draw(skin["arm"].Select(s => s.Map(arm.Map)));
        Worn(p, "arm", arm.Map, near ? "N" : "F");
    }

    Part Hand(bool near) => kit.Part("hand/" + body.Hands + (near ? pose.HandN : pose.HandF));
    bool Grips(bool near) => Hand(near)["rod"].Count > 0;

    // A gripping hand follows what it holds, any other one the arm.
    SKMatrix HandMatrix(bool near)
    {
        var (at, turn) = Arm(near).End;
        float angle = Grips(near) ? near ? pose.HeldN : pose.HeldF : turn + (near ? pose.ArmN : pose.ArmF)[2];
        return SKMatrix.CreateScale(near ? body.HandSize : -body.HandSize, body.HandSize)
            .PostConcat(SKMatrix.CreateRotationDegrees(angle))
            .PostConcat(SKMatrix.CreateTranslation(at.X, at.Y));
    }

    void Held(Painter p, bool near)
    {
        if (!recipe.Hold.TryGetValue(near ? "near" : "far", out var name)) return;
        var rod = Hand(near)["rod"] is [var r, ..] ? r.Path.TightBounds : default;
        var at = HandMatrix(near).MapPoint(rod.MidX, rod.MidY);
        float size = MathF.Sqrt(body.HandSize);
        var m = SKMatrix.CreateScale(size, size)
            .PostConcat(SKMatrix.CreateRotationDegrees(near ? pose.HeldN : pose.HeldF))
            .PostConcat(SKMatrix.CreateTranslation(at.X, at.Y));
        p.Draw(kit.Part("hold/" + name)["held"].Select(s => s.Map(m)));
    }

    static IEnumerable<Shape> At(IEnumerable<Shape> s, float x, float y, float sx = 1, float sy = 1, float turn = 0) =>
        s.Select(q =>
            q.Map(
                SKMatrix.CreateRotationDegrees(turn)
                    .PostConcat(SKMatrix.CreateScale(sx, sy))
                    .PostConcat(SKMatrix.CreateTranslation(x, y))));

    void Face(Painter p, SKCanvas canvas)
    {
        var head = kit.Part("head/" + recipe.Head);
        SKPoint eyeN = head.Joint("eyeN"), eyeF = head.Joint("eyeF"), mouth = head.Joint("mouth");
        p.Draw(head["ear"]);
        p.Draw(
            head["face"].Select(s =>
                s.Colour == "blush" ? s with { Opacity = Math.Min(1, s.Opacity * look.Blush) } : s));
        p.Draw(head["nose"]);
        foreach (string mark in recipe.Marks) p.Draw(kit.Part("mark/" + mark)["face"]);
        if (tears != null) p.Draw(tears["face"]);
        Eye(eyeN, 1, 1, look.ShutN);
        Eye(eyeF, -0.84f, 0.9f, look.ShutF);
        p.Draw(hair["beard"]);
        var lips = kit.Part("mouth/" + recipe.Mouth)[look.Mouth];
        p.Draw(At(lips.Count > 0 ? lips : kit.Part("mouth/plain")[look.Mouth], mouth.X, mouth.Y));
        p.Draw(hair["moustache"]);

        var brow = kit.Part("brows/" + recipe.Brows)["brow"];
        float browY = head.Joint("brow").Y + look.Brow[0];
        List<Shape> brows =
        [
            .. At(brow, eyeN.X, browY, 1, 1, look.Brow[1]), .. At(brow, eyeF.X - 4, browY, -0.84f, 1, look.Brow[1])
        ];
        p.Draw(brows);
        p.Draw(hair["front"]);
        p.Draw(brows.Where(b => b.Role == Role.Flat).Select(b => b with { Opacity = 0.5f }));
        p.Draw(wear.SelectMany(w => w["hat"]));
        p.Draw(head["crest"]);

        void Eye(SKPoint at, float sx, float irisX, string? shut)
        {
            if (shut != null)
            {
                p.Draw(At(kit.Part("eyes/shut")[shut], at.X, at.Y, sx));
                return;
            }
            SKPoint Lid(SKPoint q) =>
                new(q.X, q.Y + Math.Clamp((12 - q.Y) / 46, 0, 1.2f) * (look.Lid[0] + look.Lid[1] * q.X / 40));
            var e = kit.Part("eyes/" + recipe.Eyes);
            var white = At(e["white"].Select(s => s.Map(Lid)), at.X, at.Y, sx).ToList();
            float x = at.X + pose.Gaze[0] + look.Gaze[0], y = at.Y + pose.Gaze[1] + look.Gaze[1];
            p.Draw(white);
            canvas.Save();
            canvas.ClipPath(white[0].Path, SKClipOperation.Intersect, true);
            p.Draw(At(e["iris"], x, y, irisX * look.Iris, look.Iris));
            p.Draw(At(e["glint"], x, y, irisX * look.Iris, look.Iris));
            canvas.Restore();
            p.Draw(At(e["lid"].Select(s => s.Map(Lid)), at.X, at.Y, sx));
        }
    }
}
