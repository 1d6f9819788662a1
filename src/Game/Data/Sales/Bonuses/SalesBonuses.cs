/*
 * Defines the four rules by which heroes qualify for a sales bonus: everybody, an element, a list
 * of characters or a comparison with a rank. Each class supplies only its rule and its
 * description, while SalesBonusBase counts the heroes and picks the rate, calling MeetsRule for
 * each hero. The base stores the class name as the bonus's kind, so a renamed or added class must
 * also be entered in SalesBonusClasses and in the converter's dictionary.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Sales.Bonus;

/// <summary>Every hero qualifies.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class MemberCountBonus(List<SalesBonusValue> values, bool isDisplay) : SalesBonusBase(values, isDisplay)
{
    /// <summary>
    /// Starts without thresholds, for which GetValue gives a rate of 0.
    /// </summary>
    public MemberCountBonus() : this([], false) { }

    public override string GetDescription() => GameText.Get("UI_NUMBER_BONUS");

    protected override bool MeetsRule(UserHeroCard hero) => true;
}

/// <summary>
/// The attribute on each class takes precedence over the family converter declared on the base
/// class, which chooses the class by name.
/// </summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class ElementCountBonus(List<SalesBonusValue> values, bool isDisplay, Element element) : SalesBonusBase(values, isDisplay)
{
    public ElementCountBonus() : this([], false, default) { }

    [JsonProperty("element")] public Element Element { get; set; } = element;

    public override string GetDescription() => GameText.Get("UI_ELEMENT_BONUS", Element.GetElementName());

    /// <summary>
    /// A hero of another element can still count, since the base also accepts heroes with a skill
    /// that qualifies them for every bonus.
    /// </summary>
    protected override bool MeetsRule(UserHeroCard hero) => hero.Element == Element;
}

/// <summary>The heroes of certain characters qualify, whatever their rank.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class StockCountBonus(List<SalesBonusValue> values, bool isDisplay, List<int> stocks, string descriptionKey)
    : SalesBonusBase(values, isDisplay)
{
    public StockCountBonus() : this([], false, [], "") { }

    [JsonProperty("stocks")] public List<int> BonusStocks { get; set; } = stocks;
    [JsonProperty("description")] public string DescriptionKey { get; set; } = descriptionKey;

    public override string GetDescription() => GameText.Get(DescriptionKey);

    /// <summary>
    /// An empty list matches no hero by this rule.
    /// </summary>
    protected override bool MeetsRule(UserHeroCard hero) => BonusStocks.Contains(hero.StockId);
}

/// <summary>The rank is the left operand of the comparison, the hero's rarity the right.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class RankCountBonus(List<SalesBonusValue> values, bool isDisplay, int rank, string operation)
    : SalesBonusBase(values, isDisplay)
{
    public RankCountBonus() : this([], false, 0, "") { }

    [JsonProperty("rank")] public int Rank { get; set; } = rank;
    [JsonProperty("operation")] public string Operation { get; set; } = operation;

    public override string GetDescription() => GameText.Get("UI_RANK_BONUS", GetConditionText());

    /// <summary>
    /// The texts are worded from the hero's side, so they mirror the operator: rank 4 with "&gt;="
    /// means 4 &gt;= rarity and therefore takes the "less" text. An unknown operator gives an empty
    /// condition.
    /// </summary>
    public string GetConditionText() => Operation switch
    {
        "==" => GameText.Get("UI_LIMITED_TO_RANK", Rank),
        ">=" => GameText.Get("UI_RANK_LESS", Rank),
        "<=" => GameText.Get("UI_RANK_HIGHER", Rank),
        ">" => GameText.Get("UI_RANK_LESS_THAN", Rank),
        "<" => GameText.Get("UI_RANK_HIGHER_THAN", Rank),
        _ => "",
    };

    /// <summary>
    /// Keep the order of the operands: rank 4 with "&lt;=" admits rarities 4 and 5 but not 3, and
    /// swapping them would contradict the condition text.
    /// </summary>
    protected override bool MeetsRule(UserHeroCard hero) => Comparison.Holds(Rank, Operation, hero.Rarity);
}
