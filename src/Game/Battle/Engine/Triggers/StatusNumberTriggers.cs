/*
 * Defines conditions on the statuses of the invoker or the receiver, mostly by handing a side, a
 * status type and a direction of comparison to a shared base class. The classes hold no logic
 * beyond these arguments; the factory creates them and then sets the value and, for the counting
 * kinds, the status id.
 */
using static Quillfen.Game.Battle.SkillEffect.Party;

namespace Quillfen.Game.Battle.SkillEffect;

// Triggers on the statuses that a combatant has.

public sealed class OwnStatusTrigger()
    : StateTrigger(Invoker, (invoker, statusId) => invoker.Data.ExistStatus(statusId));

/// <summary>
/// The factory requires just "value" for this kind and its invoker twin, so the status id travels
/// in that number. The receiver need not be an opponent, since TargetIsOwnTrigger tests for a
/// receiver that is the invoker.
/// </summary>
public sealed class EnemyStatusTrigger()
    : StateTrigger(Receiver, (receiver, statusId) => receiver.Data.ExistStatus(statusId));

/// <summary>
/// Differs from its DontExec twin in wantsMore alone, so the two must keep the same side and type.
/// </summary>
public sealed class OwnBuffNumberExecTrigger() : StatusNumberTrigger(Invoker, StatusType.Buff, wantsMore: true);

public sealed class OwnBuffNumberDontExecTrigger() : StatusNumberTrigger(Invoker, StatusType.Buff, wantsMore: false);

public sealed class OwnDeBuffNumberExecTrigger() : StatusNumberTrigger(Invoker, StatusType.DeBuff, wantsMore: true);

public sealed class OwnDeBuffNumberDontExecTrigger()
    : StatusNumberTrigger(Invoker, StatusType.DeBuff, wantsMore: false);

public sealed class OwnSystemStatusNumberExecTrigger()
    : StatusNumberTrigger(Invoker, StatusType.SystemEffect, wantsMore: true);

public sealed class OwnSystemStatusNumberDontExecTrigger()
    : StatusNumberTrigger(Invoker, StatusType.SystemEffect, wantsMore: false);

public sealed class EnemyBuffNumberExecTrigger() : StatusNumberTrigger(Receiver, StatusType.Buff, wantsMore: true);

public sealed class EnemyBuffNumberDontExecTrigger() : StatusNumberTrigger(Receiver, StatusType.Buff, wantsMore: false);

public sealed class EnemyDeBuffNumberExecTrigger() : StatusNumberTrigger(Receiver, StatusType.DeBuff, wantsMore: true);

public sealed class EnemyDeBuffNumberDontExecTrigger()
    : StatusNumberTrigger(Receiver, StatusType.DeBuff, wantsMore: false);

public sealed class EnemySystemStatusNumberExecTrigger()
    : StatusNumberTrigger(Receiver, StatusType.SystemEffect, wantsMore: true);

public sealed class EnemySystemStatusNumberDontExecTrigger()
    : StatusNumberTrigger(Receiver, StatusType.SystemEffect, wantsMore: false);
