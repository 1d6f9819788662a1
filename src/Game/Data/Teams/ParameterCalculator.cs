using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// Computes a hero's battle stats with a given sidekick and skills, for heroes that are not in one of the player's
/// team positions.
/// </summary>
public static class ParameterCalculator
{
    public static int GetHP(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedHp(hero.GetHp(sidekick, boostItems));

    public static int GetAtk(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedAttack(hero.GetAtk(sidekick, boostItems));

    /// <summary>Boost items don't change the agility.</summary>
    public static int GetAgi(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems) =>
        CreateModifier(hero, sidekick, skills).GetModifiedAgility(hero.GetAgility(sidekick));

    /// <param name="fanValue">The fan value to use; negative for the hero's own.</param>
    public static int GetView(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills,
        IEnumerable<BoostItemUseSetting>? boostItems, int fanValue) =>
        CreateModifier(hero, sidekick, skills).GetModifiedView(hero.GetView(sidekick, useFan: false))
        + (fanValue < 0 ? hero.Fan : fanValue);

    /// <summary>
    /// Every skill counts once, and with the skill-tree entries that the hero has achieved. What a quest grants counts on top.
    /// </summary>
    public static List<ParameterSkillEffect> GetParameterSkillEffects(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills) =>
        [.. GetParameterSkillEffects(
            hero.Skills.Concat(hero.GetPassiveSkills()).Concat(sidekick?.Skills ?? []).Concat(skills).OfType<SkillMaster>().Distinct()
                .Concat((hero as SupportHeroCard)?.GrantedSkills ?? [])
                .SelectMany(skill => skill.GetSkillEffectTiming(hero.SkillUpgradeStatus.AchievedSkillEntryIds)))];

    /// <summary>Those of a hero's effects that change its parameters outside battle too.</summary>
    internal static IEnumerable<ParameterSkillEffect> GetParameterSkillEffects(IEnumerable<SkillEffectTiming> timings) =>
        timings.Select(timing => timing.GetSkill()?.SkillEffectJSON)
            .Where(effect => effect is { Parameter: true })
            .SelectMany(effect => effect!.Effects)
            .Select(ParameterSkillEffectBaseFactory.CreateParameterSkillEffect)
            .OfType<ParameterSkillEffect>();

    internal static ParameterModifier CreateModifier(IEnumerable<ParameterSkillEffect> effects)
    {
        var modifier = new ParameterModifier();
        foreach (var effect in effects)
        {
            effect.GetStatus(modifier);
        }

        return modifier;
    }

    private static ParameterModifier CreateModifier(
        UserHeroCard hero, UserSidekickCard? sidekick, IEnumerable<SkillMaster?> skills) =>
        CreateModifier(GetParameterSkillEffects(hero, sidekick, skills));
}
