using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The opponents. They are no cards: every fight carries them whole, made here for the fight's level.
/// </summary>
public sealed class Opponents
{
    readonly Dictionary<string, OpponentRecipe> recipes;
    readonly Dictionary<string, (JArray Active, JArray Passive)> known = [];
    readonly TableSet tables;
    readonly Words words;
    readonly Balance balance;
    readonly SkillTables skills;
    readonly Problems problems;

    public Opponents(Sources sources, TableSet tables, Words words, Balance balance, SkillTables skills, Problems problems)
    {
        (this.tables, this.words, this.balance, this.skills, this.problems) = (tables, words, balance, skills, problems);
        recipes = sources.Characters<OpponentRecipe>("tables/opponents").ToDictionary(one => one.Id);
        foreach (var one in recipes.Values)
            known[one.Id] = (Add(one, one.Skills, 1), Add(one, one.Habits, 7));

        JArray Add(OpponentRecipe one, JArray written, int first) => new(written.Select((json, index) =>
            skills.Add(json, new SkillUse(Names.SkillId(one.Stock, first + index, 0)) { Element = one.Element })));
    }

    public IEnumerable<OpponentRecipe> All => recipes.Values;

    public OpponentRecipe? Find(string id, Place at)
    {
        var found = recipes.GetValueOrDefault(id);
        if (found is null) problems.Add(at, $"there is no opponent \"{id}\"");
        return found;
    }

    public int Element(OpponentRecipe one) => words.Element(one.Element, one.At);

    /// <summary>The opponent as a fight brings it.</summary>
    public JObject Combatant(OpponentRecipe one, int level, float strength, bool boss)
    {
        var parameter = balance.Opponent(one, level, strength, boss);
        var resource = Names.Resource(one.Id);
        foreach (var address in new[] { $"icon_{resource}_h01", $"fg_{resource}_h01", $"spine_{resource}_h01" }) tables.Needs(address, one.At);
        return new JObject
        {
            ["heroCardId"] = Names.HeroCard(one.Stock, 1),
            ["characterId"] = one.Stock,
            ["stockId"] = one.Stock,
            ["cardName"] = one.Name,
            ["level"] = level,
            ["element"] = words.Element(one.Element, one.At),
            ["rarity"] = boss ? 5 : 1,
            ["role"] = words.Role(one.Role, one.At),
            ["resourceName"] = resource,
            ["visualType"] = 1,
            ["skinId"] = 0,
            ["skillIds"] = known[one.Id].Active.DeepClone(),
            ["equipmentSkills"] = new JArray(),
            ["passiveSkillIds"] = known[one.Id].Passive.DeepClone(),
            ["parameter"] = parameter,
            ["nowHp"] = parameter["hp"]!.DeepClone(),
            ["fanValue"] = 0,
            ["isBoss"] = boss,
            ["routine"] = new JObject { ["class"] = "StartNode", ["node"] = Choice(one, 0) },
        };
    }

    /// <summary>
    /// Turns the lines of a choice into the game's decision graph: each line asks its condition and hands on to the next.
    /// </summary>
    JObject Choice(OpponentRecipe one, int line)
    {
        if (line >= one.Choice.Count) return new JObject { ["class"] = "ActionNode", ["value"] = 0 };
        if (one.Choice[line] is not JObject asked) return Use((int)one.Choice[line]);
        var node = new JObject { ["value"] = 0, ["trueNode"] = Use((int?)asked["use"] ?? 0), ["falseNode"] = Choice(one, line + 1) };
        foreach (var condition in asked.Properties().Where(part => part.Name != "use")) Ask(node, condition);
        return node;

        JObject Use(int skill)
        {
            if (skill >= one.Skills.Count) problems.Add(one.Choice[line], $"{one.Id} has no skill {skill}");
            return new JObject { ["class"] = "ActionNode", ["value"] = skill };
        }
    }

    void Ask(JObject node, JProperty condition)
    {
        switch (condition.Name)
        {
            case "every":
                (node["class"], node["value"]) = ("ActionTimeConditionNode", (int)condition.Value - 1);
                break;
            case "turn":
                (node["class"], node["turn"], node["value"]) = ("TurnNode", 0, (int)condition.Value);
                break;
            case "everyTurn":
                (node["class"], node["turn"], node["value"]) = ("TurnNode", (int)condition.Value, 0);
                break;
            case "view":
                (node["class"], node["value"]) = ("ViewConditionNode", (int)condition.Value);
                break;
            case "coin":
                node["class"] = "RandomNode";
                break;
            case "when":
                (node["class"], node["trigger"]) = ("TriggerNode", skills.Triggers((JObject)condition.Value).ToString(Formatting.None));
                break;
            default:
                problems.Add(condition, $"an opponent can't ask \"{condition.Name}\"");
                break;
        }
    }
}
