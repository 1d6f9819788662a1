using static Quillfen.Game.Battle.SkillEffect.Party;

namespace Quillfen.Game.Battle.SkillEffect;

// Triggers on the sender's allies and opponents on the field.

/// <summary>Whether a living combatant on the sender's side is in a pinch (below half HP), or the opposite check.</summary>
public abstract class TeamPinchTrigger(bool wantsPinch, bool countsInvoker = true) : CombatantTrigger(Invoker)
{
    protected sealed override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.GetOwnSide(combatant).Any(member =>
            member is { IsAlive: true, IsSub: false } && member.Data.IsPinch == wantsPinch
            && (countsInvoker || member.BattleId != combatant.BattleId));
}

public sealed class ExistPinchTeamCharacterTrigger() : TeamPinchTrigger(wantsPinch: true);

public sealed class ExistNotPinchTeamCharacterTrigger() : TeamPinchTrigger(wantsPinch: false);

public sealed class ExistPinchTeamCharacterTriggerWithoutInvoker()
    : TeamPinchTrigger(wantsPinch: true, countsInvoker: false);

public sealed class ExistNotPinchTeamCharacterTriggerWithoutInvoker()
    : TeamPinchTrigger(wantsPinch: false, countsInvoker: false);

public sealed class OwnTeamCountTrigger() : StateTrigger(Invoker, (invoker, count) =>
    BattleDataHolder.Instance.GetOwnSide(invoker).Count(member => member.IsAlive) == count);

public sealed class EnemyTeamCountTrigger() : StateTrigger(Invoker, (invoker, count) =>
    BattleDataHolder.Instance.GetOtherSide(invoker).Count(member => member.IsAlive) == count);
