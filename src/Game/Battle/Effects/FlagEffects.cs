namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A status that is or is not so. The last of several with the same flag has the last word.</summary>
public abstract class FlagEffect : StatusEffect
{
    public sealed override void GetStatus(StatusQuery query)
    {
        if (query.Question == Answers) query.Flag = CheckTrigger();
        Inner?.GetStatus(query);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

/// <summary>Not to be aimed at while others are in sight.</summary>
public sealed class Hide : FlagEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Hide;
}

/// <summary>Sees who hides.</summary>
public sealed class HidePenetration : FlagEffect
{
    protected override StatusQuestion Answers => StatusQuestion.HidePenetration;
}

/// <summary>Cannot be provoked.</summary>
public sealed class Penetration : FlagEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Penetration;
}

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
