/*
 * Draws the bulb on a canvas three times too large and shrinks it, which smooths the edges. The
 * scale of 6 makes that canvas 64 units wide, so all coordinates below run from 0 to 64. The state
 * picks the glow, the glass and the colour of the wire.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>The names of the pictures have these numbers.</summary>
internal enum GoalState { Open, Reached, JustReached }

/// <summary>A light bulb for each goal of a quest, lit when the goal is reached.</summary>
internal static class GoalBulb
{
    private const int Size = 128;

    public static SKImage Draw(GoalState state)
    {
        using var big = Images.Draw(3 * Size, 3 * Size, canvas =>
        {
            canvas.Scale(6);
            var brush = new Brush(canvas) { Ink = 1.7f };
            bool isLit = state != GoalState.Open;
            if (isLit)
            {
                // The glow has to come before the glass, which would otherwise be covered by it.
                brush.Glow(32, 28, 31, 31, state == GoalState.JustReached ? "#ff9ab0" : "#ffd25a", .95f, SKBlendMode.SrcOver);
            }

            var glass = Outline.Smooth("32,8 46,14 50,27 44,39 39,47 39,47 25,47 25,47 20,39 14,27 18,14");
            var wire = Outline.Smooth("28,46 27,32 32,36 37,32 36,46 35,46 35,36 32,39 29,36 30,46");
            // The last case takes in JustReached and any value outside the enum.
            brush.Form(
                glass, state switch { GoalState.Open => "#b8c4c0", GoalState.Reached => "#ffdf7a", _ => "#ffb0c0" },
                [Shape.On(Outline.Oval(26, 22, 5, 8), "#ffffff", .85f), Shape.On(wire, isLit ? "#d8602c" : "#7a8a88", .9f)]);
            brush.Form(
                Outline.Rectangle(24, 46, 16, 11, 3), "#c98a4c", [Shape.On(Outline.Rectangle(22, 50, 20, 1.6f), "#5a3038", .5f)]);
        });
        return Images.Shrink(big, Size, Size);
    }
}
