namespace Quillfen.Game.Battle;

/// <summary>The battle's scene. Without one, the battle runs as if every animation completed at once.</summary>
public interface IBattleStage
{
    /// <summary>Shows a combatant on the field: its figure and whatever belongs to it.</summary>
    /// <param name="isRestored">Whether it comes with the statuses of a saved battle.</param>
    Task Place(BattleCharacter character, bool isRestored);

    /// <summary>Readies the rest of the scene, once the first combatants are placed.</summary>
    Task Prepare(BattleDataHolder battle);

    /// <summary>Completes when everybody without HP has been seen to fall.</summary>
    Task WaitForFalls();

    /// <summary>Plays the battle's start cut-in; completes when it ends.</summary>
    Task PlayStartCutin();

    /// <summary>Shows the start of a turn; completes when that ends.</summary>
    Task PlayTurnView();

    /// <summary>Shows the end of the battle; completes when that ends.</summary>
    Task PlayEndView();

    Task LoadDirection(BattleDirectionCondition direction);

    /// <summary>Hides the objects of all directions; a stage that shows none need not.</summary>
    void HideDirections() { }

    /// <summary>Instantiates and shows the direction's object.</summary>
    void EmitDirection(BattleDirectionCondition direction);

    /// <summary>Plays the timeline of the object that the direction has shown last.</summary>
    Task PlayDirection(BattleDirectionCondition direction);
}
