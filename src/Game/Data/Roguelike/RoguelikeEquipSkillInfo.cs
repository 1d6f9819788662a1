namespace Quillfen.Game.Event.Roguelike;

/// <summary>An equipment skill of a run's hero, as it travels between windows.</summary>
/// <param name="IsNormalSkill">False when the id is that of a support skill.</param>
public sealed record RoguelikeEquipSkillInfo(
    [property: JsonProperty("skillId")] int SkillId, [property: JsonProperty("isNormalSkill")] bool IsNormalSkill);
