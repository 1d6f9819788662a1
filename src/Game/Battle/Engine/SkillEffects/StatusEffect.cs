namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The base of statuses that change a parameter or a flag of their holder while they last. Nothing is stored with the
/// holder: it asks whenever it needs the value, and every link in the chain may answer. Links of other bases neither
/// answer nor let the links within them answer.
/// </summary>
public abstract class StatusEffect : EffectDecorator
{
    /// <summary>What the link itself has an answer to.</summary>
    protected virtual StatusQuestion Answers => StatusQuestion.None;

    /// <summary>
    /// How often the status still counts, when that is limited. Once spent, the links within it are silent too.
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
