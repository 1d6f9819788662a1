/*
 * Paints a row of watchers from x0 up to x1, one after another from left to right. Each gets a
 * head of random size and kind, in about one case of three a raised arm with a glowing stick, and
 * a body. Head and body are merged into one outline and painted after the arm, so they cover its
 * lower end. The chance comes from the brush, so a change in the number or order of its draws
 * changes everyone who follows.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Those who watch from the seats, seen from behind.</summary>
public static class Audience
{
    /// <summary>Heads and shoulders from behind, dark against the stage, some with lights in their hands.</summary>
    public static void Backs(Brush brush, float x0, float x1, float y, float size, string colour, string rim)
    {
        int i = 0;
        // Steps are shorter than a body is wide, so neighbours overlap: at size 100 bodies are 100
        // wide and stand 78 to 98 apart. The size must be above zero, or x never reaches x1.
        for (float x = x0; x < x1; x += size * brush.Between(0.78f, 0.98f), i++)
        {
            float r = size * brush.Between(0.27f, 0.33f), cy = y + brush.Between(-.14f, .14f) * size;
            var head = Outline.Oval(x, cy, r, r * 1.08f);
            // Kinds 0 to 4 add a shape to the oval; 5 and 6 leave it plain.
            int kind = brush.Dice.Next(7);
            void Add(SKPath path) => head = head.Op(path, SKPathOp.Union);
            if (kind == 0)
            {
                Add(Outline.Oval(x, cy - r * 1.15f, r * .42f));
            }

            if (kind == 1)
            {
                Add(Outline.Oval(x - r * .8f, cy - r * .7f, r * .36f));
                Add(Outline.Oval(x + r * .8f, cy - r * .7f, r * .36f));
            }

            if (kind == 2)
            {
                Add(Outline.Oval(x, cy - r * .35f, r * 1.6f, r * .3f));
            }

            if (kind == 3)
            {
                Add(
                    Outline.Smooth([
                        new(x - r, cy - r * .2f), new(x - r, cy - r * .2f), new(x - r * 1.05f, cy + r * 1.3f),
                        new(x, cy + r * 1.5f), new(x + r * 1.05f, cy + r * 1.3f), new(x + r, cy - r * .2f),
                        new(x + r, cy - r * .2f)
                    ]));
            }

            if (kind == 4)
            {
                Add(Outline.Oval(x - r * 1.1f, cy, r * .4f, r * .8f));
                Add(Outline.Oval(x + r * 1.1f, cy, r * .4f, r * .8f));
            }

            var body = Outline.Smooth([
                new(x - size * .5f, cy + size), new(x - size * .5f, cy + size), new(x - size * .44f, cy + r * 1.5f),
                new(x - r * .5f, cy + r * 1.05f), new(x + r * .5f, cy + r * 1.05f),
                new(x + size * .44f, cy + r * 1.5f), new(x + size * .5f, cy + size), new(x + size * .5f, cy + size)
            ]);
            if (brush.Dice.Next(3) == 0)
            {
                // Gives -1 or 1, so one set of points serves for the left and the right arm.
                float side = brush.Dice.Next(2) * 2 - 1,
                    hx = x + side * size * brush.Between(.34f, .5f), hy = cy - size * brush.Between(.5f, .8f);
                brush.Line(
                    Outline.Smooth(
                        [new(x + side * size * .3f, cy + r * 2), new(x + side * size * .5f, cy), new(hx, hy)], false),
                    colour, size * .16f, brush: false);
                string light = brush.AnyOf("#ffe08a", "#ffb46a", "#9ae0d8", "#ff9ab0");
                brush.Line(
                    Outline.Smooth([new(hx, hy + size * .05f), new(hx + side * size * .06f, hy - size * .32f)], false),
                    "#fff8e0", size * .085f, brush: false);
                brush.Glow(hx + side * size * .03f, hy - size * .16f, size * .46f, size * .46f, light, .8f);
            }

            var all = body.Op(head, SKPathOp.Union);
            // Transform changes a path in place, hence the copy. Where the lowered copy and the
            // outline overlap the dark colour goes on, which leaves a strip of the rim along upper
            // edges.
            var shift = new SKPath(all);
            shift.Transform(SKMatrix.CreateTranslation(0, size * .045f));
            brush.Flat(all, rim, 0.85f);
            brush.Flat(shift.Op(all, SKPathOp.Intersect), colour);
        }
    }
}
