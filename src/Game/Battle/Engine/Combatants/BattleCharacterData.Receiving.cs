/*
 * Turns each incoming skill message into a waiting effect or drops it. ProcessMessage runs the
 * success roll, the check for 0 HP, the match against held traits and the resistance roll, then
 * queues a copy bound to this combatant. Temporary effects and statuses wait in separate queues,
 * grouped by hit for an active skill and in flat lists otherwise. Queueing a temporary effect runs
 * its Receive timing at once, while queueing a status triggers the passives that react to it.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// Receiving effects: the success roll, and the queues in which they wait for their hit.
public sealed partial class BattleCharacterData
{
    private const int NoSkill = 0;

    // Effects of an active skill wait in groups, one for each hit; others wait together.
    private readonly List<EffectGroup> _temporaryEffectGroups = [];
    private readonly List<EffectGroup> _temporaryStatusGroups = [];
    private List<SkillEffectBase> _temporaryGetTemporaryEffect = [];
    private List<SkillEffectBase> _temporaryGetStatus = [];

    /// <summary>Whether effects of an active skill wait for a hit.</summary>
    public bool IsWaitingForHit => _temporaryEffectGroups.Count + _temporaryStatusGroups.Count > 0;

    /// <summary>Receives one effect of a skill. One that misses, is resisted or comes too late is dropped.</summary>
    public void ProcessMessage(SkillMessage message)
    {
        if (!CheckSkillEffectIsEmit(message))
        {
            return;
        }

        if (NowHp <= 0 && !message.Effect.HasClass<Ressurection>())
        {
            return;
        }

        // This follows the success roll, so a trait that fails the roll does not use up its held
        // counterpart.
        if (TryRenewTrait(message.Effect))
        {
            return;
        }

        // The receiver and the turn count are set on a copy, which leaves the message's effect
        // unchanged.
        var effect = message.Effect.DeepClone();
        effect.SetReceiverData(this);
        if (!effect.IsTemporary && !CheckStatusIsEmit(effect))
        {
            return;
        }

        if (message.IsActiveSkill)
        {
            ProcessActiveMessageClone(effect);
            return;
        }

        if (message.Invoker is { } invoker)
        {
            BattleDataHolder.Instance.Popups?.SetPopup(invoker.Data, message.SkillName);
        }

        ProcessPassiveMessageClone(effect);
    }

    /// <summary>Queues a status to be added with the hit of its group, for example a copied status.</summary>
    public void ProcessTemporaryAddStatus(SkillEffectBase effect, bool isActive)
    {
        if (NowHp <= 0)
        {
            return;
        }

        // A copied status that still has turns left keeps them; 0 counts as not started.
        if (effect.NowTurnValue == 0)
        {
            effect.InitNowTurnValue();
        }

        // Queued before the passives run, so IsWaitingForHit is already true for them.
        _temporaryStatusGroups.AddEffect(effect);
        ProcessStatusPassiveAction(effect, isActive);
    }

    /// <summary>
    /// The chance must exceed the roll: 30 succeeds against 29 and fails against 30. Effects with
    /// the same ProbGroupId ask for the roll under the same key.
    /// </summary>
    private bool CheckSkillEffectIsEmit(SkillMessage message) =>
        message.Effect.GetModifiedProb(message.Skill?.SkillId ?? NoSkill)
        > message.Rolls.Get(this, message.Effect.Definition.ProbGroupId);

    private bool CheckStatusIsEmit(SkillEffectBase effect)
    {
        // A status lands when the roll is above the resist rate: at a rate of 30, a roll of 31
        // lands and 30 is resisted. PreviewAgiChange relies on a rate of 100 or more never letting
        // one through.
        if (GetResistRate(effect) < BattleChance.Range(1, 101))
        {
            return true;
        }

        // A resisted buff uses up one count of each such status; resisted debuffs and system
        // effects use none.
        if (effect.GetStatusType() == StatusType.Buff)
        {
            CountUse<ResistBuffExecBuffed>();
        }

        return false;
    }

    /// <summary>In percent.</summary>
    private int GetResistRate(SkillEffectBase status) => status.GetStatusType() switch
    {
        StatusType.DeBuff => GetModifiedBadEffectResistRate(status.StatusId),
        StatusType.Buff => GetModifiedGoodEffectResistRate(status.StatusId),
        StatusType.SystemEffect => GetModifiedSystemEffectResistRate(status.StatusId),
        _ => 0,
    };

    private void ProcessActiveMessageClone(SkillEffectBase effect)
    {
        if (effect.IsTemporary)
        {
            _temporaryEffectGroups.AddEffect(effect);
            effect.ExecSkillEffect(EffectTiming.Receive, this);
            return;
        }

        effect.InitNowTurnValue();
        ProcessTemporaryAddStatus(effect, isActive: true);
    }

    private void ProcessPassiveMessageClone(SkillEffectBase effect)
    {
        if (effect.IsTemporary)
        {
            _temporaryGetTemporaryEffect.Add(effect);
            effect.ExecSkillEffect(EffectTiming.Receive, this);
        }
        else if (NowHp > 0)
        {
            // HP is tested again because ProcessMessage lets an effect with a Ressurection link
            // through at 0 HP; as a status it is dropped here.
            effect.InitNowTurnValue();
            _temporaryGetStatus.Add(effect);
            ProcessStatusPassiveAction(effect, isActive: false);
        }
    }

    /// <summary>Triggers the passives of sender and receiver that react to an incoming status.</summary>
    private void ProcessStatusPassiveAction(SkillEffectBase effect, bool isActive)
    {
        var (own, invokers) = effect.GetStatusType() switch
        {
            StatusType.Buff => (SkillTiming.Buffed, SkillTiming.Buffing),
            StatusType.DeBuff => (SkillTiming.Debuffed, SkillTiming.Debuffing),
            StatusType.SystemEffect => (SkillTiming.SystemEffected, SkillTiming.SystemEffecting),
            _ => (SkillTiming.Others, SkillTiming.Others),
        };
        if (own == SkillTiming.Others)
        {
            return;
        }

        var context = new PassiveContext(effect.StatusId, isActive);
        // The receiver's own passives go first, then the sender's, if there is a sender.
        BattleCharacter.PassiveSkillAction(own, context);
        effect.Invoker?.PassiveSkillAction(BattleCharacter, invokers, context);
    }

    /// <summary>
    /// Empties all four queues, both on revival and before a restore refills them.
    /// </summary>
    private void ForgetReceivedEffects()
    {
        _temporaryEffectGroups.Clear();
        _temporaryStatusGroups.Clear();
        _temporaryGetTemporaryEffect.Clear();
        _temporaryGetStatus.Clear();
    }
}
