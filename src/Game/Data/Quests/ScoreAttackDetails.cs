namespace Quillfen.Game.Data;

/// <summary>Characters that get a skill bonus in a quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestBattleConditionSkillBonusGroup
{
    /// <summary>The text key of the group's heading.</summary>
    [JsonProperty("description")] public string DescriptionTextKey { get; set; } = "";

    [JsonProperty("characters")]
    public List<QuestBattleConditionSkillBonusCharacter> TargetCharacters { get; set; } = [];

    public bool IsBonusTarget(int stockId, CardType cardType) =>
        TargetCharacters.Exists(character => character.StockId == stockId && character.CardType == cardType);

    /// <summary>What a hero gets for itself and for its sidekick: the same skill twice when both are named.</summary>
    public static IEnumerable<SkillMaster> FindSkills(
        IEnumerable<QuestBattleConditionSkillBonusGroup>? groups, int? heroStockId, int? sidekickStockId) =>
        (groups ?? []).SelectMany(group => group.TargetCharacters)
            .Where(target => target.StockId == (target.CardType == CardType.Hero ? heroStockId : sidekickStockId))
            .Select(target => target.Skill).OfType<SkillMaster>();
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestBattleConditionSkillBonusCharacter
{
    [JsonProperty("stockId")] public int StockId { get; set; }
    [JsonProperty("cardType")] public CardType CardType { get; set; }
    [JsonProperty("skillId")] public int SkillId { get; set; }

    public SkillMaster? Skill => SkillMaster.Find(SkillId);
}

/// <summary>From this score on, the estimation icon is shown.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestScoreThreshold
{
    [JsonProperty("score")] public int Score { get; set; }
    [JsonProperty("iconAddress")] public string EstimationIconAddress { get; set; } = "";
}

/// <summary>One rule by which points are given, as text keys for the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ScoreAttackStandard
{
    [JsonProperty("label")] public string LabelTextKey { get; set; } = "";
    [JsonProperty("description")] public string DescriptionTextKey { get; set; } = "";
}
