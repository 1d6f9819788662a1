/*
 * Tests one side of an effect. Each class only hands its base a party and a condition;
 * CombatantTrigger.Check picks that side, answers false when it is missing, and otherwise runs the
 * condition. CheckAll needs every trigger in a list to hold, and an empty list passes.
 */
using static Quillfen.Game.Battle.SkillEffect.Party;

namespace Quillfen.Game.Battle.SkillEffect;

// Triggers on the state of the sender or the receiver.

public sealed class MinHPTrigger() : StateTrigger(Invoker, (invoker, percent) => invoker.Data.HpPercent >= percent);

/// <summary>
/// Inclusive like MinHPTrigger, so at exactly the given percentage both hold.
/// </summary>
public sealed class MaxHPTrigger() : StateTrigger(Invoker, (invoker, percent) => invoker.Data.HpPercent <= percent);

/// <summary>
/// The value from the data is ignored here, as in the other conditions that take an underscore.
/// </summary>
public sealed class PinchExecTrigger() : StateTrigger(Invoker, (invoker, _) => invoker.Data.IsPinch);

public sealed class NotPinchExecTrigger() : StateTrigger(Invoker, (invoker, _) => !invoker.Data.IsPinch);

public sealed class ReceiverPinchExecTrigger() : StateTrigger(Receiver, (receiver, _) => receiver.Data.IsPinch);

/// <summary>
/// Not the full opposite of ReceiverPinchExecTrigger: without a receiver both are false.
/// </summary>
public sealed class ReceiverNotPinchExecTrigger() : StateTrigger(Receiver, (receiver, _) => !receiver.Data.IsPinch);

public sealed class InvokerAliveTrigger() : StateTrigger(Invoker, (invoker, _) => invoker.IsAlive);

public sealed class ReceiverAliveTrigger() : StateTrigger(Receiver, (receiver, _) => receiver.IsAlive);

public sealed class InvokerTemporaryAliveTrigger() : StateTrigger(Invoker, (invoker, _) => invoker.TemporaryIsAlive);

public sealed class ReceiverTemporaryAliveTrigger()
    : StateTrigger(Receiver, (receiver, _) => receiver.TemporaryIsAlive);

/// <summary>The receiver is alive, but its pending damage will kill it.</summary>
public sealed class KillExecTrigger()
    : StateTrigger(Receiver, (receiver, _) => receiver is { IsAlive: true, TemporaryIsAlive: false });

// Triggers on the combatants' identity.

public sealed class ReceiverBaseRankTrigger()
    : StateTrigger(Receiver, (receiver, rank) => CardMaster.GetBaseRarity(receiver.StockId) == rank);

public sealed class InvokerOfficeTrigger()
    : StateTrigger(Invoker, (invoker, office) => invoker.Data.AffiliationOfficeId == office);

public sealed class ReceiverOfficeTrigger()
    : StateTrigger(Receiver, (receiver, office) => receiver.Data.AffiliationOfficeId == office);

// Triggers on values that the combatants' effects modify.

public sealed class AboveSpdValueTrigger() : SpeedTrigger(isAbove: true);

/// <summary>
/// Holds when the speed is not above the value, so equality belongs here: with value 100, a speed
/// of 100 passes here and 101 passes AboveSpdValueTrigger.
/// </summary>
public sealed class BelowSpdValueTrigger() : SpeedTrigger(isAbove: false);

public sealed class OwnElementExecTrigger() : ElementTrigger(Invoker);

/// <summary>
/// The base compares the elements first and then checks that the result differs from wantsOther, so
/// true makes the trigger hold for any element but the given one.
/// </summary>
public sealed class OwnElementDontExecTrigger() : ElementTrigger(Invoker, wantsOther: true);

public sealed class TargetElementExecTrigger() : ElementTrigger(Receiver);

public sealed class TargetElementDontExecTrigger() : ElementTrigger(Receiver, wantsOther: true);
