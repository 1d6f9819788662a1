namespace Quillfen.Game.Battle;

/// <summary>The skill that the player holds and whom it is aimed at. Every change of aim is published.</summary>
public sealed class TargetModel
{
    public BattleSkill? NowSelectSkill { get; private set; }

    public BattleCharacter? NowSelectTarget { get; private set; }

    /// <summary>The combatant whose skill it is.</summary>
    public BattleCharacter? Invoker { get; private set; }

    /// <summary>Whether the held skill may be used on the target now.</summary>
    public bool Ready =>
        Invoker is { AwaitsCommand: true } && NowSelectTarget != null && NowSelectSkill?.CheckTrigger(Invoker, NowSelectTarget) == true;

    public void SetBattleSkill(BattleSkill? skill, BattleCharacter? invoker) =>
        (NowSelectSkill, Invoker, NowSelectTarget) = (skill, invoker, null);

    /// <summary>The finger has entered a combatant's icon, or with null left it.</summary>
    public void AimAtIcon(BattleCharacter? target)
    {
        if (NowSelectSkill is { IsActive: true } skill && !skill.Target.IsWholeSide() && CanPay(skill))
        {
            Aim(target);
        }
    }

    /// <summary>The finger has entered the area, which is all that a skill for a whole side needs.</summary>
    public void AimAtSide()
    {
        if (NowSelectSkill is { } skill && Invoker is { } invoker && skill.Target.IsWholeSide() && CanPay(skill))
        {
            Aim(skill.GetTargetList(invoker, isInAuto: false).FirstOrDefault());
        }
    }

    public void ClearTarget() => Aim(null);

    /// <summary>Drops the skill unused, and with it all highlights and the preview of the order.</summary>
    public void Cancel()
    {
        SetBattleSkill(null, null);
        Messenger.Publish(TargetMessage.Empty);
    }

    private bool CanPay(BattleSkill skill) =>
        BattleDataHolder.Instance.GetUsableView(Invoker!) >= skill.GetModifiedNeedView(Invoker!);

    private void Aim(BattleCharacter? target)
    {
        if (target != NowSelectTarget)
        {
            NowSelectTarget = target;
            Messenger.Publish(new TargetMessage(NowSelectSkill, target, Invoker));
        }
    }
}
