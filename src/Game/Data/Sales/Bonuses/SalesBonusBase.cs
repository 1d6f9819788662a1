using Quillfen.Game.Sales.Bonus;

namespace Quillfen.Game.Sales;

/// <summary>A bonus to a sales job's rewards for certain heroes. The server applies it.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(SalesBonusBaseConverter))]
public abstract class SalesBonusBase
{
    protected SalesBonusBase(List<SalesBonusValue> values, bool isDisplay) =>
        (Class, Values, IsDisplay) = (GetType().Name, values, isDisplay);

    /// <summary>One of the names of <see cref="SalesBonusClasses"/>.</summary>
    [JsonProperty("class")] public string Class { get; set; }

    /// <summary>Whether the qualifying heroes are marked.</summary>
    [JsonProperty("isDisplay")] public bool IsDisplay { get; set; }

    [JsonProperty("values")] public List<SalesBonusValue> Values { get; set; }

    public abstract string GetDescription();

    /// <summary>Whether the hero meets the rule, or has a skill that qualifies it for every bonus.</summary>
    public bool IsBonusCharacter(UserHeroCard hero) =>
        MeetsRule(hero) || hero.GetSalesSkillEffects().Exists(effect => effect.IsSalesBonusCheat());

    /// <summary>The number of qualifying heroes; a skill can make one count as several.</summary>
    public int GetNowCount(List<UserHeroCard> heroes) => heroes.Where(IsBonusCharacter)
        .Sum(hero => 1 + hero.GetSalesSkillEffects().Sum(effect => effect.GetIncreaseSalesBonusCount()));

    /// <summary>The number of qualifying heroes, with the rate of the highest threshold reached.</summary>
    public SalesBonusValue GetValue(List<UserHeroCard> heroes)
    {
        var count = GetNowCount(heroes);
        return new SalesBonusValue(count, Values.Where(value => value.Count <= count).MaxBy(value => value.Count)?.UpwardRate ?? 0);
    }

    protected abstract bool MeetsRule(UserHeroCard hero);
}

public enum SalesBonusClasses
{
    MemberCountBonus = 0,
    ElementCountBonus = 1,
    StockCountBonus = 2,
    RankCountBonus = 3,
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
