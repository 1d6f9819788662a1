using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>The phrases from which the descriptions of skills are put together.</summary>
public sealed class Words : Recipe
{
    public IReadOnlyDictionary<string, EffectWords> Effects { get; private set; } = new Dictionary<string, EffectWords>();

    public Dictionary<Target, string> Targets { get; set; } = [];

    /// <summary>How an effect that acts once for each target tells that there are several.</summary>
    public Dictionary<Target, string> Each { get; set; } = [];
    public Dictionary<SkillTiming, string> Timings { get; set; } = [];
    public string[] Skills { get; set; } = [];

    /// <summary>The sentence of every trigger that there is.</summary>
    public Dictionary<string, string> Triggers { get; set; } = [];

    public static Words Read(TableSources sources)
    {
        var words = sources.Whole<Words>("tables/words.json");
        words.Effects = sources.Recipes<EffectWords>("tables/effects.json").ToDictionary(effect => effect.Id);
        return words;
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
    public SkillTiming[] Idle { get; set; } = [];

    /// <summary>It counts no turns, so a status that begins with it would never end.</summary>
    public bool Timeless { get; set; }

    /// <summary>What is written once, or the one of two that fits the value.</summary>
    public JToken? Choose(JToken? oneOrTwo, float value) =>
        oneOrTwo is JArray two ? two[value > Pivot || two.Count == 1 ? 0 : 1] : oneOrTwo;
}
