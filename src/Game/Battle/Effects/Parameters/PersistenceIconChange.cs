/*
 * Persistence, display, icon and description are decided anew at each call: CheckTrigger picks
 * either the values in InheritanceProperty or those of the base class, so no switch is stored. The
 * multiplier comes from MultipleStatus and is the same in both states. The sealed subclasses
 * choose the parameter that is multiplied.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// A multiplier that becomes persistent, with its own icon and description, while its triggers hold, and
/// an ordinary status again when they do not.
/// </summary>
public abstract class PersistenceIconChange : MultipleStatus
{
    /// <summary>
    /// Must be set even if the triggers never hold, since AvoidExtensionTurn and the description
    /// read it regardless of them.
    /// </summary>
    private InheritanceProperties Changed => (InheritanceProperties)InheritanceProperty!;

    protected sealed override bool AvoidExtensionTurn => Changed.AvoidExtensionTurn;

    public sealed override bool GetPersistence() =>
        CheckTrigger() ? Changed.ChangePersistence : base.GetPersistence();

    public sealed override bool GetIsDisplayPersistenceStatus() =>
        CheckTrigger() ? Changed.IsDisplayPersistenceStatus : base.GetIsDisplayPersistenceStatus();

    public sealed override string GetIconFileName() => CheckTrigger() ? Changed.IconFileName : base.GetIconFileName();

    /// <summary>
    /// A null or empty override keeps the ordinary description, even while the triggers hold.
    /// </summary>
    public sealed override string GetStatusDescription() =>
        Changed.OverrideStatusDescription is { Length: > 0 } description && CheckTrigger()
            ? description
            : base.GetStatusDescription();

    /// <summary>
    /// While persistent it can override any status. Otherwise it never overrides a persistent one,
    /// and the base rules decide the rest.
    /// </summary>
    public sealed override bool CanOverrideEffect(SkillEffectBase other) =>
        GetPersistence() || (!other.GetPersistence() && base.CanOverrideEffect(other));

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class InheritanceProperties
    {
        [JsonProperty("persistence")] public bool ChangePersistence { get; init; }

        [JsonProperty("isDisplay")] public bool IsDisplayPersistenceStatus { get; init; }

        [JsonProperty("iconFileName")] public string IconFileName { get; init; } = "";

        [JsonProperty("overrideStatusDescription")] public string? OverrideStatusDescription { get; init; }

        [JsonProperty("avoidExtensionTurn")] public bool AvoidExtensionTurn { get; init; }
    }
}

public sealed class PersistenceIconChangeMultipleAttack : PersistenceIconChange
{
    protected override StatusQuestion Answers => StatusQuestion.Attack;
}

public sealed class PersistenceIconChangeMultipleDefence : PersistenceIconChange
{
    protected override StatusQuestion Answers => StatusQuestion.Defence;

    protected override int? UsesLeft => InternalNowTurn;
}
