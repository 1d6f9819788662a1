/*
 * Launches the game against a test server and drives it through its title, registration, login and
 * first quest by taps on names or visible texts. A test that needs a returning player runs
 * EarlierStart.Play first, then changes saved files, preferences or the server's state, and only
 * then opens the title with GameStart.Open. What follows is checked on the screen, in the saved
 * files and in the profile. Two tests put a second server in between, which refuses one request
 * and hands the others on through PassOn.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.PlayerMaking;
using Quillfen.Game.Sales;
using Quillfen.Game.Quest;
using Quillfen.Game.Startup;
using Quillfen.Game.Title;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game from its launch, played by taps alone, with everything that is packed for it.</summary>
public sealed class StartTests : TitleTest
{
    private const int FirstQuest = 101001, SecondQuest = 101002;

    [Fact]
    public void ANewPlayerFetchesTheGameAcceptsTheTermsAndPlaysTheFirstQuest()
    {
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("運びこむ");
        Tap("利用規約を読む");
        Driver.WaitFor("1. 遊ぶ人について");
        Tap("Button");
        Tap("同意する");
        Tap("Next");
        Driver.Settle();
        Tap("この姿にする");
        Tap("落ちついた声");
        Tap("この声にする");
        Write("InputField", "ほのかとこはるのみ🌸");
        Assert.True(Driver.Sees("ほのかとこはるのみ"));
        // This replaces the longer name typed before, and it is the one that the profile must hold
        // at the end.
        Write("InputField", "ほのか");
        TapAndSettle("HelpButton");
        // The search for the text and for the closing button is confined to the popup, so that
        // nothing on the registration window behind it can satisfy them.
        var help = Driver.FindAll<CommonPopupMessageWindow>().Single().Object;
        Assert.True(Driver.Sees("性別について", help));
        TapAndSettle(help.FindAll<WindowDestroyButton>().Single().Object);
        Tap("どちらでもない");
        Tap("次へ");
        Driver.WaitFor("ほのか");
        Tap("開演する");
        Driver.WaitUntil(() => QuestManager.Instance.QuestId == FirstQuest, "the first quest");
        PlayToHome();

        // These values follow from the taps above: one tap on Next before the figure is taken
        // gives HumanFemale, 落ちついた声 gives VoiceType.C and どちらでもない gives Gender.Other.
        var profile = UserProfile.Instance!;
        Assert.Equal(
            ("ほのか", BodyType.HumanFemale, VoiceType.C, Gender.Other),
            (profile.UserName, profile.BodyType, profile.VoiceType, profile.Gender));

        Driver.WaitFor("MissionButton");
        Driver.Settle();
        // The home's tutorial has to wait for the window in front: its skip button may show up
        // only after とじる.
        Assert.False(Driver.Sees("SkipButton"));
        Tap("とじる");
        Tap("SkipButton");
        Driver.WaitUntil(() => Driver.FindAll<HomeTutorialTapWindow>().Any(), "the way to the quests");
        Assert.False(UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Home));
        Tap("クエスト");
        Driver.WaitFor("MainQuestButton");
        // The flag is read from a profile that a new login has fetched, so it proves that the
        // server knows of the finished tutorial. The login is repeated until then, and the flag is
        // looked at only after a login that succeeded.
        RunUntil(() => Run(() => UserAPIConnector.LoginUser(checkNewData: false)) == LoginResultStatus.Correct
            && UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Home));
    }

    [Fact]
    public void TheFirstQuestIsTakenUpAgainAndAnyOtherCanBeGivenUp()
    {
        Run(EarlierStart.Play);
        // The quest is opened on the server before the game is launched, so the tap on the title
        // has to lead back into it and not to the home.
        Run(() => QuestAPIConnector.StartQuest(FirstQuest));
        Run(GameStart.Open);
        Tap("TapArea");
        PlayToHome();
        Tap("とじる");

        // An open second quest and a saved battle together make up an interrupted battle. Giving
        // it up must clear both sides: the local file goes, and ResumeQuest answers 0 because no
        // quest is open on the server.
        Run(() => QuestAPIConnector.StartQuest(SecondQuest));
        FileOperator.Save("datas/battleSaveData", "{}");
        NetworkCanceledException.GoTitle();
        Tap("TapArea");
        Tap("幕を下ろす");
        Driver.WaitUntil(() => IsHome, "the home scene");
        Assert.False(FileOperator.Exists("datas/battleSaveData"));
        Assert.Equal(0, Run(QuestAPIConnector.ResumeQuest));
    }

    [Fact]
    public void APlayerWhoComesBackGoesHomeWithOneTap()
    {
        Run(EarlierStart.Play);
        Run(GameStart.Open);
        Tap("TapArea");
        Driver.WaitUntil(() => IsHome, "the home scene");
        Assert.Equal("こはる", UserProfile.Instance!.UserName);
    }

    [Fact]
    public void AJobThatAnEarlierRunStartedIsStillAnnounced()
    {
        Run(EarlierStart.Play);
        Run(() => UserAPIConnector.LoginUser(checkNewData: true));
        Run(() => SalesAPIConnector.StartSales(12, 2, [UserTeam.Find(1)!.Positions[0].HeroCardId], []));
        // Listening starts after the job does, so a message from StartSales itself is not counted;
        // the single one expected here comes from the launch.
        var notifications = new List<PushNotificationMessage>();
        using var listening = Messenger.Subscribe<PushNotificationMessage>(notifications.Add);

        Run(GameStart.Open);
        Tap("TapArea");
        Driver.WaitUntil(() => IsHome, "the home scene");
        Assert.Equal((102, false), (Assert.Single(notifications).Id, notifications[0].CancelMessage));
    }

    [Fact]
    public void NewTermsAreAcceptedOnTheWayHome()
    {
        Run(EarlierStart.Play);
        // An accepted version this old makes the current terms count as new, so the tap on the
        // title asks for consent before the login goes on.
        Preferences.Set("term-version", "2001-01-01 00:00:00");
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("同意しない");
        // Refusing stores nothing: the terms still count as new, and the next tap on the title
        // asks again.
        Assert.True(VersionHolder.IsReleasedNewestTerm());
        Tap("TapArea");
        Tap("同意する");
        Driver.WaitUntil(() => IsHome, "the home scene");
    }

    [Fact]
    public void WhoseNameIsRefusedTypesAnother()
    {
        Run(EarlierStart.Play);
        // Without the key and its secret the game knows no player, while the rest of what the
        // earlier start saved stays. That is why the way leads straight to the terms, with no
        // download to confirm.
        FileOperator.Remove("datas/userKey");
        FileOperator.Remove("datas/userKey.secret");
        Run(GameStart.Open);
        TapInTurn("TapArea", "同意する", "この姿にする", "この声にする");
        // U+3000 is the wide space: the field is not empty, but the name has no visible character,
        // and the refusal comes only after 開演する.
        Write("InputField", "\u3000");
        TapInTurn("次へ", "開演する");
        Driver.WaitFor("名前には、見える文字を入れてください。");
        GiveUp();
        WaitForScreen<PlayerInfoRegistrationWindow>();
        // The refused attempt must not leave a half-made account behind, or the second name would
        // have nothing to register.
        Assert.False(UserAPIConnector.CheckUserRegisted());

        Write("InputField", "みなと");
        TapInTurn("次へ", "開演する");
        Driver.WaitUntil(() => QuestManager.Instance.QuestId == FirstQuest, "the first quest");
        Assert.Equal("みなと", UserProfile.Instance!.UserName);
    }

    [Theory]
    [InlineData("nobody", null)]
    [InlineData("protected:damaged", "The player's key is damaged")]
    public void AnAccountThatCannotBeFoundMayBeReplacedByANewPlayer(string key, string? error)
    {
        Run(EarlierStart.Play);
        FileOperator.Save("datas/userKey", key);
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("新しくはじめる");
        Tap("同意する");
        Driver.WaitFor("この姿にする");
        // Both keys lead to the same offer; the damaged one must also report an error, while for
        // the unknown one none is expected.
        if (error is not null)
        {
            ExpectError(error);
        }
    }

    [Fact]
    public void ADownloadCanWaitAndATapDuringTheOpeningCountsWhenItEnds()
    {
        Run(GameStart.Open);
        // This tap falls into the opening. It is remembered but does not start the login yet:
        // IsStartLogin stays false until TimelineInitEnd, and is then true without a second tap.
        Driver.Tap("TapArea");
        var title = Host.Scenes.FindFirst<TitlePresenter>()!;
        Assert.False(title.IsStartLogin);
        Driver.WaitUntil(() => title.TimelineInitEnd, "the end of the opening");
        Assert.True(title.IsStartLogin);

        Driver.WaitFor("運びこむ");
        // A further start message while the question about the download is open must not begin a
        // second run, which the log would show within the second waited here.
        Messenger.Publish(new LoginStartMessage());
        Driver.Seconds(1);
        Assert.DoesNotContain(Logged, line => line.StartsWith("TextBundle create start") && line.EndsWith("False"));

        // Putting the download off has to reset IsStartLogin, otherwise the next tap on the title
        // would not bring the question back.
        Tap("あとで");
        Assert.False(title.IsStartLogin);
        Tap("TapArea");
        Driver.WaitFor("運びこむ");
    }

    [Fact]
    public void AnAccountComesOverWithItsCodeAndLeavesTheOldOnesBattlesBehind()
    {
        Run(EarlierStart.Play);
        // The code belongs to the first account, こはる. Registering another one afterwards makes
        // べつじん the player of this device, so the transfer leads back to こはる and the saved battles
        // count as the old account's.
        var code = Run(() => UserAPIConnector.RegistPassword("ひみつ"));
        Run(() => UserAPIConnector.RegistUser(new UserProfile("べつじん", BodyType.HumanMale, VoiceType.A, Gender.Male)));
        FileOperator.Save("datas/battleSaveData", "{}");
        FileOperator.Save("roguelikeDatas/battleSaveData", "{}");

        Run(GameStart.Open);
        Tap("データ引き継ぎ");
        Write("TransferCode", code);
        // A wrong password comes first, to show that a failed transfer leaves the saved battle
        // where it is.
        Write("PasswordCode", "ちがう");
        Tap("引き継ぐ");
        GiveUp();
        Tap("FailedButton");
        Assert.True(FileOperator.Exists("datas/battleSaveData"));

        Write("PasswordCode", "ひみつ");
        Tap("引き継ぐ");
        Driver.WaitFor("SuccessButton");
        // Both files must be gone, since the assertion fails if either one exists.
        Assert.False(FileOperator.Exists("datas/battleSaveData") || FileOperator.Exists("roguelikeDatas/battleSaveData"));
        Tap("SuccessButton");
        Tap("TapArea");
        Driver.WaitUntil(() => UserProfile.Instance?.UserName == "こはる", "the other account");
    }

    [Fact]
    public void ADeletedAccountIsOfferedBack()
    {
        Run(EarlierStart.Play);
        Run(UserAPIConnector.DeleteAccount);
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("復元する");
        Driver.WaitUntil(() => IsHome, "the home scene");
    }

    [Fact]
    public void ABattleIsKeptWhenNobodyCouldSayWhetherItsQuestIsOpen()
    {
        Run(EarlierStart.Play);
        FileOperator.Save("datas/battleSaveData", "{}");
        using var http = new HttpClient();
        // Refuses just the question about the open quest and passes the rest on, so the login
        // itself succeeds. The game is pointed at this server after EarlierStart.Play, which still
        // talks to the real one, and before GameStart.Open.
        using var between = new TestServer(request => request.Url!.AbsolutePath == "/api/quest/resume"
            ? new TestServer.Reply("""{"result": false, "message": "だめ"}""") : PassOn(http, request));
        DomainInformationHolder.Configure(between.Url);

        Run(GameStart.Open);
        Tap("TapArea");
        GiveUp();
        var title = Host.Scenes.FindFirst<TitlePresenter>()!;
        // Once the error is given up, the title takes taps again and no main scene has been
        // entered. The battle has to stay, because without an answer its quest may still be open.
        Driver.WaitUntil(() => !title.IsStartLogin, "the end of the road");
        Assert.True(FileOperator.Exists("datas/battleSaveData"));
        Assert.Null(SceneManager.Instance.NowMainScene);
    }

    [Fact]
    public void TheHomeAppearsWithoutItsFriendList()
    {
        Run(EarlierStart.Play);
        using var http = new HttpClient();
        using var between = new TestServer(request => request.Url!.AbsolutePath == "/api/friend/get"
            ? new TestServer.Reply("""{"result": false, "message": "だめ"}""") : PassOn(http, request));
        DomainInformationHolder.Configure(between.Url);

        Run(GameStart.Open);
        Tap("TapArea");
        GiveUp();
        // Finding the button is not enough: it must also be reachable, which it is not while an
        // overlay lies over the home.
        Driver.WaitUntil(() => Driver.Find("SkipButton") is { } skip && Driver.CanReach(skip), "the home's tutorial, free of the overlay");
    }

    [Fact]
    public void ADeletedCacheIsFetchedAgainAndTheTextsStay()
    {
        Run(EarlierStart.Play);
        Run(GameStart.Open);
        Tap("キャッシュ削除");
        Tap("削除する");
        Tap("ClearedButton");
        // The bundles and the text catalog are gone from the disk, but texts already loaded must
        // still answer, since the title and its windows need them until the next download.
        Assert.Empty(ResourceLoader.GetLocalBundles());
        Assert.False(FileOperator.Exists("datas/catalog/Japanese.json"));
        Assert.NotEmpty(TextBundle.Instance.GetText("UI_OK"));
        Tap("TapArea");
        Driver.WaitFor("運びこむ");
    }

    /// <summary>
    /// Repeats a request at the test server and turns the response into a reply. It carries over
    /// the method, the path with its query and the login header, so it suits requests that need no
    /// more than these.
    /// </summary>
    private TestServer.Reply PassOn(HttpClient http, System.Net.HttpListenerRequest request)
    {
        using var message = new HttpRequestMessage(new System.Net.Http.HttpMethod(request.HttpMethod), Server.Address + request.RawUrl);
        message.Headers.TryAddWithoutValidation(APIServerConnector.UserAuthHeaderKey,
            request.Headers[APIServerConnector.UserAuthHeaderKey]);
        using var response = http.Send(message);
        using var body = response.Content.ReadAsStream();
        // The body is copied to memory because the response and its stream are disposed when the
        // method returns.
        using var copy = new MemoryStream();
        body.CopyTo(copy);
        // Names are matched by "version" or "time" in lower case, and a header with several values
        // keeps its first.
        var headers = response.Headers.Where(header => header.Key.Contains("version") || header.Key.Contains("time"))
            .ToDictionary(header => header.Key, header => header.Value.First());
        return new TestServer.Reply((int)response.StatusCode, copy.ToArray(), headers);
    }

    /// <summary>
    /// Waits for the error window and presses its cancel button, so a test that calls this also
    /// asserts that an error was shown.
    /// </summary>
    private void GiveUp()
    {
        Driver.WaitFor("ErrorWindow");
        Driver.Tap(Host.Scenes.FindFirst<WebErrorWindowPresenter>()!.CancelButton.Object);
    }
}
