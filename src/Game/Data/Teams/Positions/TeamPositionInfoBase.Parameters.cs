using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

// The hero's values with its sidekick, its skills and the quest's boost items. They need a hero in the slot.
public abstract partial class TeamPositionInfoBase
{
    public virtual int GetHp(IEnumerable<BoostItemUseSetting>? boostItem) =>
        CreateModifier().GetModifiedHp(GetHeroCard()!.GetHp(GetSidekickCard(), boostItem));

    public virtual int GetAtk(IEnumerable<BoostItemUseSetting>? boostItem) =>
        CreateModifier().GetModifiedAttack(GetHeroCard()!.GetAtk(GetSidekickCard(), boostItem));

    public virtual int GetView() =>
        CreateModifier().GetModifiedView(GetHeroCard()!.GetView(GetSidekickCard(), useFan: false)) + GetUseFan();

    public virtual int GetAgi() =>
        CreateModifier().GetModifiedAgility(GetHeroCard()!.GetAgility(GetSidekickCard()));

    internal int GetUseFan() => UseFanValue < 0 ? GetHeroCard()?.Fan ?? 0 : UseFanValue;

    internal IEnumerable<ParameterSkillEffect> GetParameterSkillEffects()
    {
        var hero = GetHeroCard();
        var heroTimings = GetTimings(hero?.Skills, hero?.SkillUpgradeStatus.AchievedSkillEntryIds);
        return ParameterCalculator.GetParameterSkillEffects(heroTimings
            .Union(GetTimings(GetSidekickCard()?.Skills, null))
            .Union(GetTimings(GetEquipmentSkills(), null)));
    }

    private static IEnumerable<SkillEffectTiming> GetTimings(IEnumerable<SkillMaster?>? skills, List<int>? achievedEntryIds) =>
        (skills ?? []).OfType<SkillMaster>().SelectMany(skill => skill.GetSkillEffectTiming(achievedEntryIds));

    private ParameterModifier CreateModifier() => ParameterCalculator.CreateModifier(GetParameterSkillEffects());
}
