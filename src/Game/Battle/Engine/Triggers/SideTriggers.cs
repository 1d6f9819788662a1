namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on the combatants who stand on the field with or against the sender.

/// <summary>Somebody alive on the sender's side is in a pinch, or is not.</summary>
public abstract class TeamPinchTrigger : CombatantTrigger
{
    protected abstract bool WantsPinch { get; }

    protected virtual bool CountsInvoker => true;

    protected sealed override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.GetOwnSide(combatant).Any(member =>
            member is { IsAlive: true, IsSub: false } && member.Data.IsPinch == WantsPinch
            && (CountsInvoker || member.BattleId != combatant.BattleId));
}

public sealed class ExistPinchTeamCharacterTrigger : TeamPinchTrigger
{
    protected override bool WantsPinch => true;
}

public sealed class ExistNotPinchTeamCharacterTrigger : TeamPinchTrigger
{
    protected override bool WantsPinch => false;
}

public sealed class ExistPinchTeamCharacterTriggerWithoutInvoker : TeamPinchTrigger
{
    protected override bool WantsPinch => true;

    protected override bool CountsInvoker => false;
}

public sealed class ExistNotPinchTeamCharacterTriggerWithoutInvoker : TeamPinchTrigger
{
    protected override bool WantsPinch => false;

    protected override bool CountsInvoker => false;
}

public sealed class OwnTeamCountTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.GetOwnSide(combatant).Count(member => member.IsAlive) == Value;
}

public sealed class EnemyTeamCountTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.GetOtherSide(combatant).Count(member => member.IsAlive) == Value;
}
