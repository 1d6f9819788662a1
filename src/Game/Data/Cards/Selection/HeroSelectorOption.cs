namespace Quillfen.Game.Cards;

/// <summary>How the heroes for one place in a team are shown: in its picker, in detail and with their equipment.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class HeroSelectorOption
{
    /// <summary>The level at which the cards are shown; 0 for their own.</summary>
    [JsonProperty("levelLimit")] public int LevelLimit { get; set; }

    /// <summary>True also raises lower cards to the limit; false only caps the level.</summary>
    [JsonProperty("isLevelLimitFix")] public bool IsLevelLimitFix { get; set; }

    /// <summary>Cards below this level are shown as strong as at it; 0 for none.</summary>
    [JsonProperty("leastLevel")] public int LeastLevel { get; set; }

    /// <summary>False for a position in which the hero's seal is switched off.</summary>
    [JsonProperty("useSeal")] public bool UseSeal { get; set; } = true;

    [JsonProperty("battleConditionSkillBonus")]
    public List<QuestBattleConditionSkillBonusGroup>? BattleConditionSkillBonus { get; set; }

    /// <summary>The card as the picker shows and sorts it, which is how it will fight.</summary>
    public UserHeroCard Limit(UserHeroCard card) =>
        (LevelLimit > 0 ? card.CopyToLevelFix(LevelLimit, IsLevelLimitFix) : card.WithLeastLevel(LeastLevel)).WithSeal(UseSeal);
}
