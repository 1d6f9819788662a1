namespace Quillfen.Game.Sales;

public static class CharacterRecommendModel
{
    /// <summary>
    /// The heroes that meet most of the job's bonuses, then the sidekicks that raise it most; of equal sidekicks, those that can bring
    /// an extra item. Other ties keep the order given.
    /// </summary>
    public static List<SalesMember> GetRecommendCharacters(
        List<UserHeroCard> usableHero, List<UserSidekickCard> usableSidekick, int salesId, int heroNumber, int sidekickNumber)
    {
        var job = SalesMaster.Find(salesId);
        var heroes = usableHero.OrderByDescending(hero => job?.BonusCount(hero)).Take(heroNumber);
        var sidekicks = usableSidekick.OrderByDescending(sidekick => sidekick.Master?.SalesBonus.GetTotalBonus(salesId))
            .ThenByDescending(sidekick => sidekick.Master?.SalesBonus.HaveItemBonus(salesId)).Take(sidekickNumber);
        return
        [
            .. heroes.Select(hero => SalesMember.CreateHeroMember(hero.CardId)),
            .. sidekicks.Select(sidekick => SalesMember.CreateSidekickMember(sidekick.CardId)),
        ];
    }
}
