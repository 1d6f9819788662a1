/*
 * Plays one long story against a server started for this test, from a newcomer's first screen into
 * the second day. The steps run in a fixed order: each taps through the screens, asserts what the
 * player then has and leaves the game where the next can begin, so they can't be swapped or run
 * alone. They share the player's records and the server's clock, which is moved through _controls
 * to bring the second day. Quests are always chosen from the banners on screen, through NextQuest
 * and PlayTheNextQuest.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Character;
using Quillfen.Game.Gacha;
using Quillfen.Game.LoginBonus;
using Quillfen.Game.Powerup;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.Sales;
using Quillfen.Game.Startup;
using Quillfen.LocalServer;
using Quillfen.LocalServer.Controls;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A new player's first day and the next, by taps alone and with nothing but what the game gives.</summary>
public sealed class FirstDayTests : TapTest
{
    /// <summary>
    /// Interlude is compared with quest ids, the two acts with chapter ids, and Coin is an item's
    /// id.
    /// </summary>
    private const int Interlude = 101007, SecondAct = 102, ThirdAct = 103, Coin = 20;

    /// <summary>
    /// Kept beside the server because the test moves its clock while it runs.
    /// </summary>
    private readonly ServerControls _controls;
    private readonly GameServer _server;

    public FirstDayTests()
    {
        _controls = new ServerControls(Host.Time);
        var options = new ServerOptions { Content = Content, DataFile = null, Controls = _controls };
        _server = Run(() => Workers.Run(() => GameServer.Start(options)));
        // The address comes from the started server, and it must be set before BecomeTheLeader
        // opens the game.
        DomainInformationHolder.Configure(_server.Address, _server.Address + "/content");
        Driver.Patience = 400;
    }

    private static UserStamina Stamina => UserStamina.Instance!;

    /// <summary>What a new player plays next stands on top of the list.</summary>
    private QuestBannerButton NextBanner => Driver.FindAll<QuestBannerButton>().MaxBy(row => GameDriver.ScreenPoint(row.Object).Y)!;

    /// <summary>
    /// Needs quest banners on the screen. With none, MaxBy gives null and reading QuestId throws.
    /// </summary>
    private QuestMaster NextQuest => QuestMaster.Find(NextBanner.QuestId)!;

    public override void Dispose()
    {
        // Task.Run starts the disposal outside the current synchronization context, so that
        // blocking in Wait can't hold up its continuations.
        Task.Run(() => _server.DisposeAsync().AsTask()).Wait();
        base.Dispose();
    }

    [Fact]
    public void ANewPlayerHasAFullFirstDayAndAReasonToComeBack()
    {
        BecomeTheLeader();
        PlayTheFirstAct();
        WatchTheInterlude();
        TakeTheLoginBonus(day: 1);
        OpenThePresents();
        TakeTheMissionsRewards();
        var newcomer = InviteANewHero();
        Train(newcomer);
        PutIntoTheTeam(newcomer);
        FurnishTheOffice();
        SendTheTroupeToAJob();
        PlayOnUntilTheStaminaIsShort();

        // One day serves three later steps: it brings the second bonus, ends the troupe's job and
        // refills the stamina.
        _controls.Clock.Advance(TimeSpan.FromDays(1));
        TapInTurn("Team", "Home");
        TakeTheLoginBonus(day: 2);
        WelcomeTheTroupeBack();
        PlayOnWithNewStamina();
    }

    private void BecomeTheLeader()
    {
        Run(GameStart.Open);
        Array.ForEach(["TapArea", "運びこむ", "同意する", "この姿にする", "この声にする"], Tap);
        Write("InputField", "ほのか");
        Array.ForEach(["どちらでもない", "次へ", "開演する"], Tap);
        PlayToHome();
        TakeFirstClearRewards();
        TapInTurn("CloseButton", "CloseButton", "CloseButton");
    }

    private void PlayTheFirstAct()
    {
        OpenTheStory();
        Assert.False(Driver.Sees("Next"), "There is no other act to turn to");
        // Stops in front of the interlude without playing it; the taps back out of the list then
        // lead to WatchTheInterlude.
        while (NextQuest.QuestId != Interlude)
        {
            PlayTheNextQuest();
        }

        TapInTurn("backbutton", "BackButton");
    }

    private void WatchTheInterlude()
    {
        SkipStory();
        TakeFirstClearRewards();
        Assert.True(UserQuestLog.IsClearedQuest(Interlude));
    }

    private void TakeTheLoginBonus(int day)
    {
        Driver.WaitUntil(IsShown<LoginBonusPresenter>, "the login bonus");
        // Stamps of earlier days are blacked out: none on day 1, one on day 2.
        Assert.Equal(day - 1, Shown<LoginBonusPresenter>().LoginBonusObjectViews.Count(stamp => stamp.BlackOut.IsActive));
        if (day == 1)
        {
            CloseLoginBoardAndNews();
            return;
        }

        TapAndSettle("CloseButton");
        Assert.False(IsShown<LoginInformationPopupWindow>(), "The news have not changed");
    }

    private void OpenThePresents()
    {
        TapInTurn("プレゼント", "AllGetButton", "とじる", "backbutton");
        Assert.Empty(UserMessage.GetNotReceivedMessages());
    }

    private void TakeTheMissionsRewards()
    {
        const int premiere = 2005;
        TapInTurn("ミッション", "AllGetButton", "とじる", "backbutton");
        Assert.True(UserMission.Find(premiere)!.IsReceived);
    }

    /// <summary>The first day's sparks are enough for ten at once. A player who is out of luck still has tickets.</summary>
    private int InviteANewHero()
    {
        // ToList copies the keys before the draw, so they still tell old heroes from new when the
        // table has grown.
        var known = UserHeroCard.GetAllDatas().Keys.ToList();
        TapAndSettle("Gacha");
        Draw("GachaButton10Time");
        // A hero already owned doesn't raise the count, so tickets are drawn until a new one
        // comes.
        while (UserHeroCard.GetAllDatas().Count == known.Count)
        {
            Draw("GachaButtonTicket");
        }

        return UserHeroCard.GetAllDatas().Keys.Except(known).First();
    }

    private void Draw(string button)
    {
        TapInTurn(button, "ExecuteButton");
        // The number of scenes to skip depends on the draw, so it taps until the list of results
        // is up.
        while (!IsShown<GachaResultListWindow>())
        {
            TapAndSettle("SkipButton");
        }

        TapAndSettle("BackButton");
    }

    private void Train(int hero)
    {
        TapInTurn("Grow", "PowerupButton");
        TapAndSettle(IconOf(hero));
        var slider = GameDriver.ScreenPoint(Shown<LvupPresenter>().Slider.Object);
        // Drags level with the slider's own height to one pixel inside the right edge, which pulls
        // it as far as it goes.
        Driver.Drag(slider, slider with { X = Screen.Size.X - 1 });
        TapAndSettle("OKButton");
        while (!Driver.Sees("backbutton"))
        {
            TapAndSettle("TapArea");
        }

        TapInTurn("backbutton", "backbutton");
        Assert.True(UserHeroCard.Find(hero)!.Level > 1);
    }

    private void PutIntoTheTeam(int hero)
    {
        TapInTurn("Team", "HeroButton");
        TapAndSettle(IconOf(hero));
        Assert.Contains(UserTeam.Find(1)!.Positions, position => position.HeroCardId == hero);
    }

    private void FurnishTheOffice()
    {
        TapInTurn("Home", "OfficeButton");
        SkipStory();
        Driver.Settle();
        TapInTurn("SkipButton", "MenuButton", "OfficeProductStoreButton", "SkipButton", "縁側の拡張", "CloseButton", "OKButton");
        TapInTurn("AfterCanvasCloseButton", "backbutton", "SkipButton", "BackButton");
        Assert.Equal(1, UserOffice.Instance.NowSidekickSlot());
    }

    private void SendTheTroupeToAJob()
    {
        TapInTurn("Sales", "SkipButton", "salesvacant", "SkipButton");
        TapAndSettle("BannerButton", Driver.RowOf<SelectableSalesBannerView>("店先で一曲"));
        TapInTurn("SkipButton", "RecommendButton", "ConfirmButton", "OKButton", "SkipButton", "Home");
        // This job is what WelcomeTheTroupeBack collects on the next day.
        Assert.NotNull(UserSales.FindByAllocationId(1));
    }

    private void PlayOnUntilTheStaminaIsShort()
    {
        OpenTheStory();
        // Ends at the first quest that costs more than is left. The assertion inside bounds the
        // loop: it fails as soon as the next quest lies beyond chapter 103.
        while (Stamina.NowStamina >= NextQuest.NeedStamina)
        {
            PlayTheNextQuest();
            Assert.True(NextQuest.ChapterId <= ThirdAct, "The stamina never runs short");
        }

        // The stamina must last into the second act at least, and the quest it stops at must still
        // be unplayed.
        Assert.True(NextQuest.ChapterId >= SecondAct && !UserQuestLog.IsClearedQuest(NextQuest.QuestId));
        // Tapping a quest that the player can't afford brings up the food that restores stamina,
        // and at least one must be usable.
        TapAndSettle("Button", NextBanner.Object);
        Assert.Contains(Driver.FindAll<HealStaminaBanner>(), food => food.Button.Interactable);
        TapInTurn("backbutton", "backbutton", "BackButton");
    }

    private void WelcomeTheTroupeBack()
    {
        // Read before the taps, because only the rise shows that the job has paid.
        var coins = UserItem.Find(Coin).Value;
        TapInTurn("Sales", "AchieveButton", "LogButton", "CloseButton", "CloseButton", "SkipButton", "Home");
        Assert.True(UserItem.Find(Coin).Value > coins);
    }

    private void PlayOnWithNewStamina()
    {
        // Checked before a quest is begun, while the new day's stamina is still untouched.
        Assert.Equal(Stamina.MaxStamina, Stamina.NowStamina);
        OpenTheStory();
        PlayTheNextQuest();
    }

    private void OpenTheStory() => TapInTurn("クエスト", "MainQuestButton");

    private void PlayTheNextQuest()
    {
        // The id is kept because NextQuest follows the banners on screen and may mean another
        // quest, or fail, once this one has begun.
        var quest = NextQuest.QuestId;
        Assert.True(Stamina.NowStamina >= NextQuest.NeedStamina,
            $"A new player hasn't the stamina for {NextQuest.Name}. ./bench career tells where it runs short");
        Driver.Tap("Button", NextBanner.Object);
        // A cleared record alone is too early: the reward window must exist and the loading
        // overlay be gone before the rewards can be tapped away.
        PlayUntil(() => UserQuestLog.IsClearedQuest(quest) && QuestManager.Instance.RewardWindow is not null && !LoadingOverlay.IsRaised);
        TakeFirstClearRewards();
    }

    private void TakeFirstClearRewards()
    {
        Driver.WaitFor(GameText.Get("UI_FIRST_CLEAR"));
        TapAndSettle("CloseButton");
    }

    /// <summary>
    /// Single throws unless exactly one icon shows this hero, so the right list must be open.
    /// </summary>
    private SceneObject IconOf(int hero) => Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == hero).Object;
}
