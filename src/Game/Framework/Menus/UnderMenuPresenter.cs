using Quillfen.Game.Home;

namespace Quillfen.Game.Menu;

/// <summary>The footer: one place for each feature of the game, of which one is open.</summary>
public sealed class UnderMenuPresenter : Component
{
    private const string MenuName = "Menu";

    private bool _isChanging;

    [Fill]
    public List<UnderMenuButton> Buttons { get; set; } = [];

    /// <summary>The feature that is open, as soon as its scene has come.</summary>
    public SceneCategory NowSelectScene { get; private set; } = SceneCategory.Other;

    /// <summary>From the tap until the new scene has come, or has failed to, no other tap counts.</summary>
    public void OnClickButton(SceneCategory category)
    {
        if (category == NowSelectScene || _isChanging || SceneManager.Instance.LoadNow)
        {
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

        if (!SceneManager.CheckExistScene(category.ToString()))
        {
            ChangeScene(SceneCategory.Other);
        }
    }

    private async Task Swap(SceneCategory category)
    {
        await new HomeBackGroundFadeModel().FadeOutWindow();
        Messenger.Publish(new BaseBackGroundMessage(true));
        if (SceneManager.Instance.NowAdditiveScene is { } left)
        {
            Messenger.Publish(new SceneMessage(left.Name, SceneOperation.Unload));
        }

        Messenger.Publish(new SceneMessage(category.ToString(), SceneOperation.Add));
        await Until(() => !SceneManager.Instance.LoadNow);
    }

    private void Follow(Scene added)
    {
        if (Enum.TryParse<SceneCategory>(added.Name, out var category))
        {
            ChangeScene(category);
        }

        DestroyObject();
    }

    /// <summary>What covered the menu until its first feature had come is not needed any more.</summary>
    private void DestroyObject()
    {
        for (var i = Object.Scene.Roots.Count - 1; i >= 0; i--)
        {
            if (Object.Scene.Roots[i].Name != MenuName)
            {
                Object.Scene.Roots[i].Destroy();
            }
        }
    }
}

/// <summary>One place of the footer. It lights up at the tap and keeps its light when its scene has come.</summary>
public sealed class UnderMenuButton : Component
{
    [Fill]
    public SceneCategory Category { get; set; }

    public Observable<SceneCategory> Clicked =>
        Toggle.OnValueChangedAsObservable().Skip(1).Where(isOn => isOn).Select(_ => Category);

    private Toggle Toggle => Object.Get<Toggle>()!;

    public void ButtonGraphicChange(SceneCategory category) => Toggle.SetSilently(category == Category);
}
