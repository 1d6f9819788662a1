/*
 * Reads the opponents' recipes once, registers their skills at construction, and then builds a
 * complete combatant for each request. Combatant joins the values that Balance gives for level and
 * strength, the skill ids kept in _known, and a decision graph made by Choice and Ask. The graph
 * refers to skills by their position in the recipe, not by id. Mistakes in the recipes go to
 * Problems, and building continues.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The opponents. They are no cards: every fight carries them whole, made here for the fight's level.
/// </summary>
internal sealed class Opponents
{
    private readonly Dictionary<string, OpponentRecipe> _recipes;
    /// <summary>
    /// The ids from SkillTables.Add by opponent, filled in the constructor, so that the skills are
    /// added once however many fights use the opponent.
    /// </summary>
    private readonly Dictionary<string, (JArray Active, JArray Passive)> _known = [];
    private readonly TableSet _tables;
    private readonly Balance _balance;
    private readonly SkillTables _skills;
    private readonly Problems _problems;

    public Opponents(TableSources sources, TableSet tables, Balance balance, SkillTables skills,
        Problems problems)
    {
        (_tables, _balance, _skills, _problems) = (tables, balance, skills, problems);
        // Ids must be unique, because ToDictionary throws on a second one.
        _recipes = sources.Characters<OpponentRecipe>("tables/opponents").ToDictionary(one => one.Id);
        foreach (var one in _recipes.Values)
        {
            // Active skills take the places from 1 and passive ones from 7. For stock 12 the first
            // active skill is numbered 1210 and the first passive one 1270. Six active skills fit
            // before their numbers would meet the passive ones.
            _known[one.Id] = (Add(one, one.Skills, 1), Add(one, one.Habits, 7));
        }

        JArray Add(OpponentRecipe one, JArray written, int first) => new(written.Select((json, index) =>
            skills.Add(json, new SkillUse(Names.SkillId(one.Stock, first + index, 0)) { Element = one.Element })));
    }

    public IEnumerable<OpponentRecipe> All => _recipes.Values;

    public OpponentRecipe? Find(string id, SourcePlace at)
    {
        // An unknown id is reported at the place that named it, and callers get null to leave the
        // fighter out.
        var found = _recipes.GetValueOrDefault(id);
        if (found is null)
        {
            _problems.Add(at, $"there is no opponent \"{id}\"");
        }

        return found;
    }

    /// <summary>The opponent as a fight brings it.</summary>
    public JObject Combatant(OpponentRecipe one, int level, float strength, bool boss)
    {
        var parameter = _balance.Opponent(one, level, strength, boss);
        _tables.NeedsFigure(one.Resource, ResourceCardType.Hero, VisualType.Stand, 0, one.At);
        _tables.Needs(ResourceAddressBuilder.GetSpineFilename(one.Resource), one.At);
        // The skill lists are cloned because Json.NET attaches a token without a parent as it is:
        // the kept array would become part of this combatant, and a change to it would show in
        // later fights. "nowHp" starts as a copy of the full "hp" and can be lowered alone.
        var made = new JObject
        {
            ["heroCardId"] = Names.Card(one.Stock, 1),
            ["characterId"] = one.Stock,
            ["stockId"] = one.Stock,
            ["cardName"] = one.Name,
            ["level"] = level,
            ["element"] = (int)one.Element,
            ["rarity"] = boss ? 5 : 1,
            ["role"] = (int)one.Role,
            ["resourceName"] = one.Resource,
            ["visualType"] = (int)VisualType.Stand,
            ["skinId"] = 0,
            ["skillIds"] = _known[one.Id].Active.DeepClone(),
            ["equipmentSkills"] = new JArray(),
            ["passiveSkillIds"] = _known[one.Id].Passive.DeepClone(),
            ["parameter"] = parameter,
            ["nowHp"] = parameter["hp"]!.DeepClone(),
            ["fanValue"] = 0,
            ["isBoss"] = boss,
            ["routine"] = new JObject { ["class"] = "StartNode", ["node"] = Choice(one, 0) },
        };
        if (one.Giant is { } giant)
        {
            made["bossTouchRect"] = giant.TouchRect();
        }

        return made;
    }

    /// <summary>
    /// Turns the lines of a choice into the game's decision graph: each asks its condition and hands on to the next.
    /// </summary>
    private JObject Choice(OpponentRecipe one, int line)
    {
        // Past the last line nothing is left to ask, so the graph ends in an action with value 0,
        // the first skill.
        if (line >= one.Choice.Count)
        {
            return new JObject { ["class"] = "ActionNode", ["value"] = 0 };
        }

        // A bare number is an action without a condition. It ends the chain, so lines after it are
        // never reached.
        if (one.Choice[line] is not JObject asked)
        {
            return Use(one.Choice[line]);
        }

        // With the lines {"turn": 3, "use": 2} and 1, this makes a TurnNode of value 3 whose true
        // side uses skill 2 and whose false side uses skill 1. Without "use", the true side takes
        // skill 0.
        var node = new JObject
        {
            ["value"] = 0,
            ["trueNode"] = Use(asked["use"] ?? 0),
            ["falseNode"] = Choice(one, line + 1)
        };
        // One condition belongs in a line: a second would overwrite the class that the first has
        // set.
        foreach (var condition in asked.Properties().Where(part => part.Name != "use"))
        {
            Ask(node, condition);
        }

        return node;

        JObject Use(JToken written)
        {
            // Counts from 0 in the order of the recipe's skills, which is also the order of
            // "skillIds".
            var skill = SourceJson.As<int>(written, _problems);
            if (skill >= one.Skills.Count)
            {
                _problems.Add(one.Choice[line], $"{one.Id} has no skill {skill}");
            }

            return new JObject { ["class"] = "ActionNode", ["value"] = skill };
        }
    }

    private int Number(JProperty condition) => SourceJson.As<int>(condition.Value, _problems);

    private void Ask(JObject node, JProperty condition)
    {
        switch (condition.Name)
        {
            // The node holds one less than what is written: "every": 3 becomes 2.
            case "every":
                (node["class"], node["value"]) = ("ActionTimeConditionNode", Number(condition) - 1);
                break;
            // "turn" and "everyTurn" share a node class and differ in which field takes the
            // number, with 0 in the other.
            case "turn":
                (node["class"], node["turn"], node["value"]) = ("TurnNode", 0, Number(condition));
                break;
            case "everyTurn":
                (node["class"], node["turn"], node["value"]) = ("TurnNode", Number(condition), 0);
                break;
            case "view":
                (node["class"], node["value"]) = ("ViewConditionNode", Number(condition));
                break;
            // What is written beside "coin" isn't read, and the node keeps its value of 0.
            case "coin":
                node["class"] = "RandomNode";
                break;
            // The triggers go in as JSON text on one line, not as a nested object. The condition's
            // value must be an object, or the cast throws.
            case "when":
                (node["class"], node["trigger"]) =
                    ("TriggerNode", _skills.Triggers((JObject)condition.Value).ToString(Formatting.None));
                break;
            default:
                _problems.Add(condition, $"an opponent can't ask \"{condition.Name}\"");
                break;
        }
    }
}
