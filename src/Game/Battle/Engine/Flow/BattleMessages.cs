namespace Quillfen.Game.Battle;

// What a battle tells everybody who listens. Whatever changes the battle itself has reached the rules directly before
// its message goes out, so that errors come back to whoever caused them: see BattleDataHolder.Send.

/// <param name="ChangeValue">Damage above 0, healing below it. The HP change after the message.</param>
public sealed record ChangeHpMessage(BattleCharacter Target, int ChangeValue);

public sealed record CharacterDeathMessage(BattleCharacter DeathCharacter)
{
    public int PosId => DeathCharacter.PositionId;

    public bool IsEnemy => DeathCharacter.IsEnemy;
}

/// <summary>A reserve has taken a place on the field.</summary>
public sealed record CharacterEmitMessage(int PosId, bool IsEnemy, BattleCharacter Character);

/// <summary>A combatant has fallen into a pinch.</summary>
public sealed record TakeOffMessage(int TakeOffCharacterId);

/// <summary>A skill of a combatant's own has been used.</summary>
public sealed record ActiveSkillExecMessage(BattleCharacter Invoker);

/// <summary>The command area is to show the skills of whoever acts now.</summary>
public sealed record CommandDrawMessage;

/// <summary>Something raises the combo.</summary>
/// <param name="FromSkill">Whether it is an effect made for that, rather than the use of a skill.</param>
public sealed record ComboMessage(BattleCharacter? Invoker, int Value, bool FromSkill);

/// <summary>A change of the View gauge.</summary>
/// <param name="IsViewUpSkill">Whether an effect made for that raises it.</param>
/// <param name="Use">Whether it is the cost of a skill: paid at once, while the rest waits for the settlement.</param>
public sealed record ViewMessage(BattleCharacter? Invoker, int ChangeValue, bool IsViewUpSkill, bool Use);

/// <summary>The View gauge is set to a value with the next settlement.</summary>
public sealed record ViewFixedValueMessage(int FixedValue);

/// <summary>A combatant gets one more action this turn.</summary>
public sealed record AddOrderMessage(BattleCharacter Character);

/// <summary>A combatant loses its next action of this turn.</summary>
public sealed record RemoveOrderMessage(BattleCharacter Character);

/// <summary>A hit of the timeline that plays: waiting effects land.</summary>
public sealed record SkillEmitMessage;

/// <summary>A cut-in has ended: the next extra action can begin.</summary>
public sealed record SkillCutinPlayMessage;

/// <summary>A new action: nobody stands out from the dimmed field any more.</summary>
public sealed record SkillCharactersResetMessage;

/// <summary>An error has ended the battle. What was saved at the end of the last turn is still there.</summary>
public sealed record BattleFailureMessage(Exception Failure);
