namespace Quillfen.Game.Sales;

/// <summary>The bonuses of a job as the screens show them.</summary>
public sealed class SalesBonusSummary(IEnumerable<SalesBonusBase?> bonuses)
{
    public List<SalesBonusGroup> Bonuses { get; } =
        [.. bonuses.OfType<SalesBonusBase>().Select(bonus => new SalesBonusGroup(Enum.Parse<SalesBonusClasses>(bonus.Class), bonus))];

    /// <summary>A kind that the job lists twice occurs twice.</summary>
    public List<SalesBonusClasses> GetContainsBonusType() => Bonuses.ConvertAll(group => group.BonusType);

    /// <summary>The first bonus of a kind.</summary>
    public SalesBonusGroup? GetBonus(SalesBonusClasses bonusType) => Bonuses.Find(group => group.BonusType == bonusType);

    public int GetTotalUpwardRate(List<UserHeroCard> heroes) => Bonuses.Sum(group => group.GetValue(heroes).UpwardRate);

    /// <summary>Whether the card grid marks the hero.</summary>
    public bool IsDisplayCharacter(UserHeroCard hero) => Bonuses.Exists(group => group.IsDisplayCharacter(hero));

    /// <summary>One icon for each kind.</summary>
    public List<string> GetIconAddressList() => [.. Bonuses.Select(group => group.GetIconAddress()).Distinct()];
}
