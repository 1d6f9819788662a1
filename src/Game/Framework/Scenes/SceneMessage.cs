namespace Quillfen.SceneManagement;

/// <summary>One link of a chain of scene changes.</summary>
public sealed class SceneMessage
{
    public SceneMessage(
        string sceneName, SceneOperation operation, JObject? argument = null, SceneMessage? subSceneMessage = null)
    {
        SceneName = sceneName;
        Operation = operation;
        SceneArgument = argument;
        SubSceneMessage = subSceneMessage;
    }

    public SceneMessage(
        string sceneName, SceneOperation operation, IQuestEvent questEvent, SceneMessage? subSceneMessage = null)
        : this(sceneName, operation, subSceneMessage: subSceneMessage) => QuestEvent = questEvent;

    public string SceneName { get; }

    public SceneOperation Operation { get; }

    /// <summary>The quest event that the scene plays.</summary>
    public IQuestEvent? QuestEvent { get; }

    /// <summary>Named arguments for the scene's controller.</summary>
    public JObject? SceneArgument { get; }

    public SceneMessage? SubSceneMessage { get; }

    /// <summary>This link and those that follow it.</summary>
    public IEnumerable<SceneMessage> Links
    {
        get
        {
            for (var link = this; link != null; link = link.SubSceneMessage)
            {
                yield return link;
            }
        }
    }

    /// <summary>Builds a chain from a dictionary of scenes, in its order; the last entry becomes the head.</summary>
    public static SceneMessage? CreateSceneRequest(
        IEnumerable<KeyValuePair<string, (SceneOperation Operation, JObject? Argument)>> scenes) =>
        scenes.Aggregate(
            (SceneMessage?)null,
            (chain, scene) => new SceneMessage(scene.Key, scene.Value.Operation, scene.Value.Argument, chain));
}
