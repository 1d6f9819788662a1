namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on the battle: its combo, turn and View.

public sealed class MinComboTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.ComboModel.NowCombo.Value >= Value;
}

public sealed class MaxComboTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.ComboModel.NowCombo.Value <= Value;
}

public sealed class TurnTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.NowTurn.Value >= Value;
}

public sealed class TurnDontExecTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.NowTurn.Value <= Value;
}

public sealed class ViewTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.GetNowView() >= Value;
}

public sealed class ViewDontExecTrigger : BattleTrigger
{
    protected override bool Holds() => Battle.GetNowView() <= Value;
}

public sealed class RemainInternalTurnTrigger : TurnsLeftTrigger
{
    protected override int GetTurns(SkillEffectBase effect) => effect.InternalNowTurn;
}

public sealed class RemainNowTurnTrigger : TurnsLeftTrigger
{
    protected override int GetTurns(SkillEffectBase effect) => effect.NowTurnValue;
}
