using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>What a combatant has done in the action under way.</summary>
[Flags]
public enum ActionFlag
{
    None = 0,
    Attacked = 1,
    Defenced = 2,
    Skilled = 4,
    Waited = 8,
}

// The combatant's actions: by command, automatic, and passive.
public sealed partial class BattleCharacter
{
    public enum InputState { BeforeInput, Inputting, Inputted }

    // Long enough to see whose turn it is.
    private const int AutoSkillDelay = 200;

    /// <summary>Whether the action's skill has been used; further commands are then ignored.</summary>
    public bool UseActiveSkill { get; private set; }

    public InputState InputSkillState { get; private set; }

    public ActionFlag ThisActionFlag { get; private set; }

    public bool IsAttacked => (ThisActionFlag & ActionFlag.Attacked) != 0;

    public bool IsSkilled => (ThisActionFlag & ActionFlag.Skilled) != 0;

    public bool IsWaited => (ThisActionFlag & ActionFlag.Waited) != 0;

    /// <summary>Always true for enemies; true for heroes while auto-play is on.</summary>
    public bool AutoActionMode => IsEnemy || BattleMode.Instance.AutoMode;

    /// <summary>Whether it chooses its own skill: an enemy, on auto-play, or forced to by a status.</summary>
    public bool ActsByItself => AutoActionMode || Data.GetForceAuto();

    /// <summary>Whether the battle is waiting for the player to command this combatant.</summary>
    public bool AwaitsCommand => InputSkillState == InputState.Inputting && !ActsByItself;

    /// <summary>Also false for a combatant that died at the start of its own action.</summary>
    public bool CanAction => IsAlive && !Data.GetSkillSkip();

    /// <summary>Whether the combatant will still choose a skill in this turn.</summary>
    public bool IsYetToAct
    {
        get
        {
            // The actor stays in the order until its action is over.
            var spent = Skill.Decided is null ? 0 : 1;
            return CanAction && BattleDataHolder.Instance.BattleOrderModel.CountActions(this) > spent;
        }
    }

    public bool IsBeforeSkillEmitted { get; private set; }

    /// <summary>Begins the action. A combatant that needs a command is left waiting for input.</summary>
    public async Task Action()
    {
        UseActiveSkill = false;
        InputSkillState = InputState.Inputting;
        if (!CanAction)
        {
            ThisActionFlag |= ActionFlag.Skilled;
            EndInput();
        }
        else if (ActsByItself)
        {
            await BattleDataHolder.Instance.Clock.Delay(AutoSkillDelay);
            ExecAutoSkill();
        }
    }

    /// <summary>Uses the skill that the player has chosen. A second command for the same action does nothing.</summary>
    public void ExecCommandSkill(BattleCharacter target, BattleSkill skill) => BattleDataHolder.Instance.Guard(() =>
    {
        if (UseActiveSkill)
        {
            return;
        }

        var invoker = BattleDataHolder.Instance.SkillInvoker;
        invoker.SendBattleCutinMessage(this, target, skill);
        DecideTarget();
        invoker.ExecSkill(this, target, skill, isActive: true);
        EndInput();
    });

    /// <summary>Picks skill and target automatically. Without an opponent the action just ends.</summary>
    public void ExecAutoSkill() => BattleDataHolder.Instance.Guard(() =>
    {
        if (UseActiveSkill)
        {
            return;
        }

        if (BattleDataHolder.Instance.GetOtherSide(this).Any(opponent => opponent.IsAlive))
        {
            DecideTarget();
            Skill.AutoExecActiveSkill(this);
        }

        EndInput();
    });

    public void ResetInput() => InputSkillState = InputState.BeforeInput;

    public void PassiveSkillAction(SkillTiming timing, PassiveContext? context = null) =>
        Skill.ExecPassiveSkill(this, timing, context);

    /// <summary>Runs the passives of a timing on the given target; does nothing without a target.</summary>
    public void PassiveSkillAction(BattleCharacter? target, SkillTiming timing, PassiveContext? context = null)
    {
        if (target != null)
        {
            Skill.ExecPassiveSkill(this, target, timing, context);
        }
    }

    /// <summary>An extra action counts as the use of a skill.</summary>
    public void SetAppendSkillExecuteStatus() => UseActiveSkill = true;

    public void ResetBeforeSkillEmittedFlag() => IsBeforeSkillEmitted = false;

    public void ResetFlag()
    {
        ThisActionFlag = ActionFlag.None;
        IsBeforeSkillEmitted = false;
        Skill.EndAction();
    }

    /// <summary>Once for each skill, with its first hit.</summary>
    public void EmitBeforeSkillStatus()
    {
        if (IsBeforeSkillEmitted)
        {
            return;
        }

        IsBeforeSkillEmitted = true;
        if (UseActiveSkill)
        {
            Data.ExecStatusEffect(SkillEffect.EffectTiming.BeforeSkill);
        }
    }

    /// <summary>Receives an effect aimed at the combatant.</summary>
    public void Receive(SkillMessage message)
    {
        if (IsSub && message.Effect.Target is not (Target.SubTeamAll or Target.SubEnemyAll))
        {
            return;
        }

        if (message.Effect.IsRoutineDecide() && message.Effect.GetClass<SkillEffect.DecideAutoSkill>() is { } decider)
        {
            Skill.SetEquipSkillRoutine(decider);
        }
        else if (message.Effect.IsSkillWeightChange()
            && message.Effect.GetClass<SkillEffect.TargetWeightChange>() is { } change)
        {
            Skill.SetEquipTargetRoutine(change);
        }
        else
        {
            Data.ProcessMessage(message);
        }

        // No hit lands on a reserve, and healing that waited for its entry would not be saved.
        if (IsSub)
        {
            Data.ApplyTemporaryHp();
        }
    }

    /// <summary>Records the kind of action implied by an effect that the combatant has sent.</summary>
    public void NoteSent(SkillMessage message)
    {
        if (IsSub || !IsAlive || !message.IsActiveSkill)
        {
            return;
        }

        if (message.Effect.HasClass<SkillEffect.Damage>())
        {
            ThisActionFlag |= ActionFlag.Attacked;
        }

        ThisActionFlag |= message.Effect.HasClass<SkillEffect.Wait>() ? ActionFlag.Waited : ActionFlag.Skilled;
    }

    private void DecideTarget()
    {
        PassiveSkillAction(SkillTiming.DecideTarget);
        BattleDataHolder.Instance.Settle();
    }

    private void EndInput()
    {
        UseActiveSkill = true;
        InputSkillState = InputState.Inputted;
    }
}
