using Quillfen.Game.Home;

namespace Quillfen.SceneManagement;

/// <summary>Fades the current additive scene out and replaces it with another.</summary>
public sealed class SceneChangeModel(SceneCategory moveType)
{
    private readonly HomeBackGroundFadeModel _fade = new();

    /// <summary>True while the current scene fades out.</summary>
    public bool AnimationNow => _fade.AnimationNow;

    private static Scene? Present => SceneManager.Instance.NowAdditiveScene;

    public void MoveScene() => Move().Forget();

    public Task FadeOutWindow() => _fade.FadeOutWindow();

    public async Task Move()
    {
        if (AnimationNow)
        {
            return;
        }

        await FadeOutWindow();
        Messenger.Publish(new BaseBackGroundMessage(true));
        if (Present is { } left)
        {
            Messenger.Publish(new SceneMessage(left.Name, SceneOperation.Unload));
        }

        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        Messenger.Publish(new SceneMessage(moveType.ToString(), SceneOperation.Add));
    }
}
