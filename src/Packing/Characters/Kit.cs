/*
 * Loads recipes, bodies, poses, looks, drawings and motions by name from the source tree. Poses
 * and looks are read once at construction and parts are kept after their first use, while recipes,
 * bodies and motions are read anew on each call. FilesOf follows the same naming rules to list the
 * files behind a character, so a change in how parts are chosen must be made there too.
 */
using Quillfen.Engine.Skeletons;

namespace Quillfen.Packing.Characters;

/// <summary>The recipes of all characters and the parts that they are made of.</summary>
internal sealed class Kit(Sources sources)
{
    private const string Parts = "characters/parts/";

    /// <summary>
    /// Keyed by the full name with its colour exchanges, so a plain part and its recoloured forms
    /// are separate entries.
    /// </summary>
    private readonly Dictionary<string, Part> _parts = [];

    private readonly Dictionary<string, Pose> _poses = sources.Read<Dictionary<string, Pose>>(Parts + "poses.json");
    private readonly Dictionary<string, Expression> _looks = sources.Read<Dictionary<string, Expression>>(Parts + "expressions.json");

    public IEnumerable<string> Ids => NamesIn("characters/recipes", "*.json");
    public IReadOnlyCollection<string> Looks => _looks.Keys;

    public FigureRecipe Recipe(string id) => sources.Read<FigureRecipe>($"characters/recipes/{id}.json");
    public Body Body(string name) => sources.Read<Body>($"{Parts}body/{name}.json");
    public Expression Look(string name) => _looks[name];

    public Pose Pose(FigureRecipe recipe)
    {
        var pose = _poses[recipe.Pose];
        // A lean in the recipe replaces the pose's angle for both hands, even if it is 0; only
        // null keeps the pose.
        return recipe.Lean is { } lean ? pose with { HeldN = lean, HeldF = lean } : pose;
    }

    /// <summary>The names of all parts of a kind, such as "hair".</summary>
    public IEnumerable<string> Names(string kind) => NamesIn(Parts + kind, "*.svg");

    /// <summary>A name may say which colour slots to exchange, as in "trousers:main=second,accent=white".</summary>
    public Part Part(string name)
    {
        if (_parts.TryGetValue(name, out var known))
        {
            return known;
        }

        string[] words = name.Split(':');
        // "wear/trousers:main=second" first fetches "wear/trousers", which has no colon and so
        // ends the recursion, then recolours it with main mapped to second. Both results are kept.
        // Naming a slot twice throws.
        return _parts[name] = words.Length == 1 ? new Part(FileOf(name)) : Part(words[0]).Recolour(
            words[1].Split(',').Select(exchange => exchange.Split('=')).ToDictionary(slots => slots[0], slots => slots[1]));
    }

    /// <summary>All movements of a character: those of its body, and over them those that belong to its tool.</summary>
    public Dictionary<string, PuppetMotion> Motions(FigureRecipe recipe)
    {
        string[] sets = [.. MotionSets(recipe).Distinct()];
        var written = new Dictionary<string, MotionText>();
        foreach (var (name, motion) in sets.SelectMany(set => sources.Read<Dictionary<string, MotionText>>($"{Parts}motions/{set}.json")))
        {
            // Later sets overwrite motions of the same name, so the order from MotionSets decides
            // which wins.
            written[name] = motion;
        }

        var motions = new Dictionary<string, PuppetMotion>();
        // Resolving waits until all sets are merged, so each motion is resolved against the final
        // set and not against entries that a tool has replaced.
        new SourcePlace(sources.In(Parts, "motions", sets[0] + ".json"), 1).Read(() =>
            motions = written.ToDictionary(motion => motion.Key, motion => motion.Value.Resolve(written)));
        return motions;
    }

    /// <summary>Every file that has a share in a character.</summary>
    public IEnumerable<string> FilesOf(string id) =>
        FilesOf(Recipe(id)).Prepend(sources.In("characters", "recipes", id + ".json"));

    public IEnumerable<string> FilesOf(FigureRecipe recipe)
    {
        // A companion or opponent depends on its one drawing; a hero with town clothes needs the
        // parts of both outfits, and Distinct below drops those they share.
        string[] parts = !recipe.IsHero ? [recipe.Drawing]
            : recipe.Town == null ? PartsOf(recipe) : [.. PartsOf(recipe), .. PartsOf(recipe.InTown)];
        string[] files =
        [
            .. parts.Select(FileOf),
            sources.In(Parts, "poses.json"), sources.In(Parts, "expressions.json"), sources.In(Parts, "body", recipe.Body + ".json"),
            .. sources.Files(Parts + "hand", "*.*"), .. sources.Files(Parts + "motions", "*.*"),
        ];
        return files.Distinct().Order(StringComparer.Ordinal);
    }

    /// <summary>
    /// "eyes/shut" and "mouth/plain" are listed for every recipe because Head draws closed eyes
    /// from the one and falls back on the other when a mouth lacks a look. Colour exchanges are cut
    /// off wear names, as they are no part of the file name.
    /// </summary>
    private string[] PartsOf(FigureRecipe recipe) =>
    [
        Body(recipe.Body).Skin, "head/" + recipe.Head, "eyes/" + recipe.Eyes, "eyes/shut", "brows/" + recipe.Brows, "mouth/" + recipe.Mouth,
        "mouth/plain", "hair/" + recipe.Hair, "damage", .. recipe.Marks.Select(mark => "mark/" + mark),
        .. recipe.Wear.Select(name => "wear/" + name.Split(':')[0]), .. recipe.Hold.Values.Select(name => "hold/" + name),
        .. recipe.ExtraHat == "" ? Array.Empty<string>() : ["wear/" + recipe.ExtraHat.Split(':')[0]],
    ];

    private string FileOf(string part) => sources.In(Parts, part + ".svg");

    private IEnumerable<string> MotionSets(FigureRecipe recipe)
    {
        if (recipe.Companion != "")
        {
            return ["sidekick"];
        }

        if (recipe.Opponent != "")
        {
            return ["opponent", recipe.Moves];
        }

        // The general set comes first so that a tool's own motions can override it. Tools whose
        // "moves" note is empty add nothing.
        return ["hero", .. recipe.Hold.Values.Select(tool => Part("hold/" + tool).Note("moves")).Where(moves => moves != "")];
    }

    /// <summary>
    /// Ordinal sorting keeps the order the same whatever the machine's culture.
    /// </summary>
    private IEnumerable<string> NamesIn(string folder, string pattern) =>
        sources.Files(folder, pattern).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);
}
