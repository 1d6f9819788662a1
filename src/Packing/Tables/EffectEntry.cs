using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>
/// One effect of a skill as written: names of effects with their value or their keys, the first being the innermost,
/// and lower-case words for everything that all effects have.
/// </summary>
internal sealed class EffectEntry : Recipe
{
    public sealed record Class(string Name, JObject Parameter, EffectWords? Words, float Value);

    /// <summary>Whom it reaches: whom the skill is aimed at, unless it says otherwise.</summary>
    public Target To { get; set; }
    public string? Status { get; set; }
    public int Turns { get; set; }
    public float Chance { get; set; } = 100;

    /// <summary>For as long as the battle lasts.</summary>
    public bool Always { get; set; }

    /// <summary>Another one of the same state adds to it.</summary>
    public bool Stacks { get; set; }

    /// <summary>Nothing removes it before its time.</summary>
    public bool Keeps { get; set; }
    public bool Shown { get; set; }

    /// <summary>What must hold for the effect to be sent, and for it to work while it is there.</summary>
    public JObject? When { get; set; }
    public JObject? While { get; set; }

    /// <summary>Effects of one step hit together, and the same ones by chance.</summary>
    public int Step { get; set; } = 1;

    /// <summary>Effects of one roll reach a combatant together or not at all; of one pick only one acts.</summary>
    public int Roll { get; set; }
    public int Pick { get; set; }

    /// <summary>Its description, in place of the one that follows from its classes.</summary>
    public string? Text { get; set; }

    public IReadOnlyList<Class> Classes { get; private set; } = [];
    public bool Stays => Turns > 0 || Always;
    public bool Conditional => While is not null;

    /// <summary>The status whose mark the effect shows without being one.</summary>
    public string? WornMark { get; private set; }

    /// <summary>The entry of the skill tree that brings the effect, and how it is told there.</summary>
    public int Tree { get; private set; }
    [JsonIgnore] public string TreeText { get; set; } = "";

    public static EffectEntry Read(JObject written, SkillRecipe skill, int grade, int tree, Words words, Problems problems)
    {
        var common = (JObject)written.DeepClone();
        var classes = common.Properties().Where(member => char.IsUpper(member.Name[0])).ToList();
        classes.ForEach(member => member.Remove());
        foreach (var member in common.Properties())
        {
            member.Value = Grades.Pick(member.Value, grade);
        }

        common["to"] ??= $"{skill.To}";
        var entry = SourceJson.As<EffectEntry>(common, problems) ?? new EffectEntry();
        (entry.Json, entry.Tree) = (written, tree);
        entry.Classes = [.. classes.Select(member => ReadClass(member, grade, words, problems))];
        entry.Complete(skill);
        foreach (string fault in entry.FindFaults(skill))
        {
            problems.Add(entry.At, fault);
        }

        return entry;
    }

    /// <summary>What follows from the skill and the classes.</summary>
    private void Complete(SkillRecipe skill)
    {
        Always |= skill.On == SkillTiming.Parameter;
        WornMark = Classes.Select(one => (string?)one.Parameter["iconFileName"]).FirstOrDefault(mark => mark is not null);

        // A hidden trait gets none: a buff of a few turns would replace it, as it replaces any other of its status.
        if (Stays && (!Always || Shown))
        {
            Status ??= Classes.Select(one => (string?)one.Words?.Choose(one.Words.Mark, one.Value)).LastOrDefault(mark => mark is not null);
        }
    }

    private IEnumerable<string> FindFaults(SkillRecipe skill)
    {
        if (Classes.Count == 0)
        {
            yield return "an effect without anything to do";
        }

        if (skill.On is SkillTiming.Death or SkillTiming.DeathCounter && To == Target.Own)
        {
            yield return "who has fallen receives nothing";
        }

        if (Classes.FirstOrDefault(one => one.Words?.Idle.Contains(skill.On) == true) is { } idle)
        {
            yield return $"{idle.Name} finds nothing to act on at {skill.On}";
        }

        if (Stays && !Always && Status is null)
        {
            yield return "an effect that stays needs a \"status\"";
        }

        if (Stays && Classes.Count > 1 && Classes.Any(one => one.Words is { Alone: true }))
        {
            yield return "this effect must be alone in its status";
        }

        if (Turns > 0 && Classes is [{ Words.Timeless: true } innermost, ..])
        {
            yield return $"{innermost.Name} counts no turns, so its \"turns\" would never pass";
        }
    }

    private static Class ReadClass(JProperty member, int grade, Words words, Problems problems)
    {
        var known = words.Effects.GetValueOrDefault(member.Name);
        if (EffectClasses.Find(member.Name) is null)
        {
            problems.AddSlip(member, known is null ? $"there is no effect \"{member.Name}\""
                : $"there is no class {member.Name} in {nameof(EffectClasses)}");
        }
        else if (known is null)
        {
            problems.Add(member, $"effects.json doesn't tell what {member.Name} does");
        }

        var parameter = ReadParameter(member, grade, known, problems);
        return new Class(member.Name, parameter, known, Strength(parameter));
    }

    private static JObject ReadParameter(JProperty member, int grade, EffectWords? known, Problems problems)
    {
        var parameter = member.Value switch
        {
            JObject keys => new JObject(keys.Properties()
                .Select(key => new JProperty(key.Name, Grades.Pick(key, grade).DeepClone()))),
            { Type: JTokenType.Boolean } => [],
            _ => new JObject { ["value"] = Grades.Pick(member.Value, grade).DeepClone() },
        };
        foreach (var key in parameter.Properties())
        {
            if (known is not null && !known.Keys.Contains(key.Name))
            {
                problems.Add(member, $"{member.Name} has no \"{key.Name}\", only {string.Join(", ", known.Keys)}");
            }
        }

        if (parameter["value"] is { Type: JTokenType.String } word)
        {
            problems.AddSlip(member.Value, $"\"{word}\" is no number");
            parameter["value"] = 0;
        }

        return parameter;
    }

    /// <summary>The number that says how strong the effect is, at its best where it varies.</summary>
    private static float Strength(JObject parameter) =>
        (parameter["value"] ?? parameter["maxMult"] ?? parameter["mult"]) is
        { Type: JTokenType.Integer or JTokenType.Float } value ? (float)value : 0;
}
