namespace Quillfen.Game.Battle;

// Cut-ins, and the extra actions that effects grant: one begins whenever the skill before it has landed.
public sealed partial class SkillInvoker
{
    // Guards against an endless action: a follow-up can name the skill that grants it.
    private const int MaxExtraActions = 50;

    private readonly Queue<ExtraAction> _activeSkillQueue = [];
    private int _extraActions;

    /// <summary>A combatant's action begins, with an allowance of extra actions of its own.</summary>
    public void BeginAction() => _extraActions = 0;

    /// <summary>Queues an extra action.</summary>
    /// <param name="isReCalculateTarget">Whether a new random target is picked when the action begins.</param>
    public void AddActiveSkill(
        BattleCharacter invoker, BattleCharacter? target, BattleSkill skill, bool isActive, bool isReCalculateTarget) =>
        _activeSkillQueue.Enqueue(new ExtraAction(invoker, target, skill, isActive, isReCalculateTarget));

    public bool IsCharacterActiveSkillQueued(BattleCharacter character) =>
        _activeSkillQueue.Any(action => action.Invoker.BattleId == character.BattleId);

    /// <summary>Begins the next extra action that is still possible.</summary>
    public void ExecSkill()
    {
        while (_activeSkillQueue.TryDequeue(out var action))
        {
            var (invoker, target, skill, isActive, isReCalculateTarget) = action;
            if (isReCalculateTarget)
            {
                target = DecideSkillTarget.CreateRandomTarget(invoker, skill, isInAuto: false);
            }

            if (!CanExec(invoker, target, skill) || !TryCountExtraAction(skill))
            {
                continue;
            }

            invoker.SetAppendSkillExecuteStatus();
            SendAdditionalBattleCutinMessage(invoker, target, skill);
            ExecSkill(invoker, target, skill, isActive);
            return;
        }
    }

    /// <summary>Queues the cut-ins of a combatant's action.</summary>
    public void SendBattleCutinMessage(BattleCharacter invoker, BattleCharacter? target, BattleSkill skill)
    {
        SendAdditionalBattleCutinMessage(invoker, target, skill);
        Messenger.Publish(new SkillCharactersResetMessage());
    }

    /// <summary>
    /// Queues the cut-ins of an extra action. A skill without any is still applied at that point in the queue.
    /// </summary>
    public void SendAdditionalBattleCutinMessage(BattleCharacter invoker, BattleCharacter? target, BattleSkill skill)
    {
        if (!skill.IsActive)
        {
            return;
        }

        battle.TimelineModel.Add(
        [
            .. skill.CutinEntities
                .Where(cutin => cutin.CheckTrigger(invoker, target))
                .Select(cutin => new BattleCutin(cutin, invoker, target, skill.Target)),
        ]);
    }

    private bool TryCountExtraAction(BattleSkill skill)
    {
        if (++_extraActions == MaxExtraActions + 1)
        {
            Log.Error("Skills keep granting extra actions and were cut off at skill {0}", skill.SkillId);
        }

        return _extraActions <= MaxExtraActions;
    }

    private static bool CanExec(BattleCharacter invoker, BattleCharacter? target, BattleSkill skill) =>
        invoker.IsAlive && skill.IsUsable(invoker) && (target is { IsAlive: true } || skill.HasRessurection);

    private sealed record ExtraAction(
        BattleCharacter Invoker, BattleCharacter? Target, BattleSkill Skill, bool IsActive, bool IsReCalculateTarget);
}
