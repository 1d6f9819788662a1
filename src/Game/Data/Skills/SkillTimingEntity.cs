/*
 * Decides whether a skill acts on a battle event: the timing must match first, then the values
 * that the event carries.
 */
using Quillfen.Game.Battle;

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

    public bool CanExec(SkillTiming timing, PassiveContext? context = null)
    {
        if (timing != SkillTiming)
        {
            return false;
        }

        if (TriggerJsonObject is null)
        {
            return true;
        }

        // Even an empty trigger object needs a context, because this check comes before the
        // comparison.
        if (context is null)
        {
            return false;
        }

        var values = context.Value.ToJson();
        // Values must agree in type as well, so 1 doesn't match "1". An empty trigger object
        // accepts any context.
        return TriggerJsonObject.Properties().All(trigger => JToken.DeepEquals(trigger.Value, values[trigger.Name]));
    }
}
