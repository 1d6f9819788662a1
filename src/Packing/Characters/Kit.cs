using Quillfen.Engine.Skeletons;

namespace Quillfen.Packing.Characters;

/// <summary>The recipes of all characters and the parts that they are made of.</summary>
public sealed class Kit(Sources sources)
{
    private const string Parts = "characters/parts/";

    private readonly Dictionary<string, Part> _parts = [];

    private readonly Dictionary<string, Pose> _poses = sources.Read<Dictionary<string, Pose>>(Parts + "poses.json");
    private readonly Dictionary<string, Expression> _looks = sources.Read<Dictionary<string, Expression>>(Parts + "expressions.json");

    public IEnumerable<string> Ids => NamesIn("characters/recipes", "*.json");

    public Recipe Recipe(string id) => sources.Read<Recipe>($"characters/recipes/{id}.json");
    public Body Body(string name) => sources.Read<Body>($"{Parts}body/{name}.json");
    public Expression Look(string name) => _looks[name];
    public IReadOnlyCollection<string> Looks => _looks.Keys;
    public IEnumerable<string> Names(string kind) => NamesIn(Parts + kind, "*.svg");

    public Pose Pose(Recipe recipe)
    {
        var pose = _poses[recipe.Pose];
        return recipe.Lean is { } lean ? pose with { HeldN = lean, HeldF = lean } : pose;
    }

    /// <summary>A name may say which colour slots to exchange, as in "trousers:main=second,accent=white".</summary>
    public Part Part(string name)
    {
        if (_parts.TryGetValue(name, out var part))
        {
            return part;
        }

        string[] s = name.Split(':');
        part = s.Length == 1
            ? new Part(Svg(name))
            : Part(s[0]).Recolour(s[1].Split(',').Select(x => x.Split('=')).ToDictionary(x => x[0], x => x[1]));
        return _parts[name] = part;
    }

    /// <summary>All movements of a character: those of its body, and over them those that belong to its tool.</summary>
    public Dictionary<string, PuppetMotion> Motions(Recipe recipe)
    {
        var all = new Dictionary<string, MotionText>();
        foreach (string set in MotionSets(recipe).Distinct())
        {
            foreach (var (name, motion) in sources.Read<Dictionary<string, MotionText>>($"{Parts}motions/{set}.json"))
            {
                all[name] = motion;
            }
        }

        var motions = new Dictionary<string, PuppetMotion>();
        new Place(sources.In(Parts, "motions", MotionSets(recipe).First() + ".json"), 1).Read(() =>
            motions = all.ToDictionary(m => m.Key, m => m.Value.Resolve(all)));
        return motions;
    }

    /// <summary>Every file that has a share in a character.</summary>
    public IEnumerable<string> FilesOf(string id) =>
        FilesOf(Recipe(id)).Prepend(sources.In("characters", "recipes", id + ".json"));

    public IEnumerable<string> FilesOf(Recipe recipe)
    {
        var files = new HashSet<string>();
        if (recipe.IsHero)
        {
            files.UnionWith(PartsOf(recipe).Concat(recipe.Town == null ? [] : PartsOf(recipe.InTown)).Select(Svg));
        }
        else
        {
            files.Add(Svg(recipe.Drawing));
        }

        files.UnionWith([sources.In(Parts, "poses.json"), sources.In(Parts, "expressions.json"),
            sources.In(Parts, "body", recipe.Body + ".json")]);
        files.UnionWith(((string[])["hand", "motions"]).SelectMany(shared => sources.Files(Parts + shared, "*.*")));
        return files.Order(StringComparer.Ordinal);
    }

    private IEnumerable<string> PartsOf(Recipe recipe) =>
    [
        Body(recipe.Body).Skin, "head/" + recipe.Head, "eyes/" + recipe.Eyes, "eyes/shut", "brows/" + recipe.Brows, "mouth/" + recipe.Mouth,
        "mouth/plain", "hair/" + recipe.Hair, "damage", .. recipe.Marks.Select(m => "mark/" + m),
        .. recipe.Wear.Select(w => "wear/" + w.Split(':')[0]), .. recipe.Hold.Values.Select(h => "hold/" + h),
        .. recipe.ExtraHat == "" ? Array.Empty<string>() : ["wear/" + recipe.ExtraHat.Split(':')[0]],
    ];

    private string Svg(string part) => sources.In(Parts, part + ".svg");

    private IEnumerable<string> MotionSets(Recipe recipe)
    {
        if (recipe.Companion != "")
        {
            return ["sidekick"];
        }

        if (recipe.Opponent != "")
        {
            return ["opponent", recipe.Moves];
        }

        return ["hero", .. recipe.Hold.Values.Select(h => Part("hold/" + h).Note("moves")).Where(m => m != "")];
    }

    private IEnumerable<string> NamesIn(string folder, string pattern) =>
        sources.Files(folder, pattern).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);
}
