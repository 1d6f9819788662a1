namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>Any of some characters, as hero or sidekick.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingStockCard : ExecuteConditionBase
{
    [JsonProperty("stockIds")] public List<int> StockIds { get; set; } = [];

    public override bool CheckPlayable() => StockIds.Exists(id => UserHeroCard.IsGot(id) || UserSidekickCard.IsGot(id));
}

/// <summary>A hero at any stage of its growth.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingHeroCard : ExecuteConditionBase
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    public override bool CheckPlayable() => UserHeroCard.HasCard(HeroCardId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class IsLimitBreakCard : ExecuteConditionBase
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    public override bool CheckPlayable() => UserHeroCard.Find(HeroCardId) is { LimitBreakCount: > 0 };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingSidekickCard : ExecuteConditionBase
{
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }

    public override bool CheckPlayable() => UserSidekickCard.Find(SidekickCardId) is not null;
}
