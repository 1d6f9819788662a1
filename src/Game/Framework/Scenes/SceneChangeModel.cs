/*
 * Fades the window out, then swaps the main menu's additive scene by publishing messages that
 * SceneManager carries out; a call during a running animation does nothing.
 */
using Quillfen.Game.Home;

namespace Quillfen.SceneManagement;

/// <summary>Replaces the current additive scene with another, into which it fades.</summary>
public sealed class SceneChangeModel(SceneCategory moveType)
{
    private readonly HomeBackGroundFadeModel _fade = new();

    /// <inheritdoc cref="HomeBackGroundFadeModel.AnimationNow"/>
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
            // Sent apart from the Add below, because a single chain sorts its links by operation
            // and would run Add (2) before Unload (3).
            Messenger.Publish(new SceneMessage(left.Name, SceneOperation.Unload));
        }

        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        Messenger.Publish(new SceneMessage(moveType.ToString(), SceneOperation.Add));
    }
}
