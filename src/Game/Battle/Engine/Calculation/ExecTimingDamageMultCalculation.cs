using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// What the statuses of both sides make of one hit. Luck is drawn once and kept: the hit comes as it was announced.
/// </summary>
public sealed class ExecTimingDamageMultCalculation
{
    private float? _criticalMult;
    private float? _dodgeMult;

    public bool IsCritical() => _criticalMult > 1;

    public bool IsDodge() => _dodgeMult < 1;

    public float GetTotalTimingMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var dodge = GetDodgeMult(invoker, receiver);
        var critical = GetCriticalMult(invoker, receiver);
        var attack = GetSpdDiffAtkMult(invoker, receiver);
        var defence = GetSpdDiffDefMult(invoker, receiver);
        return GetTargetBeforeSkillAtkMult(invoker, receiver) * (dodge * critical * (attack * defence));
    }

    public float GetElementMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var rate = ElementExtension.GetElementRate(invoker.GetElement(), receiver.GetElement());
        var added = 0;
        foreach (var status in invoker.Data.NowOwnEffectReact.Snapshot)
        {
            added += status.GetAddElementMult(invoker, receiver);
        }

        return added == 0 ? rate : rate + added / 100f;
    }

    private float GetCriticalMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        if (_criticalMult is { } drawn)
        {
            return drawn;
        }

        var mult = 1f;
        foreach (var status in invoker.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is Critical critical)
            {
                mult *= critical.GetCriticalMult(invoker.Data.GetModifiedAgi(), receiver.Data.GetModifiedAgi());
            }
        }

        _criticalMult = mult;
        return mult;
    }

    private float GetDodgeMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        if (_dodgeMult is { } drawn)
        {
            return drawn;
        }

        var mult = 1f;
        foreach (var status in receiver.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is SpdRateEmitDefence dodge)
            {
                mult *= dodge.GetDodgeMult(invoker.Data.GetModifiedAgi(), receiver.Data.GetModifiedAgi());
            }
        }

        _dodgeMult = mult;
        return mult;
    }

    private static float GetSpdDiffAtkMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var mult = 1f;
        foreach (var status in invoker.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is SpdDifferenceMultipleAttack attack)
            {
                mult += attack.GetSpdDiffAtkMult(invoker.Data.GetModifiedAgi(), receiver.Data.GetModifiedAgi());
            }
        }

        return mult;
    }

    private static float GetSpdDiffDefMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var mult = 1f;
        foreach (var status in receiver.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is SpdDifferenceMultipleDefence defence)
            {
                mult += defence.GetSpdDiffDefMult(invoker.Data.GetModifiedAgi(), receiver.Data.GetModifiedAgi());
            }
        }

        return mult;
    }

    private static float GetTargetBeforeSkillAtkMult(BattleCharacter invoker, BattleCharacter receiver)
    {
        var mult = 1f;
        foreach (var status in invoker.Data.NowOwnEffectReact.Snapshot)
        {
            if (status is BeforeSkillTriggerMultipleAttack attack)
            {
                mult += attack.GetAtkMult(receiver);
            }
        }

        return mult;
    }
}
