namespace Quillfen.Game.Event.Roguelike;

/// <summary>The ways out of a roguelike scene.</summary>
public static class RogueSceneEndModel
{
    public const string MapScene = "Main_Roguelike";

    /// <summary>Returns to the portal, by way of the home scene. The run stays as the server holds it.</summary>
    public static void EndRogueScene()
    {
        var toPortal = new JObject { ["eventId"] = RoguelikeIds.Event, ["back"] = true, ["fromRoguePortal"] = true };
        LoadingOverlay.RaiseForScene();
        Messenger.Publish(SceneMessage.CreateSceneRequest(
            [new("Main_Menu", (SceneOperation.Move, null)), new(nameof(SceneCategory.Add_Home), (SceneOperation.Add, toPortal))])!);
    }

    /// <summary>Opens the map, which loads the run anew or begins one.</summary>
    public static void MoveToMap()
    {
        LoadingOverlay.RaiseForScene();
        Messenger.Publish(new SceneMessage(MapScene, SceneOperation.Move));
    }

    /// <summary>Opens the result of a run that is finished or given up.</summary>
    public static void SendRogueResult(string sceneName, RogueSaveData saveData, bool isRetire) =>
        RogueWindowMessage.CreateRoguelikeResultWindow(sceneName, saveData, isRetire).PublishWithOverlay();
}
