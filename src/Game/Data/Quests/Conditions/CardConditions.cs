/*
 * Quest requirements about owned characters, each answered from the player's current cards
 * whenever CheckPlayable is called. ExecuteConditions combines the results to decide whether a
 * quest is shown and playable.
 */
namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>Requires any of the listed characters, as hero or sidekick.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingStockCard : ExecuteConditionBase
{
    [JsonProperty("stockIds")] public List<int> StockIds { get; set; } = [];

    /// <summary>
    /// One owned stock is enough, in either role; an empty list is never met.
    /// </summary>
    public override bool CheckPlayable() => StockIds.Exists(id => UserHeroCard.IsGot(id) || UserSidekickCard.IsGot(id));
}

/// <summary>Requires a hero, at any rank.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingHeroCard : ExecuteConditionBase
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    public override bool CheckPlayable() => UserHeroCard.HasCard(HeroCardId);
}

/// <summary>
/// Requires a hero with at least one limit break.
/// </summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class IsLimitBreakCard : ExecuteConditionBase
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    /// <summary>
    /// A hero the player doesn't own gives null, which fails the pattern just as a count of 0 does.
    /// </summary>
    public override bool CheckPlayable() => UserHeroCard.FindInAnyRank(HeroCardId) is { LimitBreakCount: > 0 };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingSidekickCard : ExecuteConditionBase
{
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }

    public override bool CheckPlayable() => UserSidekickCard.HasCard(SidekickCardId);
}
