using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Builds the hero data of a battle. The client looks nothing up, so each hero is sent in full, with starting health.
/// </summary>
public sealed class BattleHeroes(PlayerGame game)
{
    /// <summary>Whoever has not reached this level fights with its health and attack. 0 for everybody's own.</summary>
    public int LeastLevel { get; init; }

    public JArray Create(IEnumerable<ChosenHero> team, List<BoostItemUseSetting> boosts,
        List<QuestBattleConditionSkillBonusGroup>? bonuses = null) =>
        new(team.Select(hero => Create(hero, boosts, bonuses ?? [])));

    private JObject Create(ChosenHero chosen, List<BoostItemUseSetting> boosts, List<QuestBattleConditionSkillBonusGroup> bonuses)
    {
        var hero = chosen.SupportCard is { } support ? (JObject)support.DeepClone() : FindOwn(chosen);
        if (chosen.UseFanValue >= 0)
        {
            hero["fanValue"] = Math.Min(chosen.UseFanValue, (int)hero["fanValue"]!);
        }

        hero["useSealSkillEffect"] = chosen.UseSealSkillEffect;
        if (chosen.SupportCard is null)
        {
            hero["equipmentSkills"] = new JArray(chosen.EquipmentSkillIds.Where(id => id != 0));
        }

        hero["passiveSkillIds"] ??= new JArray(FindPassiveSkills(hero));
        ((JArray)hero["passiveSkillIds"]!).Merge(new JArray(FindBonusSkills(hero, bonuses)));
        hero["parallelWeapon"] = AddWeapon(hero["parallelWeapon"] as JObject);
        hero["boostItemEffect"] = AddBoosts(boosts);
        hero["isBoss"] = false;
        // Maximum health; with less the hero would start wounded.
        hero["nowHp"] = Read(hero).HP;
        return hero;
    }

    private JObject FindOwn(ChosenHero chosen)
    {
        var hero = game.Inventory.RequireHero(chosen.HeroCardId);
        var sidekick = chosen.SidekickCardId == 0 ? null : game.Inventory.RequireSidekick(chosen.SidekickCardId);
        var relation = sidekick is null ? 1 : game.Growth.GetRelation(hero, sidekick);
        return SupportCards.Card(game.Self, PrepareOwn(hero, chosen), sidekick, relation);
    }

    /// <summary>The same copy as on the client's team screen, so that it shows the hero as it fights.</summary>
    private UserHeroCard PrepareOwn(UserHeroCard hero, ChosenHero chosen) =>
        chosen.FixedLevel > 0 ? hero.CopyToLevelFix(chosen.FixedLevel, chosen.IsLevelFixed) : hero.WithLeastLevel(LeastLevel);

    private static IEnumerable<int> FindPassiveSkills(JObject hero)
    {
        var card = new UserHeroCard { CardId = (int?)hero["heroCardId"] ?? 0 };
        if (hero["skillUpgradeStatus"] is JObject status)
        {
            card.SkillUpgradeStatus = DataJson.Convert<SkillUpgradeStatus>(status)!;
        }

        return card.GetPassiveSkills().Select(skill => skill.SkillId);
    }

    /// <summary>A hero gets the skills that a quest grants to it and to its sidekick, own or borrowed.</summary>
    private static IEnumerable<int> FindBonusSkills(JObject hero, List<QuestBattleConditionSkillBonusGroup> bonuses)
    {
        var heroStock = CardMaster.Find((int)hero["heroCardId"]!)?.StockId;
        var sidekickStock = SidekickMaster.Find((int?)(hero["sidekick"] as JObject)?["sidekickCardId"] ?? 0)?.StockId;
        return QuestBattleConditionSkillBonusGroup.FindSkills(bonuses, heroStock, sidekickStock).Select(skill => skill.SkillId);
    }

    private static JToken AddWeapon(JObject? weapon)
    {
        var held = weapon is null ? new UserParallelWeapon() : DataJson.Convert<UserParallelWeapon>(weapon)!;
        return DataJson.ToToken(new FixAdjustmentParameter(held.Attack, held.Hp, held.DecreaseDamage));
    }

    private static JToken AddBoosts(List<BoostItemUseSetting> boosts)
    {
        return DataJson.ToToken(new FixAdjustmentParameter(
            Sum(item => item.GetAttackBoostValue()), Sum(item => item.GetHpBoostValue()), Sum(item => item.GetDecreaseDamageValue())));

        int Sum(Func<ItemMaster, int> get) =>
            boosts.Sum(boost => ItemMaster.Find(boost.ItemId) is { } item ? get(item) * boost.UseValue : 0);
    }

    private static UserBattleHero Read(JObject hero) => DataJson.Convert<UserBattleHero>(hero)!;
}
