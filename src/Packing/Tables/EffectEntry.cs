using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// One effect of a skill as written: names of effects with their value or their keys, the first being the innermost,
/// and lower-case words for everything that all effects have.
/// </summary>
public sealed class EffectEntry
{
    public sealed record Class(string Name, JObject Parameter, EffectWords? Words, float Value);

    private readonly Problems _problems;

    public EffectEntry(JObject json, SkillRecipe skill, int grade, Words words, Problems problems)
    {
        _problems = problems;
        At = Place.Of(json);
        (To, Aim) = (skill.To, skill.PlaceOf("to"));
        Always = skill.On == "Parameter";
        foreach (var member in json.Properties())
        {
            if (char.IsUpper(member.Name[0]))
            {
                Classes.Add(ReadClass(member, grade, words));
            }
            else
            {
                ReadWord(member, grade);
            }
        }

        if (Classes.Count == 0)
        {
            problems.Add(At, "an effect without anything to do");
        }

        if (skill.On is "Death" or "DeathCounter" && To == "Own")
        {
            problems.Add(At, "who has fallen receives nothing");
        }

        if (Classes.Find(one => one.Words?.Idle.Contains(skill.On) == true) is { } idle)
        {
            problems.Add(At, $"{idle.Name} finds nothing to act on at {skill.On}");
        }

        // A hidden trait gets none: a buff of a few turns would replace it, as it replaces any other of its status.
        if (Stays && (!Always || Shown))
        {
            Status ??= Classes.Select(one => one.Words?.Choose(one.Words.Mark, one.Value))
                .LastOrDefault(mark => mark is not null);
        }

        WornMark = Classes.Select(one => (string?)one.Parameter["iconFileName"]).FirstOrDefault(mark => mark is not null);
        if (Stays && !Always && Status is null)
        {
            problems.Add(At, "an effect that stays needs a \"status\"");
        }

        if (Stays && Classes.Count > 1 && Classes.Any(one => one.Words is { Alone: true }))
        {
            problems.Add(At, "this effect must be alone in its status");
        }

        if (Turns > 0 && Classes is [{ Words.Timeless: true } innermost, ..])
        {
            problems.Add(At, $"{innermost.Name} counts no turns, so its \"turns\" would never pass");
        }
    }

    public Place At { get; }
    public List<Class> Classes { get; } = [];
    public string To { get; private set; }

    /// <summary>Where it says whom it reaches.</summary>
    public Place Aim { get; private set; }
    public string? Status { get; private set; }

    /// <summary>The status whose mark the effect shows without being one.</summary>
    public string? WornMark { get; }
    public int Turns { get; private set; }
    public float Chance { get; private set; } = 100;

    /// <summary>For as long as the battle lasts.</summary>
    public bool Always { get; private set; }
    public bool Stays => Turns > 0 || Always;

    /// <summary>Another one of the same state adds to it.</summary>
    public bool Stacks { get; private set; }

    /// <summary>Nothing removes it before its time.</summary>
    public bool Keeps { get; private set; }
    public bool Shown { get; private set; }

    /// <summary>What must hold for the effect to be sent, and for it to work while it is there.</summary>
    public JObject? When { get; private set; }
    public JObject? While { get; private set; }
    public bool Conditional => While is not null;

    /// <summary>Effects of one step hit together, and the same ones by chance.</summary>
    public int Step { get; private set; } = 1;

    /// <summary>Effects of one roll succeed or fail together; of one pick only one acts.</summary>
    public int Roll { get; private set; }
    public int Pick { get; private set; }

    /// <summary>The entry of the skill tree that brings the effect, and how it is told there.</summary>
    public int Tree { get; set; }
    public string TreeText { get; set; } = "";
    public string? Text { get; private set; }

    private void ReadWord(JProperty member, int grade)
    {
        var value = Grades.Pick(member.Value, grade);
        switch (member.Name)
        {
            case "to": (To, Aim) = (As<string>(value) ?? "", Place.Of(member)); break;
            case "status": Status = As<string>(value); break;
            case "turns": Turns = As<int>(value); break;
            case "chance": Chance = As<float>(value); break;
            case "always": Always = As<bool>(value); break;
            case "stacks": Stacks = As<bool>(value); break;
            case "keeps": Keeps = As<bool>(value); break;
            case "shown": Shown = As<bool>(value); break;
            case "when": When = As<JObject>(value); break;
            case "while": While = As<JObject>(value); break;
            case "step": Step = As<int>(value); break;
            case "roll": Roll = As<int>(value); break;
            case "pick": Pick = As<int>(value); break;
            case "text": Text = As<string>(value); break;
            default: _problems.Add(member, $"unknown word \"{member.Name}\""); break;
        }
    }

    private T? As<T>(JToken value) => SourceJson.As<T>(value, _problems);

    private Class ReadClass(JProperty member, int grade, Words words)
    {
        var known = words.Effects.GetValueOrDefault(member.Name);
        if (known is null)
        {
            _problems.Add(member, $"there is no effect \"{member.Name}\"");
        }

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
                _problems.Add(member, $"{member.Name} has no \"{key.Name}\", only {string.Join(", ", known.Keys)}");
            }
        }

        if (parameter["value"] is { Type: JTokenType.String } word)
        {
            _problems.AddSlip(member.Value, $"\"{word}\" is no number");
            parameter["value"] = 0;
        }

        return new Class(member.Name, parameter, known, Strength(parameter));
    }

    /// <summary>The number that says how strong the effect is, at its best where it varies.</summary>
    private static float Strength(JObject parameter) =>
        (parameter["value"] ?? parameter["maxMult"] ?? parameter["mult"]) is
        { Type: JTokenType.Integer or JTokenType.Float } value ? (float)value : 0;
}
