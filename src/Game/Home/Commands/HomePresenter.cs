using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>The home screen's buttons. They get out of the way while the character carousel scrolls.</summary>
public sealed class HomePresenter : Component
{
    [Fill]
    public HomeMainCommandPresenter MainCommandPresenter { get; set; } = null!;

    [Fill]
    public HomeSubCommandPresenter SubCommandPresenter { get; set; } = null!;

    [Fill(Optional = true)]
    public List<SceneObject> UIObjects { get; set; } = [];

    public void Initialization(bool isOpenOffice)
    {
        MainCommandPresenter.Initialization(isOpenOffice);
        SubCommandPresenter.Initialization();
        if (Object.Parent is { ActiveSelf: true })
        {
            Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        }
    }

    public void SubscribeInfiniteScroll(InfiniteScroll scroll) =>
        scroll.Moving.Subscribe(isMoving => UIObjects.ForEach(thing => thing.ActiveSelf = !isMoving)).AddTo(this);
}

/// <summary>The main buttons: quests, events, sales, office and the first steps.</summary>
public sealed class HomeMainCommandPresenter : Component
{
    private readonly HomeBackGroundFadeModel _fade = new();

    [Fill]
    public Button QuestButton { get; set; } = null!;

    [Fill]
    public Button EventButton { get; set; } = null!;

    [Fill]
    public Button SalesButton { get; set; } = null!;

    [Fill]
    public Button OfficeButton { get; set; } = null!;

    [Fill]
    public Button BeginnerMission { get; set; } = null!;

    [Fill]
    public SceneObject OfficeLockImage { get; set; } = null!;

    private string SceneName => UniUtility.GetSceneName(this);

    public void Initialization(bool isOpenOffice)
    {
        On(QuestButton, () => MoveTo("Add_Questselect", new() { ["event"] = false, ["back"] = false }));
        On(SalesButton, () => MoveTo("Add_Sales", null));
        On(EventButton, MoveEventScene);
        On(OfficeButton, () => OpenOffice(isOpenOffice));
        On(BeginnerMission, () => FadeOut(() => Messenger.Publish(WindowMessage.CreateBeginnerMissionMessage(SceneName))).Forget());
        OfficeLockImage.ActiveSelf = !isOpenOffice;
    }

    private void On(Button button, Action action) => button.OnClickAsObservable().Subscribe(_ => action()).AddTo(this);

    private void MoveEventScene()
    {
        if (!_fade.AnimationNow && EventMaster.HasInSessionEvent())
        {
            Messenger.Publish(WindowMessage.CreateEventSelectWindow(SceneName, isPast: false));
        }
    }

    private void OpenOffice(bool isOpen)
    {
        if (!isOpen)
        {
            Messenger.Publish(WindowMessage.CreateOpenFrontWindow(SceneName, "OfficeReleaseConditionWindow"));
            return;
        }

        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        Messenger.Publish(WindowMessage.CreateOpenWindow(SceneName, "OfficeWindow"));
    }

    private void MoveTo(string scene, JObject? argument)
    {
        if (!AddressableUtility.Exists(scene))
        {
            // The scene is missing. No window has that name either, so this opens the placeholder window.
            Messenger.Publish(WindowMessage.CreateOpenFrontWindow(SceneName, scene));
            return;
        }

        FadeOut(() =>
        {
            Messenger.Publish(new SceneMessage(scene, SceneOperation.Add, argument));
            Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
        }).Forget();
    }

    /// <summary>Taps during the fade are ignored.</summary>
    private async Task FadeOut(Action goOn)
    {
        if (!_fade.AnimationNow)
        {
            await _fade.FadeOutWindow();
            goOn();
        }
    }
}

/// <summary>The small buttons beside the figure.</summary>
public sealed class HomeSubCommandPresenter : Component
{
    [Fill]
    public Button OptionButton { get; set; } = null!;

    [Fill]
    public Button MissionButton { get; set; } = null!;

    [Fill]
    public Button PresentButton { get; set; } = null!;

    [Fill]
    public Button FriendButton { get; set; } = null!;

    public void Initialization()
    {
        On(OptionButton, scene => WindowMessage.CreateOpenWindow(scene, "OptionWindow"));
        On(MissionButton, scene => WindowMessage.CreateMissionWindowMessage(scene, [1, 2, 3], (int)MissionCategory.Daily, null));
        On(PresentButton, scene => WindowMessage.CreateOpenFrontWindow(scene, "MessageWindow"));
        On(FriendButton, scene => WindowMessage.CreateOpenFrontWindow(scene, "FriendWindow"));
    }

    private void On(Button button, Func<string, WindowMessage> open) => button.OnClickAsObservable()
        .Subscribe(_ => Messenger.Publish(open(UniUtility.GetSceneName(this)))).AddTo(this);
}
