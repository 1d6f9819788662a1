
/*
 * Upgrades heroes and sidekicks in exchange for items: levels, ranks, limit breaks, relations,
 * fans, weapons and skills. Most endpoints read the card, refuse what its state doesn't allow,
 * take the items and then change the card, after which many count a "growth" mission. Fixed costs
 * go through Pay, while items with a variable worth go through Inventory.Use, which turns them
 * into one total. Where a rank changes, CardReferences swaps the card for its successor, and the
 * answer must carry that one.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>Levelling, ranking up and other upgrades of heroes and sidekicks.</summary>
public static class GrowthEndpoints
{
    private const int NormalGrowth = 1;

    [Post("/api/user/card/strengthen")]
    public static void LevelUp(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        // Checked before the items are used, so a hero at the maximum level costs the player
        // nothing.
        if (card.IsMaxLv())
        {
            throw Refusal.NotNow();
        }

        var exp = game.Inventory.Use<CardExpItemEffect>(request.Items(), effect => effect.Exp);
        game.Growth.AddCardExp(card, exp);
        game.Missions.Count("growth", new { of = "level" });
        request.Answer["resultKind"] = NormalGrowth;
        request.Answer["exp"] = exp;
    }

    [Post("/api/user/card/promotion")]
    public static void RankUp(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        // A hero ranks up only from the maximum level and only if a next rank exists, which the
        // pattern keeps in "next".
        if (!card.IsMaxLv() || card.Master!.GetNextRankCard() is not { } next)
        {
            throw Refusal.NotNow();
        }

        // The costs belong to the present rank, so they are read and paid before Replace puts the
        // next one in its place.
        Pay(game, card.Master.RankUpItems);
        var after = new CardReferences(game).Replace(card, next);
        game.Missions.Count("growth", new { of = "rank" });
        // Count adds one more rank-up, while Reach reports the rarity attained.
        game.Missions.Reach("heroRank", next.Rarity);
        request.Answer["afterCard"] = DataJson.ToToken(after);
    }

    [Post("/api/user/card/limit/break")]
    public static void BreakLimit(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        if (!card.IsMaxRarity() || !card.IsMaxLv() || !card.HasNextLimitBreak())
        {
            throw Refusal.NotNow();
        }

        // Paid before the count rises, since the costs are asked of the card as it stands now.
        Pay(game, card.GetLimitBreakItems());
        card.LimitBreakCount++;
        Tell(request, card);
    }

    /// <summary>Raises the relation of a hero and a sidekick.</summary>
    [Post("/api/user/card/cooperation")]
    public static void RaiseRelation(Request request, PlayerGame game)
    {
        var (hero, sidekick) = (ReadHero(request, game), game.Inventory.RequireSidekick(request.Int("sidekickCardId")));
        var items = request.Items();
        // Only the relation item is accepted, and only for a hero and sidekick that can be paired.
        if (items.Exists(item => item.ItemId != ItemIds.RelationExp) || !CardGrowth.CanPair(hero, sidekick))
        {
            throw Refusal.BadInput();
        }

        if (game.Growth.GetRelation(hero, sidekick) >= SidekickCardExpMaster.RankMaxLv(sidekick))
        {
            throw Refusal.NotNow();
        }

        game.Inventory.Spend(items);
        // Each item is worth one point, so stacks of 3 and 2 add 5.
        game.Growth.AddRelationExp(hero, sidekick, items.Sum(item => item.Value));
        game.Missions.Count("growth", new { of = "relation" });
    }

    [Post("/api/user/card/fan")]
    public static void RaiseFans(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        // The base rarity follows from the stock id alone, so ranking up a hero doesn't change
        // which general pieces fit it.
        var rarity = CardMaster.GetBaseRarity(card.StockId);
        // A piece counts if it is made for this hero, or if it has stock id 0 and the hero's base
        // rarity; others add 0.
        var fans = game.Inventory.Use<HeroPieceItemEffect>(request.Items(), effect =>
            effect.StockId == card.StockId || (effect.StockId == 0 && effect.Rarity == rarity) ? effect.AddFan : 0);
        // Surplus is refused, not cut off: a hero 5 fans short of the maximum can take 5 but not
        // 6.
        if (fans > CardMaster.MaxFan - card.Fan)
        {
            throw Refusal.MoreThanNeeded();
        }

        card.Fan += fans;
        Tell(request, card);
        game.Missions.Count("growth", new { of = "fan" });
    }

    /// <summary>Each heart raises a sidekick by one rank.</summary>
    [Post("/api/user/card/sidekick/promotion/item")]
    public static void RankUpSidekick(Request request, PlayerGame game)
    {
        var card = game.Inventory.RequireSidekick(request.Int("sidekickCardId"));
        var hearts = game.Inventory.Use<SidekickHeartItemEffect>(request.Items(), effect =>
            effect.StockId == card.StockId || (effect.StockId == 0 && effect.Rarity == card.Rarity) ? 1 : 0);
        // The ranks that the game expects must equal what the hearts yield, or the two sides would
        // disagree on the new card.
        if (hearts != request.Int("increaseRank"))
        {
            throw Refusal.BadInput();
        }

        // Ranks of a sidekick have consecutive card ids, so card 500 with 2 hearts becomes 502.
        // The remaining ranks are compared first, then the id must exist.
        if (hearts > card.RemainLevelZone || SidekickMaster.Find(card.CardId + hearts) is not { } next)
        {
            throw Refusal.NotNow();
        }

        request.Answer["afterCard"] = DataJson.ToToken(new CardReferences(game).Replace(card, next));
        game.Missions.Count("growth", new { of = "sidekickRank" });
    }

    [Post("/api/user/card/pw/promotion")]
    public static void LevelUpWeapon(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        var weapon = card.ParallelWeapon;
        var exp = game.Inventory.Use<ParallelWeaponExpItemEffect>(request.Items(), effect => effect.Exp);
        // Exactly the experience missing to the highest level is accepted; one point more is
        // refused.
        if (exp > ParallelWeaponExpMaster.GetExpRequireHighestLevel(weapon))
        {
            throw Refusal.MoreThanNeeded();
        }

        weapon.TotalExp += exp;
        // The level is derived from the total experience, so the two must be changed together.
        weapon.Level = ParallelWeaponExpMaster.CalculateLevelCondition(weapon.TotalExp).ReachLevel;
        Tell(request, card);
        game.Missions.Count("growth", new { of = "weapon" });
    }

    /// <summary>Consumes one item to unlock its weapon form.</summary>
    [Post("/api/user/card/pw/form/change")]
    public static void ChangeWeapon(Request request, PlayerGame game)
    {
        var (card, item) = (ReadHero(request, game), ReadSingle(request));
        // Takes the first form that the item offers. An unknown item, one without a form and the
        // form already worn are all refused.
        if (ItemMaster.Find(item)?.GetParallelForm() is not [var form, ..] || form == card.ParallelWeapon.Form)
        {
            throw Refusal.BadInput();
        }

        game.Inventory.Spend(item, 1);
        card.ParallelWeapon.Form = form;
        Tell(request, card);
    }

    [Post("/api/user/card/skill/learn")]
    public static void LearnSkill(Request request, PlayerGame game)
    {
        var (card, item) = (ReadHero(request, game), ReadSingle(request));
        // Only an id above 0 counts as a skill, so an unknown item and one that teaches nothing
        // both end here.
        if (ItemMaster.Find(item)?.GetLearnEquipId() is not (> 0 and var skill))
        {
            throw Refusal.BadInput();
        }

        // A hero with no list of skills yet gives null, which isn't true and so counts as not
        // learned.
        if (game.Player.EquipableSkills.Find(card.StockId)?.Contains(skill) == true)
        {
            throw Refusal.NotNow();
        }

        game.Inventory.Spend(item, 1);
        new EquipableSkillRules(game).Learn(card.StockId, skill, EquipmentSkillLearnType.Item);
    }

    /// <summary>Unlocks a node of the skill tree.</summary>
    [Post("/api/user/card/skill/open")]
    public static void OpenSkillSlot(Request request, PlayerGame game)
    {
        var card = ReadHero(request, game);
        // The number of opened nodes selects the cost of the next one, so it has to be read before
        // OpenedNum goes up.
        var (status, costs) = (card.SkillUpgradeStatus, card.Master!.GetCardSkillUpgradeItem(card.SkillUpgradeStatus.OpenedNum));
        if (status.SkillUpgrade == 0 || costs.Count == 0)
        {
            throw Refusal.NotNow();
        }

        Pay(game, costs);
        // A new node is opened but not yet assigned, so both counters rise by one.
        status.OpenedNum++;
        status.UnusedNum++;
        Tell(request, card);
    }

    /// <summary>Takes the whole list of entries that are to be achieved from now on.</summary>
    [Post("/api/user/card/skill/upgrade")]
    public static void ChangeSkillTree(Request request, PlayerGame game)
    {
        var (card, wanted) = (ReadHero(request, game), request.Ints("achievedSkillEntryIds"));
        game.Growth.ChangeSkillTree(card, wanted);
        Tell(request, card);
    }

    private static UserHeroCard ReadHero(Request request, PlayerGame game) => game.Inventory.RequireHero(request.Int("heroCardId"));

    /// <summary>Exactly one item, with quantity 1.</summary>
    private static int ReadSingle(Request request) => request.Items() is [{ Value: 1 } item] ? item.ItemId : throw Refusal.BadInput();

    /// <summary>
    /// The card is turned into JSON at this moment, so call it only after the last change to the
    /// card.
    /// </summary>
    private static void Tell(Request request, UserHeroCard card) => request.Answer["afterCard"] = DataJson.ToToken(card);

    private static void Pay(PlayerGame game, IEnumerable<CardRankUpItem> costs)
    {
        foreach (var cost in costs)
        {
            game.Inventory.Spend(cost.ItemId, cost.Value);
        }
    }
}
