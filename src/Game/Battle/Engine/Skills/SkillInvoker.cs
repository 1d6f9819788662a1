using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// Executes a skill: pays its cost, adds its gains, and sends its effects to their targets.
/// </summary>
public sealed partial class SkillInvoker(BattleDataHolder battle)
{
    // Guards against endless recursion: a passive can be triggered by its own effect.
    private const int MaxNestedUses = 50;

    private int _nestedUses;
    private bool _isCutOff;

    /// <summary>
    /// Executes the skill at once, except that an active skill's effects are applied with its hits.
    /// </summary>
    public void ExecSkill(BattleCharacter invoker, BattleCharacter? target, BattleSkill skill, bool isActive)
    {
        if (!CanNest(skill))
        {
            return;
        }

        _nestedUses++;
        try
        {
            Begin(skill, isActive);
            SendUseView(skill, invoker);
            if (skill is { IsActive: true, IsCharacterSkill: true })
            {
                battle.Send(new ViewMessage(invoker, invoker.Data.GetModifiedView(), IsViewUpSkill: false, Use: false));
                battle.Send(new ComboMessage(invoker, 1, FromSkill: false));
                battle.Send(new ActiveSkillExecMessage(invoker));
            }

            SendSkillMessage(invoker, target, skill, isActive);
        }
        finally
        {
            if (--_nestedUses == 0)
            {
                _isCutOff = false;
            }
        }
    }

    /// <summary>Sends the skill's effects that remain after the random draws.</summary>
    private void SendSkillMessage(BattleCharacter invoker, BattleCharacter? target, BattleSkill skill, bool isActive)
    {
        var chosen = new ChosenTargets();
        var rolls = new SkillRolls();
        foreach (var entity in DrawRandomGroups(skill, invoker, target))
        {
            if (!entity.CheckTrigger(invoker, target))
            {
                continue;
            }

            var effect = entity.SkillEffectBase;
            var targets = ChooseTargets(invoker, target, skill, effect, chosen);
            if (targets.Count == 0)
            {
                continue;
            }

            Aggregate(ref effect, ref targets);
            chosen.Add(effect.Definition, targets);
            battle.Send(new SkillMessage(targets, effect, invoker, skill, isActive, rolls));
        }
    }

    // Once the limit is hit, the rest of this use may not nest either: side branches would double with every level.
    private bool CanNest(BattleSkill skill)
    {
        if (_isCutOff)
        {
            return false;
        }

        if (_nestedUses < MaxNestedUses)
        {
            return true;
        }

        Log.Error("Skill {0} keeps answering itself and was cut off", skill.SkillId);
        _isCutOff = true;
        return false;
    }

    private void Begin(BattleSkill skill, bool isActive)
    {
        foreach (var character in battle.GetAllCharacter())
        {
            character.Data.ResetEffectInternalTurn();
            if (!isActive)
            {
                continue;
            }

            character.Data.ResetTempDamage();
            character.ResetBeforeSkillEmittedFlag();
        }

        if (!isActive)
        {
            return;
        }

        battle.NowExecutingActiveSkill = skill;
        Messenger.Publish(TargetMessage.Empty);
    }

    /// <summary>Pays the cost. Any shortfall in the gauge comes from the combatant's stocked View.</summary>
    private void SendUseView(BattleSkill skill, BattleCharacter invoker)
    {
        var cost = skill.GetModifiedNeedView(invoker);
        if (battle.GetNowView() < cost && invoker.Data.GetStockView() > 0)
        {
            invoker.Data.ExecStatusEffect(EffectTiming.UseStockView);
            battle.ExecGetView();
        }

        battle.Send(new ViewMessage(invoker, cost, IsViewUpSkill: false, Use: true));
    }

    /// <summary>Picks one effect per random group, among those whose triggers hold.</summary>
    private static IEnumerable<SkillEffectEntity> DrawRandomGroups(
        BattleSkill skill, BattleCharacter invoker, BattleCharacter? target)
    {
        if (!skill.HasRandomGroups)
        {
            return skill.Effects;
        }

        var drawn = skill.Effects
            .Where(entity => GetRandomGroup(entity) != 0 && entity.CheckTrigger(invoker, target))
            .GroupBy(GetRandomGroup)
            .Select(group => BattleChance.GetRandom(group.ToArray()))
            .ToHashSet();
        return skill.Effects.Where(entity => GetRandomGroup(entity) == 0 || drawn.Contains(entity));
    }

    private static int GetRandomGroup(SkillEffectEntity entity) => entity.SkillEffectBase.Definition.RandomGroupId;

    private static List<BattleCharacter> ChooseTargets(
        BattleCharacter invoker,
        BattleCharacter? target,
        BattleSkill skill,
        SkillEffectBase effect,
        ChosenTargets chosen)
    {
        if (DecideSkillTarget.CreateWideTargets(invoker, target, effect.Target, skill) is { } wide)
        {
            return wide;
        }

        if (effect.HasClass<Ressurection>())
        {
            return DecideSkillTarget.CreateTargetsIncludeDeathCharacter(invoker, target, effect.Target);
        }

        return chosen.Find(effect.Definition)
            ?? DecideSkillTarget.CreateTargets(invoker, target, effect.Target, isInAuto: false);
    }

    /// <summary>Redirects multi-target damage to the target that has the Aggregation status, if any.</summary>
    private static void Aggregate(ref SkillEffectBase effect, ref List<BattleCharacter> targets)
    {
        if (!effect.HasClass<Damage>() || targets.Find(target => target.Data.GetAggregation()) is not { } taker)
        {
            return;
        }

        effect = effect.DeepClone();
        effect.GetClass<Damage>()!.AggregationMultChange(targets.Count);
        targets = [taker];
    }

    /// <summary>Caches the targets of one use: effects of the same hit and target kind share their targets.</summary>
    private sealed class ChosenTargets
    {
        private readonly List<(int SequenceGroupId, Target Target, List<BattleCharacter> Targets)> _groups = [];

        public List<BattleCharacter>? Find(EffectDefinition effect)
        {
            foreach (var (sequence, target, targets) in _groups)
            {
                if (sequence == effect.SequenceGroupId && target == effect.Target)
                {
                    return targets;
                }
            }

            return null;
        }

        public void Add(EffectDefinition effect, List<BattleCharacter> targets)
        {
            if (Find(effect) is null)
            {
                _groups.Add((effect.SequenceGroupId, effect.Target, targets));
            }
        }
    }
}
