using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>The commands of the home screen. They make room while the characters move.</summary>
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

/// <summary>The large commands: quests, events, jobs, office and the first steps.</summary>
public sealed class HomeMainCommandPresenter : Component
{
    private bool _isLeaving;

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
        On(QuestButton, () => Leave("Add_Questselect", new() { ["event"] = false, ["back"] = false }).Forget());
        On(SalesButton, () => Leave("Add_Sales", null).Forget());
        On(EventButton, MoveEventScene);
        On(OfficeButton, () => OpenOffice(isOpenOffice));
        On(BeginnerMission, () => Messenger.Publish(WindowMessage.CreateBeginnerMissionMessage(SceneName)));
        OfficeLockImage.ActiveSelf = !isOpenOffice;
    }

    private void On(Button button, Action action) => button.OnClickAsObservable().Subscribe(_ => action()).AddTo(this);

    private void MoveEventScene()
    {
        if (EventMaster.HasInSessionEvent())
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

    private async Task Leave(string scene, JObject? argument)
    {
        if (_isLeaving)
        {
            return;
        }

        _isLeaving = true;
        await new SceneChangeModel(SceneCategory.Other).FadeOutWindow();
        Messenger.Publish(new SceneMessage(scene, SceneOperation.Add, argument));
        Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
    }
}

/// <summary>The small commands beside the figure.</summary>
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
        Open(OptionButton, "OptionWindow");
        Open(PresentButton, "MessageWindow");
        Open(FriendButton, "FriendWindow");
        MissionButton.OnClickAsObservable().Subscribe(_ => Messenger.Publish(
            WindowMessage.CreateMissionWindowMessage(UniUtility.GetSceneName(this), [], 0, null))).AddTo(this);
    }

    private void Open(Button button, string address) => button.OnClickAsObservable().Subscribe(_ =>
        Messenger.Publish(WindowMessage.CreateOpenWindow(UniUtility.GetSceneName(this), address))).AddTo(this);
}
