namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on the state of the sender or the receiver.

public sealed class MinHPTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.Data.HpPercent >= Value;
}

public sealed class MaxHPTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.Data.HpPercent <= Value;
}

public sealed class OwnStatusTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.Data.ExistStatus(Value);
}

public sealed class EnemyStatusTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.Data.ExistStatus(Value);
}

public sealed class PinchExecTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.Data.IsPinch;
}

public sealed class NotPinchExecTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => !combatant.Data.IsPinch;
}

public sealed class ReceiverPinchExecTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.Data.IsPinch;
}

public sealed class ReceiverNotPinchExecTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => !combatant.Data.IsPinch;
}

public sealed class AboveSpdValueTrigger : CombatantTrigger
{
    public override bool AsksEffects => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.Data.GetModifiedAgi() > Value;
}

public sealed class BelowSpdValueTrigger : CombatantTrigger
{
    public override bool AsksEffects => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.Data.GetModifiedAgi() <= Value;
}

public sealed class NowAttackingTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.NowAttackCharacter?.BattleId == combatant.BattleId;
}

/// <summary>The receiver lives, but what has been announced will fell it.</summary>
public sealed class KillExecTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.IsAlive && !combatant.TemporaryIsAlive;
}

public sealed class InvokerAliveTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.IsAlive;
}

public sealed class ReceiverAliveTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.IsAlive;
}

public sealed class InvokerTemporaryAliveTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.TemporaryIsAlive;
}

public sealed class ReceiverTemporaryAliveTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.TemporaryIsAlive;
}

public sealed class ReceiverBaseRankTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => CardMaster.GetBaseRarity(combatant.StockId) == Value;
}

public sealed class InvokerOfficeTrigger : CombatantTrigger
{
    protected override bool Holds(BattleCharacter combatant) => combatant.Data.AffiliationOfficeId == Value;
}

public sealed class ReceiverOfficeTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) => combatant.Data.AffiliationOfficeId == Value;
}

public sealed class OwnElementExecTrigger : ElementTrigger;

public sealed class OwnElementDontExecTrigger : ElementTrigger
{
    protected override bool WantsOther => true;
}

public sealed class TargetElementExecTrigger : ElementTrigger
{
    protected override bool IsReceiver => true;
}

public sealed class TargetElementDontExecTrigger : ElementTrigger
{
    protected override bool IsReceiver => true;

    protected override bool WantsOther => true;
}
