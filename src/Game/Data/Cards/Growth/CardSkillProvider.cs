namespace Quillfen.Game.Data;

/// <summary>The skills of a hero card at each skill-upgrade step.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class CardSkillProvider
{
    [JsonProperty("activeSkills")]
    public List<SkillEntry> ActiveSkills { get; set; } = [];

    [JsonProperty("passiveSkills")]
    public List<SkillEntry> PassiveSkills { get; set; } = [];

    public List<SkillMaster> GetActiveSkills(UserHeroCard card) => GetSkills(ActiveSkills, card);

    public List<SkillMaster> GetPassiveSkills(UserHeroCard card) => GetSkills(PassiveSkills, card);

    private static List<SkillMaster> GetSkills(List<SkillEntry> entries, UserHeroCard card) =>
        entries.Where(entry => entry.SkillUpgrade == card.SkillUpgradeStatus.SkillUpgrade)
            .OrderBy(entry => entry.LearnNo)
            .Select(entry => entry.SkillId)
            .FindExistingRows(SkillMaster.Find);

    [JsonObject(MemberSerialization.OptIn)]
    public class SkillEntry
    {
        [JsonProperty("skillId")]
        public int SkillId { get; set; }

        /// <summary>The order in which the card learns its skills.</summary>
        [JsonProperty("skillLearnNo")]
        public int LearnNo { get; set; }

        /// <summary>The skill-upgrade step that the skill belongs to.</summary>
        [JsonProperty("skillUpgrade")]
        public int SkillUpgrade { get; set; }
    }
}
