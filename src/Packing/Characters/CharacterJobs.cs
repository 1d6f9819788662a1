using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Characters;

/// <summary>
/// All pictures of every character under the addresses of the game: "fg_" and "icon_" with card letter, 01 for standing
/// and 02 for the great picture, then the skin; "spine_" for the battle model.
/// </summary>
internal sealed class CharacterJobs(Sources sources, CodeDigest code)
{
    private const int IconSize = 136;

    /// <summary>The letter of every face.</summary>
    public static readonly (char Letter, string Look)[] Faces =
        [('a', "neutral"), ('b', "happy"), ('c', "angry"), ('d', "hurt"), ('e', "surprised"), ('f', "sad")];

    /// <summary>The name of a character in addresses: letters and digits only, since a face or skin follows after "_".</summary>
    public static string ResourceName(string id) => id.Replace("-", "");

    public IEnumerable<Job> All()
    {
        string digest = code.Of("Packing/Drawing", "Packing/Characters", "Engine/Skeletons");
        var kit = new Kit(sources);
        return kit.Ids.SelectMany(id => JobsOf(id, kit, digest));
    }

    private IEnumerable<Job> JobsOf(string id, Kit kit, string digest)
    {
        var files = kit.FilesOf(id).ToList();
        // Heroes have more faces and more pieces.
        int effort = kit.Recipe(id).IsHero ? 3 : 1;
        Job MakeJob(string kind, string bundle, int cost, Action<Workbench, Kit, string> write) =>
            new($"{kind}-{id}", bundle, bench => write(bench, new Kit(sources), id))
            {
                Inputs = files,
                Code = digest,
                Cost = cost * effort,
            };
        return
        [
            MakeJob("figure", $"character-{id}", 12, MakeFigures),
            MakeJob("icon", "icons", 3, MakeIcons),
            MakeJob("model", $"character-{id}", 3, MakeModel),
        ];
    }

    private static string Address(string id, FigureRecipe recipe, Appearance appearance) =>
        $"{ResourceName(id)}_{CardLetter(recipe)}0{(appearance.Great ? 2 : 1)}";

    // The player's own character counts as a sidekick.
    private static string CardLetter(FigureRecipe recipe) => recipe.Companion != "" || recipe.Player ? "s" : "h";

    private static void MakeFigures(Workbench bench, Kit kit, string id)
    {
        var recipe = kit.Recipe(id);
        foreach (var appearance in Appearance.Of(recipe))
        {
            MakeFigure(bench, kit, appearance, "fg_" + Address(id, recipe, appearance));
        }
    }

    private static void MakeFigure(Workbench bench, Kit kit, Appearance appearance, string address)
    {
        var standing = appearance.Stand(kit);
        using var whole = standing.Draw(appearance.Face);
        var sheet = new FigureSheet(whole, standing.Face);
        sheet.Add(address + appearance.Suffix);
        foreach (var (letter, face) in Faces)
        {
            string pattern = $"{address}{letter}{appearance.Suffix}";
            if (appearance.Knows(face) && standing.Change(whole, face) is var (patch, at))
            {
                sheet.Add(pattern, patch, at);
            }
            else
            {
                sheet.Add(pattern);
            }
        }

        sheet.Write(bench, address + appearance.Suffix);
    }

    private static void MakeIcons(Workbench bench, Kit kit, string id)
    {
        var recipe = kit.Recipe(id);
        foreach (var appearance in Appearance.Of(recipe))
        {
            using var icon = new Portraits(kit).DrawIcon(appearance, IconSize);
            bench.AddSprite($"icon_{Address(id, recipe, appearance)}{appearance.Suffix}", icon, "icons.webp");
        }

        // As opponents, sidekicks are asked for by the letter of heroes.
        string name = ResourceName(id);
        if (CardLetter(recipe) == "s")
        {
            bench.AddAlias($"icon_{name}_h01", $"icon_{name}_s01");
        }
    }

    private static void MakeModel(Workbench bench, Kit kit, string id)
    {
        string address = $"spine_{ResourceName(id)}_h01";
        var (atlas, sheet) = ModelPacker.Pack(kit, kit.Recipe(id));
        using (atlas)
        {
            bench.Write(address + ".webp", Images.Encode(atlas, ".webp"));
        }

        bench.AddText(address, "skeleton", address + ".json", (sheet with { Picture = address + ".webp" }).Write());
    }
}
