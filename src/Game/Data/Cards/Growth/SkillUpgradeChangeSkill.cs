/*
 * Pairs the id of a replaced skill with its successor's; only the ids are serialized, and each
 * skill property looks its row up anew.
 */
namespace Quillfen.Game.Data;

[JsonObject(MemberSerialization.OptIn)]
public class SkillUpgradeChangeSkill
{
    [JsonProperty("beforeSkillId")]
    public int BeforeSkillId { get; set; }

    [JsonProperty("afterSkillId")]
    public int AfterSkillId { get; set; }

    public SkillMaster? BeforeSkill => SkillMaster.Find(BeforeSkillId);

    public SkillMaster? AfterSkill => SkillMaster.Find(AfterSkillId);
}
