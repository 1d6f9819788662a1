/*
 * Draws a row of spectators as dark shapes with a bright upper edge. DrawRow steps from left to
 * right and chooses each person's head, hair and sometimes a raised light, then joins the outlines
 * from Head and Shoulders into one path and fills it in two layers. The random choices all come
 * from the brush, so an added, removed or moved draw changes the people after it.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>People in the seats, seen from behind.</summary>
internal static class Audience
{
    /// <summary>Every higher number is short hair, which changes nothing.</summary>
    private enum Hair { Bun, TwoBuns, Hat, Long, Bunches }

    /// <summary>A row of heads and shoulders, dark against the stage, some with lights in their hands.</summary>
    public static void DrawRow(Brush brush, float left, float right, float y, float size, string colour, string rim)
    {
        // The shoulders are one size wide but the step is at most 0.98 of it, so neighbours
        // overlap and leave no gap: at size 100 they stand 78 to 98 apart. The size must be above
        // zero, or x never reaches the right end.
        for (float x = left; x < right; x += size * brush.Between(0.78f, 0.98f))
        {
            float radius = size * brush.Between(0.27f, 0.33f);
            var head = new SKPoint(x, y + brush.Between(-.14f, .14f) * size);
            // Gives 0 to 6, while Hair names only 0 to 4, so two in seven fall through to the
            // empty case in Head.
            var hair = (Hair)brush.Dice.Next(7);
            if (brush.Dice.Next(3) == 0)
            {
                // Comes before the body, which then covers the lower end of the arm.
                DrawRaisedLight(brush, head, radius, size, colour);
            }

            var person = Shoulders(head, radius, size).Op(Head(head, radius, hair), SKPathOp.Union);
            // The rim is what the second layer leaves free. A copy of the person moves down by 4.5
            // pixels at size 100, and only where it still overlaps the person is the dark colour
            // laid, so the rim colour stays visible along upper edges.
            var unlit = new SKPath(person);
            unlit.Transform(SKMatrix.CreateTranslation(0, size * .045f));
            brush.Flat(person, rim, 0.85f);
            brush.Flat(unlit.Op(person, SKPathOp.Intersect), colour);
        }
    }

    private static SKPath Head(SKPoint head, float radius, Hair hair)
    {
        var (x, y) = (head.X, head.Y);
        SKPath[] parts = hair switch
        {
            Hair.Bun => [Outline.Oval(x, y - radius * 1.15f, radius * .42f)],
            Hair.TwoBuns =>
            [
                Outline.Oval(x - radius * .8f, y - radius * .7f, radius * .36f),
                Outline.Oval(x + radius * .8f, y - radius * .7f, radius * .36f),
            ],
            Hair.Hat => [Outline.Oval(x, y - radius * .35f, radius * 1.6f, radius * .3f)],
            Hair.Long =>
            [
                Outline.Smooth([
                    .. Corner.At(x - radius, y - radius * .2f), new(x - radius * 1.05f, y + radius * 1.3f),
                    new(x, y + radius * 1.5f),
                    new(x + radius * 1.05f, y + radius * 1.3f), .. Corner.At(x + radius, y - radius * .2f),
                ]),
            ],
            Hair.Bunches =>
            [
                Outline.Oval(x - radius * 1.1f, y, radius * .4f, radius * .8f),
                Outline.Oval(x + radius * 1.1f, y, radius * .4f, radius * .8f),
            ],
            _ => [],
        };
        // Starts from the bare head, so an empty list of parts returns just that oval.
        return parts.Aggregate(Outline.Oval(x, y, radius, radius * 1.08f), (all, part) => all.Op(part, SKPathOp.Union));
    }

    private static SKPath Shoulders(SKPoint head, float radius, float size)
    {
        var (x, y) = (head.X, head.Y);
        return Outline.Smooth([
            .. Corner.At(x - size * .5f, y + size), new(x - size * .44f, y + radius * 1.5f),
            new(x - radius * .5f, y + radius * 1.05f), new(x + radius * .5f, y + radius * 1.05f),
            new(x + size * .44f, y + radius * 1.5f), .. Corner.At(x + size * .5f, y + size),
        ]);
    }

    private static void DrawRaisedLight(Brush brush, SKPoint head, float radius, float size, string colour)
    {
        // Either -1 or 1; it mirrors arm, hand and stick together.
        float side = brush.Dice.Next(2) * 2 - 1;
        var hand = new SKPoint(head.X + side * size * brush.Between(.34f, .5f), head.Y - size * brush.Between(.5f, .8f));
        var arm = Outline.Smooth(
            [new(head.X + side * size * .3f, head.Y + radius * 2), new(head.X + side * size * .5f, head.Y), hand], closed: false);
        brush.Line(arm, colour, size * .16f, brush: false);
        string light = brush.AnyOf("#ffe08a", "#ffb46a", "#9ae0d8", "#ff9ab0");
        var stick = Outline.Smooth(
            [new(hand.X, hand.Y + size * .05f), new(hand.X + side * size * .06f, hand.Y - size * .32f)], closed: false);
        brush.Line(stick, "#fff8e0", size * .085f, brush: false);
        brush.Glow(hand.X + side * size * .03f, hand.Y - size * .16f, size * .46f, size * .46f, light, .8f);
    }
}
