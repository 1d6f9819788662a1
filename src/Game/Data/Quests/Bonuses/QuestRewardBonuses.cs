/*
 * Describes percentage bonuses on one reward: IsTarget decides whether a character earns it,
 * Raises whether a reward is affected, and GetBonusText shows the size.
 */
using System.Globalization;

namespace Quillfen.Game.Quest.Bonus;

/// <summary>A bonus that increases one reward.</summary>
public abstract class QuestBonusRewardBase : QuestBonusBase
{
    /// <summary>
    /// Taken from the runtime type, so it equals the matching key in QuestBonusJsonConverter;
    /// renaming a class changes the JSON.
    /// </summary>
    [JsonProperty("class")] public string ClassName => GetType().Name;

    /// <summary>The character stock that earns the bonus.</summary>
    [JsonProperty("targetStockId")] public int TargetStockId { get; set; }

    [JsonProperty("type")] public ResourceObjectType ResourceObjectType { get; set; }
    [JsonProperty("objectId")] public int ObjectId { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty("bonusValue")] public int Bonus { get; set; }

    /// <summary>
    /// Both type and id must match, since the id alone doesn't identify a reward.
    /// </summary>
    public bool Raises(Reward reward) => reward.Type == ResourceObjectType && reward.ObjectId == ObjectId;

    /// <summary>
    /// The same for every character: a Bonus of 20 gives "+20%".
    /// </summary>
    public override string GetBonusText(CardType cardType, int objectId) =>
        string.Create(CultureInfo.InvariantCulture, $"+{Bonus}%");
}

/// <summary>
/// Takes precedence over the converter inherited from QuestBonusBase.
/// </summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HeroQuestRewardBonus : QuestBonusRewardBase
{
    public override bool IsTarget(CardType cardType, int objectId) => IsHeroOfStock(cardType, objectId, TargetStockId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class SidekickQuestRewardBonus : QuestBonusRewardBase
{
    public override bool IsTarget(CardType cardType, int objectId) =>
        IsSidekickOfStock(cardType, objectId, TargetStockId);
}
