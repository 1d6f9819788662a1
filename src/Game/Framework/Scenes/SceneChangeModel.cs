namespace Quillfen.SceneManagement;

/// <summary>Fades the present additive scene out and opens another in its place.</summary>
public sealed class SceneChangeModel(SceneCategory moveType)
{
    /// <summary>True while the present scene fades out.</summary>
    public bool AnimationNow { get; private set; }

    private static Scene? Present => SceneManager.Instance.NowAdditiveScene;

    public void MoveScene() => Move().Forget();

    public async Task FadeOutWindow()
    {
        var holder = Present?.Roots.LastOrDefault(root => root.Get<IBaseObjectMaker>() != null);
        if (holder?.Find<WindowUIAnimation>() is not { } animation)
        {
            return;
        }

        AnimationNow = true;
        try
        {
            await animation.FadeOut();
        }
        finally
        {
            AnimationNow = false;
        }
    }

    private async Task Move()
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
