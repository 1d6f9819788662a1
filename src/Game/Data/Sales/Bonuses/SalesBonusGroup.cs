namespace Quillfen.Game.Sales;

/// <summary>One bonus of a job, prepared for display.</summary>
public sealed class SalesBonusGroup(SalesBonusClasses type, SalesBonusBase bonus)
{
    public SalesBonusClasses BonusType => type;

    public SalesBonusBase Bonus => bonus;

    /// <summary>The thresholds, the lowest first.</summary>
    public List<SalesBonusValue> Values { get; } = [.. bonus.Values.OrderBy(value => value.Count)];

    public int MinCount => Values.FirstOrDefault()?.Count ?? 0;

    /// <summary>Also the number of pips.</summary>
    public int MaxCount => Values.LastOrDefault()?.Count ?? 0;

    /// <summary>Whether the rate changes at exactly this number of heroes.</summary>
    public bool IsThreshold(int count) => Values.Exists(value => value.Count == count);

    public int GetNowCount(List<UserHeroCard> heroes) => bonus.GetNowCount(heroes);

    public SalesBonusValue GetValue(List<UserHeroCard> heroes) => bonus.GetValue(heroes);

    public string GetDescription() => bonus.GetDescription();

    public bool IsDisplayCharacter(UserHeroCard hero) => bonus.IsDisplay && bonus.IsBonusCharacter(hero);

    public string GetIconAddress() => type switch
    {
        SalesBonusClasses.MemberCountBonus => "icon_salesBonus_member",
        SalesBonusClasses.ElementCountBonus => "icon_salesBonus_element",
        SalesBonusClasses.StockCountBonus => "icon_salesBonus_event",
        SalesBonusClasses.RankCountBonus => "icon_salesBonus_rank",
        _ => "",
    };
}
