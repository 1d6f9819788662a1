using Quillfen.Engine.Skeletons;

namespace Quillfen.Packing.Characters;

/// <summary>The recipes of all characters and the parts that they are made of.</summary>
public sealed class Kit(string root)
{
    private readonly Dictionary<string, Part> _parts = [];

    private readonly Dictionary<string, Pose> _poses =
        Sources.Json<Dictionary<string, Pose>>(Path.Combine(root, "parts", "poses.json"));

    private readonly Dictionary<string, Expression> _looks =
        Sources.Json<Dictionary<string, Expression>>(Path.Combine(root, "parts", "expressions.json"));

    public IEnumerable<string> Ids => NamesIn("recipes", "*.json");
    public IEnumerable<Recipe> Recipes => Ids.Select(Recipe);

    public Recipe Recipe(string id) => Sources.Json<Recipe>(Path.Combine(root, "recipes", id + ".json"));
    public Body Body(string name) => Sources.Json<Body>(Path.Combine(root, "parts", "body", name + ".json"));
    public Expression Look(string name) => _looks[name];
    public IEnumerable<string> Names(string kind) => NamesIn(Path.Combine("parts", kind), "*.svg");

    public Pose Pose(Recipe r)
    {
        var pose = _poses[r.Pose];
        return r.Lean is { } lean ? pose with { HeldN = lean, HeldF = lean } : pose;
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
            ? new Part(Path.Combine(root, "parts", name + ".svg"))
            : Part(s[0]).Recolour(s[1].Split(',').Select(x => x.Split('=')).ToDictionary(x => x[0], x => x[1]));
        return _parts[name] = part;
    }

    /// <summary>All movements of a character: those of its body, and over them those that belong to its tool.</summary>
    public Dictionary<string, PuppetMotion> Motions(Recipe r)
    {
        var all = new Dictionary<string, MotionText>();
        foreach (string set in MotionSets(r).Distinct())
        {
            string file = Path.Combine(root, "parts", "motions", set + ".json");
            foreach (var (name, motion) in Sources.Json<Dictionary<string, MotionText>>(file))
            {
                all[name] = motion;
            }
        }

        return all.ToDictionary(m => m.Key, m => m.Value.Resolve(all));
    }

    /// <summary>Every file that has a share in a character.</summary>
    public IEnumerable<string> FilesOf(string id) =>
        FilesOf(Recipe(id)).Prepend(Path.Combine(root, "recipes", id + ".json"));

    public IEnumerable<string> FilesOf(Recipe r)
    {
        var files = new HashSet<string>();
        if (r.IsHero)
        {
            files.UnionWith(PartsOf(r).Concat(r.Town == null ? [] : PartsOf(r.InTown)).Select(Svg));
        }
        else
        {
            files.Add(Svg(r.Drawing));
        }

        files.UnionWith([InParts("poses.json"), InParts("expressions.json"), InParts("body", r.Body + ".json")]);
        foreach (string shared in (string[])["hand", "motions"])
        {
            files.UnionWith(
                Directory.GetFiles(Path.Combine(root, "parts", shared)).Select(f => Path.GetRelativePath(root, f)));
        }

        return files.Order(StringComparer.Ordinal).Select(f => Path.Combine(root, f));
    }

    private IEnumerable<string> PartsOf(Recipe r) =>
    [
        Body(r.Body).Skin, "head/" + r.Head, "eyes/" + r.Eyes, "eyes/shut", "brows/" + r.Brows, "mouth/" + r.Mouth,
        "mouth/plain", "hair/" + r.Hair, "damage", .. r.Marks.Select(m => "mark/" + m),
        .. r.Wear.Select(w => "wear/" + w.Split(':')[0]), .. r.Hold.Values.Select(h => "hold/" + h),
        .. r.ExtraHat == "" ? Array.Empty<string>() : ["wear/" + r.ExtraHat.Split(':')[0]],
    ];

    private static string Svg(string part) => InParts(part + ".svg");
    private static string InParts(params string[] path) => Path.Combine(["parts", .. path]);

    private IEnumerable<string> MotionSets(Recipe r)
    {
        if (r.Companion != "")
        {
            return ["sidekick"];
        }

        if (r.Opponent != "")
        {
            return ["opponent", r.Moves];
        }

        return ["hero", .. r.Hold.Values.Select(h => Part("hold/" + h).Note("moves")).Where(m => m != "")];
    }

    private IEnumerable<string> NamesIn(string folder, string pattern) =>
        Directory.GetFiles(Path.Combine(root, folder), pattern)
            .Select(f => Path.GetFileNameWithoutExtension(f)).Order(StringComparer.Ordinal);
}
