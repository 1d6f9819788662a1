namespace Quillfen.Game.Quest;

/// <summary>Changes from the scenes of one quest event to those of the next.</summary>
public class QuestSceneController
{
    private List<string> _previousScene = [];

    /// <summary>Closes what the last message opened, then opens the new scenes.</summary>
    public void SendSceneMessage(SceneMessage message)
    {
        if (CreateUnloadMessage() is { } unload)
        {
            Messenger.Publish(unload);
        }

        Messenger.Publish(message);
        _previousScene = [.. message.Links.Select(link => link.SceneName)];
    }

    private SceneMessage? CreateUnloadMessage() => _previousScene.Aggregate(
        (SceneMessage?)null,
        (chain, scene) => new SceneMessage(scene, SceneOperation.Unload, subSceneMessage: chain));
}
