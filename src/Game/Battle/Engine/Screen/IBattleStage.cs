namespace Quillfen.Game.Battle;

/// <summary>The battle's scene. A battle without one goes on as if everything in it had ended at once.</summary>
public interface IBattleStage
{
    /// <summary>Shows a combatant on the field: its figure and whatever belongs to it.</summary>
    /// <param name="isRestored">Whether it comes with the statuses of a saved battle.</param>
    Task Place(BattleCharacter character, bool isRestored);

    /// <summary>Ends when the battle has been announced.</summary>
    Task PlayStartCutin();

    /// <summary>Ends when the turn has been announced.</summary>
    Task PlayTurnView();

    /// <summary>Ends when the end of the battle has been shown.</summary>
    Task PlayEndView();

    Task LoadDirection(BattleDirectionCondition direction);

    /// <summary>Shows a new object of the direction.</summary>
    void EmitDirection(BattleDirectionCondition direction);

    /// <summary>Plays the timeline of the object that the direction has shown last.</summary>
    Task PlayDirection(BattleDirectionCondition direction);
}
