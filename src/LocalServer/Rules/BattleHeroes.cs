using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Builds the hero data of a battle. The client looks nothing up, so each hero is sent in full, with starting health.
/// </summary>
public sealed class BattleHeroes(PlayerGame game)
{
    /// <summary>A hero below this level fights with its health and attack. 0 for everybody's own.</summary>
    public int LeastLevel { get; init; }

    public List<UserBattleHero> Create(List<ChosenHero> team, List<BoostItemUseSetting> boosts,
        List<QuestBattleConditionSkillBonusGroup>? bonuses = null) =>
        team.ConvertAll(hero => Create(hero, boosts, bonuses ?? []));

    private UserBattleHero Create(ChosenHero chosen, List<BoostItemUseSetting> boosts, List<QuestBattleConditionSkillBonusGroup> bonuses)
    {
        var card = chosen.SupportCard ?? FindOwn(chosen);
        var (weapon, skills) = (card.ParallelWeapon, card.GetPassiveSkills().Concat(FindBonusSkills(card, bonuses)));
        // A combatant has most of what a support card has, under the same keys.
        var hero = DataJson.Convert<UserBattleHero>(DataJson.ToToken(card))!;
        hero.HeroType = card.HeroType;
        hero.Fan = chosen.UseFanValue >= 0 ? Math.Min(chosen.UseFanValue, hero.Fan) : hero.Fan;
        hero.UseSealSkillEffect = chosen.UseSealSkillEffect;
        hero.PassiveSkillIds = [.. skills.Select(skill => skill.SkillId)];
        hero.ParallelWeaponData = new() { AttackUp = weapon.Attack, HpUp = weapon.Hp, DecreaseDamage = weapon.DecreaseDamage };
        hero.ItemEffect = AddBoosts(boosts);
        // Maximum health; with less the hero would start wounded.
        hero.NowHp = hero.HP;
        return hero;
    }

    private SupportHeroCard FindOwn(ChosenHero chosen)
    {
        var hero = game.Inventory.RequireHero(chosen.HeroCardId);
        var sidekick = chosen.SidekickCardId == 0 ? null : game.Inventory.RequireSidekick(chosen.SidekickCardId);
        var relation = sidekick is null ? 1 : game.Growth.GetRelation(hero, sidekick);
        var card = SupportCards.Card(game.Self, PrepareOwn(hero, chosen), sidekick, relation);
        card.EquipmentSkillIds = chosen.EquipmentSkillIds.FindAll(id => id != 0);
        return card;
    }

    /// <summary>The same copy as on the client's team screen, so that it shows the hero as it fights.</summary>
    private UserHeroCard PrepareOwn(UserHeroCard hero, ChosenHero chosen) =>
        chosen.FixedLevel > 0 ? hero.CopyToLevelFix(chosen.FixedLevel, chosen.IsLevelFixed) : hero.WithLeastLevel(LeastLevel);

    /// <summary>A hero gets the skills that a quest grants to it and to its sidekick, own or borrowed.</summary>
    private static IEnumerable<SkillMaster> FindBonusSkills(SupportHeroCard card, List<QuestBattleConditionSkillBonusGroup> bonuses) =>
        QuestBattleConditionSkillBonusGroup.FindSkills(bonuses, card.StockId, card.SideKick?.StockId);

    private static UserBattleHero.BoostItemEffect AddBoosts(List<BoostItemUseSetting> boosts)
    {
        return new()
        {
            AttackUp = Sum(item => item.GetAttackBoostValue()),
            HpUp = Sum(item => item.GetHpBoostValue()),
            DecreaseDamage = Sum(item => item.GetDecreaseDamageValue()),
        };

        int Sum(Func<ItemMaster, int> get) =>
            boosts.Sum(boost => ItemMaster.Find(boost.ItemId) is { } item ? get(item) * boost.UseValue : 0);
    }
}
