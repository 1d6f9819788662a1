/*
 * Turns skill recipes into SkillMaster and SkillEffectMaster rows, and statuses into StatusMaster
 * rows. The constructor loads and adds all statuses, so that skills added later can refer to them
 * by id. Add passes a recipe to Make, which reads the effects into entries, tells their texts and
 * writes the skill's row; Effect and Record write one effect each. Triggers is also open to
 * callers with conditions of their own. Unknown names are reported and mostly replaced by 0 or an
 * empty string, so that the remaining rows still get built.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Data;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of skills, of their effects and of the states that these leave.</summary>
internal sealed class SkillTables
{
    /// <summary>A grade without numbers of its own keeps the name of the one before it.</summary>
    private static readonly string[] GradeNames = ["", "+", "・極"];

    /// <summary>
    /// The chance of a system skill, in percent: beyond whatever lowers the chances of heroes. A figure that waits must not fail at it,
    /// and what the stage sends has those of the first hero.
    /// </summary>
    private const int Certain = 1000;

    private readonly TableSources _sources;
    private readonly TableSet _tables;
    private readonly Words _words;
    private readonly Problems _problems;
    private readonly SkillTexts _texts;
    /// <summary>
    /// Statuses by their written id. Rows refer to them by Number, which Status looks up here.
    /// </summary>
    private readonly Dictionary<string, StatusRecipe> _statuses;
    /// <summary>
    /// Texts by skill tree entry, filled by Make and read by TellEntry. A skill has to be added
    /// with its tree before its entries are told; until then TellEntry returns an empty string.
    /// </summary>
    private readonly Dictionary<int, string> _entryTexts = [];
    /// <summary>
    /// Maps the name of an opening or a deed to its timelines, each with the class settings that
    /// are copied into the skill's row.
    /// </summary>
    private readonly JObject _cutins;

    public SkillTables(TableSources sources, TableSet tables, Words words, Problems problems)
    {
        (_sources, _tables, _words, _problems) = (sources, tables, words, problems);
        // SkillTexts gets this dictionary, so it must be filled before the texts are created.
        _statuses = sources.Numbered(sources.Recipes<StatusRecipe>("tables/statuses.json")).ToDictionary(status => status.Id);
        _texts = new SkillTexts(words, _statuses, problems);
        _cutins = sources.Object("tables/cutins.json");
        foreach (var status in _statuses.Values)
        {
            AddStatus(status);
        }

        // A mark may be a single value or a nested choice, so every value in it is checked. Doing
        // this on loading finds a wrong mark even if no skill uses the effect.
        foreach (var mark in words.Effects.Values.SelectMany(effect => effect.Mark?.SelfAndDescendants().OfType<JValue>() ?? [])
            .Where(mark => !_statuses.ContainsKey($"{mark}")))
        {
            problems.AddSlip(mark, $"there is no status \"{mark}\"");
        }
    }

    /// <summary>
    /// Adds the skill with its effects and returns its id. Effects of a skill tree come with the entry bringing them.
    /// </summary>
    public int Add(JToken written, SkillUse use, params (JObject Effect, int Entry)[] tree) =>
        _sources.Recipe<SkillRecipe>(written) is { } skill ? Add(skill, use, tree) : use.Id;

    /// <summary>
    /// The id comes from the use and not from Make, so a caller can refer to the skill whatever
    /// Make reports.
    /// </summary>
    public int Add(SkillRecipe skill, SkillUse use, params (JObject Effect, int Entry)[] tree)
    {
        _problems.Read(skill.Json, () => Make(skill, use, tree));
        return use.Id;
    }

    private void Make(SkillRecipe skill, SkillUse use, (JObject Effect, int Entry)[] tree)
    {
        // The skill's own effects come first with entry 0, then those of the tree with their
        // entry's number. This order gives each effect its index, from which its id is made.
        var entries = skill.Do.OfType<JObject>().Select(json => (Effect: json, Entry: 0)).Concat(tree)
            .Select(one => EffectEntry.Read(one.Effect, skill, use.Grade, one.Entry, _words, _problems)).ToList();
        // Each tree effect is told by itself. This has to happen before the row is built, since
        // Effect copies TreeText into the entry's conditionDescription.
        foreach (var brought in entries.Where(entry => entry.Tree != 0))
        {
            _entryTexts[brought.Tree] = brought.TreeText = _texts.Tell(skill, [brought]);
        }

        var timing = new JObject { ["timing"] = (int)skill.On };
        if (skill.OnStatus is { } status)
        {
            timing["trigger"] = new JObject { ["statusId"] = Status(status, skill.At) };
        }

        // The suffix stops at the last grade that the recipe has values for: grade 2 of a skill
        // whose last is 1 is still called "+". Skills to equip get no suffix. A description told
        // from the effects leaves out those of the tree, which are told with their entries.
        var row = new JObject
        {
            ["skillId"] = use.Id,
            ["skillName"] = skill.Name + (use.Equip ? "" : GradeNames[Math.Min(use.Grade, Grades.LastOf(skill))]),
            ["useView"] = (int)Grades.Pick(skill.View, use.Grade),
            ["targetFlag"] = (int)skill.To,
            ["resourceName"] = Icon(skill, use),
            ["subResourceName"] = skill.SubIcon == "" ? "" : _tables.Needs(Names.Skill(skill.SubIcon), skill.At),
            ["timingEntity"] = timing,
            ["description"] = skill.Text ?? _texts.Tell(skill, entries.Where(entry => entry.Tree == 0)),
            ["effects"] = new JArray(entries.Select((entry, index) => Effect(entry, use.Id, index))),
            ["cutin"] = new JArray(Cutins(skill, use, entries)),
            ["isEquip"] = use.Equip,
            ["isHeroSkill"] = use.Hero,
        };
        _tables.Add("SkillMaster", use.Id, row, skill.At);
    }

    public int Status(string id, SourcePlace at)
    {
        if (_statuses.TryGetValue(id, out var status))
        {
            return status.Number;
        }

        // Returning 0 after the report lets the row be finished, so one run can show further
        // mistakes as well.
        _problems.Add(at, $"there is no status \"{id}\"");
        return 0;
    }

    /// <summary>What an entry of a skill tree adds.</summary>
    public string TellEntry(int entry) => _entryTexts.GetValueOrDefault(entry, "");

    /// <summary>
    /// An icon beginning with "@" is passed on as it is, without asking for a picture. An empty one
    /// falls back to the tool of the use.
    /// </summary>
    private string Icon(SkillRecipe skill, SkillUse use) =>
        skill.Icon.StartsWith('@')
            ? skill.Icon
            : _tables.Needs(Names.Skill(skill.Icon == "" ? use.Tool : skill.Icon), skill.At);

    /// <summary>The timelines that play when the skill is used by hand or by an opponent.</summary>
    private IEnumerable<JObject> Cutins(SkillRecipe skill, SkillUse use, List<EffectEntry> entries)
    {
        // Skills that act by themselves have a timing other than Active and get no timelines.
        if (skill.On != SkillTiming.Active)
        {
            yield break;
        }

        var element = $"{use.Element}".ToLowerInvariant();
        // The opening's timelines come before those of the deed. A part without an entry in
        // cutins.json adds none.
        foreach (var part in new[] { use.Opening, Deed(use, entries) })
        {
            foreach (var timeline in _cutins[part]?.Children<JProperty>() ?? [])
            {
                yield return new JObject
                {
                    ["name"] = _tables.Needs(timeline.Name.Replace("{element}", element), timeline),
                    ["info"] = new JObject { ["class"] = timeline.Value.DeepClone() },
                };
            }
        }
    }

    /// <summary>What the skill's user is seen doing, by its name in cutins.json.</summary>
    private static string Deed(SkillUse use, List<EffectEntry> entries)
    {
        // Damage decides first: a skill that both hurts and waits counts as an attack, or as
        // "finish" when its opening is "highlight". Without damage, "Wait" gives "wait" and
        // anything else "help".
        var classes = entries.SelectMany(entry => entry.Classes).Select(one => one.Name).ToList();
        if (classes.Exists(name => name.EndsWith("Damage", StringComparison.Ordinal)))
        {
            return use.Opening == "highlight" ? "finish" : "attack";
        }

        return classes.Contains("Wait") ? "wait" : "help";
    }

    /// <summary>The entry of the skill, and the effect row it names.</summary>
    private JObject Effect(EffectEntry entry, int skill, int index)
    {
        // Skill 3002 and index 4 give 30024. The index has one digit, so a skill can have ten
        // effects before its ids meet those of the next skill.
        var id = skill * 10 + index;
        _tables.Add("SkillEffectMaster", id,
            new JObject { ["skillEffectId"] = id, ["skillEffectJson"] = Record(entry) }, entry.At);
        // Entries with the same Roll share a group: Roll 2 gives 102 for each of them. Without a
        // Roll, an entry gets index + 1 and so a group of its own; the added 100 keeps the two
        // kinds apart. Skills up to LastSystemSkillId take the fixed chance in place of the
        // written one.
        var row = new JObject
        {
            ["effectTarget"] = (int)entry.To,
            ["skillEffectId"] = id,
            ["prob"] = skill <= BattleSkill.LastSystemSkillId ? Certain : entry.Chance,
            ["sequenceGroupId"] = entry.Step,
            ["probGroupId"] = entry.Roll > 0 ? 100 + entry.Roll : index + 1,
            ["randomGroupId"] = entry.Pick,
            ["conditionEntityId"] = entry.Tree,
            ["conditionGroupId"] = 0,
            ["conditionPriority"] = 0,
            ["conditionDescription"] = entry.TreeText,
        };
        // When is stored on the skill's entry as an array; While goes into the effect's record
        // instead, as a string.
        if (entry.When is { } when)
        {
            row["triggerJson"] = Triggers(when);
        }

        return row;
    }

    private JObject Record(EffectEntry entry)
    {
        var status = entry.Status is { } id ? Status(id, entry.At) : 0;
        // An effect can be dispelled only if it stays, is not permanent through Always and is not
        // marked as Keeps. Always also sets persistence and lasting beyond death, and counts as a
        // parameter only when the effect is not conditional.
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
            ["effects"] = new JArray(entry.Classes
                .Select(one => new JObject { ["class"] = one.Name, ["parameter"] = Pictured(one, entry.At) })),
            ["filterIds"] = new JArray(Filters(entry).Distinct()),
        };
        // This field holds JSON as text, so the array is serialized without line breaks.
        if (entry.While is { } condition)
        {
            record["trigger"] = Triggers(condition).ToString(Formatting.None);
        }

        // An effect without a status of its own borrows the name and text of the status whose mark
        // it wears, while its statusId stays 0.
        if (entry.Status is null && entry.WornMark is { } worn && _statuses.TryGetValue(worn, out var known))
        {
            (record["isOverrideStatusName"], record["OverrideStatusName"]) = (true, known.Name);
            (record["isOverrideStatusDescription"], record["OverrideStatusDescription"]) = (true, known.Text);
        }

        return record;
    }

    /// <summary>The parameter with the address of the picture or particles that it names.</summary>
    private JObject Pictured(EffectEntry.Class one, SourcePlace at)
    {
        // The parameter names a status here and is overwritten with the address of that status's
        // mark. It is changed in place, so a second pass over the same parameter would take the
        // address for a status id.
        if (one.Parameter["iconFileName"] is { } mark)
        {
            one.Parameter["iconFileName"] = MarkOf((string)mark!, at);
        }

        if (one.Parameter["address"] is { } particles)
        {
            _tables.Needs((string)particles!, at);
        }

        return one.Parameter;
    }

    /// <summary>
    /// Classes without words or without a fitting filter add nothing. Several classes may give the
    /// same filter; Record removes the repeats.
    /// </summary>
    private IEnumerable<int> Filters(EffectEntry entry) =>
        from one in entry.Classes
        let filter = one.Words?.Choose(one.Words.Filter, one.Value)
        where filter is not null
        select (int)SourceJson.As<SkillFilter.SkillFilterEnum>(filter, _problems);

    /// <summary>{"TurnTrigger": 3} as the game reads it. Names of states and elements become numbers.</summary>
    public JArray Triggers(JObject written) => [.. written.Properties().Select(Trigger)];

    private JObject Trigger(JProperty member)
    {
        if (!_words.Triggers.ContainsKey(member.Name))
        {
            _problems.Add(member, $"there is no trigger \"{member.Name}\"");
        }

        // {"TurnTrigger": 3} becomes {"class": "TurnTrigger", "value": 3}. A string as value is
        // taken for a status id and replaced by its number. An object has its members placed
        // beside "class", with Named translating those that need it.
        var trigger = new JObject { ["class"] = member.Name };
        if (member.Value is JObject named)
        {
            foreach (var part in named.Properties())
            {
                var (name, value) = Named(part);
                trigger[name] = value;
            }
        }
        else
        {
            trigger["value"] = member.Value.Type == JTokenType.String ? Status((string)member.Value!, member)
                : (int)member.Value;
        }

        // Triggers with "Number" in their name get a statusId even if none is written; 0 is filled
        // in and a written status is kept.
        if (member.Name.Contains("Number"))
        {
            trigger["statusId"] ??= 0;
        }

        return trigger;
    }

    private (string Name, JToken Value) Named(JProperty part) => part.Name switch
    {
        "status" => ("statusId", Status((string)part.Value!, part)),
        "element" => ("element", (int)SourceJson.As<Element>(part.Value, _problems)),
        _ => (part.Name, part.Value.DeepClone()),
    };

    /// <summary>
    /// The picture is named by Mark or, without one, by the status id itself. An unknown status
    /// gives an empty string and no message from here.
    /// </summary>
    private string MarkOf(string status, SourcePlace at) =>
        _statuses.TryGetValue(status, out var known) ? _tables.Needs(Names.Mark(known.Mark ?? status), at) : "";

    private void AddStatus(StatusRecipe status) => _tables.Add("StatusMaster", status.Number, new JObject
    {
        ["statusId"] = status.Number,
        ["statusName"] = status.Name,
        ["statusType"] = (int)status.Type,
        ["description"] = status.Text,
    }, status.At);
}

internal sealed class StatusRecipe : NumberedRecipe
{
    public string Name { get; set; } = "";
    public StatusType Type { get; set; }
    public string Text { get; set; } = "";
    /// <summary>
    /// Null means that the picture has the same name as the status id; MarkOf makes that choice.
    /// </summary>
    public string? Mark { get; set; }
}
