using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what the recipes of characters ask for and nobody has drawn.</summary>
internal sealed class RecipeCheck(Sources sources, Problems problems)
{
    /// <summary>The folders of parts from which a recipe's keys choose.</summary>
    private static readonly Dictionary<string, string> Folders = new()
    {
        ["companion"] = "companion",
        ["opponent"] = "opponent",
        ["moves"] = "motions",
        ["body"] = "body",
        ["head"] = "head",
        ["eyes"] = "eyes",
        ["brows"] = "brows",
        ["mouth"] = "mouth",
        ["marks"] = "mark",
        ["hair"] = "hair",
        ["wear"] = "wear",
        ["extraHat"] = "wear",
        ["hold"] = "hold",
    };

    private static readonly string[] Hands = ["near", "far"];

    private List<string> Poses => field ??= NamesOf<Pose>("poses.json");

    public void Run()
    {
        NamesOf<Expression>("expressions.json");
        foreach (string file in sources.Files("characters/recipes", "*.json"))
        {
            if (sources.Load(file, problems) is JObject recipe)
            {
                SourceJson.As<Recipe>(recipe, problems);
                Check(recipe);
            }
        }

        ReadAll<Body>("body");
        ReadAll<Dictionary<string, MotionText>>("motions");
        foreach (string body in sources.Files("characters/parts/body", "*.json"))
        {
            CheckNames(body, ["skin"], [.. PartsIn("body", "*.svg").Select(part => "body/" + part)]);
        }

        var movements = sources.Files("characters/parts/motions", "*.json").ToList();
        var known = movements.SelectMany(file => sources.Load(file, problems)?.Children<JProperty>() ?? [])
            .Select(one => one.Name).ToHashSet();
        movements.ForEach(file => CheckNames(file, ["like"], known));
        CheckNames(PartsFile("poses.json"), ["handN", "handF"], PartsIn("hand"));
        CheckNames(PartsFile("expressions.json"), ["mouth"], LayersOf("mouth/plain"));
        CheckNames(PartsFile("expressions.json"), ["shutN", "shutF"], LayersOf("eyes/shut"));
        if (!problems.HasSlips)
        {
            var kit = new Kit(sources);
            CheckMovements(kit);
            CheckVoices(kit);
        }
    }

    /// <summary>A battle asks every model for the same movements.</summary>
    private void CheckMovements(Kit kit)
    {
        foreach (var recipe in kit.Recipes)
        {
            string common = recipe.IsHero ? "hero" : recipe.Companion != "" ? "sidekick" : "opponent";
            foreach (string missing in Enum.GetNames<AnimationPattern>().Except(kit.WrittenMotions(recipe).Keys))
            {
                problems.AddSlip(new Place($"content/characters/parts/motions/{common}.json", 1), $"there is no \"{missing}\"");
            }
        }
    }

    private void CheckVoices(Kit kit)
    {
        var speakers = new Sounds.Voices(sources.In("sounds", "voices.txt")).Speakers.Select(speaker => speaker.Name);
        foreach (string mute in kit.Ids.Except(speakers).Where(id => id != "default"))
        {
            problems.AddSlip(new Place("content/sounds/voices.txt", 1), $"there is no voice for {mute}");
        }
    }

    private void ReadAll<T>(string folder)
    {
        foreach (string file in sources.Files("characters/parts/" + folder, "*.json"))
        {
            SourceJson.As<T>(sources.Load(file, problems) ?? new JObject(), problems);
        }
    }

    /// <summary>A recipe, or the clothes for the town in it.</summary>
    private void Check(JObject recipe)
    {
        foreach (var (key, folder) in Folders)
        {
            foreach (var part in Texts(recipe[key]))
            {
                string[] words = $"{part}".Split(':', '=', ',');
                problems.Need(part, words[0], PartsIn(folder, folder is "body" or "motions" ? "*.json" : "*.svg"));
                foreach (string slot in words.Skip(1))
                {
                    problems.Need(part, slot, Palette.Slots);
                }
            }
        }

        foreach (var part in Texts(recipe["pose"]).Concat(Texts(recipe["scene"])))
        {
            problems.Need(part, $"{part}", Poses);
        }

        foreach (var hand in (recipe["hold"] as JObject)?.Properties() ?? [])
        {
            problems.Need(hand, hand.Name, Hands);
        }

        foreach (var element in Texts(recipe["element"]))
        {
            problems.Need(element, $"{element}", StageLight.Elements);
        }

        foreach (var colour in new[] { recipe }.Concat(recipe["dyes"]?.OfType<JObject>() ?? [])
            .SelectMany(one => (one["colours"] as JObject)?.Properties() ?? []))
        {
            problems.Need(colour, colour.Name, Palette.Slots);
            if (!Palette.Knows($"{colour.Value}"))
            {
                problems.Need(colour, $"{colour.Value}", ["#c8433a (or another colour)", .. Palette.Slots]);
            }
        }

        if (recipe["town"] is JObject town)
        {
            Check(town);
        }
    }

    private void CheckNames(string file, string[] keys, IReadOnlyCollection<string> names)
    {
        foreach (var member in sources.Load(file, problems)?.SelfAndDescendants().OfType<JProperty>()
            .Where(member => keys.Contains(member.Name)) ?? [])
        {
            problems.Need(member, $"{member.Value}", names);
        }
    }

    private static IEnumerable<JValue> Texts(JToken? written) => written?.SelfAndDescendants().OfType<JValue>() ?? [];

    private List<string> PartsIn(string folder, string pattern = "*.svg") =>
        [.. sources.Files("characters/parts/" + folder, pattern).Select(file => Path.GetFileNameWithoutExtension(file))];

    private List<string> LayersOf(string part) => [.. new Part(PartsFile(part + ".svg")).Groups.Keys];

    private string PartsFile(string name) => sources.In("characters", "parts", name);

    private List<string> NamesOf<T>(string file) =>
        [.. (SourceJson.As<Dictionary<string, T>>(sources.Load(PartsFile(file), problems) ?? new JObject(), problems) ?? []).Keys];
}
