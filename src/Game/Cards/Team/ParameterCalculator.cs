/*
 * Adds a hero's base value and the sidekick's, then lets the parameter skills of both, and the
 * further skills passed in, change the sum. The methods for the four values share one path:
 * CreateModifier collects the effects from GetParameterSkillEffects in a new ParameterModifier,
 * which turns the sum into the result. Nothing is kept between calls, so each call gathers the
 * effects again.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// What a hero brings into battle together with a sidekick and some skills, where no team position of the player tells
/// it.
/// </summary>
public static class ParameterCalculator
{
    /// <summary>
    /// Boosts join the sum before the skills modify it: hero 1000, sidekick 200 and boosts of 100
    /// hand 1300 to GetModifiedHp. A missing sidekick counts 0. The fans in GetView, by contrast,
    /// are added after the modifier.
    /// </summary>
    public static int GetHP(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedHp(
            hero.GetHp() + (sidekick?.GetHp(hero) ?? 0) + SumBoosts(boostItems, item => item.GetHpBoostValue()));

    public static int GetAtk(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedAttack(
            hero.GetAtk() + (sidekick?.GetAtk(hero) ?? 0) + SumBoosts(boostItems, item => item.GetAttackBoostValue()));

    /// <summary>Boost items don't change the agility.</summary>
    public static int GetAgi(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedAgility(
            hero.GetAgility() + (sidekick?.GetAgility(hero) ?? 0));

    /// <param name="fanValue">The fans that count; below 0 all of the hero's.</param>
    public static int GetView(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems, int fanValue) =>
        CreateModifier(hero, sidekick, skills).GetModifiedView(hero.GetView() + (sidekick?.GetView(hero) ?? 0))
        + (fanValue < 0 ? hero.Fan : fanValue);

    /// <summary>Every skill counts once, and with the skill-tree entries that the hero has achieved.</summary>
    public static List<ParameterSkillEffect> GetParameterSkillEffects(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills) =>
        [.. hero.Skills.Concat(sidekick?.Skills ?? []).Concat(skills).OfType<SkillMaster>().Distinct()
            .SelectMany(skill => skill.GetSkillEffectTiming(hero.SkillUpgradeStatus.AchievedSkillEntryIds))
            .Select(timing => timing.GetSkill()?.SkillEffectJSON)
            .Where(effect => effect is { Parameter: true })
            .SelectMany(effect => effect!.Effects)
            .Select(ParameterSkillEffectBaseFactory.CreateParameterSkillEffect)
            .OfType<ParameterSkillEffect>()];

    private static ParameterModifier CreateModifier(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills)
    {
        var modifier = new ParameterModifier();
        // Each effect writes its share into the same modifier, so all of them must have run before
        // a GetModified method is called.
        GetParameterSkillEffects(hero, sidekick, skills).ForEach(effect => effect.GetStatus(modifier));
        return modifier;
    }

    /// <summary>
    /// Multiplies an item's boost by UseValue, so a boost of 30 with a UseValue of 2 adds 60. A
    /// null list, or an id without an item, adds 0.
    /// </summary>
    private static int SumBoosts(IEnumerable<BoostItemUseSetting>? settings, Func<ItemMaster, int> getBoost) =>
        (settings ?? []).Sum(use => ItemMaster.Find(use.ItemId) is { } item ? getBoost(item) * use.UseValue : 0);
}
