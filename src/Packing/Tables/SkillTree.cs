using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The skill tree of a hero: entries that each add an effect to one of the skills. A quest opens the tree.
/// </summary>
public sealed class SkillTree(TableSet tables, SkillTables skills, TableSources sources)
{
    private sealed class EntryRecipe : Recipe
    {
        /// <summary>Which of the hero's skills it belongs to, from 1.</summary>
        public int Skill { get; set; }

        /// <summary>The sign on its bulb.</summary>
        public string Icon { get; set; } = "";
        public JObject Do { get; set; } = [];

        /// <summary>The entries before it, by their place in the list from 1.</summary>
        public int[] After { get; set; } = [];
    }

    public sealed record Opened(IEnumerable<int> Skills, JArray Steps);

    /// <summary>Adds the skills of the opened tree and its entries; null when the hero has no tree.</summary>
    public Opened? Add(HeroRecipe hero, int[][] known)
    {
        if (hero.Tree is null)
        {
            return null;
        }

        var entries = hero.Tree.Select(json => sources.Recipe<EntryRecipe>("", json)).OfType<EntryRecipe>().ToList();
        var ids = entries.Select((_, index) => hero.Stock * 1000 + 900 + index + 1).ToList();
        var opened = new List<int>();
        foreach (var (json, place) in hero.Skills.Select((json, place) => (json, place)))
        {
            opened.Add(AddSkill(hero, json, place + 1, entries, ids));
        }

        for (var i = 0; i < entries.Count; i++)
        {
            AddEntry(entries, ids, i, opened[entries[i].Skill - 1]);
        }

        var change = new JObject { ["beforeSkillId"] = known[0][0], ["afterSkillId"] = opened[0] };
        return new Opened(opened, [new JObject
        {
            ["skillUpgrade"] = 1,
            ["questId"] = QuestTables.TreeQuest(hero.Stock),
            ["changeSkills"] = new JArray(change),
        }]);
    }

    /// <summary>The skill in its last grade, with the effects that the entries bring behind its own.</summary>
    private int AddSkill(HeroRecipe hero, JToken json, int place, List<EntryRecipe> entries, List<int> ids)
    {
        var brought = entries.Select((entry, index) => (entry, Id: ids[index])).Where(one => one.entry.Skill == place);
        return skills.Add(json,
            SkillUse.OfHero(hero, place, 2), [.. brought.Select(one => (one.entry.Do, one.Id))]);
    }

    private void AddEntry(List<EntryRecipe> entries, List<int> ids, int index, int skill)
    {
        var entry = entries[index];
        var row = new JObject
        {
            ["skillEntryId"] = ids[index],
            ["skillId"] = skill,
            ["description"] = skills.TellEntry(ids[index]),
            ["iconAddress"] = tables.Needs(Names.Sign(entry.Icon), entry.At),
        };
        if (entry.After.Length > 0)
        {
            row["conditionIds"] = new JArray(entry.After.Select(one => ids[one - 1]));
        }

        var next = entries.Select((one, i) => (one, i)).Where(x => x.one.After.Contains(index + 1))
            .Select(x => ids[x.i]).ToList();
        if (next.Count > 0)
        {
            row["nextEntryIds"] = new JArray(next);
        }

        tables.Add("SkillUpgradeMaster", ids[index], row, entry.At);
    }
}
