using Quillfen.Game.Character;

namespace Quillfen.Game.Sales.Bonus;

/// <summary>Every hero qualifies.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class MemberCountBonus : SalesBonusBase
{
    public override bool IsBonusCharacter(UserHeroCard hero) => true;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ElementCountBonus : SalesBonusBase
{
    [JsonProperty("element")] public Element Element { get; set; }

    public override bool IsBonusCharacter(UserHeroCard hero) => hero.Element == Element;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class StockCountBonus : SalesBonusBase
{
    [JsonProperty("stocks")] public List<int> BonusStocks { get; set; } = [];

    public override bool IsBonusCharacter(UserHeroCard hero) => BonusStocks.Contains(hero.StockId);
}

/// <summary>The rank is the left operand of the comparison, the hero's rarity the right.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class RankCountBonus : SalesBonusBase
{
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("operation")] public string Operation { get; set; } = "";

    public override bool IsBonusCharacter(UserHeroCard hero) => Comparison.Holds(Rank, Operation, hero.Rarity);
}
