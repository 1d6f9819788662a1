namespace Quillfen.Game.Battle;

/// <summary>What a won battle brings. The server books it when the quest ends, so the player's records don't hold it yet.</summary>
public sealed record BattleEarnings(List<Reward> Rewards, List<Reward> Drops)
{
    public List<Reward> All => [.. Rewards, .. Drops];

    public int PlayerExp => Rewards.Find(reward => reward.Type == ResourceObjectType.PlayerExp)?.GetBonusIncludeValue() ?? 0;

    /// <summary>
    /// In the order shown: drops, item rewards, overflow of experience, overflow of relation; extra drops last. Like ones are added up.
    /// </summary>
    public List<Reward> ListItems(IEnumerable<UserBattleHero> heroes)
    {
        var own = heroes.Where(hero => hero.SupportType == CardOwnerType.User).ToList();
        return
        [
            .. Drops
                .Concat(Rewards.Where(reward => reward.Type == ResourceObjectType.Item))
                .Concat(AsItems(ItemIds.CardExp, own.Select(GetExpOverflow)))
                .Concat(AsItems(ItemIds.RelationExp, own.Select(GetRelationOverflow)))
                .OrderBy(reward => reward.IsAddDrop)
                .GroupBy(GetLikeness)
                .Select(AddUp),
        ];
    }

    private static IEnumerable<Reward> AsItems(int itemId, IEnumerable<int> amounts) =>
        amounts.Where(amount => amount > 0).Select(amount => new Reward(ResourceObjectType.Item, itemId, amount));

    /// <summary>What an icon tells besides the amount. A card's icon has none, so each card stands for itself.</summary>
    private static object GetLikeness(Reward reward) =>
        reward.Type == ResourceObjectType.Item ? (reward.ObjectId, reward.Bonus, reward.IsAddDrop) : reward;

    // The amounts include their bonus already, each rounded down.
    private static Reward AddUp(IEnumerable<Reward> like)
    {
        var rewards = like.ToList();
        var (first, sum) = (rewards[0], rewards.Sum(reward => reward.GetBonusIncludeValue()));
        return rewards.Count == 1
            ? first
            : new Reward(first.Type, first.ObjectId, 0, first.Bonus, fixAddValue: sum) { IsAddDrop = first.IsAddDrop };
    }

    private int GetExpOverflow(UserBattleHero hero) =>
        UserHeroCard.FindInAnyRank(hero.CardId) is { } card
            ? HeroCardExpMaster.GetOverflowExp(card, Rewards.TotalOf(ResourceObjectType.CardExp)) : 0;

    private int GetRelationOverflow(UserBattleHero hero) =>
        UserHeroCard.FindInAnyRank(hero.CardId) is { } card && hero.Sidekick is not null
            && UserSidekickCard.FindInAnyRank(hero.Sidekick.CardId) is { } sidekick
            ? SidekickCardExpMaster.GetOverflowExp(card, sidekick, Rewards.TotalOf(ResourceObjectType.RelationExp))
            : 0;
}
