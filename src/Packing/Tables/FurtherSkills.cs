using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The skills that belong to no character: the game's own, and those that heroes learn from notes.</summary>
internal sealed class FurtherSkills(TableSources sources, TableSet tables, References references, SkillTables skills,
    ItemTables items)
{
    public void AddAll()
    {
        foreach (var skill in sources.Numbered(sources.Recipes<SkillRecipe>("tables/skills/system.json")))
        {
            references.Know("skill", skill.Id, skills.Add(skill, new SkillUse(skill.Number)));
        }

        foreach (var skill in sources.Numbered(sources.Recipes<SkillRecipe>("tables/skills/learned.json")))
        {
            references.Know("skill", skill.Id, skills.Add(skill, new SkillUse(Names.LearnedSkillId(skill.Number)) { Equip = true }));
            items.AddNote(skill);
            if (skill.Roguelike > 0)
            {
                AddRoguelike(skill);
            }
        }
    }

    /// <summary>The same skill as the roguelike hands it out: free of cost.</summary>
    private void AddRoguelike(SkillRecipe skill) => tables.Add("UnexploredSkillMaster", Names.LearnedSkillId(skill.Number), new JObject
    {
        ["baseSkillId"] = Names.LearnedSkillId(skill.Number),
        ["shopPoint"] = skill.Roguelike * 10,
        ["rarity"] = skill.Roguelike,
    }, skill.At);
}
