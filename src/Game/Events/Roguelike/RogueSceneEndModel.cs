namespace Quillfen.Game.Event.Roguelike;

/// <summary>The ways out of a roguelike scene.</summary>
public static class RogueSceneEndModel
{
    /// <summary>Opens the result of a run that is finished or given up.</summary>
    public static void SendRogueResult(string sceneName, RogueSaveData saveData, bool isRetire) =>
        RogueWindowMessage.CreateRoguelikeResultWindow(sceneName, saveData, isRetire).PublishWithOverlay();
}
