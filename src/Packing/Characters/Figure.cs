/*
 * Assembles a character from its recipe and paints it from back to front on a canvas. The
 * constructor settles pose, posture, clothes and head once; Draw only paints, so the order of its
 * calls decides what covers what. The posture maps shapes drawn for the standard body to where
 * trunk, limbs and head lie in the pose. A caller can read the head's place, the face's box and
 * the floor without drawing.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Puts the parts of one recipe together and draws them, the point between the hips at the origin.</summary>
internal sealed class Figure
{
    private readonly Kit _kit;
    private readonly FigureRecipe _recipe;
    private readonly Body _body;
    private readonly Pose _pose;
    private readonly Posture _posture;
    private readonly Palette _palette;
    private readonly Outfit _outfit;
    private readonly Head _head;

    /// <summary>
    /// The order matters: the posture is built from body and pose, and the head needs the finished
    /// outfit and the pose's gaze. Damage reaches both the pose, which is bowed, and the outfit.
    /// </summary>
    public Figure(Kit kit, FigureRecipe recipe, string look = "neutral", bool damaged = false)
    {
        (_kit, _recipe, _body) = (kit, recipe, kit.Body(recipe.Body));
        _pose = damaged ? kit.Pose(recipe).Bowed() : kit.Pose(recipe);
        _posture = new Posture(_body, _pose, false);
        _palette = new Palette(recipe.Colours);
        _outfit = new Outfit(kit, recipe, _body, damaged);
        _head = new Head(kit, recipe, _outfit, kit.Look(look), _pose.Gaze);
    }

    /// <summary>How heavy its lines are.</summary>
    public float InkScale { get; init; } = 1;

    /// <summary>The joint of head and neck.</summary>
    public SKPoint HeadAt => _posture.Neck;

    public float HeadSize => _body.HeadSize;

    /// <summary>Brows, eyes and mouth of any look lie within it.</summary>
    public SKRect FaceBox => _posture.Head.MapRect(Head.FaceBox);

    /// <summary>How far the soles are below the hips.</summary>
    public float Floor => _posture.Floor;

    public void Draw(SKCanvas canvas)
    {
        var painter = new Painter(canvas, _palette, InkScale);
        DrawBack(painter);
        DrawArm(painter, Side.Far);
        DrawTrunkAndLegs(painter);
        DrawArm(painter, Side.Near);
        // After the near arm, so that it covers the shoulder, and before the head, which stays on
        // top.
        _outfit.Draw(painter, "over", _posture.OnTrunk);
        painter.At(_posture.Head, () => _head.Draw(painter));
    }

    private void DrawBack(Painter painter)
    {
        // DrawArm skips held things in this case, so only the near hand's is drawn, below
        // everything else.
        if (_pose.HeldBehind)
        {
            DrawHeldThing(painter, Side.Near);
        }

        _outfit.Draw(painter, "back", _posture.OnTrunk);
        painter.Draw(_outfit.BehindHead.Map(_posture.Head));
    }

    private void DrawTrunkAndLegs(Painter painter)
    {
        painter.Draw(_outfit.Skin["torso"].Map(_posture.OnTrunk));
        // The skin goes first, through the same steps as a garment, so that clothes cover it.
        foreach (var part in _outfit.Clothes.Prepend(_outfit.Skin))
        {
            DrawLegs(painter, part);
        }

        _outfit.Draw(painter, "hip", _posture.OnTrunk);
        _outfit.Draw(painter, "torso", _posture.OnTrunk);
    }

    // Trousers are one shape: both legs and the seat, melted together.
    private void DrawLegs(Painter painter, Part part)
    {
        List<Shape> far = [.. _outfit.LimbShapes(part, "leg", _posture.Leg(Side.Far), Side.Far)];
        List<Shape> near = [.. _outfit.LimbShapes(part, "leg", _posture.Leg(Side.Near), Side.Near)];
        List<Shape> seat = [.. part["seat"].Map(_posture.OnTrunk)];
        if (seat.Count > 0)
        {
            // The first shape of each leg and of the seat is taken as its outline. The union keeps
            // the seat's colour and other properties, and only the remaining shapes are drawn over
            // it. A part with a seat therefore needs at least one shape for each leg.
            var trousers = seat[0].Path.Op(far[0].Path, SKPathOp.Union).Op(near[0].Path, SKPathOp.Union);
            painter.Draw([seat[0] with { Path = trousers }]);
            (far, near) = ([.. far.Skip(1)], [.. near.Skip(1), .. seat.Skip(1)]);
        }

        painter.Draw(far);
        painter.Draw(near);
    }

    // What the hand holds lies on the palm and below the fingers.
    private void DrawArm(Painter painter, Side side)
    {
        var hand = HandOf(side);
        var matrix = HandMatrix(side);
        painter.Draw(hand["under"].Map(matrix));
        if (!_pose.HeldBehind)
        {
            DrawHeldThing(painter, side);
        }

        painter.Draw(hand["over"].Map(matrix));
        _outfit.DrawLimb(painter, "arm", _posture.Arm(side), side);
    }

    private void DrawHeldThing(Painter painter, Side side)
    {
        if (!_recipe.Hold.TryGetValue(side == Side.Near ? "near" : "far", out var name))
        {
            return;
        }

        // The thing is gripped at the middle of the rod; without a rod the box is empty and the
        // hand's origin serves instead.
        var grip = HandOf(side)["rod"] is [var rod, ..] ? rod.Path.TightBounds : default;
        // The root softens the effect of big hands: a hand size of 1.44 enlarges the thing only
        // 1.2 times.
        float size = MathF.Sqrt(_body.HandSize);
        var matrix = Posture.Place(HandMatrix(side).MapPoint(grip.MidX, grip.MidY), _pose.Held(side), size, size);
        painter.Draw(_kit.Part("hold/" + name)["held"].Map(matrix));
    }

    private Part HandOf(Side side) => _kit.Part("hand/" + _body.Hands + _pose.Hand(side));

    // A hand that grips is drawn around a rod.
    private SKMatrix HandMatrix(Side side) => _posture.Hand(side, grips: HandOf(side)["rod"].Count > 0);
}
