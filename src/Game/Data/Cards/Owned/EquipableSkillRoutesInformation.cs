namespace Quillfen.Game.Data;

/// <summary>An equipment skill and how it was learned.</summary>
public class EquipableSkillRoutesInformation
{
    [JsonProperty("skillId")]
    public int SkillId { get; set; }

    [JsonProperty("learnType")]
    public EquipmentSkillLearnType LearnType { get; set; }
}
