using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

// Applies pending effects: damage and healing are calculated and shown, then the statuses are added.
public sealed partial class BattleCharacterData
{
    private readonly List<StatusRemoval> _temporaryRemoveStatuses = [];

    /// <summary>Applies the next hit of an active skill.</summary>
    public void ExecuteActiveTemporaryDamageCalculation()
    {
        if (!IsWaitingForHit)
        {
            return;
        }

        var immediate = _temporaryEffectGroups.Count > 0 ? _temporaryEffectGroups.Dequeue().Effects : [];
        Calculate(immediate, GetNextStatusGroup()?.Effects ?? []);
        BattleDataHolder.Instance.Popups?.ForceEmitPopup(BattleId);
    }

    /// <summary>Applies the pending effects that did not come from an active skill.</summary>
    public void ExecuteTemporaryDamageCalculation()
    {
        // Effects triggered while these are applied go into a new list and wait for the next call.
        var immediate = _temporaryGetTemporaryEffect;
        if (immediate.Count > 0)
        {
            _temporaryGetTemporaryEffect = [];
        }

        Calculate(immediate, _temporaryGetStatus);
        BattleDataHolder.Instance.Popups?.StartEmitPopup(BattleId);
    }

    /// <summary>Applies the hits of the active skills that reached the combatant while it was in reserve.</summary>
    public void LandMissedHits()
    {
        while (IsWaitingForHit)
        {
            ExecuteActiveTemporaryDamageCalculation();
            SetActiveStatus();
        }
    }

    /// <summary>Adds the statuses of the current hit.</summary>
    public void SetActiveStatus() => SetStatus(GetNextStatusGroup());

    /// <summary>Adds the pending statuses that did not come from an active skill, and resets the action state.</summary>
    public void SetStatus()
    {
        SetPassiveStatus();
        ResetActionState();
    }

    /// <summary>Adds the next statuses ahead of their hit, for a skill choice that depends on them.</summary>
    public void SetStatusBeforeHit()
    {
        SetStatus(_temporaryStatusGroups.Count > 0 ? _temporaryStatusGroups[0] : null);
        SetPassiveStatus();
    }

    /// <summary>Queues a status removal for when the hit's HP change is shown.</summary>
    public void AddStatusRemove(int value, StatusType statusType, int? statusId, bool isForce) =>
        _temporaryRemoveStatuses.Add(new StatusRemoval(value, statusType, statusId, isForce));

    public void ResetEffectInternalTurn()
    {
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            effect.ResetInternalNowTurn();
        }
    }

    private void SetStatus(EffectGroup? group)
    {
        if (group is null)
        {
            return;
        }

        _temporaryStatusGroups.Remove(group);
        SetStatus(group.Effects);
    }

    private void SetPassiveStatus()
    {
        var statuses = _temporaryGetStatus;
        if (statuses.Count > 0)
        {
            _temporaryGetStatus = [];
        }

        SetStatus(statuses);
    }

    // A hit adds only the statuses of its own group: those whose damage is still pending come later.
    private EffectGroup? GetNextStatusGroup()
    {
        foreach (var group in _temporaryStatusGroups)
        {
            if (!_temporaryEffectGroups.Exists(other => other.SequenceGroupId == group.SequenceGroupId))
            {
                return group;
            }
        }

        return null;
    }

    private void Calculate(List<SkillEffectBase> immediate, List<SkillEffectBase> statuses)
    {
        foreach (var effect in immediate)
        {
            effect.ExecSkillEffect(EffectTiming.DamageCalculation, this);
        }

        if (immediate.Count + statuses.Count > 0)
        {
            EmitTemporaryPopup(immediate, statuses);
        }

        CalculationHP(immediate);
    }

    private void CalculationHP(List<SkillEffectBase> immediate)
    {
        if (immediate.Count > 0)
        {
            if (immediate.Find(effect => effect.HasClass<Damage>()) is { } damage)
            {
                OnDamaged(damage);
            }

            if (immediate.Find(effect => effect.HasClass<Heal>()) is { } heal)
            {
                OnHealed(heal);
            }
        }

        ExecRemoveStatus();
        ApplyTemporaryHp();
    }

    private void OnDamaged(SkillEffectBase effect)
    {
        PlayDamageVoice(effect.GetClass<Damage>()!);
        BattleCharacter.PassiveSkillAction(SkillTiming.Damaged);
        BattleCharacter.PassiveSkillAction(effect.Invoker, SkillTiming.DamageCounter);
        effect.Invoker?.PassiveSkillAction(BattleCharacter, SkillTiming.AddDamageSkill);
        ExecStatusEffect(EffectTiming.Defenced);
    }

    private void OnHealed(SkillEffectBase effect)
    {
        BattleCharacter.PassiveSkillAction(SkillTiming.HealDefenced);
        effect.Invoker?.PassiveSkillAction(BattleCharacter, SkillTiming.AddHealSkill);
        ExecStatusEffect(EffectTiming.HealDefenced);
    }

    private void ExecRemoveStatus()
    {
        if (_temporaryRemoveStatuses.Count == 0)
        {
            return;
        }

        var removals = _temporaryRemoveStatuses.ToArray();
        _temporaryRemoveStatuses.Clear();
        foreach (var removal in removals)
        {
            Remove(removal);
        }
    }

    private void ResetActionState()
    {
        // Healing counts from its arrival, so the temporary HP must not be reset while effects are pending.
        if (_temporaryGetTemporaryEffect.Count == 0)
        {
            ResetTemporaryHp();
        }

        ResetEffectInternalTurn();
    }

    private void PlayDamageVoice(Damage damage)
    {
        if (BattleDataHolder.Instance.Sounds is not { } sounds || !BattleCharacter.HaveDamageVoice())
        {
            return;
        }

        var kind = damage.GetTotalMult(getFromCache: true) > 1 ? VoiceKind.bigDamage : VoiceKind.smallDamage;
        sounds.PlayVoice(ResourceAddressBuilder.GetVoiceFilename(Filename, kind));
    }

    private void EmitTemporaryPopup(List<SkillEffectBase> immediate, List<SkillEffectBase> statuses)
    {
        var battle = BattleDataHolder.Instance;
        if (battle is { Popups: null, Effects: null })
        {
            return;
        }

        foreach (var effect in immediate)
        {
            ShowImmediate(effect);
        }

        // A status waits through several calculations when its hit also changes the combo.
        var unseen = statuses.FindAll(status => !status.IsShown);
        foreach (var status in unseen)
        {
            status.IsShown = true;
            ShowStatus(status);
        }

        if (unseen.Count > 0)
        {
            battle.Popups?.SetPopup(this, unseen);
        }
    }

    private void ShowImmediate(SkillEffectBase effect)
    {
        var battle = BattleDataHolder.Instance;
        if (effect.GetClass<Damage>() is { } damage)
        {
            battle.Effects?.PlayEffect(EffectType.Damage, this);
            battle.Popups?.SetPopup(this, damage, BattlePopupCategory.Damage);
        }
        else if (effect.GetClass<Heal>() is { } heal)
        {
            battle.Effects?.PlayEffect(EffectType.Heal, this);
            battle.Popups?.SetPopup(this, heal, BattlePopupCategory.Heal);
        }
        else if (effect.GetClass<ChangeHp>() is { } change)
        {
            change.SetPopup(this);
        }
        else if (effect.HasClass<ItemEffectMark>())
        {
            battle.Effects?.PlayEffect(EffectType.PowerUp, this);
        }
    }

    private void ShowStatus(SkillEffectBase status)
    {
        if (status.GetPersistence() && !status.GetIsDisplayPersistenceStatus())
        {
            return;
        }

        var effects = BattleDataHolder.Instance.Effects;
        if (status.GetStatusType() == StatusType.Buff)
        {
            effects?.PlayEffect(EffectType.PowerUp, this);
        }
        else if (status.GetStatusType() == StatusType.DeBuff)
        {
            effects?.PlayEffect(EffectType.PowerDown, this);
        }
    }
}
