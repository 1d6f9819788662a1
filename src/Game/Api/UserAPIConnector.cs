namespace Quillfen.Game.Data;

/// <summary>The requests about the player's account.</summary>
public static partial class UserAPIConnector
{
    public static Task SetTutorialFlag(int tutorialFlag) => Task.CompletedTask;
}
