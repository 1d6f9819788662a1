using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>One picture of a battle model. All pieces lie in the same space, the body standing at attention.</summary>
public sealed record Piece(PuppetPiece Info, Action<SKCanvas> Draw)
{
    public Piece As(string look) => this with { Info = Info with { Look = look } };
}

public sealed partial class Figure
{
    private static PuppetPiece Info(string name, string parent, SKPoint pivot) => new(name, parent, [pivot.X, pivot.Y], [], []);
    // Stands back a little, as the far side does.
    private static readonly SKColorFilter Far = SKColorFilter.CreateLighting(new SKColor(222, 208, 226), SKColors.Black);

    /// <summary>
    /// The pieces of the battle model from back to front. Made from a figure that was created as small: it turns to the
    /// left, holds its tool in the far hand, so behind the face, and the near arm crosses the chest below the chin.
    /// </summary>
    public IEnumerable<Piece> Pieces()
    {
        Limb armN = Arm(true), armF = Arm(false), legN = Leg(true), legF = Leg(false);
        SKPoint neck = Torso(new(0, -420));
        var head = HeadMatrix;

        if (_wear.Any(part => part["back"].Count > 0))
        {
            yield return new(Hanging("cape", "torso", neck, 560), canvas => Worn(On(canvas), "back", Torso));
        }

        if (_wear.Any(part => part["hat-back"].Count > 0) || _hair["back"].Count > 0)
        {
            yield return new(
                Hanging("hair", "head", Torso(new(0, -700)), 620),
                canvas => On(canvas).Draw(_wear.SelectMany(part => part["hat-back"]).Concat(_hair["back"]).Select(shape => shape.Map(head))));
        }

        foreach (var p in Tool(armF))
        {
            yield return p;
        }

        foreach (var p in HandPieces(false, armF))
        {
            yield return p;
        }

        yield return new(ArmInfo("armF", "elbowF", armF), canvas => Dimmed(canvas, canvas => DrawArm(canvas, armF)));
        yield return new(LegInfo("legF", "kneeF", "footF", legF), canvas => Dimmed(canvas, canvas => DrawLeg(canvas, legF)));
        yield return new(LegInfo("legN", "kneeN", "footN", legN), canvas => DrawLeg(canvas, legN));
        yield return new(Info("torso", "", Torso(new(0, -40))) with { Cloth = true }, canvas =>
        {
            var p = On(canvas);
            p.Draw(_skin["torso"].Select(shape => shape.Map(Torso)));
            foreach (var part in _wear)
            {
                p.Draw(part["seat"].Select((shape, i) => (i > 0 ? shape : Rounded(shape)).Map(Torso)));
            }

            Worn(p, "hip", Torso);
            Worn(p, "torso", Torso);
        });
        // The near shoulder lies under the collar, the forearm over it.
        float elbow = armN.Map(new(0, Body.StandardArm[0])).Y;
        yield return new(ArmInfo("armN", "elbowN", armN), canvas =>
        {
            canvas.ClipRect(new(-2000, -2000, 2000, elbow));
            DrawArm(canvas, armN);
        });
        if (_wear.Any(part => part["over"].Count > 0))
        {
            yield return new(Info("collar", "torso", neck), canvas => Worn(On(canvas), "over", Torso));
        }

        yield return new(ArmInfo("armN", "elbowN", armN), canvas =>
        {
            canvas.ClipRect(new(-2000, elbow - 3, 2000, 2000));
            DrawArm(canvas, armN);
        });
        foreach (var p in HandPieces(true, armN))
        {
            yield return p;
        }

        yield return new(Info("head", "torso", HeadAt), DrawFace);
    }

    /// <summary>What lies over the head and is seen only while its item is selected.</summary>
    public IEnumerable<Piece> Extras() => _recipe.ExtraHat == "" ? [] :
        [new(Info("extraHat", "head", HeadAt),
            canvas => On(canvas).Draw(_kit.Part("wear/" + _recipe.ExtraHat)["hat"].Select(shape => shape.Map(HeadMatrix))))];

    /// <summary>The points on which a battle model stands: heels and toes, and the knees if it falls on them.</summary>
    public IEnumerable<PuppetSole> Soles() =>
        from leg in new[] { "legN", "legF" }
        let l = Leg(leg == "legN")
        from y in new[] { Body.StandardLeg[0] + 20, 762f }
        from x in y < 700 ? new float[] { 0 } : [-30, 70]
        select new PuppetSole(leg, l.Map(new(x, y)).X, l.Map(new(x, y)).Y);

    private static void Dimmed(SKCanvas canvas, Action<SKCanvas> draw)
    {
        using var paint = new SKPaint { ColorFilter = Far };
        canvas.SaveLayer(paint);
        draw(canvas);
        canvas.Restore();
    }

    private static PuppetPiece Hanging(string name, string parent, SKPoint pivot, float length) =>
        Info(name, parent, pivot) with { Joints = [new(name, length * 0.55f, length * 0.45f)] };

    private static PuppetPiece ArmInfo(string name, string elbow, Limb arm) =>
        Info(name, "torso", arm.Map(default)) with
        {
            Joints = [new(elbow, arm.Map(new(0, Body.StandardArm[0])).Y - arm.Map(default).Y, 40)]
        };

    private static PuppetPiece LegInfo(string name, string knee, string foot, Limb leg)
    {
        SKPoint hip = leg.Map(default);
        float At(float y) => leg.Map(new(0, y)).Y - hip.Y;
        return Info(name, "", hip) with { Joints = [new(knee, At(Body.StandardLeg[0]), 56), new(foot, At(690), 26)] };
    }

    private void DrawArm(SKCanvas canvas, Limb arm)
    {
        foreach (var part in _wear.Prepend(_skin))
        {
            On(canvas).Draw(part["arm"].Select(shape => shape.Map(arm.Map)));
        }
    }

    private void DrawLeg(SKCanvas canvas, Limb leg)
    {
        foreach (var part in _wear.Prepend(_skin))
        {
            On(canvas).Draw(part["leg"].Select(shape => shape.Map(leg.Map)));
        }
    }

    // Without the legs melted in, the seat needs a round end between them and no line across them.
    private static Shape Rounded(Shape seat)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(new(-62, -32, 64, 92));
        return seat with
        {
            Path = seat.Path.Op(builder.Detach(), SKPathOp.Union),
            Gaps = [new(-62, 92, 58), new(64, 92, 58)],
            Cast = 0,
            Depth = 0
        };
    }

    // A closed fist, and an open palm for whoever waves or casts.
    private IEnumerable<Piece> HandPieces(bool near, Limb arm)
    {
        string name = near ? "handN" : "handF";
        SKPoint wrist = arm.End.At;
        var matrix = SKMatrix.CreateScale(_body.HandSize, -_body.HandSize)
            .PostConcat(SKMatrix.CreateRotationDegrees(90))
            .PostConcat(SKMatrix.CreateTranslation(wrist.X, wrist.Y));
        Piece Hand(string drawing, string look) =>
            new(Info(name, near ? "armN" : "armF", wrist) with { Look = look }, canvas =>
        {
            var hand = _kit.Part("hand/" + _body.Hands + drawing);
            On(canvas).Draw(hand["under"].Concat(hand["over"]).Select(shape => shape.Map(matrix)));
        });
        yield return Hand("grip", "");
        if (near)
        {
            yield return Hand("open", "open");
        }
    }

    private IEnumerable<Piece> Tool(Limb arm)
    {
        if (_recipe.Hold.Values.FirstOrDefault() is not { } held)
        {
            yield break;
        }

        // What hangs below the grip is shortened, or it would stick in the ground.
        static SKPoint Shorten(SKPoint q) => q.Y > 0 ? new(q.X, q.Y * 0.6f) : q;
        SKPoint wrist = arm.End.At, grip = new(wrist.X, wrist.Y + 36 * _body.HandSize);
        float size = 0.9f * MathF.Sqrt(_body.HandSize);
        var tool = _kit.Part("hold/" + held);
        float Note(string name, float none) =>
            tool.Note(name) is var n && n != ""
                ? float.Parse(n, System.Globalization.CultureInfo.InvariantCulture)
                : none;
        var matrix = SKMatrix.CreateScale(size, size)
            .PostConcat(SKMatrix.CreateRotationDegrees(Note("tilt", 0)))
            .PostConcat(SKMatrix.CreateTranslation(grip.X, grip.Y));
        yield return new(
            Info("tool", "handF", grip) with { Level = Note("level", 1) },
            canvas => On(canvas).Draw(tool["held"].Select(shape => shape.Map(Shorten).Map(matrix))));
    }
}
