using static Quillfen.Game.Battle.SkillEffect.Party;

namespace Quillfen.Game.Battle.SkillEffect;

// Triggers on who has yet to act this turn, and on the identity of sender and receiver.

public sealed class NowAttackingTrigger()
    : StateTrigger(Invoker, (invoker, _) => BattleDataHolder.Instance.NowAttackCharacter?.BattleId == invoker.BattleId);

public sealed class BeforeSkillTrigger() : StateTrigger(Receiver, (receiver, _) => ActionsLeft.Has(receiver));

public sealed class AfterSkillTrigger() : StateTrigger(Receiver, (receiver, _) => !ActionsLeft.Has(receiver));

public sealed class BeforeSkillTriggerWithoutInvoker() : PairTrigger(ActionsLeft.HasOther);

public sealed class AfterSkillTriggerWithoutInvoker()
    : PairTrigger((invoker, receiver) => !ActionsLeft.HasOther(invoker, receiver));

public sealed class TargetIsOwnTrigger() : PairTrigger((invoker, receiver) => invoker.BattleId == receiver.BattleId);

public sealed class TargetNotOwnTrigger() : PairTrigger((invoker, receiver) => invoker.BattleId != receiver.BattleId);

internal static class ActionsLeft
{
    private static BattleOrderModel Order => BattleDataHolder.Instance.BattleOrderModel;

    public static bool Has(BattleCharacter character) => Order.IsBeforeSkillCharacter(character.BattleId);

    /// <summary>Whether the receiver has yet to act and is not the sender.</summary>
    public static bool HasOther(BattleCharacter invoker, BattleCharacter receiver) =>
        Order.IsBeforeSkillCharacterWithoutSpecialBattleId(receiver.BattleId, invoker.BattleId);
}
