namespace Quillfen.Game.Battle;

/// <summary>What a won battle brings. The server books it when the quest ends, so the player's records don't hold it yet.</summary>
public sealed record BattleEarnings(List<Reward> Rewards, List<Reward> Drops)
{
    public List<Reward> All => [.. Rewards, .. Drops];

    public int PlayerExp => Rewards.Find(reward => reward.Type == ResourceObjectType.PlayerExp)?.GetBonusIncludeValue() ?? 0;

    /// <summary>In the order shown: drops, item rewards, overflow of experience, overflow of relation; extra drops last.</summary>
    public List<Reward> ListItems(IEnumerable<UserBattleHero> heroes)
    {
        var own = heroes.Where(hero => hero.SupportType == CardOwnerType.User).ToList();
        return
        [
            .. Drops
                .Concat(Rewards.Where(reward => reward.Type == ResourceObjectType.Item))
                .Concat(AsItems(ItemIds.CardExp, own.Select(GetExpOverflow)))
                .Concat(AsItems(ItemIds.RelationExp, own.Select(GetRelationOverflow)))
                .OrderBy(reward => reward.IsAddDrop),
        ];
    }

    private static IEnumerable<Reward> AsItems(int itemId, IEnumerable<int> amounts) =>
        amounts.Where(amount => amount > 0).Select(amount => new Reward(ResourceObjectType.Item, itemId, amount));

    private int GetExpOverflow(UserBattleHero hero) =>
        UserHeroCard.FindInAnyRank(hero.CardId) is { } card
            ? HeroCardExpMaster.GetOverflowExp(card, Rewards.TotalOf(ResourceObjectType.CardExp)) : 0;

    private int GetRelationOverflow(UserBattleHero hero) =>
        UserHeroCard.FindInAnyRank(hero.CardId) is { } card && hero.Sidekick is not null
            && UserSidekickCard.FindInAnyRank(hero.Sidekick.CardId) is { } sidekick
            ? SidekickCardExpMaster.GetOverflowExp(card, sidekick, Rewards.TotalOf(ResourceObjectType.RelationExp))
            : 0;
}
