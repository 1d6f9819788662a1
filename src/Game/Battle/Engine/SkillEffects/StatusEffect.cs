namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The base of statuses that change a parameter or a flag of their holder while they last. The holder caches
/// nothing: it queries whenever it needs the value, and every link in the chain may answer. A link that is not a
/// StatusEffect neither answers nor forwards the query to its inner links.
/// </summary>
public abstract class StatusEffect : EffectDecorator
{
    /// <summary>The questions that this link answers.</summary>
    protected virtual StatusQuestion Answers => StatusQuestion.None;

    /// <summary>
    /// The uses left, if limited. Once they are spent, the inner links stop answering too.
    /// </summary>
    protected virtual int? UsesLeft => null;

    public sealed override StatusQuestion GetAnswers() => Answers | (Inner?.GetAnswers() ?? StatusQuestion.None);

    public override void GetStatus(StatusQuery query)
    {
        if (UsesLeft < 1 && !Parameter && !GetPersistence())
        {
            return;
        }

        if ((Answers & query.Question) != 0 && CheckTrigger())
        {
            Answer(query);
        }

        Inner?.GetStatus(query);
    }

    /// <summary>Answers while the effect's conditions hold.</summary>
    protected virtual void Answer(StatusQuery query) => query.Add(CreateParameterModifyNode());
}
