namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// An extra action that begins on arrival or when statuses are added, never at other timings in the data.
/// </summary>
public abstract class FollowUp : ExtraAction
{
    protected sealed override bool ActsAt(EffectTiming timing) =>
        timing == ((FollowUpProperties)Property).ExecuteTiming
        && (timing == EffectTiming.Status || (IsTemporary && timing == EffectTiming.Receive));

    protected sealed override bool TryAct(BattleCharacterData receiver) => !CheckTrigger() || TryFollow(receiver);

    /// <inheritdoc cref="ExtraAction.TryAct"/>
    protected abstract bool TryFollow(BattleCharacterData receiver);
}

public class FollowUpProperties
{
    [JsonProperty("executeTiming")] public EffectTiming ExecuteTiming { get; init; } = EffectTiming.Receive;
}
