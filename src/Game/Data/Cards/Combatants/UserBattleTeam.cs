namespace Quillfen.Game.Data;

/// <summary>The player's team in a battle.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class UserBattleTeam
{
    /// <summary>The combatants in the order of their positions; the fifth is the reserve.</summary>
    [JsonProperty("member")]
    public List<UserBattleHero> Member { get; set; } = [];

    [JsonProperty("supportPosition")]
    public int SupportPosition { get; set; }
}
