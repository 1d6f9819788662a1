using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// Townspeople who watch, composed from the same parts as the heroes.
public sealed class Crowd(Kit kit)
{
    static readonly string[] Skins = ["#ffe2cc", "#f7d3b6", "#f0c39e", "#c98f68", "#9a6548", "#ffe8d8"];
    static readonly string[] Hairs = ["#6b4636", "#3f3440", "#8a5a3c", "#b98a5a", "#a8a2a0", "#5a4a5c", "#b5653f", "#d8b070"];
    static readonly string[] Cloths = ["#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#d98a7a", "#5f7fa8", "#e8d2b0", "#a85a68"];
    static readonly string[][] Wears =
    [
        ["trousers", "shoes", "shirt"], ["trousers", "shoes", "sweater"], ["zori", "yukata"], ["trousers", "shoes", "shirt", "cardigan"], ["tights", "shoes", "blouse", "skirt"],
        ["trousers", "zori", "happi"], ["tights", "shoes", "puff", "apron"], ["trousers", "shoes", "shirt", "kerchief"], ["trousers", "shoes", "sweater", "scarf"],
    ];
    readonly List<Puppet> people = [];

    /// They move as heroes do: moments of joy, and some only watch.
    static readonly (string Motion, float At)[] Cheers = [("Joy", 0), ("Joy", 0.38f), ("Special", 0.3f), ("Idle", 0), ("Joy", 0.74f)];

    IReadOnlyList<Puppet> People
    {
        get
        {
            if (people.Count > 0) return people;
            var d = new Random(5);
            string Any(string[] of) => of[d.Next(of.Length)];
            string[] hair = ["bun", "crop", "curls", "fluff", "long", "short", "slick", "tuft", "twin", "wave", "wavy", "braid", "towel"];
            for (int i = 0; i < 20; i++)
            {
                string body = Any(["youth", "man", "elder", "child", "youth"]), skin = Any(Skins);
                var wear = Wears[i % Wears.Length];
                string[] hats = i % 7 == 3 ? ["straw-hat"] : i % 9 == 5 ? ["headband"] : i % 11 == 7 ? ["glasses"] : [];
                people.Add(Model(new Recipe
                {
                    Body = body, Head = Any(["soft", "round", "calm"]), Eyes = Any(["kind", "bright", "calm"]), Hair = hair[i % hair.Length], Wear = [.. wear, .. hats],
                    Colours = new() { ["skin"] = skin, ["hair"] = body == "elder" ? "#c8c0bc" : Any(Hairs), ["main"] = Any(Cloths), ["second"] = Any(Cloths), ["accent"] = Any(Cloths) },
                }));
            }
            // Some neighbours come with ears.
            foreach (string head in new[] { "bear", "wolf" })
                people.Add(Model(new Recipe { Body = "beast", Head = head, Eyes = "beast", Hair = "fur", Mouth = "muzzle", Wear = ["trousers", "shirt"], Colours = new() { ["skin"] = head == "bear" ? "#c49a6c" : "#9aa0ac", ["hair"] = head == "bear" ? "#a87c52" : "#7c8494", ["main"] = Any(Cloths), ["second"] = Any(Cloths) } }));
            return people;
        }
    }

    Puppet Model(Recipe r)
    {
        var (atlas, sheet) = ModelPacker.Pack(kit, r, 0.12f);
        return new Puppet(atlas, sheet);
    }

    /// People side by side from x0 to x1, their feet near y, their bodies about `size` high.
    public void Row(Brush b, float x0, float x1, float y, float size, float gap, int from = 0)
    {
        int i = from + b.Dice.Next(40);
        for (float x = x0; x < x1; x += gap * b.Any(0.85f, 1.15f), i++)
        {
            var p = People[(i * 7 + from) % People.Count];
            var (cheer, at) = b.One(Cheers);
            float s = size / 1500 * b.Any(0.94f, 1.06f), dy = b.Any(-0.05f, 0.05f) * size;
            bool mirror = b.Dice.Next(2) == 0;
            b.At(x, y + dy, s, () => p.Draw(b.C, cheer, at), 0, mirror);
        }
    }

    /// Heads and shoulders from behind, dark against the stage, some with lights in their hands.
    public static void Backs(Brush b, float x0, float x1, float y, float size, string colour, string rim)
    {
        int i = 0;
        for (float x = x0; x < x1; x += size * b.Any(0.78f, 0.98f), i++)
        {
            float r = size * b.Any(0.27f, 0.33f), cy = y + b.Any(-.14f, .14f) * size;
            var head = Brush.Oval(x, cy, r, r * 1.08f);
            int kind = b.Dice.Next(7);
            void Add(SKPath p) => head = head.Op(p, SKPathOp.Union);
            if (kind == 0) Add(Brush.Oval(x, cy - r * 1.15f, r * .42f));
            if (kind == 1) { Add(Brush.Oval(x - r * .8f, cy - r * .7f, r * .36f)); Add(Brush.Oval(x + r * .8f, cy - r * .7f, r * .36f)); }
            if (kind == 2) Add(Brush.Oval(x, cy - r * .35f, r * 1.6f, r * .3f));
            if (kind == 3) Add(Brush.Soft([new(x - r, cy - r * .2f), new(x - r, cy - r * .2f), new(x - r * 1.05f, cy + r * 1.3f), new(x, cy + r * 1.5f), new(x + r * 1.05f, cy + r * 1.3f), new(x + r, cy - r * .2f), new(x + r, cy - r * .2f)]));
            if (kind == 4) { Add(Brush.Oval(x - r * 1.1f, cy, r * .4f, r * .8f)); Add(Brush.Oval(x + r * 1.1f, cy, r * .4f, r * .8f)); }
            var body = Brush.Soft([new(x - size * .5f, cy + size), new(x - size * .5f, cy + size), new(x - size * .44f, cy + r * 1.5f), new(x - r * .5f, cy + r * 1.05f), new(x + r * .5f, cy + r * 1.05f), new(x + size * .44f, cy + r * 1.5f), new(x + size * .5f, cy + size), new(x + size * .5f, cy + size)]);
            if (b.Dice.Next(3) == 0)
            {
                float side = b.Dice.Next(2) * 2 - 1, hx = x + side * size * b.Any(.34f, .5f), hy = cy - size * b.Any(.5f, .8f);
                b.Line(Brush.Soft([new(x + side * size * .3f, cy + r * 2), new(x + side * size * .5f, cy), new(hx, hy)], false), colour, size * .16f, brush: false);
                string light = b.One("#ffe08a", "#ffb46a", "#9ae0d8", "#ff9ab0");
                b.Line(Brush.Soft([new(hx, hy + size * .05f), new(hx + side * size * .06f, hy - size * .32f)], false), "#fff8e0", size * .085f, brush: false);
                b.Glow(hx + side * size * .03f, hy - size * .16f, size * .46f, size * .46f, light, .8f);
            }
            var all = body.Op(head, SKPathOp.Union);
            var shift = new SKPath(all);
            shift.Transform(SKMatrix.CreateTranslation(0, size * .045f));
            b.Flat(all, rim, 0.85f);
            b.Flat(shift.Op(all, SKPathOp.Intersect), colour);
        }
    }
}
