using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The names that recipes use for the game's enum values, and the phrases of skill descriptions.</summary>
public sealed class Words
{
    private readonly JObject _words;
    private readonly Problems _problems;

    public Words(TableSources sources, Problems problems)
    {
        _words = sources.Object("tables/words.json");
        _problems = problems;
        Effects = sources.Recipes<EffectWords>("tables/effects.json").ToDictionary(effect => effect.Id);
    }

    public IReadOnlyDictionary<string, EffectWords> Effects { get; }

    public int Target(string name, Place at) => Number("targets", name, at);

    public int Timing(string name, Place at) => Number("timings", name, at);

    public int Element(string name, Place at) => Number("elements", name, at);

    public int Role(string name, Place at) => Number("roles", name, at);

    public int StatusType(string name, Place at) => Number("statusTypes", name, at);

    public int Filter(string name, Place at) => Number("filters", name, at);

    /// <summary>One type, or several with spaces between them.</summary>
    public int ItemType(string names, Place at) => names.Split(' ').Sum(name => Number("itemTypes", name, at));

    /// <summary>How a target or a timing is called in a text.</summary>
    public string Say(string group, string name) => (string?)_words[group]?[name]?[1] ?? "";

    /// <summary>How an effect that acts once for each target tells that there are several; empty for a single one.</summary>
    public string Each(string target) => _words["targets"]?[target] is JArray { Count: > 2 } several ? (string)several[2]! : "";

    /// <summary>The sentence of a trigger, or null for a trigger that does not exist.</summary>
    public string? Trigger(string name) => (string?)_words["triggers"]?[name];

    private int Number(string group, string name, Place at)
    {
        var known = _words[group] as JObject ?? [];
        if (!known.ContainsKey(name))
        {
            _problems.Add(at, $"\"{name}\" is none of {string.Join(", ", known.Properties().Select(word => word.Name))}");
        }

        return (int?)(known[name] is JArray pair ? pair[0] : known[name]) ?? 0;
    }
}

/// <summary>What effects.json says about one effect.</summary>
public sealed class EffectWords : Recipe
{
    /// <summary>The sentence, or two of them: for values above and below the pivot.</summary>
    public JToken Says { get; set; } = "";

    /// <summary>The sentence for an effect that stays some turns, when it differs.</summary>
    public JToken? Lasting { get; set; }
    public float Pivot { get; set; }
    public string[] Keys { get; set; } = [];

    /// <summary>
    /// The skill filters that find it: one, or one for values above and one for those below the pivot.
    /// </summary>
    public JToken? Filter { get; set; }

    /// <summary>The status that the effect shows while it lasts, or two as above.</summary>
    public JToken? Mark { get; set; }

    /// <summary>How its time is told: in turns, or in what uses it up.</summary>
    public string Unit { get; set; } = "{0}ターン";

    /// <summary>How it is told that several of one state can be held at once.</summary>
    public string Stacked { get; set; } = "重ねがけできる";

    /// <summary>A status with this effect holds no other.</summary>
    public bool Alone { get; set; }

    /// <summary>The moments at which it finds nothing to act on.</summary>
    public string[] Idle { get; set; } = [];

    /// <summary>It counts no turns, so a status that begins with it would never end.</summary>
    public bool Timeless { get; set; }

    /// <summary>One text, or the one of two that fits the value.</summary>
    public string? Choose(JToken? oneOrTwo, float value) => oneOrTwo switch
    {
        null => null,
        JArray two => (string?)two[value > Pivot || two.Count == 1 ? 0 : 1],
        _ => (string?)oneOrTwo,
    };
}
