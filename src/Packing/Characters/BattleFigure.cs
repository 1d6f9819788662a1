using System.Globalization;
using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// A hero in the pieces of its battle model. It turns to the left, holds its tool in the far hand, so behind the face,
/// and the near arm crosses the chest below the chin.
/// </summary>
internal sealed class BattleFigure
{
    /// <summary>Lines are heavier, since the battle shows figures at a tenth of their size.</summary>
    private const float InkScale = 2.1f;

    /// <summary>Further away than anything is drawn.</summary>
    private const float Endless = 2000;

    /// <summary>Where ankle and sole are drawn, below the hip.</summary>
    private const float Ankle = 690, Sole = 762;

    /// <summary>Where capes and collars lie on the body, and from where long hair hangs.</summary>
    private static readonly SKPoint Nape = new(0, -420), BackOfHead = new(0, -700);

    /// <summary>The far side stands back a little.</summary>
    private static readonly SKColorFilter Dim = SKColorFilter.CreateLighting(new SKColor(222, 208, 226), SKColors.Black);

    private readonly Kit _kit;
    private readonly FigureRecipe _recipe;
    private readonly Body _body;
    private readonly Posture _posture;
    private readonly Palette _palette;
    private readonly Outfit _outfit;
    private readonly Head _head;

    public BattleFigure(Kit kit, FigureRecipe recipe, string look = "neutral", bool damaged = false)
    {
        (_kit, _recipe, _body) = (kit, recipe, kit.Body(recipe.Body).Small());
        _posture = new Posture(_body, Pose.Straight, true);
        _palette = new Palette(recipe.Colours);
        _outfit = new Outfit(kit, recipe, _body, damaged);
        _head = new Head(kit, recipe, _outfit, kit.Look(look), Pose.Straight.Gaze);
    }

    /// <summary>Long skirts and coats allow only small steps.</summary>
    public float Stride =>
        _outfit.ClothesOn("hip").Concat(_outfit.ClothesOn("torso")).Any(shape => shape.Path.TightBounds.Bottom > 380) ? 0.62f : 1;

    /// <summary>The points on which the model stands: heels and toes, and the knees if it falls on them.</summary>
    public IEnumerable<PuppetSole> Soles() => ((Side[])[Side.Near, Side.Far]).SelectMany(side =>
    {
        SKPoint[] drawn = [new(0, Body.StandardLeg[0] + 20), new(-30, Sole), new(70, Sole)];
        return drawn.Select(_posture.Leg(side).Map).Select(at => new PuppetSole("leg" + side.Letter(), at.X, at.Y));
    });

    /// <summary>From back to front.</summary>
    public IEnumerable<Piece> Pieces() =>
    [
        .. Cape(),
        .. HairBehind(),
        .. Tool(),
        Fist(Side.Far),
        Dimmed(Arm(Side.Far)),
        Dimmed(Leg(Side.Far)),
        Leg(Side.Near),
        Trunk(),
        // The near shoulder lies under the collar, the forearm over it.
        Clipped(Arm(Side.Near), -Endless, NearElbow),
        .. Collar(),
        Clipped(Arm(Side.Near), NearElbow - 3, Endless),
        Fist(Side.Near),
        OpenHand(),
        Face(),
    ];

    public Piece Trunk() => new(Info("torso", "", _posture.OnTrunk(new(0, -40))) with { Cloth = true }, canvas =>
    {
        var painter = On(canvas);
        painter.Draw(_outfit.Skin["torso"].Map(_posture.OnTrunk));
        foreach (var part in _outfit.Clothes)
        {
            painter.Draw(part["seat"].Select((shape, i) => (i > 0 ? shape : Rounded(shape)).Map(_posture.OnTrunk)));
        }

        _outfit.Draw(painter, "hip", _posture.OnTrunk);
        _outfit.Draw(painter, "torso", _posture.OnTrunk);
    });

    public Piece Face() => new(Info("head", "torso", _posture.Neck), canvas =>
    {
        var painter = On(canvas);
        painter.At(_posture.Head, () => _head.Draw(painter));
    });

    /// <summary>What lies over the head and is seen only while its item is selected.</summary>
    public IEnumerable<Piece> ExtraHat() => _recipe.ExtraHat == "" ? [] :
    [
        new(Info("extraHat", "head", _posture.Neck),
            canvas => On(canvas).Draw(_kit.Part("wear/" + _recipe.ExtraHat)["hat"].Map(_posture.Head))),
    ];

    private float NearElbow => _posture.Arm(Side.Near).Map(new(0, Body.StandardArm[0])).Y;

    private IEnumerable<Piece> Cape() => !_outfit.ClothesOn("back").Any() ? [] :
        [new(Hanging("cape", "torso", Nape, 560), canvas => _outfit.Draw(On(canvas), "back", _posture.OnTrunk))];

    private IEnumerable<Piece> HairBehind() => !_outfit.BehindHead.Any() ? [] :
    [
        new(Hanging("hair", "head", BackOfHead, 620),
            canvas => On(canvas).Draw(_outfit.BehindHead.Map(_posture.Head))),
    ];

    private IEnumerable<Piece> Collar() => !_outfit.ClothesOn("over").Any() ? [] :
    [
        new(Info("collar", "torso", _posture.OnTrunk(Nape)),
            canvas => _outfit.Draw(On(canvas), "over", _posture.OnTrunk)),
    ];

    private IEnumerable<Piece> Tool()
    {
        if (_recipe.Hold.Values.FirstOrDefault() is not { } name)
        {
            return [];
        }

        var tool = _kit.Part("hold/" + name);
        var wrist = _posture.Arm(Side.Far).End.At;
        SKPoint grip = new(wrist.X, wrist.Y + 36 * _body.HandSize);
        float size = 0.9f * MathF.Sqrt(_body.HandSize);
        var matrix = Posture.Place(grip, Number(tool, "tilt", 0), size, size);
        return
        [
            new(Info("tool", "handF", grip) with { Level = Number(tool, "level", 1) },
                canvas => On(canvas).Draw(tool["held"].Map(Shortened).Map(matrix))),
        ];
    }

    // What hangs below the grip would stick in the ground.
    private static SKPoint Shortened(SKPoint point) => point.Y > 0 ? new(point.X, point.Y * 0.6f) : point;

    private static float Number(Part part, string note, float none) =>
        part.Note(note) is var text && text != "" ? float.Parse(text, CultureInfo.InvariantCulture) : none;

    private Piece Arm(Side side)
    {
        var arm = _posture.Arm(side);
        SKPoint shoulder = arm.Map(default), elbow = arm.Map(new(0, Body.StandardArm[0]));
        var info = Info("arm" + side.Letter(), "torso", shoulder) with
        {
            Joints = [new("elbow" + side.Letter(), elbow.Y - shoulder.Y, 40)],
        };
        return new(info, canvas => _outfit.DrawLimb(On(canvas), "arm", arm, side));
    }

    private Piece Leg(Side side)
    {
        var leg = _posture.Leg(side);
        SKPoint hip = leg.Map(default), knee = leg.Map(new(0, Body.StandardLeg[0])), ankle = leg.Map(new(0, Ankle));
        var info = Info("leg" + side.Letter(), "", hip) with
        {
            Joints = [new("knee" + side.Letter(), knee.Y - hip.Y, 56), new("foot" + side.Letter(), ankle.Y - hip.Y, 26)],
        };
        return new(info, canvas => _outfit.DrawLimb(On(canvas), "leg", leg, side));
    }

    private Piece Fist(Side side) => Hand(side, "grip");

    // For waving and casting.
    private Piece OpenHand() => Hand(Side.Near, "open").As("open");

    private Piece Hand(Side side, string drawing)
    {
        var wrist = _posture.Arm(side).End.At;
        var matrix = Posture.Place(wrist, 90, _body.HandSize, -_body.HandSize);
        return new(Info("hand" + side.Letter(), "arm" + side.Letter(), wrist), canvas =>
        {
            var hand = _kit.Part("hand/" + _body.Hands + drawing);
            On(canvas).Draw(hand["under"].Concat(hand["over"]).Map(matrix));
        });
    }

    // Without the legs melted in, the seat needs a round end between them and no line across them.
    private static Shape Rounded(Shape seat) => seat with
    {
        Path = seat.Path.Op(Outline.Oval(1, 30, 63, 62), SKPathOp.Union),
        Gaps = [new(-62, 92, 58), new(64, 92, 58)],
        Cast = 0,
        Depth = 0,
    };

    private static Piece Dimmed(Piece piece) => piece with
    {
        Draw = canvas =>
        {
            using var paint = new SKPaint { ColorFilter = Dim };
            canvas.SaveLayer(paint);
            piece.Draw(canvas);
            canvas.Restore();
        },
    };

    private static Piece Clipped(Piece piece, float top, float bottom) => piece with
    {
        Draw = canvas =>
        {
            canvas.ClipRect(new(-Endless, top, Endless, bottom));
            piece.Draw(canvas);
        },
    };

    private PuppetPiece Hanging(string name, string parent, SKPoint root, float length) =>
        Info(name, parent, _posture.OnTrunk(root)) with { Joints = [new(name, length * 0.55f, length * 0.45f)] };

    private static PuppetPiece Info(string name, string parent, SKPoint pivot) => new(name, parent, [pivot.X, pivot.Y], [], []);

    private Painter On(SKCanvas canvas) => new(canvas, _palette, InkScale);
}
