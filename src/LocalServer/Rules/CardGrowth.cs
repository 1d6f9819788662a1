namespace Quillfen.LocalServer.Rules;

/// <summary>Experience of the player, of heroes, and of heroes with their sidekicks.</summary>
public sealed class CardGrowth(PlayerGame game)
{
    /// <summary>False for a hero and the sidekick who is that hero in another shape.</summary>
    public static bool CanPair(UserHeroCard hero, UserSidekickCard sidekick) => hero.CharacterId != sidekick.CharacterId;

    public void AddPlayerExp(int exp)
    {
        var profile = game.Player.Profile.Value;
        profile.UserTotalExp += exp;
        var rank = UserRankMaster.CalculateLevelCondition(profile.UserTotalExp).ReachLevel;
        if (rank <= profile.UserRank)
        {
            return;
        }

        game.Stamina.ReachRank(rank);
        game.Missions.Reach("playerRank", rank);
    }

    /// <summary>Adds experience to a hero. The overflow is refunded as an item.</summary>
    /// <returns>The overflow.</returns>
    public int AddCardExp(UserHeroCard card, int exp)
    {
        var cap = HeroCardExpMaster.Find(HeroCardExpMaster.RankMaxLv(card))?.TotalExp ?? card.TotalExp;
        var total = card.TotalExp + exp;
        card.TotalExp = Math.Max(card.TotalExp, Math.Min(total, cap));
        card.Level = Math.Max(card.Level, HeroCardExpMaster.CalculateLevelCondition(card.TotalExp).ReachLevel);
        game.Inventory.AddItem(ItemIds.CardExp, total - card.TotalExp);
        return total - card.TotalExp;
    }

    /// <summary>Adds seal experience to a hero, up to the highest seal level.</summary>
    /// <returns>What the seal has taken.</returns>
    public int AddSealExp(UserHeroCard card, int exp)
    {
        var taken = Math.Min(exp, SealExpMaster.GetExpRequireHighestLevel(card.SealExp));
        card.SealExp += taken;
        card.SealLevel = SealExpMaster.CalculateLevelCondition(card.SealExp).ReachLevel;
        return taken;
    }

    /// <summary>Adds relation experience to a pair. The overflow is refunded as an item.</summary>
    /// <returns>The overflow.</returns>
    public int AddRelationExp(UserHeroCard hero, UserSidekickCard sidekick, int exp)
    {
        var relation = FindRelation(hero, sidekick);
        var cap = SidekickCardExpMaster.Find(SidekickCardExpMaster.RankMaxLv(sidekick))?.TotalExp ?? relation.TotalExp;
        var total = relation.TotalExp + exp;
        relation.TotalExp = Math.Max(relation.TotalExp, Math.Min(total, cap));
        relation.Favorability = Math.Max(relation.Favorability,
            SidekickCardExpMaster.CalculateLevelCondition(relation.TotalExp).ReachLevel);
        game.Inventory.AddItem(ItemIds.RelationExp, total - relation.TotalExp);
        game.Missions.Reach("relation", relation.Favorability);
        new EquipableSkillRules(game).Teach(sidekick, hero.StockId, relation.Favorability);
        return total - relation.TotalExp;
    }

    /// <summary>A hero's own quest opens its skill tree.</summary>
    public void OpenSkillTree(int questId)
    {
        foreach (var row in CardMaster.GetAllDatas().Values.Where(row => row.SkillUpgradeQuestInfos.Exists(info => info.QuestId == questId)))
        {
            if (game.Player.Heroes.Find(row.CardId) is { IsActive: true } card && card.GetNextSkillUpgradeStep() is { } step
                && step.QuestId == questId)
            {
                card.SkillUpgradeStatus.SkillUpgrade = step.SkillUpgrade;
            }
        }
    }

    /// <summary>Clearing every quest of a certain chapter lets the player work on weapons.</summary>
    public void ReleaseWeapons(int chapterId)
    {
        if (chapterId == game.Content.NewPlayer.WeaponsAfterChapter && !game.Player.Profile.Value.IsParallelWeaponReleased
            && QuestMaster.GetAllValues().TrueForAll(quest => quest.ChapterId != chapterId || game.Quests.HasCleared(quest.QuestId)))
        {
            game.Player.Profile.Value.IsParallelWeaponReleased = true;
        }
    }

    /// <param name="wanted">All entries that are achieved from now on.</param>
    /// <exception cref="Refusal">The tree is closed, an entry lacks the one before it, or too few slots are open.</exception>
    public void ChangeSkillTree(UserHeroCard card, List<int> wanted)
    {
        var status = card.SkillUpgradeStatus;
        var known = card.Skills.SelectMany(skill => SkillUpgradeMaster.FindBySkillId(skill!.SkillId))
            .ToDictionary(entry => entry.SkillEntryId);
        var isSound = status.SkillUpgrade > 0 && wanted.Distinct().Count() == wanted.Count
            && wanted.TrueForAll(id => known.TryGetValue(id, out var entry) && (entry.ConditionIds ?? []).TrueForAll(wanted.Contains));
        if (!isSound)
        {
            throw Refusal.BadInput();
        }

        if (wanted.Count > status.OpenedNum)
        {
            throw Refusal.NotEnough();
        }

        (status.AchievedSkillEntryIds, status.UnusedNum) = (wanted, status.OpenedNum - wanted.Count);
    }

    public int GetRelation(UserHeroCard hero, UserSidekickCard sidekick) => FindRelation(hero, sidekick).Favorability;

    private UserFavorability FindRelation(UserHeroCard hero, UserSidekickCard sidekick) => game.Player.Relations.FindOr(
        UserFavorability.GetKey(hero.StockId, sidekick.StockId),
        new UserFavorability { HeroCardStockId = hero.StockId, SidekickCardStockId = sidekick.StockId });
}
