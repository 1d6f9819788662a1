namespace Quillfen.Game.TeamEdit;

/// <summary>How a sidekick picker shows its cards.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SidekickSelectorOption
{
    [JsonProperty("battleConditionSkillBonus")]
    public List<QuestBattleConditionSkillBonusGroup>? BattleConditionSkillBonus { get; set; }
}
