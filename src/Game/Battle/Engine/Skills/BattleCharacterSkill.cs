using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>One combatant's skills, and their automatic use.</summary>
public sealed class BattleCharacterSkill
{
    /// <summary>The index by which effects disable sidekick skills; all of them share it.</summary>
    public const int SidekickSkillIndex = 3;
    public const int WaitSkillIndex = 4;
    private const int PassiveIndexStart = 5;

    private const int WaitSkillId = 1;

    private static readonly BattleSkill[] None = [];

    // The passive skills, by timing.
    private readonly Dictionary<SkillTiming, BattleSkill[]> _skillsByTiming;

    public BattleCharacterSkill(UserBattleHero hero, BattleCharacter invoker, ISkillRoutine? routine)
    {
        AchievedSkillEntryIds = hero.AchievedSkillEntityIds;
        HeroSkills = Create(hero.HeroSkills, index => index);
        SidekickSkills = Create(hero.SidekickSkills, _ => SidekickSkillIndex);
        EquipmentSkills = Create(hero.EquipmentSkills, index => PassiveIndexStart + index);
        PassiveSkills = Create(hero.PassiveSkills, index => PassiveIndexStart + EquipmentSkills.Count + index);
        Skills = [.. HeroSkills, .. SidekickSkills, .. EquipmentSkills, .. PassiveSkills];
        SkillRoutine = routine;
        _skillsByTiming = Skills.GroupBy(skill => skill.SkillTiming)
            .ToDictionary(group => group.Key, group => group.ToArray());

        List<BattleSkill> Create(IReadOnlyList<SkillMaster?>? skills, Func<int, int> getIndex) =>
        [
            .. (skills ?? [])
                .Select((skill, index) =>
                    skill is null ? null : new BattleSkill(skill, invoker, getIndex(index), AchievedSkillEntryIds))
                .OfType<BattleSkill>(),
        ];
    }

    /// <summary>All skills; the first is the normal attack.</summary>
    public List<BattleSkill> Skills { get; }

    public List<BattleSkill> HeroSkills { get; }

    public List<BattleSkill> SidekickSkills { get; }

    public List<BattleSkill> EquipmentSkills { get; }

    public List<BattleSkill> PassiveSkills { get; }

    public List<int> AchievedSkillEntryIds { get; }

    /// <summary>Null until one is assigned or the combatant first acts automatically.</summary>
    public ISkillRoutine? SkillRoutine { get; private set; }

    public ITargetRoutine? TargetRoutine { get; private set; }

    /// <summary>What the combatant itself has chosen for the action under way; its routine has moved on since.</summary>
    public BattleSkill? Decided { get; private set; }

    /// <summary>The skill on a button of the command area: three of the hero, then those of the sidekick.</summary>
    public BattleSkill? GetSkillFromNumber(int number) => number < SidekickSkillIndex
        ? HeroSkills.ElementAtOrDefault(number)
        : SidekickSkills.ElementAtOrDefault(number - SidekickSkillIndex);

    /// <summary>The action of waiting, which is a skill like any other.</summary>
    public static BattleSkill CreateWaitSkill(BattleCharacter invoker) =>
        new(SkillMaster.Find(WaitSkillId)!, invoker, WaitSkillIndex, null);

    /// <summary>The skill that the routine picks; the normal attack when that one is unusable.</summary>
    public BattleSkill GetRoutineSkill(BattleCharacter invoker)
    {
        SkillRoutine ??= new SimpleAttackRoutine();
        var skill = SkillRoutine.GetSkill(invoker);
        return skill.IsUsable(invoker) ? skill : Skills[0];
    }

    public (BattleSkill Skill, BattleCharacter? Target) GetAutoExecSkill(BattleCharacter invoker)
    {
        var skill = GetRoutineSkill(invoker);
        return (skill, DecideSkillTarget.CreateRandomTarget(invoker, skill, isInAuto: true));
    }

    public void AutoExecActiveSkill(BattleCharacter invoker)
    {
        var skill = Decided = GetRoutineSkill(invoker);
        var target = DecideSkillTarget.CreateRandomTarget(invoker, skill, isInAuto: false);
        SkillRoutine!.Advance(invoker);
        var skills = BattleDataHolder.Instance.SkillInvoker;
        skills.SendBattleCutinMessage(invoker, target, skill);
        skills.ExecSkill(invoker, target, skill, isActive: true);
    }

    public void EndAction() => Decided = null;

    /// <summary>Runs the passives of a timing; each picks its own target.</summary>
    public void ExecPassiveSkill(BattleCharacter invoker, SkillTiming timing, PassiveContext? context)
    {
        foreach (var skill in GetPassiveSkills(timing))
        {
            if (skill.CanExec(timing, context)
                && DecideSkillTarget.CreateRandomTarget(invoker, skill, isInAuto: false) is { } target)
            {
                BattleDataHolder.Instance.SkillInvoker.ExecSkill(invoker, target, skill, isActive: false);
            }
        }
    }

    public void ExecPassiveSkill(
        BattleCharacter invoker, BattleCharacter target, SkillTiming timing, PassiveContext? context)
    {
        foreach (var skill in GetPassiveSkills(timing))
        {
            if (skill.CanExec(timing, context))
            {
                BattleDataHolder.Instance.SkillInvoker.ExecSkill(invoker, target, skill, isActive: false);
            }
        }
    }

    /// <summary>The index in the skill list of the skill that the combatant is using or, before its action, will use.</summary>
    public int GetThisTurnSkillIndex(BattleCharacter character) =>
        Decided is { } skill ? Skills.IndexOf(skill) : GetRoutineSkillIndex(character);

    /// <summary>The index in the skill list of the skill that the routine picks.</summary>
    public int GetRoutineSkillIndex(BattleCharacter character)
    {
        var id = SkillRoutine?.GetSkill(character).SkillId;
        return Math.Max(0, Skills.FindIndex(skill => skill.SkillId == id));
    }

    public int GetRoutineNextTurnSkillIndex(BattleCharacter invoker) => SkillRoutine?.GetNextSkillIndex(invoker) ?? 0;

    public int? RemainingTime() => SkillRoutine?.RemainTurn;

    /// <summary>Adds an equipment's auto-skill rule. Heroes only; a routine of another kind is kept.</summary>
    public void SetEquipSkillRoutine(DecideAutoSkill decider)
    {
        if (SkillRoutine is null)
        {
            SkillRoutine = new EquipSkillRoutine(decider);
        }
        else if (SkillRoutine is EquipSkillRoutine routine)
        {
            routine.Deciders.Add(decider);
        }
    }

    public void SetEquipTargetRoutine(TargetWeightChange change)
    {
        if (TargetRoutine is null)
        {
            TargetRoutine = new EquipTargetRoutine(change);
        }
        else if (TargetRoutine is EquipTargetRoutine routine)
        {
            routine.WeightChanger.Add(change);
        }
    }

    private BattleSkill[] GetPassiveSkills(SkillTiming timing) => _skillsByTiming.GetValueOrDefault(timing, None);
}
