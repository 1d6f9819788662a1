namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A status that sets a flag. Of several with the same flag, the last one wins.</summary>
public abstract class FlagEffect(StatusQuestion flag) : StatusEffect
{
    protected sealed override StatusQuestion Answers => flag;

    public sealed override void GetStatus(StatusQuery query)
    {
        if (query.Question == flag)
        {
            query.Flag = CheckTrigger();
        }

        Inner?.GetStatus(query);
    }

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>The holder cannot be targeted while others are visible.</summary>
public sealed class Hide() : FlagEffect(StatusQuestion.Hide);

/// <summary>The holder can target hidden combatants.</summary>
public sealed class HidePenetration() : FlagEffect(StatusQuestion.HidePenetration);

/// <summary>Cannot be provoked.</summary>
public sealed class Penetration() : FlagEffect(StatusQuestion.Penetration);

/// <summary>The holder takes multi-target damage alone.</summary>
public sealed class Aggregation() : FlagEffect(StatusQuestion.Aggregation);

/// <summary>The holder has no element, so neither advantage nor weakness.</summary>
public sealed class IgnoreElement() : FlagEffect(StatusQuestion.IgnoreElement);

/// <summary>The holder acts automatically even when auto-play is off.</summary>
public sealed class ForceAuto() : FlagEffect(StatusQuestion.ForceAuto);

/// <summary>The holder cannot stack a status.</summary>
public sealed class CannotDuplicate() : FlagEffect(StatusQuestion.CannotDuplicate);

/// <summary>Taunts: attracts attacks. One status whose triggers hold is enough.</summary>
public sealed class Provocation : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Provocation;

    protected override void Answer(StatusQuery query) => query.Flag = true;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>Attracts random and automatic attacks.</summary>
public sealed class TargetMark : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.TargetMark;

    protected override void Answer(StatusQuery query) => query.Flag |= query.IsRandomAttack || query.IsAutoAction;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>The holder skips its actions. The duration cannot be extended.</summary>
public sealed class SkillSkip : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.SkillSkip;

    public override void ElapseTurn()
    {
        BattleDataHolder.Instance.Popups?.SetGeneralPopup(ReceiverData!, "UI_STUN");
        base.ElapseTurn();
    }

    public override void ExtensionTurn(int value)
    {
    }

    protected override void Answer(StatusQuery query) => query.Flag = true;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.AfterSkill;
}
