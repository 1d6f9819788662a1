/*
 * Fills rows with onlookers who are assembled like the heroes. Guests describes a fixed set of
 * people, MakePuppet packs each into a drawable puppet, and DrawRow picks from them with its own
 * position, pose, scale and mirroring. The puppets are made on first use, then shared by all rows
 * this crowd draws, so each is locked while it is posed and drawn.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>Townspeople who watch, composed from the same parts as the heroes.</summary>
internal sealed class Crowd
{
    private const float ModelScale = 0.12f;

    /// <summary>Height of a body in the units of the models.</summary>
    private const float ModelHeight = 1500;

    private static readonly string[] Skins = ["#ffe2cc", "#f7d3b6", "#f0c39e", "#c98f68", "#9a6548", "#ffe8d8"];

    private static readonly string[] HairColours =
        ["#6b4636", "#3f3440", "#8a5a3c", "#b98a5a", "#a8a2a0", "#5a4a5c", "#b5653f", "#d8b070"];

    private static readonly string[] ClothColours =
        ["#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#d98a7a", "#5f7fa8", "#e8d2b0", "#a85a68"];

    /// <summary>
    /// Hair goes by number modulo 13 and outfits by number modulo 9. The two lengths share no
    /// factor, so a pairing returns only after 117 neighbours; keep that in mind when adding to
    /// either list.
    /// </summary>
    private static readonly string[] HairStyles =
        ["bun", "crop", "curls", "fluff", "long", "short", "slick", "tuft", "twin", "wave", "wavy", "braid", "towel"];

    private static readonly string[][] Outfits =
    [
        ["trousers", "shoes", "shirt"], ["trousers", "shoes", "sweater"], ["zori", "yukata"],
        ["trousers", "shoes", "shirt", "cardigan"], ["tights", "shoes", "blouse", "skirt"],
        ["trousers", "zori", "happi"],
        ["tights", "shoes", "puff", "apron"], ["trousers", "shoes", "shirt", "kerchief"],
        ["trousers", "shoes", "sweater", "scarf"],
    ];

    // They move as heroes do: moments of joy, and some only watch.
    private static readonly (string Motion, float Moment)[] Poses =
        [("Joy", 0), ("Joy", 0.38f), ("Special", 0.3f), ("Idle", 0), ("Joy", 0.74f)];

    private readonly Kit _kit;
    private readonly Lazy<IReadOnlyList<Puppet>> _people;

    public Crowd(Kit kit)
    {
        _kit = kit;
        // The spread reads Guests to its end, so the first row drawn pays for packing everyone.
        // Lazy lets one thread do this while others wait for the same list.
        _people = new(() => [.. Guests().Select(MakePuppet)]);
    }

    /// <summary>People side by side, their feet near y, their bodies about `size` high. Each `offset` gives another order.</summary>
    public void DrawRow(Brush brush, float left, float right, float y, float size, float gap, int offset)
    {
        int i = offset + brush.Dice.Next(40);
        // The gap must be above zero, or the loop does not end.
        for (float x = left; x < right; x += gap * brush.Between(0.85f, 1.15f), i++)
        {
            // Steps of 7 through 22 guests, which share no factor with 7, show everybody once
            // before anyone returns: with offset 0 and i from 0 the order is 0, 7, 14, 21, 6. A
            // different number of guests must keep this property. The offset must not be negative,
            // as the remainder could then be a negative index.
            var person = _people.Value[(i * 7 + offset) % _people.Value.Count];
            var (motion, moment) = brush.AnyOf(Poses);
            // A size of 150 gives a scale of 0.1 before the variation of six percent either way.
            float scale = size / ModelHeight * brush.Between(0.94f, 1.06f), feet = y + brush.Between(-0.05f, 0.05f) * size;
            bool mirror = brush.Dice.Next(2) == 0;
            // Several places are drawn at the same time, and nobody can cheer in two poses.
            lock (person)
            {
                brush.At(x, feet, scale, () => person.Draw(brush.Canvas, motion, moment), 0, mirror);
            }
        }
    }

    /// <summary>All who may come. They are the same every time.</summary>
    public static IEnumerable<FigureRecipe> Guests()
    {
        // One generator runs through all recipes, so one more draw for an early guest changes the
        // later ones, the beasts included.
        var dice = new Random(5);
        for (int i = 0; i < 20; i++)
        {
            yield return MakeNeighbour(i, dice);
        }

        yield return MakeBeast("bear", "#c49a6c", "#a87c52", dice);
        yield return MakeBeast("wolf", "#9aa0ac", "#7c8494", dice);
    }

    private static FigureRecipe MakeNeighbour(int number, Random dice)
    {
        string body = dice.AnyOf("youth", "man", "elder", "child", "youth"), skin = dice.AnyOf(Skins);
        // The first match wins. Of the numbers 0 to 19, the hat goes to 3, 10 and 17, the headband
        // to 5 and 14, the glasses to 7 and 18.
        string[] onHead = number % 7 == 3 ? ["straw-hat"] : number % 9 == 5 ? ["headband"] : number % 11 == 7 ? ["glasses"] : [];
        return new()
        {
            Body = body,
            Head = dice.AnyOf("soft", "round", "calm"),
            Eyes = dice.AnyOf("kind", "bright", "calm"),
            Hair = HairStyles[number % HairStyles.Length],
            Wear = [.. Outfits[number % Outfits.Length], .. onHead],
            Colours = new()
            {
                ["skin"] = skin,
                ["hair"] = body == "elder" ? "#c8c0bc" : dice.AnyOf(HairColours),
                ["main"] = dice.AnyOf(ClothColours),
                ["second"] = dice.AnyOf(ClothColours),
                ["accent"] = dice.AnyOf(ClothColours),
            },
        };
    }

    /// <summary>
    /// Fur takes the place of skin and the mane that of hair, so beasts go through the same packing
    /// as people.
    /// </summary>
    private static FigureRecipe MakeBeast(string head, string fur, string mane, Random dice) => new()
    {
        Body = "beast",
        Head = head,
        Eyes = "beast",
        Hair = "fur",
        Mouth = "muzzle",
        Wear = ["trousers", "shirt"],
        Colours = new()
        {
            ["skin"] = fur,
            ["hair"] = mane,
            ["main"] = dice.AnyOf(ClothColours),
            ["second"] = dice.AnyOf(ClothColours),
        },
    };

    private Puppet MakePuppet(FigureRecipe recipe)
    {
        var (atlas, sheet) = ModelPacker.Pack(_kit, recipe, ModelScale);
        return new Puppet(atlas, sheet);
    }
}
