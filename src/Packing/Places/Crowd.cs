using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>Townspeople who watch, composed from the same parts as the heroes.</summary>
public sealed class Crowd
{
    private const float ModelScale = 0.12f;

    private static readonly string[] Skins = ["#ffe2cc", "#f7d3b6", "#f0c39e", "#c98f68", "#9a6548", "#ffe8d8"];

    private static readonly string[] Hairs =
        ["#6b4636", "#3f3440", "#8a5a3c", "#b98a5a", "#a8a2a0", "#5a4a5c", "#b5653f", "#d8b070"];

    private static readonly string[] Cloths =
        ["#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#d98a7a", "#5f7fa8", "#e8d2b0", "#a85a68"];

    private static readonly string[] Styles =
        ["bun", "crop", "curls", "fluff", "long", "short", "slick", "tuft", "twin", "wave", "wavy", "braid", "towel"];

    private static readonly string[][] Wears =
    [
        ["trousers", "shoes", "shirt"], ["trousers", "shoes", "sweater"], ["zori", "yukata"],
        ["trousers", "shoes", "shirt", "cardigan"], ["tights", "shoes", "blouse", "skirt"],
        ["trousers", "zori", "happi"],
        ["tights", "shoes", "puff", "apron"], ["trousers", "shoes", "shirt", "kerchief"],
        ["trousers", "shoes", "sweater", "scarf"],
    ];

    // They move as heroes do: moments of joy, and some only watch.
    private static readonly (string Motion, float At)[] Cheers =
        [("Joy", 0), ("Joy", 0.38f), ("Special", 0.3f), ("Idle", 0), ("Joy", 0.74f)];

    private readonly Kit _kit;
    private readonly Lazy<IReadOnlyList<Puppet>> _people;

    public Crowd(Kit kit)
    {
        _kit = kit;
        _people = new(() => [.. Guests().Select(Model)]);
    }

    /// <summary>People side by side from x0 to x1, their feet near y, their bodies about `size` high.</summary>
    public void Row(Brush brush, float x0, float x1, float y, float size, float gap, int from = 0)
    {
        int i = from + brush.Dice.Next(40);
        for (float x = x0; x < x1; x += gap * brush.Between(0.85f, 1.15f), i++)
        {
            var who = _people.Value[(i * 7 + from) % _people.Value.Count];
            var (cheer, at) = brush.AnyOf(Cheers);
            float s = size / 1500 * brush.Between(0.94f, 1.06f), dy = brush.Between(-0.05f, 0.05f) * size;
            bool mirror = brush.Dice.Next(2) == 0;
            // Several places are drawn at the same time, and nobody can cheer in two poses.
            lock (who)
            {
                brush.At(x, y + dy, s, () => who.Draw(brush.Canvas, cheer, at), 0, mirror);
            }
        }
    }

    /// <summary>Who may come. They are the same every time.</summary>
    public static IEnumerable<Recipe> Guests()
    {
        var dice = new Random(5);
        string Any(string[] of) => of[dice.Next(of.Length)];
        for (int i = 0; i < 20; i++)
        {
            string body = Any(["youth", "man", "elder", "child", "youth"]), skin = Any(Skins);
            string[] hats = i % 7 == 3 ? ["straw-hat"] : i % 9 == 5 ? ["headband"] : i % 11 == 7 ? ["glasses"] : [];
            yield return new Recipe
            {
                Body = body,
                Head = Any(["soft", "round", "calm"]),
                Eyes = Any(["kind", "bright", "calm"]),
                Hair = Styles[i % Styles.Length],
                Wear = [.. Wears[i % Wears.Length], .. hats],
                Colours = new()
                {
                    ["skin"] = skin,
                    ["hair"] = body == "elder" ? "#c8c0bc" : Any(Hairs),
                    ["main"] = Any(Cloths),
                    ["second"] = Any(Cloths),
                    ["accent"] = Any(Cloths),
                },
            };
        }

        // Some neighbours come with ears.
        foreach (var (head, fur, mane) in new[] { ("bear", "#c49a6c", "#a87c52"), ("wolf", "#9aa0ac", "#7c8494") })
        {
            yield return new Recipe
            {
                Body = "beast",
                Head = head,
                Eyes = "beast",
                Hair = "fur",
                Mouth = "muzzle",
                Wear = ["trousers", "shirt"],
                Colours = new() { ["skin"] = fur, ["hair"] = mane, ["main"] = Any(Cloths), ["second"] = Any(Cloths) },
            };
        }
    }

    private Puppet Model(Recipe recipe)
    {
        var (atlas, sheet) = ModelPacker.Pack(_kit, recipe, ModelScale);
        return new Puppet(atlas, sheet);
    }
}
