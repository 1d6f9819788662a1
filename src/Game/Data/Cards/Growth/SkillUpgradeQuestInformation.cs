namespace Quillfen.Game.Data;

/// <summary>The quest that leads to a skill-upgrade step, and the skills that the step replaces.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillUpgradeQuestInformation
{
    [JsonProperty("skillUpgrade")]
    public int SkillUpgrade { get; set; }

    [JsonProperty("questId")]
    public int QuestId { get; set; }

    [JsonProperty("changeSkills")]
    public List<SkillUpgradeChangeSkill> ChangeSkills { get; set; } = [];
}
