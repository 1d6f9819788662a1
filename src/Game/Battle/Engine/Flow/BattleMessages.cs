namespace Quillfen.Game.Battle;

// The messages that a battle publishes. Those that change battle state are passed to the rules directly before they
// are published, so that exceptions reach the sender: see BattleDataHolder.Send.

/// <param name="ChangeValue">Damage above 0, healing below it. The HP change after the message.</param>
public sealed record ChangeHpMessage(BattleCharacter Target, int ChangeValue);

/// <summary>A hit or a heal with who caused it, for the developer tools. Poison and the like have no invoker.</summary>
/// <param name="Damage">Damage above 0, healing below it.</param>
public sealed record DebugDamageMessage(BattleCharacter? Invoker, BattleCharacter Target, int Damage);

public sealed record CharacterDeathMessage(BattleCharacter DeathCharacter)
{
    public int PosId => DeathCharacter.PositionId;

    public bool IsEnemy => DeathCharacter.IsEnemy;
}

/// <summary>A reserve has taken a place on the field.</summary>
public sealed record CharacterEmitMessage(int PosId, bool IsEnemy, BattleCharacter Character);

/// <summary>A combatant has dropped into a pinch (below half HP).</summary>
public sealed record TakeOffMessage(int TakeOffCharacterId);

/// <summary>A combatant has used one of its own skills.</summary>
public sealed record ActiveSkillExecMessage(BattleCharacter Invoker);

/// <summary>Asks the command area to show the current actor's skills.</summary>
public sealed record CommandDrawMessage;

/// <summary>Raises the combo.</summary>
/// <param name="FromSkill">True for a combo-raising effect, false for the ordinary use of a skill.</param>
public sealed record ComboMessage(BattleCharacter? Invoker, int Value, bool FromSkill);

/// <summary>A change of the View gauge.</summary>
/// <param name="IsViewUpSkill">Whether the gain comes from a View-raising effect.</param>
/// <param name="Use">Whether it is a skill's cost. Costs apply at once; other changes are queued.</param>
public sealed record ViewMessage(BattleCharacter? Invoker, int ChangeValue, bool IsViewUpSkill, bool Use);

/// <summary>Sets the View gauge to a value when its queued changes are next applied.</summary>
public sealed record ViewFixedValueMessage(int FixedValue);

/// <summary>A combatant gets one more action this turn.</summary>
public sealed record AddOrderMessage(BattleCharacter Character);

/// <summary>A combatant loses its next action of this turn.</summary>
public sealed record RemoveOrderMessage(BattleCharacter Character);

/// <summary>The playing timeline has reached a hit: pending effects are applied.</summary>
public sealed record SkillEmitMessage;

/// <summary>A cut-in has ended. After the last one of a skill the next extra action begins.</summary>
public sealed record SkillCutinPlayMessage;

/// <summary>A new action begins: clears the highlighted combatants on the dimmed field.</summary>
public sealed record SkillCharactersResetMessage;

/// <summary>An error has ended the battle. What was saved at the end of the last turn is still there.</summary>
public sealed record BattleFailureMessage(Exception Failure);
