using System.Numerics;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// One question to the live effects of a combatant, with a modifier and a flag of its own: an effect may ask further
/// questions while it answers.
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

    /// <summary>Whether the attacker in question acts by itself.</summary>
    public bool IsAutoAction { get; private set; }

    /// <summary>Asked by an effect that is answering another question.</summary>
    public bool IsNested { get; private set; }

    private ParameterGroup Group => (ParameterGroup)BitOperations.TrailingZeroCount((int)Question);

    private bool IsAboutParameter => Question < StatusQuestion.Hide;

    /// <summary>Ends with its disposal; the object is used again then.</summary>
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

    /// <summary>Adds an effect's share to the parameter in question.</summary>
    public void Add(ParameterModifyNode? node) => Modifier.AddModifyNode(node, Group);

    /// <summary>
    /// Puts the question to an effect. Conditions on speed and element ask such questions themselves: within another
    /// question their effects stay out, or the asking would never end.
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
