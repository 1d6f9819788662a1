namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// An effect's immutable definition: its record, target, triggers and classes. All clones of an effect share it;
/// state that changes in battle belongs to the effect instance.
/// </summary>
public sealed class EffectDefinition
{
    private StatusType? _statusType;
    private bool? _hasAskingTrigger;

    public required SkillEffectJsonBase Record { get; init; }

    /// <summary>The links of the chain, the innermost first. Never empty.</summary>
    public required IReadOnlyList<EffectLink> Links { get; init; }

    public Target Target { get; init; }

    /// <summary>Effects of one group land with the same hit.</summary>
    public int SequenceGroupId { get; init; }

    /// <summary>Effects of one group share one roll at each receiver.</summary>
    public int ProbGroupId { get; init; }

    public int RandomGroupId { get; init; }

    /// <summary>The success chance in percent.</summary>
    public int Prob { get; init; }

    public string? IconFileName { get; init; }

    public IReadOnlyList<EffectTrigger> Triggers { get; init; } = [];

    public StatusType StatusType => _statusType ??= Record.GetStatusType();

    /// <summary>Whether one of the triggers queries a combatant's live effects.</summary>
    public bool HasAskingTrigger => _hasAskingTrigger ??= Triggers.Any(trigger => trigger.AsksEffects);

    /// <summary>An effect of this kind, without a receiver and with no turns yet.</summary>
    public SkillEffectBase CreateEffect(int invokerId)
    {
        var life = new EffectLife { InvokerId = invokerId };
        SkillEffectBase? effect = null;
        foreach (var link in Links)
        {
            effect = link.CreateEffect(this, effect, life);
        }

        return effect!;
    }
}
