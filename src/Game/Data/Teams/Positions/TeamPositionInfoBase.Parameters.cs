using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

// The values with which the hero begins a battle: with its sidekick, its skills and the quest's boost items. They need a hero in the
// slot. "Granted" are the skills that the battle gives it on top (TeamEditStateModel.GetGrantedSkills).
public abstract partial class TeamPositionInfoBase
{
    public virtual int GetHp(IEnumerable<BoostItemUseSetting>? boostItem, IEnumerable<SkillMaster>? granted = null) =>
        CreateModifier(granted).GetModifiedHp(GetFighter().GetHp(GetSidekickCard(), boostItem));

    public virtual int GetAtk(IEnumerable<BoostItemUseSetting>? boostItem, IEnumerable<SkillMaster>? granted = null) =>
        CreateModifier(granted).GetModifiedAttack(GetFighter().GetAtk(GetSidekickCard(), boostItem));

    public virtual int GetView(IEnumerable<SkillMaster>? granted = null) =>
        CreateModifier(granted).GetModifiedView(GetFighter().GetView(GetSidekickCard(), useFan: false)) + GetUseFan();

    public virtual int GetAgi(IEnumerable<SkillMaster>? granted = null) =>
        CreateModifier(granted).GetModifiedAgility(GetFighter().GetAgility(GetSidekickCard()));

    internal int GetUseFan() => UseFanValue < 0 ? GetHeroCard()?.Fan ?? 0 : UseFanValue;

    internal IEnumerable<ParameterSkillEffect> GetParameterSkillEffects()
    {
        var hero = GetHeroCard();
        var heroTimings = GetTimings(hero?.Skills.Concat(hero.GetPassiveSkills()), hero?.SkillUpgradeStatus.AchievedSkillEntryIds);
        return ParameterCalculator.GetParameterSkillEffects(heroTimings
            .Union(GetTimings(GetSidekickCard()?.Skills, null))
            .Union(GetTimings(GetEquipmentSkills(), null)));
    }

    private static IEnumerable<SkillEffectTiming> GetTimings(IEnumerable<SkillMaster?>? skills, List<int>? achievedEntryIds) =>
        (skills ?? []).OfType<SkillMaster>().SelectMany(skill => skill.GetSkillEffectTiming(achievedEntryIds));

    private UserHeroCard GetFighter() => GetHeroCard()!.WithSeal(UseSealSkillEffect);

    /// <summary>A granted skill that the hero has anyway counts twice, as in battle.</summary>
    private ParameterModifier CreateModifier(IEnumerable<SkillMaster>? granted) => ParameterCalculator.CreateModifier(
        GetParameterSkillEffects().Concat(ParameterCalculator.GetParameterSkillEffects(GetTimings(granted, null))));
}
