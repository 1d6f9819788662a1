namespace Quillfen.Game.Battle;

/// <summary>
/// A step of the battle. When its work is done it publishes a <see cref="StateEndMessage"/> with the next one; without
/// one the battle stops. Scripts know states by the names of their classes. A turn goes:
/// <code>
/// TurnStartState
///     DecideOrderState, SkillInputState, ActionEndState, TurnEndCheckState    for each action
/// TurnEndState, TurnEndOrderState
/// </code>
/// A <see cref="ContinueState"/> leads from a defeat to the end of the turn.
/// </summary>
public interface IBattleState
{
    Task StartState();
}

public sealed record StateEndMessage(IBattleState NextState);

/// <summary>An event that scripts can name like a state, although it is not a step of the battle.</summary>
public abstract class MomentState : IBattleState
{
    public Task StartState() => throw new NotSupportedException(GetType().Name + " is not a state to start.");
}

/// <summary>Before the first turn.</summary>
public sealed class BattleInitState : MomentState;

public sealed class BattleStartVoicePlayState : MomentState;

/// <summary>Combatants have come onto the field.</summary>
public sealed class CharacterAppearanceState : MomentState;

public sealed class BattleWinState : MomentState;

/// <summary>Scripts can name it, but it is never raised.</summary>
public sealed class BattleLoseState : MomentState;
