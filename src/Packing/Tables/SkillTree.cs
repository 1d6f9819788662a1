using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The skill tree of a hero: entries that each add an effect to one of the skills. A quest opens the tree.
/// </summary>
internal sealed class SkillTree(TableSet tables, SkillTables skills, TableSources sources, Problems problems)
{
    private sealed class EntryRecipe : NumberedRecipe
    {
        /// <summary>Which of the hero's skills it belongs to, from 1.</summary>
        public int Skill { get; set; }

        /// <summary>The sign on its bulb.</summary>
        public string Icon { get; set; } = "";
        public JObject Do { get; set; } = [];

        /// <summary>The numbers of the entries before it.</summary>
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

        var entries = sources.Numbered<EntryRecipe>(hero.Tree);
        foreach (var lost in entries.Where(entry => entry.Skill < 1 || entry.Skill > hero.Skills.Count).ToList())
        {
            problems.AddSlip(lost.PlaceOf("skill"), $"{hero.Name} has no skill {lost.Skill}");
            entries.Remove(lost);
        }

        var opened = hero.Skills.Select((json, place) => AddSkill(hero, json, place + 1, entries)).ToList();
        foreach (var entry in entries)
        {
            AddEntry(hero, entry, entries, opened[entry.Skill - 1]);
        }

        var change = new JObject { ["beforeSkillId"] = known[0][0], ["afterSkillId"] = opened[0] };
        return new Opened(opened, [new JObject
        {
            ["skillUpgrade"] = 1,
            ["questId"] = QuestTables.TreeQuest(hero.Stock),
            ["changeSkills"] = new JArray(change),
        }]);
    }

    private static int Id(HeroRecipe hero, int number) => hero.Stock * 1000 + 900 + number;

    /// <summary>The skill in its last grade, with the effects that the entries bring behind its own.</summary>
    private int AddSkill(HeroRecipe hero, JToken json, int place, List<EntryRecipe> entries) => skills.Add(json,
        SkillUse.OfHero(hero, place, 2),
        [.. entries.Where(entry => entry.Skill == place).Select(entry => (entry.Do, Id(hero, entry.Number)))]);

    private void AddEntry(HeroRecipe hero, EntryRecipe entry, List<EntryRecipe> entries, int skill)
    {
        var id = Id(hero, entry.Number);
        var row = new JObject
        {
            ["skillEntryId"] = id,
            ["skillId"] = skill,
            ["description"] = skills.TellEntry(id),
            ["iconAddress"] = tables.Needs(Names.Sign(entry.Icon), entry.At),
        };
        if (entry.After.Length > 0)
        {
            row["conditionIds"] = new JArray(entry.After.Select(number => Id(hero, number)));
        }

        var next = entries.Where(one => one.After.Contains(entry.Number)).Select(one => Id(hero, one.Number)).ToList();
        if (next.Count > 0)
        {
            row["nextEntryIds"] = new JArray(next);
        }

        tables.Add("SkillUpgradeMaster", id, row, entry.At);
    }
}
