namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A status that is or is not so. The last of several with the same flag has the last word.</summary>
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

/// <summary>Not to be aimed at while others are in sight.</summary>
public sealed class Hide() : FlagEffect(StatusQuestion.Hide);

/// <summary>Sees who hides.</summary>
public sealed class HidePenetration() : FlagEffect(StatusQuestion.HidePenetration);

/// <summary>Cannot be provoked.</summary>
public sealed class Penetration() : FlagEffect(StatusQuestion.Penetration);

/// <summary>Takes the damage that is meant for several.</summary>
public sealed class Aggregation() : FlagEffect(StatusQuestion.Aggregation);

/// <summary>Has no element, for better or worse.</summary>
public sealed class IgnoreElement() : FlagEffect(StatusQuestion.IgnoreElement);

/// <summary>Acts by itself, whatever the player wishes.</summary>
public sealed class ForceAuto() : FlagEffect(StatusQuestion.ForceAuto);

/// <summary>Carries no status twice.</summary>
public sealed class CannotDuplicate() : FlagEffect(StatusQuestion.CannotDuplicate);

/// <summary>Draws attacks. One status whose conditions hold is enough.</summary>
public sealed class Provocation : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Provocation;

    protected override void Answer(StatusQuery query) => query.Flag = true;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>Draws random attacks, and those of who acts by itself.</summary>
public sealed class TargetMark : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.TargetMark;

    protected override void Answer(StatusQuery query) => query.Flag |= query.IsRandomAttack || query.IsAutoAction;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>Loses its actions. Nothing makes it last longer.</summary>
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
