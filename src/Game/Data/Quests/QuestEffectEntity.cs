namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>Something with quest effects that the player can switch on.</summary>
public interface IQuestEffect
{
    List<QuestEffectEntity> GetEffects();
}

/// <summary>A skill that the quest applies to its battles.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class QuestEffectEntity
{
    [JsonProperty("skillId")] public int SkillId { get; set; }

    /// <summary>True for a buff, false for a debuff, from the player's side.</summary>
    [JsonProperty("isBuff")] public bool IsBuff { get; set; }

    public SkillMaster? Skill => SkillMaster.Find(SkillId);
}
