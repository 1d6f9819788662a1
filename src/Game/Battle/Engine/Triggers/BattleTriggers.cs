/*
 * Compares the battle's combo, turn or View, or an effect's remaining turns, with the trigger's
 * value. Data refers to these classes by name, so renaming one breaks the link.
 */
namespace Quillfen.Game.Battle.SkillEffect;

// Triggers on the battle's combo, turn and View.

public sealed class MinComboTrigger() : BattleTrigger((battle, combo) => battle.GetComboNumber().CurrentValue >= combo);

/// <summary>
/// Both bounds are inclusive: with value 5, a combo of 5 satisfies this trigger and
/// MinComboTrigger.
/// </summary>
public sealed class MaxComboTrigger() : BattleTrigger((battle, combo) => battle.GetComboNumber().CurrentValue <= combo);

public sealed class TurnTrigger() : BattleTrigger((battle, turn) => battle.NowTurn.CurrentValue >= turn);

/// <summary>
/// Value 3 holds through turn 3 and fails from turn 4.
/// </summary>
public sealed class TurnDontExecTrigger() : BattleTrigger((battle, turn) => battle.NowTurn.CurrentValue <= turn);

public sealed class ViewTrigger() : BattleTrigger((battle, view) => battle.GetNowView() >= view);

public sealed class ViewDontExecTrigger() : BattleTrigger((battle, view) => battle.GetNowView() <= view);

// Triggers on the effect's remaining turns.

public sealed class RemainInternalTurnTrigger() : TurnsLeftTrigger(effect => effect.InternalNowTurn);

public sealed class RemainNowTurnTrigger() : TurnsLeftTrigger(effect => effect.NowTurnValue);
