using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Data;

/// <summary>An animation played when a skill is used.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillCutin
{
    private List<EffectTrigger>? _trigger;

    /// <summary>The address of the timeline.</summary>
    [JsonProperty("name")]
    public string CutinFilename { get; set; } = "";

    [JsonProperty("info")]
    public CutinData? Info { get; set; }

    [JsonProperty("triggerJson")]
    public JToken? TriggerJson { get; set; }

    /// <summary>The conditions for the cut-in to play, or null when there are none.</summary>
    public List<EffectTrigger>? Trigger => _trigger ??= TriggerJson.CreateTriggers();
}
