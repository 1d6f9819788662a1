using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// One query to a combatant's live effects. Each has its own modifier and flag, because an effect may run nested
/// queries while it answers.
/// </summary>
public sealed class StatusQuery : IDisposable
{
    private static readonly List<StatusQuery> Queries = [];
    private static int _running;

    private StatusQuery()
    {
    }

    public StatusQuestion Question { get; private set; }

    public ParameterModifier Modifier { get; } = new();

    /// <summary>The answer to a yes-or-no question.</summary>
    public bool Flag { get; set; }

    /// <summary>The skill that the question is about, where it is about one.</summary>
    public int SkillIndex { get; private set; }

    /// <summary>Whether the attack in question picks its target at random.</summary>
    public bool IsRandomAttack { get; private set; }

    /// <summary>Whether the attacker in question acts automatically.</summary>
    public bool IsAutoAction { get; private set; }

    /// <summary>Whether an effect started this query while answering another.</summary>
    public bool IsNested { get; private set; }

    private ParameterGroup Group => (ParameterGroup)BitOperations.TrailingZeroCount((int)Question);

    private bool IsAboutParameter => Question < StatusQuestion.Hide;

    /// <summary>Starts a query. Dispose it when done; the instance is then reused.</summary>
    public static StatusQuery Begin(
        StatusQuestion question, int skillIndex = 0, bool isRandomAttack = false, bool isAutoAction = false)
    {
        if (_running == Queries.Count)
        {
            Queries.Add(new StatusQuery());
        }

        var query = Queries[_running];
        query.IsNested = _running++ > 0;
        query.Question = question;
        query.Flag = false;
        query.SkillIndex = skillIndex;
        query.IsRandomAttack = isRandomAttack;
        query.IsAutoAction = isAutoAction;
        return query;
    }

    /// <summary>Adds an effect's modifier to the queried parameter.</summary>
    public void Add(ParameterModifyNode? node) => Modifier.AddModifyNode(node, Group);

    /// <summary>
    /// Queries one effect. Triggers on speed and element run queries themselves, so effects with such triggers are
    /// skipped in nested queries to avoid endless recursion.
    /// </summary>
    public void Ask(SkillEffectBase effect)
    {
        if (!IsNested || !effect.Definition.HasAskingTrigger)
        {
            effect.GetStatus(this);
        }
    }

    public void Dispose()
    {
        if (IsAboutParameter)
        {
            Modifier.Clear(Group);
        }

        _running--;
    }
}
