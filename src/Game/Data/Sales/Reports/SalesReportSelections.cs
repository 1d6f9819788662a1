namespace Quillfen.Game.Sales.Report;

/// <summary>Requires all listed cards to be members of the job.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class SelectCard : SalesReportConditionBase
{
    [JsonProperty("cardIds")] public List<int> Ids { get; set; } = [];

    public override bool IsActive(List<UserHeroCard> heroes) =>
        Ids.TrueForAll(id => heroes.Exists(hero => hero.CardId == id));
}

/// <summary>Requires all listed characters to be members of the job.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class SelectStock : SalesReportConditionBase
{
    [JsonProperty("stockIds")] public List<int> Ids { get; set; } = [];

    public override bool IsActive(List<UserHeroCard> heroes) =>
        Ids.TrueForAll(id => heroes.Exists(hero => hero.StockId == id));
}
