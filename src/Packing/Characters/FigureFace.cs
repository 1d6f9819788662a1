/*
 * Paints the head in its own coordinates, layer by layer, from ear and skin up to front hair, hat
 * and crest. DrawFace sets the head's matrix on the canvas, and Face takes the drawings that the
 * recipe names and changes them by the numbers of the current look. Joints in the head drawing say
 * where eyes, brows and mouth go.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>The head with its face, hair and hat.</summary>
public sealed partial class Figure
{
    /// <summary>Brows, eyes and mouth of any look lie within it.</summary>
    public SKRect FaceBox => HeadMatrix.MapRect(new(-170, -270, 170, 40));

    private void DrawFace(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Concat(HeadMatrix);
        Face(On(canvas), canvas);
        canvas.Restore();
    }

    /// <summary>
    /// The painter must paint on this same canvas, since Eye clips the canvas directly and then
    /// draws through the painter.
    /// </summary>
    private void Face(Painter p, SKCanvas canvas)
    {
        var head = _kit.Part("head/" + _recipe.Head);
        SKPoint eyeN = head.Joint("eyeN"), eyeF = head.Joint("eyeF"), mouth = head.Joint("mouth");
        p.Draw(head["ear"]);
        p.Draw(
            head["face"].Select(shape =>
                shape.Colour == "blush" ? shape with { Opacity = Math.Min(1, shape.Opacity * _look.Blush) } : shape));
        p.Draw(head["nose"]);
        foreach (string mark in _recipe.Marks)
        {
            p.Draw(_kit.Part("mark/" + mark)["face"]);
        }

        if (_tears != null)
        {
            p.Draw(_tears["face"]);
        }

        Eye(eyeN, 1, 1, _look.ShutN);
        // The negative width mirrors the far eye and narrows it to 84%; its iris keeps a positive
        // width, so the glint is not mirrored.
        Eye(eyeF, -0.84f, 0.9f, _look.ShutF);
        p.Draw(_hair["beard"]);
        var lips = _kit.Part("mouth/" + _recipe.Mouth)[_look.Mouth];
        p.Draw(At(lips.Count > 0 ? lips : _kit.Part("mouth/plain")[_look.Mouth], mouth.X, mouth.Y));
        p.Draw(_hair["moustache"]);

        var brow = _kit.Part("brows/" + _recipe.Brows)["brow"];
        float browY = head.Joint("brow").Y + _look.Brow[0];
        List<Shape> brows =
        [
            .. At(brow, eyeN.X, browY, 1, 1, _look.Brow[1]), .. At(brow, eyeF.X - 4, browY, -0.84f, 1, _look.Brow[1])
        ];
        p.Draw(brows);
        p.Draw(_hair["front"]);
        // Repeats the flat shapes of the brows at half strength, so that they show through the
        // front hair.
        p.Draw(brows.Where(shape => shape.Role == Role.Flat).Select(shape => shape with { Opacity = 0.5f }));
        p.Draw(_wear.SelectMany(part => part["hat"]));
        p.Draw(head["crest"]);

        void Eye(SKPoint at, float sx, float irisX, string? shut)
        {
            if (shut != null)
            {
                p.Draw(At(_kit.Part("eyes/shut")[shut], at.X, at.Y, sx));
                return;
            }

            // The shift is none at y = 12 and below and grows upwards to 1.2 times. With Lid [10,
            // 4], the point (40, -34) moves down by 14 and (-40, -34) by 6.
            SKPoint Lid(SKPoint q) =>
                new(q.X, q.Y + Math.Clamp((12 - q.Y) / 46, 0, 1.2f) * (_look.Lid[0] + _look.Lid[1] * q.X / 40));
            var part = _kit.Part("eyes/" + _recipe.Eyes);
            var white = At(part["white"].Select(shape => shape.Map(Lid)), at.X, at.Y, sx).ToList();
            float x = at.X + _pose.Gaze[0] + _look.Gaze[0], y = at.Y + _pose.Gaze[1] + _look.Gaze[1];
            p.Draw(white);
            canvas.Save();
            // The white is already bent by the lid, so a lowered lid cuts off the iris too.
            canvas.ClipPath(white[0].Path, SKClipOperation.Intersect, true);
            p.Draw(At(part["iris"], x, y, irisX * _look.Iris, _look.Iris));
            p.Draw(At(part["glint"], x, y, irisX * _look.Iris, _look.Iris));
            canvas.Restore();
            p.Draw(At(part["lid"].Select(shape => shape.Map(Lid)), at.X, at.Y, sx));
        }
    }

    /// <summary>
    /// Turns first, then scales, then moves. A negative sx thus mirrors the turn as well, and both
    /// brows tilt symmetrically.
    /// </summary>
    private static IEnumerable<Shape> At(IEnumerable<Shape> s, float x, float y, float sx = 1, float sy = 1, float turn = 0) =>
        s.Select(shape =>
            shape.Map(
                SKMatrix.CreateRotationDegrees(turn)
                    .PostConcat(SKMatrix.CreateScale(sx, sy))
                    .PostConcat(SKMatrix.CreateTranslation(x, y))));
}
