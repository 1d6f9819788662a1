using Quillfen.Game.LoginBonus;
using Quillfen.Game.Office;
using Quillfen.Game.Quest;
using Quillfen.Game.Sales;
using Quillfen.Game.Tutorial;
using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>Shows or hides the home window.</summary>
public sealed record HomeWindowActiveMessage(bool IsOn);

/// <summary>The player has tapped the tab of the home, which is open already.</summary>
public sealed record HomeChosenAgainMessage;

/// <summary>The home screen itself: the base window of its scene.</summary>
public sealed class HomeWindow : WindowBase
{
    /// <summary>Whether another window has hidden this one since it was last seen. Below a popup it stays as it is.</summary>
    private bool _wasHidden;

    /// <summary>Until the home has asked for them with nothing above it.</summary>
    private bool _areNewsDue = true;

    [Fill] public HomeCharacterPresenter HomeCharacterPresenter { get; set; } = null!;
    [Fill] public HomePresenter HomePresenter { get; set; } = null!;
    [Fill] public HomeBannerPresenter HomeBannerPresenter { get; set; } = null!;
    [Fill] public LoginBonusBoardOpener LoginBonusBoardOpener { get; set; } = null!;
    [Fill] public TutorialPresenter TutorialPresenter { get; set; } = null!;
    [Fill] public HomeWindowFadeAnimation WindowUiAnimation { get; set; } = null!;
    [Fill] public HomeOverBackGroundPresenter HomeOverBackGroundPresenter { get; set; } = null!;

    /// <summary>Plays the home music.</summary>
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;

    /// <summary>The badges on the small buttons.</summary>
    [Fill(Optional = true)] public List<Checker> SubCommandChecker { get; set; } = [];

    /// <summary>The quest whose first clear unlocks the office.</summary>
    [Fill(Optional = true)] public int OfficeOpenId { get; set; }

    /// <summary>Quests that begin in place of the home as soon as they can be played.</summary>
    [Fill(Optional = true)] public List<PrefabQuestStarter> QuestStarters { get; set; } = [];

    /// <summary>Also when another screen has begun the day, which leaves the stamp card to the home.</summary>
    private static bool IsNewDay => UserAPIConnector.IsNewDay || LoginBonusMaster.IsShowLoginBonusBoard();

    public async Task InitializationAsync(bool isBackFromPortal)
    {
        if (QuestStarters.Find(one => one.CanStart()) is { } starter)
        {
            starter.StartQuest();
            return;
        }

        HomeBannerPresenter.Initialization().Forget();
        if (!isBackFromPortal)
        {
            SoundSetter.PlaySound();
        }

        await LoadFriendList();
        var isOpenOffice = await LoadOffice();
        var isAfterQuest = QuestManager.ShowsPanels;
        var isOpenOverWindow = !isAfterQuest && await Greet();
        await HomeCharacterPresenter.Initialization(isBackFromPortal, isOpenOverWindow);
        HomePresenter.Initialization(isOpenOffice);
        LoadingOverlay.Lower();
        DrawBadges();
        await WindowUiAnimation.FadeIn();
        if (isAfterQuest)
        {
            GreetAfterQuestPanels().Forget();
        }
        else if (!isOpenOverWindow)
        {
            TellOfJobs();
        }
    }

    public override void OnEnableAction(WindowMessage message) => OnEnableActionAsync(message).Forget();

    protected override void OnCreated()
    {
        HomeOverBackGroundPresenter.Init().Forget();
        DrawAnewWhenOutdated(DrawBadges);
        Messenger.Receive<HomeWindowActiveMessage>().Subscribe(Show).AddTo(this);
        Messenger.Receive<HomeChosenAgainMessage>().Where(_ => IsActive && IsNewDay)
            .Subscribe(_ => Return().Forget()).AddTo(this);
    }

    protected override void OnDisabled() => _wasHidden = true;

    private void Show(HomeWindowActiveMessage message)
    {
        Object.ActiveSelf = message.IsOn;
        _wasHidden = !message.IsOn;
    }

    /// <summary>Called when a window above has closed.</summary>
    private async Task OnEnableActionAsync(WindowMessage message)
    {
        if (_wasHidden)
        {
            _wasHidden = false;
            WindowUiAnimation.SetTransparent();
        }

        if (message.Read("homeCharacterChange", false))
        {
            await HomeCharacterPresenter.ReDraw();
        }

        await Return();
    }

    private async Task Return()
    {
        await LoadFriendList();
        if (!await StaysInSight())
        {
            return;
        }

        LoadingOverlay.Lower();
        Messenger.Publish(new BaseBackGroundMessage(true));
        DrawBadges();
        WindowUiAnimation.FadeIn().Forget();
        SoundSetter.PlaySound();
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));

        // Only now, as the server may take its time to answer.
        var isGreeted = (IsNewDay || _areNewsDue) && await Greet();
        if (!isGreeted)
        {
            TellOfJobs();
        }
    }

    private void DrawBadges() => SubCommandChecker.ForEach(checker => checker.DrawChecker());

    /// <summary>Only a badge needs the list, so the home appears without it too.</summary>
    private Task LoadFriendList() => ServerDataCacher.GetFriendList(reload: false).WasGivenUp().EndWith(this);

    /// <returns>Whether the office is open.</returns>
    private async Task<bool> LoadOffice()
    {
        var isOpen = UserQuestLog.IsClearedQuest(OfficeOpenId);
        if (isOpen)
        {
            await OfficeAPIConnector.LoadOffice().IgnoreCancel().EndWith(this);
        }

        return isOpen;
    }

    /// <summary>
    /// Opens the day's stamp card or else the news, which otherwise follow when the card closes. Neither opens over the tutorial or
    /// another window: it waits for the way back.
    /// </summary>
    private async Task<bool> Greet()
    {
        if (!TutorialPresenter.IsTutorialIsEnd || !IsOnTop)
        {
            return false;
        }

        _areNewsDue = true;
        if (await LoginBonusBoardOpener.CheckAndOpenLoginBoard(this))
        {
            return true;
        }

        var isOpen = await LoginInformationOpener.CheckAndOpenInformationPopup(this);
        _areNewsDue = !isOpen && !IsOnTop;
        return isOpen;
    }

    private async Task GreetAfterQuestPanels()
    {
        await Until(() => !QuestManager.ShowsPanels);

        // One of the panels sends friend requests.
        await LoadFriendList();
        DrawBadges();
        if (!await Greet())
        {
            TellOfJobs();
        }
    }

    /// <summary>Each notice is shown only once, so none is spent under the tutorial.</summary>
    private void TellOfJobs()
    {
        if (!TutorialPresenter.IsTutorialIsEnd)
        {
            return;
        }

        if (SalesChecker.IsEmptySales())
        {
            Messenger.Publish(new MenuNotificationMessage(NotificationType.SalesEmpty));
        }

        if (SalesChecker.IsAchievedSales())
        {
            Messenger.Publish(new MenuNotificationMessage(NotificationType.SalesCanAchieve));
        }
    }
}
