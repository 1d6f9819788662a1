/*
 * Save copies the HP stages, damage sums and waiting effects into a CombatantProgress, and Restore
 * puts them back. The four queues are flattened into two lists, active and passive; IsTemporary
 * then tells which queue an effect returns to, and its SequenceGroupId which hit group.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

// What the suspend file needs of a combatant besides its HP and statuses.
public sealed partial class BattleCharacterData
{
    internal CombatantProgress Save() => new()
    {
        MaxHp = MaxHp,
        TemporaryHp = TemporaryNowHp,
        PredictedHp = TemporaryNowHpBeforeCalculation,
        SustainedDamage = ThisActionSustainedDamage,
        PredictedDamage = ThisActionSustainedDamageBeforeCalculate,
        IsTakeOff = IsTakeOff,
        ActiveEffects = [.. _temporaryEffectGroups.Concat(_temporaryStatusGroups).SelectMany(group => group.Effects)],
        PassiveEffects = [.. _temporaryGetTemporaryEffect, .. _temporaryGetStatus],
    };

    internal void Restore(CombatantProgress saved)
    {
        MaxHpReact.Value = saved.MaxHp;
        BattleCharacter.OnMaxHpChanged();
        // Runs before the saved figures are assigned, so those have the last word over anything
        // that adopting the effects changes in them.
        RestoreWaitingEffects(saved);
        TemporaryNowHp = saved.TemporaryHp;
        TemporaryNowHpBeforeCalculation = saved.PredictedHp;
        ThisActionSustainedDamage = saved.SustainedDamage;
        ThisActionSustainedDamageBeforeCalculate = saved.PredictedDamage;
        IsTakeOff = saved.IsTakeOff;
    }

    // What the effects did on arrival is in the file already, so they are not received again.
    private void RestoreWaitingEffects(CombatantProgress saved)
    {
        // Without this, effects already queued would wait beside the restored ones.
        ForgetReceivedEffects();
        foreach (var effect in saved.ActiveEffects)
        {
            (effect.IsTemporary ? _temporaryEffectGroups : _temporaryStatusGroups).AddEffect(Adopt(effect));
        }

        foreach (var effect in saved.PassiveEffects)
        {
            (effect.IsTemporary ? _temporaryGetTemporaryEffect : _temporaryGetStatus).Add(Adopt(effect));
        }
    }

    private SkillEffectBase Adopt(SkillEffectBase effect)
    {
        // The receiver is set again here because restoring bypasses ProcessMessage, which
        // otherwise sets it.
        effect.SetReceiverData(this);
        if (effect.IsTemporary)
        {
            effect.GetClass<Damage>()?.AnnounceAgain();
        }

        return effect;
    }
}
