using Quillfen.Game.Sales.Bonus;

namespace Quillfen.Game.Sales;

/// <summary>A bonus to a sales job's rewards for certain heroes. The server applies it.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(SalesBonusBaseConverter))]
public abstract class SalesBonusBase
{
    [JsonProperty("class")] public virtual string Class { get; set; } = "";

    /// <summary>Whether the qualifying heroes are marked.</summary>
    [JsonProperty("isDisplay")] public bool IsDisplay { get; set; }

    [JsonProperty("values")] public virtual List<SalesBonusValue> Values { get; set; } = [];

    public abstract bool IsBonusCharacter(UserHeroCard hero);

    /// <summary>The number of qualifying heroes.</summary>
    public int GetNowCount(List<UserHeroCard> heroes) => heroes.Count(IsBonusCharacter);

    /// <summary>The number of qualifying heroes, with the rate of the highest threshold reached.</summary>
    public SalesBonusValue GetValue(List<UserHeroCard> heroes)
    {
        var count = GetNowCount(heroes);
        return new SalesBonusValue(count, Values.Where(value => value.Count <= count).MaxBy(value => value.Count)?.UpwardRate ?? 0);
    }
}

/// <param name="Count">The minimum number of qualifying heroes.</param>
/// <param name="UpwardRate">In percent.</param>
public sealed record SalesBonusValue([property: JsonProperty("count")] int Count, [property: JsonProperty("upwardRate")] int UpwardRate);

public sealed class SalesBonusBaseConverter() : FamilyConverter<SalesBonusBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["MemberCountBonus"] = typeof(MemberCountBonus),
        ["ElementCountBonus"] = typeof(ElementCountBonus),
        ["StockCountBonus"] = typeof(StockCountBonus),
        ["RankCountBonus"] = typeof(RankCountBonus),
    };
}
