/*
 * Switches feature scenes from the footer's tabs and keeps the highlighted tab in step with the
 * loaded scene. A tap passes through OnClickButton to Change and Swap, which fades out the home's
 * window, unloads the current scene and adds the new one. The selection itself moves in Follow,
 * when SceneManager reports the added scene, so scenes loaded by other code select their tab too.
 */
using Quillfen.Game.Home;

namespace Quillfen.Game.Menu;

/// <summary>The footer: one tab for each feature of the game, of which one is selected.</summary>
public sealed class UnderMenuPresenter : Component
{
    private const string MenuName = "Menu";

    private bool _isChanging;

    [Fill] public List<UnderMenuButton> Buttons { get; set; } = [];

    /// <summary>The selected feature; set once its scene has loaded.</summary>
    public SceneCategory NowSelectScene { get; private set; } = SceneCategory.Other;

    /// <summary>Further taps are ignored until the new scene has loaded or failed to load.</summary>
    public void OnClickButton(SceneCategory category)
    {
        if (category == NowSelectScene || _isChanging || SceneManager.Instance.LoadNow)
        {
            // The tap has already switched the toggle, so the highlight is put back, silently so
            // as not to raise another click.
            Buttons.ForEach(button => button.ButtonGraphicChange(NowSelectScene));
            return;
        }

        Change(category).Forget();
    }

    public void ChangeScene(SceneCategory category)
    {
        NowSelectScene = category;
        Buttons.ForEach(button => button.ButtonGraphicChange(category));
    }

    protected override void OnCreated()
    {
        Messenger.Receive<MenuMessage>()
            .Where(message => message.Type != MenuMessage.MenuType.Over)
            .Subscribe(message => Object.ActiveSelf = message.SetActive).AddTo(this);
        SceneManager.Instance.SceneInstanceSubject.Subscribe(Follow).AddTo(this);
        foreach (var button in Buttons)
        {
            button.Clicked.Subscribe(OnClickButton).AddTo(this);
            // A tap on the tab already selected changes no scene, so the home is told of it
            // separately and can begin a new day.
            button.OnPointerClickAsObservable()
                .Where(_ => button.Category == SceneCategory.Add_Home && NowSelectScene == SceneCategory.Add_Home)
                .Subscribe(_ => Messenger.Publish(new HomeChosenAgainMessage())).AddTo(this);
        }
    }

    private async Task Change(SceneCategory category)
    {
        _isChanging = true;
        try
        {
            await Swap(category);
        }
        finally
        {
            _isChanging = false;
        }

        // The old scene is gone by now. If the new one did not load, selecting Other lets every
        // feature tab be tapped again, including the one just tried.
        if (!SceneManager.CheckExistScene(category.ToString()))
        {
            ChangeScene(SceneCategory.Other);
        }
    }

    private async Task Swap(SceneCategory category)
    {
        await new HomeBackGroundFadeModel().FadeOutWindow();
        // Shown before the old scene is unloaded, so the shared background is there while no
        // feature scene is.
        Messenger.Publish(new BaseBackGroundMessage(true));
        if (SceneManager.Instance.NowAdditiveScene is { } left)
        {
            Messenger.Publish(new SceneMessage(left.Name, SceneOperation.Unload));
        }

        Messenger.Publish(new SceneMessage(category.ToString(), SceneOperation.Add));
        // Holds _isChanging until loading is over, and lets the check in Change see the outcome.
        await Until(() => !SceneManager.Instance.LoadNow);
    }

    private void Follow(Scene added)
    {
        // A scene whose name is no category leaves the selection alone, but the covering roots are
        // still removed.
        if (Enum.TryParse<SceneCategory>(added.Name, out var category))
        {
            ChangeScene(category);
        }

        DestroyObject();
    }

    /// <summary>Destroys the scene's other roots, which covered the menu until the first feature scene had loaded.</summary>
    private void DestroyObject()
    {
        // Counts down so that a root leaving the list does not shift those still to be visited.
        for (var i = Object.Scene.Roots.Count - 1; i >= 0; i--)
        {
            if (Object.Scene.Roots[i].Name != MenuName)
            {
                Object.Scene.Roots[i].Destroy();
            }
        }
    }
}
