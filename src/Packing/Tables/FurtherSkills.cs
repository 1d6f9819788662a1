using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The skills that belong to no character: the game's own, and those that heroes learn from notes.</summary>
internal sealed class FurtherSkills(TableSources sources, TableSet tables, References references, SkillTables skills,
    ItemTables items)
{
    public void AddAll()
    {
        foreach (var skill in sources.Recipes<SkillRecipe>("tables/skills/system.json"))
        {
            references.Know("skill", skill.Id, skills.Add(skill, new SkillUse(skill.Number)));
        }

        foreach (var skill in sources.Recipes<SkillRecipe>("tables/skills/learned.json"))
        {
            references.Know("skill", skill.Id, skills.Add(skill, new SkillUse(skill.Number) { Equip = true }));
            items.AddNote(skill);
            if (skill.Expedition > 0)
            {
                AddExpedition(skill);
            }
        }
    }

    /// <summary>The same skill as an expedition hands it out: free of cost.</summary>
    private void AddExpedition(SkillRecipe skill) => tables.Add("UnexploredSkillMaster", skill.Number, new JObject
    {
        ["baseSkillId"] = skill.Number,
        ["shopPoint"] = skill.Expedition * 10,
        ["rarity"] = skill.Expedition,
    }, skill.At);
}
