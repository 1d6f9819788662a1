/*
 * Folds the statuses of invoker and receiver into the multipliers for one hit, over the snapshot
 * of each side's effects. GetTotalTimingMult stores the dodge and critical results that IsCritical
 * and IsDodge read, so it has to run before them. The first call fixes both results, even if a
 * later call passes another pair, so an instance must not be reused for another hit.
 * GetElementMult is independent of this cache.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The damage multipliers from both sides' statuses for one hit. Rolls are cached, so the hit lands as predicted.
/// </summary>
public sealed class ExecTimingDamageMultCalculation
{
    private float? _criticalMult;
    private float? _dodgeMult;

    /// <summary>
    /// False until the multiplier is cached, because comparing null with a number gives false.
    /// </summary>
    public bool IsCritical() => _criticalMult > 1;

    public bool IsDodge() => _dodgeMult < 1;

    public float GetTotalTimingMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var hit = new Hit(invoker, receiver);
        var dodge = _dodgeMult ??= Combine<SpdRateEmitDefence>(receiver, hit, (mult, status, hit) =>
            mult * status.GetDodgeMult(hit.InvokerSpd, hit.ReceiverSpd));
        var critical = _criticalMult ??= Combine<Critical>(invoker, hit, (mult, status, hit) =>
            mult * status.GetCriticalMult(hit.InvokerSpd, hit.ReceiverSpd));
        // Recomputed on each call, unlike the two above. These bonuses add up: 0.2 and 0.3 give
        // 1.5, not 1.56.
        var attack = Combine<SpdDifferenceMultipleAttack>(invoker, hit, (mult, status, hit) =>
            mult + status.GetSpdDiffAtkMult(hit.InvokerSpd, hit.ReceiverSpd));
        var defence = Combine<SpdDifferenceMultipleDefence>(receiver, hit, (mult, status, hit) =>
            mult + status.GetSpdDiffDefMult(hit.InvokerSpd, hit.ReceiverSpd));
        var beforeSkill = Combine<BeforeSkillTriggerMultipleAttack>(invoker, hit, (mult, status, hit) =>
            mult + status.GetAtkMult(hit.Receiver));
        // Float products depend on grouping, so moving the brackets can change the last digits.
        return beforeSkill * (dodge * critical * (attack * defence));
    }

    public float GetElementMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var rate = ElementExtension.GetElementRate(invoker.GetElement(), receiver.GetElement());
        var added = 0;
        foreach (var status in invoker.Data.NowOwnEffectReact.Snapshot)
        {
            added += status.GetAddElementMult(invoker, receiver);
        }

        // The sum is in hundredths: a rate of 1.5 with 20 added gives 1.7.
        return added == 0 ? rate : rate + added / 100f;
    }

    /// <summary>Combines the multipliers of the holder's statuses whose outermost link is a T, starting from 1.</summary>
    private static float Combine<T>(BattleCharacter holder, Hit hit, Func<float, T, Hit, float> include)
    {
        var mult = 1f;
        foreach (var status in holder.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is T found)
            {
                mult = include(mult, found, hit);
            }
        }

        return mult;
    }

    private readonly record struct Hit(BattleCharacter Invoker, BattleCharacter Receiver)
    {
        public int InvokerSpd => Invoker.Data.GetModifiedAgi();

        public int ReceiverSpd => Receiver.Data.GetModifiedAgi();
    }
}
