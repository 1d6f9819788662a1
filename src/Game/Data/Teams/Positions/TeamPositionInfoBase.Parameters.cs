using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.Data;

// The hero's values with its sidekick, its skills and the quest's boost items. They need a hero in the slot.
public abstract partial class TeamPositionInfoBase
{
    public virtual int GetHp(IEnumerable<BoostItemUseSetting>? boostItem)
    {
        var hero = GetHeroCard()!;
        var sum = hero.GetHp() + (GetSidekickCard()?.GetHp(hero) ?? 0);
        return CreateModifier().GetModifiedHp(sum + SumBoosts(boostItem, item => item.GetHpBoostValue()));
    }

    public virtual int GetAtk(IEnumerable<BoostItemUseSetting>? boostItem)
    {
        var hero = GetHeroCard()!;
        var sum = hero.GetAtk() + (GetSidekickCard()?.GetAtk(hero) ?? 0);
        return CreateModifier().GetModifiedAttack(sum + SumBoosts(boostItem, item => item.GetAttackBoostValue()));
    }

    public virtual int GetView()
    {
        var hero = GetHeroCard()!;
        var sum = hero.GetView() + (GetSidekickCard()?.GetView(hero) ?? 0);
        return CreateModifier().GetModifiedView(sum) + GetUseFan();
    }

    public virtual int GetAgi()
    {
        var hero = GetHeroCard()!;
        var sum = hero.GetAgility() + (GetSidekickCard()?.GetAgility(hero) ?? 0);
        return CreateModifier().GetModifiedAgility(sum);
    }

    internal int GetUseFan() => UseFanValue < 0 ? GetHeroCard()?.Fan ?? 0 : UseFanValue;

    internal IEnumerable<ParameterSkillEffect> GetParameterSkillEffects()
    {
        var hero = GetHeroCard();
        var heroTimings = GetTimings(hero?.Skills, hero?.SkillUpgradeStatus.AchievedSkillEntryIds);
        return heroTimings
            .Union(GetTimings(GetSidekickCard()?.Skills, null))
            .Union(GetTimings(GetEquipmentSkills(), null))
            .Select(timing => timing.GetSkill()?.SkillEffectJSON)
            .Where(effect => effect is { Parameter: true })
            .SelectMany(effect => effect!.Effects)
            .Select(ParameterSkillEffectBaseFactory.CreateParameterSkillEffect)
            .OfType<ParameterSkillEffect>();
    }

    private static IEnumerable<SkillEffectTiming> GetTimings(IEnumerable<SkillMaster?>? skills, List<int>? achievedEntryIds) =>
        (skills ?? []).OfType<SkillMaster>().SelectMany(skill => skill.GetSkillEffectTiming(achievedEntryIds));

    private ParameterModifier CreateModifier()
    {
        var modifier = new ParameterModifier();
        foreach (var effect in GetParameterSkillEffects())
        {
            effect.GetStatus(modifier);
        }

        return modifier;
    }

    private static int SumBoosts(IEnumerable<BoostItemUseSetting>? settings, Func<ItemMaster, int> getBoost) =>
        (settings ?? []).Sum(use => ItemMaster.Find(use.ItemId) is { } item ? getBoost(item) * use.UseValue : 0);
}
