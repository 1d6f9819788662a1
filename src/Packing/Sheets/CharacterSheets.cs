/*
 * Draws overview pictures of the characters and their parts by filling a ContactSheet with icons,
 * standing figures or moments of motions. All supplies the characters: those with neither
 * Companion nor Opponent come first, as false sorts before true, and each group is ordered by
 * Element. Icons come from Portraits, figures from Appearance, and moving ones from an Actor by
 * way of AddMoment. The sheet owns each picture added to it and disposes of it when drawn.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Characters at a glance, to draw parts and to write recipes by.</summary>
internal sealed class CharacterSheets(Kit kit)
{
    /// <summary>
    /// The order here is the order on the sheet. DrawMovements passes over those that a character
    /// doesn't have.
    /// </summary>
    private static readonly string[] TellingMotions =
    [
        "BattleIn", "HopIn", "Idle", "ActionStart", "Act", "Attack", "Damage", "Special", "Joy", "Death"
    ];

    private readonly Portraits _portraits = new(kit);

    // Heroes first.
    private IEnumerable<(string Id, FigureRecipe Recipe)> All =>
        kit.Ids.Select(id => (Id: id, Recipe: kit.Recipe(id)))
            .OrderBy(character => character.Recipe.Companion + character.Recipe.Opponent != "")
            .ThenBy(character => character.Recipe.Element);

    /// <summary>Everybody has to be told apart in the second size.</summary>
    public SKImage DrawIcons()
    {
        var board = new ContactSheet();
        foreach (var (_, recipe) in All)
        {
            board.Add(_portraits.DrawIcon(recipe, 136), recipe.Name);
        }

        board.AddHeading("64 px");
        foreach (var (_, recipe) in All)
        {
            // No caption, so the rows of small icons stay closer together.
            board.Add(_portraits.DrawIcon(recipe, 64));
        }

        return board.Draw();
    }

    public SKImage DrawFigures()
    {
        var board = new ContactSheet(2400);
        foreach (var (id, recipe) in All)
        {
            foreach (var look in Appearance.Of(recipe))
            {
                board.Add(DrawFigure(look), $"{recipe.Name} {id} {look.Suffix}");
            }
        }

        return board.Draw();
    }

    private SKImage DrawFigure(Appearance look)
    {
        // The full picture is released here once the smaller one is made; only that one goes to
        // the sheet.
        using var whole = look.Stand(kit).Draw(look.Face);
        return Images.Shrink(whole, 192, 288);
    }

    /// <summary>All faces, and last without hat and hair: heroes who look alike there need another one.</summary>
    public SKImage DrawFaces()
    {
        var board = new ContactSheet(1120);
        foreach (var (_, recipe) in All.Where(character => character.Recipe.IsHero))
        {
            foreach (var (letter, look) in CharacterJobs.Faces)
            {
                board.Add(_portraits.DrawIcon(recipe, 144, look), $"{letter} {look} {recipe.Name}");
            }

            string[] wear = [.. recipe.Wear.Where(name => !IsHat(name))];
            // Fur and mane stay on, and any other hair becomes "none".
            string hair = recipe.Hair is "fur" or "mane" ? recipe.Hair : "none";
            // The with expression makes a changed copy, so the kit's recipe keeps its hair and
            // wear. NewRow then gives the next hero a row of their own.
            board.Add(_portraits.DrawIcon(recipe with { Hair = hair, Wear = wear }, 144)).NewRow();
        }

        return board.Draw();
    }

    /// <summary>Everybody in telling moments, most of them that of a hit, in the sizes that they have among each other on the stage.</summary>
    public SKImage DrawMovements()
    {
        var board = new ContactSheet(2000);
        foreach (var (id, _) in All)
        {
            board.AddHeading(id);
            var actor = new Actor(kit, id);
            foreach (string motion in TellingMotions.Where(actor.Motions.ContainsKey))
            {
                float hit = actor.Motions[motion].Hit;
                // Shows the moment of the hit, or .3 for a motion whose Hit is not above 0. One
                // zoom for everybody is what keeps their sizes comparable.
                AddMoment(board, actor, ModelPacker.Scale * 0.7f, motion, hit > 0 ? hit : 0.3f, motion);
            }
        }

        return board.Draw();
    }

    /// <summary>One character: all looks, icons, and its movements in several moments.</summary>
    public SKImage DrawCharacter(string id)
    {
        var recipe = kit.Recipe(id);
        var board = new ContactSheet(2760);
        foreach (var look in Appearance.Of(recipe))
        {
            board.Add(look.Stand(kit).Draw(look.Face), look.Suffix);
        }

        board.NewRow();
        foreach (int size in (int[])[256, 136, 64])
        {
            board.Add(_portraits.DrawIcon(recipe, size), $"{size} px");
        }

        var actor = new Actor(kit, id);
        foreach (string motion in kit.Motions(recipe).Keys)
        {
            board.AddHeading(motion);
            // Ten moments with both ends included: i / 9 runs from 0 to 1. Captions are rounded,
            // so they go from 0.4 (4 / 9) straight to 0.6 (5 / 9).
            for (int i = 0; i < 10; i++)
            {
                AddMoment(board, actor, ModelPacker.Scale, motion, i / 9f, $"{i / 9f:0.0}");
            }
        }

        return board.Draw();
    }

    private static void AddMoment(ContactSheet board, Actor actor, float zoom, string motion, float moment, string caption)
    {
        // The room is given in the character's own measure and turned into pixels by zoom; a boss
        // gets a larger one, and a square.
        int width = (int)((actor.Recipe.Boss ? 3600 : 1700) * zoom), height = (int)((actor.Recipe.Boss ? 3600 : 2100) * zoom);
        board.Add(Images.Draw(width, height, canvas =>
        {
            // Takes back the way the motion has gone, so the figure stays in the middle of its
            // cell. The shift comes before Scale and is therefore in pixels: at zoom .5, a cell
            // 850 wide and a way of 200 give 425 - 100 = 325. The origin lies at 96% of the
            // height, which leaves a little room below.
            canvas.Translate(width / 2f - actor.WayAt(motion, moment) * zoom, height * 0.96f);
            canvas.Scale(zoom);
            actor.Draw(canvas, motion, moment);
        }), caption);
    }

    /// <summary>Every part with its name, on a wooden doll.</summary>
    public SKImage DrawParts()
    {
        const int cell = 128;
        var doll = kit.Recipe("default");
        var board = new ContactSheet();
        foreach (string kind in (string[])["head", "eyes", "mouth", "mark", "hair", "wear", "hold", "hand"])
        {
            board.AddHeading(kind);
            // "base" is left out as a picture of its own; the cells for wear put it on the doll
            // under the piece shown.
            foreach (string name in kit.Names(kind).Where(name => name is not ("shut" or "none" or "base")))
            {
                board.Add(DrawPart(doll, kind, name, cell), name);
            }
        }

        return board.Draw();
    }

    /// <summary>
    /// Each kind changes one thing on the doll, so cells differ only in the part they show. The hat
    /// case has to stand before the plain "wear": hats get an icon, other clothes a standing figure
    /// of 128 by 192. "hold" and "hand" fall through to the last case and are drawn without the
    /// doll.
    /// </summary>
    private SKImage DrawPart(FigureRecipe doll, string kind, string name, int cell) => kind switch
    {
        "head" => _portraits.DrawIcon(doll with { Head = name }, cell),
        "eyes" => _portraits.DrawIcon(doll with { Eyes = name }, cell),
        "mouth" => _portraits.DrawIcon(doll with { Mouth = name }, cell, name == "muzzle" ? "neutral" : "happy"),
        "mark" => _portraits.DrawIcon(doll with { Marks = [name] }, cell),
        "hair" => _portraits.DrawIcon(doll with { Hair = name }, cell),
        "wear" when IsHat(name) => _portraits.DrawIcon(doll with { Wear = ["base", name] }, cell),
        "wear" => new StandingFigure(kit, doll with { Wear = ["base", name], Pose = "portrait" }, false, cell, cell * 3 / 2).Draw(),
        _ => _portraits.DrawPart(kit.Part($"{kind}/{name}"), cell, cell * 3 / 2),
    };

    /// <summary>
    /// A piece counts as a hat if its part has anything under "hat", whatever its name.
    /// </summary>
    private bool IsHat(string wear) => kit.Part("wear/" + wear)["hat"].Count > 0;
}
