namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on who has still to act this turn, and on who is who.

public sealed class BeforeSkillTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) =>
        BattleDataHolder.Instance.BattleOrderModel.IsBeforeSkillCharacter(combatant.BattleId);
}

public sealed class AfterSkillTrigger : CombatantTrigger
{
    protected override bool IsReceiver => true;

    protected override bool Holds(BattleCharacter combatant) =>
        !BattleDataHolder.Instance.BattleOrderModel.IsBeforeSkillCharacter(combatant.BattleId);
}

public sealed class BeforeSkillTriggerWithoutInvoker : PairTrigger
{
    protected override bool Holds(BattleCharacter invoker, BattleCharacter receiver) =>
        BattleDataHolder.Instance.BattleOrderModel.IsBeforeSkillCharacterWithoutSpecialBattleId(
            receiver.BattleId, invoker.BattleId);
}

public sealed class AfterSkillTriggerWithoutInvoker : PairTrigger
{
    protected override bool Holds(BattleCharacter invoker, BattleCharacter receiver) =>
        !BattleDataHolder.Instance.BattleOrderModel.IsBeforeSkillCharacterWithoutSpecialBattleId(
            receiver.BattleId, invoker.BattleId);
}

public sealed class TargetIsOwnTrigger : PairTrigger
{
    protected override bool Holds(BattleCharacter invoker, BattleCharacter receiver) =>
        invoker.BattleId == receiver.BattleId;
}

public sealed class TargetNotOwnTrigger : PairTrigger
{
    protected override bool Holds(BattleCharacter invoker, BattleCharacter receiver) =>
        invoker.BattleId != receiver.BattleId;
}
