using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of skills, of their effects and of the states that these leave.</summary>
public sealed class SkillTables
{
    static readonly string[] GradeNames = ["", "＋", "・極"];

    readonly Sources sources;
    readonly TableSet tables;
    readonly Words words;
    readonly Problems problems;
    readonly SkillTexts texts;
    readonly Dictionary<string, StatusRecipe> statuses;
    readonly Dictionary<int, string> entryTexts = [];
    readonly JObject cutins;

    public SkillTables(Sources sources, TableSet tables, Words words, Problems problems)
    {
        (this.sources, this.tables, this.words, this.problems) = (sources, tables, words, problems);
        statuses = sources.Recipes<StatusRecipe>("tables/statuses.json").ToDictionary(status => status.Id);
        texts = new SkillTexts(words, statuses, problems);
        cutins = sources.Object("tables/cutins.json");
        foreach (var status in statuses.Values) AddStatus(status);
    }

    /// <summary>
    /// Adds the skill with its effects and returns its id. Effects of a skill tree come with the entry that brings them.
    /// </summary>
    public int Add(JToken written, SkillUse use, params (JObject Effect, int Entry)[] tree) =>
        sources.Recipe<SkillRecipe>("", written) is { } skill ? Add(skill, use, tree) : use.Id;

    public int Add(SkillRecipe skill, SkillUse use, params (JObject Effect, int Entry)[] tree)
    {
        var entries = skill.Do.OfType<JObject>().Select(json => (Effect: json, Entry: 0)).Concat(tree)
            .Select(one => new EffectEntry(one.Effect, skill, use.Grade, words, problems) { Tree = one.Entry }).ToList();
        foreach (var brought in entries.Where(entry => entry.Tree != 0))
            entryTexts[brought.Tree] = brought.TreeText = texts.Tell(skill, [brought]);
        var timing = new JObject { ["timing"] = words.Timing(skill.On, skill.At) };
        if (skill.OnStatus is { } status) timing["trigger"] = new JObject { ["statusId"] = Status(status, skill.At) };
        var row = new JObject
        {
            ["skillId"] = use.Id,
            ["skillName"] = skill.Name + (use.Equip ? "" : GradeNames[use.Grade]),
            ["useView"] = (int)Grades.Pick(skill.View, use.Grade),
            ["targetFlag"] = words.Target(skill.To, skill.At),
            ["resourceName"] = Icon(skill, use),
            ["subResourceName"] = "",
            ["timingEntity"] = timing,
            ["description"] = skill.Text ?? texts.Tell(skill, entries.Where(entry => entry.Tree == 0)),
            ["effects"] = new JArray(entries.Select((entry, index) => Effect(entry, use.Id, index))),
            ["cutin"] = new JArray(Cutins(skill, use, entries)),
            ["isEquip"] = use.Equip,
            ["isHeroSkill"] = use.Hero,
        };
        tables.Add("SkillMaster", use.Id, row, skill.At);
        return use.Id;
    }

    public int Status(string id, Place at)
    {
        if (statuses.TryGetValue(id, out var status)) return status.Number;
        problems.Add(at, $"there is no status \"{id}\"");
        return 0;
    }

    /// <summary>What an entry of a skill tree adds.</summary>
    public string TellEntry(int entry) => entryTexts.GetValueOrDefault(entry, "");

    string Icon(SkillRecipe skill, SkillUse use) =>
        skill.Icon.StartsWith('@') ? skill.Icon : tables.Needs(Names.Skill(skill.Icon == "" ? use.Tool : skill.Icon), skill.At);

    /// <summary>The timelines that play when the skill is used by hand or by an opponent.</summary>
    IEnumerable<JObject> Cutins(SkillRecipe skill, SkillUse use, List<EffectEntry> entries)
    {
        if (skill.On != "Active") yield break;
        var strikes = entries.Any(entry => entry.Classes.Any(one => one.Name.EndsWith("Damage", StringComparison.Ordinal)));
        foreach (var part in new[] { use.Opening, strikes ? "attack" : "help" })
            foreach (var timeline in cutins[part]?.Children<JProperty>() ?? [])
                yield return new JObject
                {
                    ["name"] = tables.Needs(timeline.Name.Replace("{element}", use.Element.ToLowerInvariant()), Place.Of(timeline)),
                    ["info"] = new JObject { ["class"] = timeline.Value.DeepClone() },
                };
    }

    /// <summary>The entry of the skill, and the effect row it names.</summary>
    JObject Effect(EffectEntry entry, int skill, int index)
    {
        var id = skill * 10 + index;
        tables.Add("SkillEffectMaster", id, new JObject { ["skillEffectId"] = id, ["skillEffectJson"] = Record(entry) }, entry.At);
        var row = new JObject
        {
            ["effectTarget"] = words.Target(entry.To, entry.At),
            ["skillEffectId"] = id,
            ["prob"] = entry.Chance,
            ["sequenceGroupId"] = entry.Step,
            ["probGroupId"] = entry.Roll > 0 ? 100 + entry.Roll : index + 1,
            ["randomGroupId"] = entry.Pick,
            ["conditionEntityId"] = entry.Tree,
            ["conditionGroupId"] = 0,
            ["conditionPriority"] = 0,
            ["conditionDescription"] = entry.TreeText,
        };
        if (entry.When is { } when) row["triggerJson"] = Triggers(when);
        return row;
    }

    JObject Record(EffectEntry entry)
    {
        var status = entry.Status is { } id ? Status(id, entry.At) : 0;
        var record = new JObject
        {
            ["statusId"] = status,
            ["isImmediate"] = !entry.Stays,
            ["canDuplicate"] = entry.Stacks,
            ["canDuplicateForce"] = entry.Always,
            ["canDispel"] = entry.Stays && !entry.Always && !entry.Keeps,
            ["persistence"] = entry.Always,
            ["isDisplayPersistenceStatus"] = entry.Always && entry.Shown,
            ["reaminDeath"] = entry.Always,
            ["parameter"] = entry.Always && !entry.Conditional,
            ["turn"] = entry.Turns,
            ["filename"] = entry.Status is { } mark ? MarkOf(mark, entry.At) : "",
            ["description"] = "",
            ["effects"] = new JArray(entry.Classes.Select(one => new JObject { ["class"] = one.Name, ["parameter"] = Pictured(one, entry.At) })),
            ["filterIds"] = new JArray(Filters(entry).Distinct()),
        };
        if (entry.While is { } condition) record["trigger"] = Triggers(condition).ToString(Formatting.None);
        return record;
    }

    /// <summary>The parameter with the address of the picture or particles that it names.</summary>
    JObject Pictured(EffectEntry.Class one, Place at)
    {
        if (one.Parameter["iconFileName"] is { } mark) one.Parameter["iconFileName"] = MarkOf((string)mark!, at);
        if (one.Parameter["address"] is { } particles) tables.Needs((string)particles!, at);
        return one.Parameter;
    }

    IEnumerable<int> Filters(EffectEntry entry) =>
        from one in entry.Classes
        let filter = one.Words?.Choose(one.Words.Filter, one.Value)
        where filter is not null
        select words.Filter(filter, one.Words!.At);

    /// <summary>{"TurnTrigger": 3} as the game reads it. Names of states and elements become numbers.</summary>
    public JArray Triggers(JObject written) => [.. written.Properties().Select(member =>
    {
        var at = Place.Of(member);
        if (words.Trigger(member.Name) is null) problems.Add(at, $"there is no trigger \"{member.Name}\"");
        var trigger = new JObject { ["class"] = member.Name };
        if (member.Value is JObject named)
            foreach (var part in named.Properties())
                trigger[part.Name == "status" ? "statusId" : part.Name] = part.Name switch
                {
                    "status" => Status((string)part.Value!, at),
                    "element" => words.Element((string)part.Value!, at),
                    _ => part.Value.DeepClone(),
                };
        else trigger["value"] = member.Value.Type == JTokenType.String ? Status((string)member.Value!, at) : (int)member.Value;
        if (member.Name.Contains("Number")) trigger["statusId"] ??= 0;
        return trigger;
    })];

    string MarkOf(string status, Place at) =>
        statuses.TryGetValue(status, out var known) ? tables.Needs(Names.Mark(known.Mark ?? status), at) : "";

    void AddStatus(StatusRecipe status) => tables.Add("StatusMaster", status.Number, new JObject
    {
        ["statusId"] = status.Number,
        ["statusName"] = status.Name,
        ["statusType"] = words.StatusType(status.Type, status.At),
        ["description"] = status.Text,
    }, status.At);
}

public sealed class StatusRecipe : Recipe
{
    public int Number { get; set; }
    public string Name { get; set; } = "";
    public string Type { get; set; } = "";
    public string Text { get; set; } = "";
    public string? Mark { get; set; }
}
