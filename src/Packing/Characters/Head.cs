using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>The head with its face, hair and hat, around the joint with the neck.</summary>
/// <param name="gaze">Where the eyes look in this pose: how far the irises move.</param>
internal sealed class Head(Kit kit, FigureRecipe recipe, Outfit outfit, Expression look, float[] gaze)
{
    /// <summary>Brows, eyes and mouth of any look lie within it.</summary>
    public static readonly SKRect FaceBox = new(-170, -270, 170, 40);

    /// <summary>The far half of the face is seen at an angle, so its eye and brow are mirrored and narrower.</summary>
    private const float FarWidth = -0.84f;

    private readonly Part _head = kit.Part("head/" + recipe.Head);

    public void Draw(Painter painter)
    {
        DrawSkin(painter);
        DrawEye(painter, _head.Joint("eyeN"), 1, 1, look.ShutN);
        DrawEye(painter, _head.Joint("eyeF"), FarWidth, 0.9f, look.ShutF);
        painter.Draw(outfit.Hair["beard"]);
        DrawMouth(painter, _head.Joint("mouth"));
        painter.Draw(outfit.Hair["moustache"]);
        DrawBrowsAndHair(painter);
        painter.Draw(outfit.ClothesOn("hat"));
        painter.Draw(_head["crest"]);
    }

    private void DrawSkin(Painter painter)
    {
        painter.Draw(_head["ear"]);
        painter.Draw(_head["face"].Select(shape =>
            shape.Colour == "blush" ? shape with { Opacity = Math.Min(1, shape.Opacity * look.Blush) } : shape));
        painter.Draw(_head["nose"]);
        foreach (string mark in recipe.Marks)
        {
            painter.Draw(kit.Part("mark/" + mark)["face"]);
        }

        painter.Draw(outfit.DamageOnFace);
    }

    private void DrawEye(Painter painter, SKPoint at, float width, float irisWidth, string? shut)
    {
        if (shut != null)
        {
            painter.Draw(Placed(kit.Part("eyes/shut")[shut], at, width));
            return;
        }

        var eye = kit.Part("eyes/" + recipe.Eyes);
        var white = Placed(eye["white"].Map(Lowered), at, width).ToList();
        SKPoint middle = new(at.X + gaze[0] + look.Gaze[0], at.Y + gaze[1] + look.Gaze[1]);
        painter.Draw(white);
        painter.Inside(white[0].Path, () =>
        {
            painter.Draw(Placed(eye["iris"], middle, irisWidth * look.Iris, look.Iris));
            painter.Draw(Placed(eye["glint"], middle, irisWidth * look.Iris, look.Iris));
        });
        painter.Draw(Placed(eye["lid"].Map(Lowered), at, width));
    }

    // The look lowers and tilts the upper lid; what lies below the middle of the eye stays.
    private SKPoint Lowered(SKPoint point) =>
        new(point.X, point.Y + Math.Clamp((12 - point.Y) / 46, 0, 1.2f) * (look.Lid[0] + look.Lid[1] * point.X / 40));

    // Not every mouth is drawn for all looks.
    private void DrawMouth(Painter painter, SKPoint at)
    {
        var lips = kit.Part("mouth/" + recipe.Mouth)[look.Mouth];
        painter.Draw(Placed(lips.Count > 0 ? lips : kit.Part("mouth/plain")[look.Mouth], at));
    }

    // Brows show faintly through the hair before them.
    private void DrawBrowsAndHair(Painter painter)
    {
        var brow = kit.Part("brows/" + recipe.Brows)["brow"];
        float y = _head.Joint("brow").Y + look.Brow[0], turn = look.Brow[1];
        List<Shape> brows =
        [
            .. Placed(brow, new(_head.Joint("eyeN").X, y), 1, 1, turn),
            .. Placed(brow, new(_head.Joint("eyeF").X - 4, y), FarWidth, 1, turn),
        ];
        painter.Draw(brows);
        painter.Draw(outfit.Hair["front"]);
        painter.Draw(brows.Where(shape => shape.Role == Role.Flat).Select(shape => shape with { Opacity = 0.5f }));
    }

    private static IEnumerable<Shape> Placed(
        IEnumerable<Shape> shapes, SKPoint at, float width = 1, float height = 1, float turn = 0)
    {
        var matrix = SKMatrix.CreateRotationDegrees(turn)
            .PostConcat(SKMatrix.CreateScale(width, height))
            .PostConcat(SKMatrix.CreateTranslation(at.X, at.Y));
        return shapes.Map(matrix);
    }
}
