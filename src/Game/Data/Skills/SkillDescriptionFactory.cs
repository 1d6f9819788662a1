/*
 * Builds skill descriptions from effect timings and supplies Japanese target phrases.
 * `CreateSkillDescription` joins one sentence for each effect in the given order, and subclasses
 * can override how a sentence is made. The phrase methods fall back on one another, from the
 * special cases to the general tables, and the nested summary class groups timings by a shared
 * property.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Data;

/// <summary>
/// The phrases and groupings for describing a skill by its effects. No effect has a sentence of its own, since the tables
/// hold written descriptions, so a composed description is empty.
/// </summary>
public class SkillDescriptionFactory
{
    public const string PercentKey = "SKILL_DESCRIPTION_CREATOR_PERCENT";

    public string CreateSkillDescription(IEnumerable<ISkillEffectTiming> settings)
    {
        // One object serves the whole skill, so a sentence can depend on the one before it; a new
        // one for each call keeps skills apart.
        var before = new BeforeSetting();
        return string.Concat(settings.Select(entry =>
            CreateSkillEffectDescription(entry.GetSkillEffectMaster(), entry.GetProb(), before)));
    }

    public virtual string CreateSkillEffectDescription(ISkillEffectMaster? master, float prob, BeforeSetting setting) => "";

    public virtual string CreatePassiveSkill(ISkillEffectMaster? master, float prob, BeforeSetting setting) => "";

    /// <summary>
    /// The healing arm has to come before the plain `Own` arm, which would otherwise catch it.
    /// `Own` gives "自身の" when healing and "自身に" when not; `isHeal` changes nothing for targets
    /// other than `Own` and `Team`.
    /// </summary>
    public static string TargetName(Target target, bool isHeal) => target switch
    {
        Target.Own or Target.Team when isHeal => TargetHealName(target),
        Target.Own => "自身に",
        Target.TeamRandom => "ランダムな味方に",
        _ => PassiveTargetName(target),
    };

    /// <summary>
    /// Targets without a phrase, `Own` and `TeamRandom` among them, give an empty string;
    /// `TargetName` handles those two first.
    /// </summary>
    public static string PassiveTargetName(Target target) => target switch
    {
        Target.Team => "味方単体に",
        Target.Enemy => "敵単体に",
        Target.TeamAll => "味方全体に",
        Target.EnemyAll => "敵全体に",
        Target.EnemyRandom => "敵全体からランダムに",
        Target.MostDamagedTeamCharacter => "チームで一番HPが減っているヒーローに",
        Target.HighestAtkTeamCharacter => "Atkが最も高い味方単体に",
        Target.TeamAllWithoutOwn => "自身以外の味方全体に",
        _ => "",
    };

    /// <summary>
    /// `Own` is handled here because `PassiveHealName` has no phrase for it and would return an
    /// empty string.
    /// </summary>
    public static string TargetHealName(Target target) => target == Target.Own ? "自身の" : PassiveHealName(target);

    public static string PassiveHealName(Target target) => target switch
    {
        Target.Team => "味方単体の",
        Target.Enemy => "敵単体の",
        Target.TeamAll => "味方全体の",
        Target.EnemyAll => "敵全体の",
        Target.TeamAllWithoutOwn => "自身以外の味方全体の",
        _ => "",
    };

    /// <summary>What the sentence before has said already.</summary>
    public sealed class BeforeSetting
    {
        public Target BeforeTarget { get; set; } = Target.None;
    }

    /// <summary>Groups the effects that one sentence could describe together.</summary>
    public static class SkillEffectTimingSummary
    {
        public static ILookup<Target, ISkillEffectTiming> GetTimingGroup(IEnumerable<ISkillEffectTiming> timings) =>
            timings.ToLookup(timing => timing.GetTarget());

        /// <summary>
        /// Keys are compared as exact floats, so probabilities that differ only by rounding land in
        /// separate groups.
        /// </summary>
        public static ILookup<float, ISkillEffectTiming> GetProbGroup(IEnumerable<ISkillEffectTiming> timings) =>
            timings.ToLookup(timing => timing.GetProb());

        /// <summary>
        /// A timing without an effect gets key 0 and shares that group with effects whose status id
        /// is 0.
        /// </summary>
        public static ILookup<int, ISkillEffectTiming> GetStatusIdGroup(IEnumerable<ISkillEffectTiming> timings) =>
            timings.ToLookup(timing => timing.GetSkillEffectMaster()?.GetStatusId() ?? 0);
    }
}
