namespace Quillfen.Game.Character;

/// <summary>When a skill acts.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillTimingEntity
{
    [JsonProperty("timing")]
    public SkillTiming SkillTiming { get; set; }

    /// <summary>The values that the firing event must carry; null accepts every event.</summary>
    [JsonProperty("trigger")]
    public JObject? TriggerJsonObject { get; set; }
}
