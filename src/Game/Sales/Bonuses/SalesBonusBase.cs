using Quillfen.Game.Sales.Bonus;

namespace Quillfen.Game.Sales;

/// <summary>A rise of a job's yield for certain heroes. The server applies it.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(SalesBonusBaseConverter))]
public abstract class SalesBonusBase
{
    [JsonProperty("class")] public virtual string Class { get; set; } = "";

    /// <summary>Whether the heroes that count are marked.</summary>
    [JsonProperty("isDisplay")] public bool IsDisplay { get; set; }

    public abstract bool IsBonusCharacter(UserHeroCard hero);
}

public sealed class SalesBonusBaseConverter() : FamilyConverter<SalesBonusBase>(Classes)
{
    static readonly Dictionary<string, Type> Classes = new()
    {
        ["MemberCountBonus"] = typeof(MemberCountBonus),
        ["ElementCountBonus"] = typeof(ElementCountBonus),
        ["StockCountBonus"] = typeof(StockCountBonus),
        ["RankCountBonus"] = typeof(RankCountBonus),
    };
}

/// <summary>The bonuses of a job as the screens show them.</summary>
public sealed class SalesBonusSummary(IEnumerable<SalesBonusBase?> bonuses)
{
    public List<SalesBonusBase> Bonuses { get; } = [.. bonuses.OfType<SalesBonusBase>()];
}
