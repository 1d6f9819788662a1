namespace Quillfen.Game.Battle.SkillEffect;

// Conditions on the battle: its combo, turn and View.

public sealed class MinComboTrigger() : BattleTrigger((battle, combo) => battle.GetComboNumber().CurrentValue >= combo);

public sealed class MaxComboTrigger() : BattleTrigger((battle, combo) => battle.GetComboNumber().CurrentValue <= combo);

public sealed class TurnTrigger() : BattleTrigger((battle, turn) => battle.NowTurn.CurrentValue >= turn);

public sealed class TurnDontExecTrigger() : BattleTrigger((battle, turn) => battle.NowTurn.CurrentValue <= turn);

public sealed class ViewTrigger() : BattleTrigger((battle, view) => battle.GetNowView() >= view);

public sealed class ViewDontExecTrigger() : BattleTrigger((battle, view) => battle.GetNowView() <= view);

// Conditions on the turns that the effect has left.

public sealed class RemainInternalTurnTrigger() : TurnsLeftTrigger(effect => effect.InternalNowTurn);

public sealed class RemainNowTurnTrigger() : TurnsLeftTrigger(effect => effect.NowTurnValue);
