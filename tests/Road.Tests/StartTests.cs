using Quillfen.Engine.Workshop;
using Quillfen.Game.Quest;
using Quillfen.Game.Startup;
using Quillfen.Game.Title;
using Quillfen.Game.Tutorial;
using Quillfen.Packing;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game from its launch, played by taps alone, with everything that is packed for it.</summary>
public sealed class StartTests : GameTest
{
    private const int FirstQuest = 101001, SecondQuest = 101002;

    private static readonly Lazy<string> Content = new(Pack);

    private readonly ServerProcess _server = new(Path.Combine(Device.DataFolder, "start.db"), Content.Value);
    private readonly Player _player;

    private bool IsHome => Host.Scenes.Find("Add_Home") is not null;

    public StartTests()
    {
        DomainInformationHolder.Configure(_server.Address, _server.Address + "/content");
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(Content.Value, "builtin")));
        FileOperator.RemoveDirectory("datas");
        FileOperator.RemoveDirectory("Assetbundle");
        Preferences.Delete("term-version");
        _player = new Player(Host) { Patience = 60 };
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ANewPlayerFetchesTheGameAcceptsTheTermsAndPlaysTheFirstQuest()
    {
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("運びこむ");
        Tap("利用規約を読む");
        _player.WaitFor("1. あそぶ人について");
        Tap("Button");
        Tap("同意する");
        Tap("Next");
        Tap("この姿にする");
        Tap("落ちついた声");
        Tap("この声にする");
        Write("InputField", "ほのかとこはるのみ🌸");
        Assert.True(_player.Sees("ほのかとこはるのみ"));
        Write("InputField", "ほのか");
        Tap("どちらでもない");
        Tap("次へ");
        Assert.True(_player.Sees("ほのか"));
        Tap("開演する");
        _player.WaitUntil(() => QuestManager.Instance.QuestId == FirstQuest, "the first quest");
        PlayToHome();

        var profile = UserProfile.Instance!;
        Assert.Equal(
            ("ほのか", BodyType.HumanFemale, VoiceType.C, Gender.Other),
            (profile.UserName, profile.BodyType, profile.VoiceType, profile.Gender));

        Tap("とじる");
        Tap("SkipButton");
        RunUntil(() => Run(() => UserAPIConnector.LoginUser(checkNewData: false)) == LoginResultStatus.Correct
            && UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Home));
    }

    [Fact]
    public void TheFirstQuestIsTakenUpAgainAndAnyOtherCanBeGivenUp()
    {
        Run(PlayBefore);
        Run(() => QuestAPIConnector.StartQuest(FirstQuest));
        Run(GameStart.Open);
        Tap("TapArea");
        PlayToHome();
        Tap("とじる");

        Run(() => QuestAPIConnector.StartQuest(SecondQuest));
        FileOperator.Save("datas/battleSaveData", "{}");
        NetworkCanceledException.GoTitle();
        Tap("TapArea");
        Tap("幕を下ろす");
        _player.WaitUntil(() => IsHome, "the home scene");
        Assert.False(FileOperator.Exists("datas/battleSaveData"));
        Assert.Equal(0, Run(QuestAPIConnector.ResumeQuest));
    }

    [Fact]
    public void APlayerWhoComesBackGoesHomeWithOneTap()
    {
        Run(PlayBefore);
        Run(GameStart.Open);
        Tap("TapArea");
        _player.WaitUntil(() => IsHome, "the home scene");
        Assert.Equal("こはる", UserProfile.Instance!.UserName);
    }

    [Fact]
    public void ADownloadCanWaitAndATapDuringTheOpeningCountsWhenItEnds()
    {
        Run(GameStart.Open);
        _player.Tap("TapArea");
        var title = Host.Scenes.FindFirst<TitlePresenter>()!;
        Assert.False(title.IsStartLogin);
        _player.WaitUntil(() => title.TimelineInitEnd, "the end of the opening");
        Assert.True(title.IsStartLogin);

        _player.WaitFor("運びこむ");
        Messenger.Publish(new LoginStartMessage());
        _player.Seconds(1);
        Assert.DoesNotContain(Logged, line => line.StartsWith("TextBundle create start") && line.EndsWith("False"));

        Tap("あとで");
        Assert.False(title.IsStartLogin);
        Tap("TapArea");
        _player.WaitFor("運びこむ");
    }

    [Fact]
    public void AnAccountComesOverWithItsCodeAndLeavesTheOldOnesBattlesBehind()
    {
        Run(PlayBefore);
        var code = Run(() => UserAPIConnector.RegistPassword("ひみつ"));
        Run(() => UserAPIConnector.RegistUser(new UserProfile("べつじん", BodyType.HumanMale, VoiceType.A, Gender.Male)));
        FileOperator.Save("datas/battleSaveData", "{}");
        FileOperator.Save("roguelikeDatas/battleSaveData", "{}");

        Run(GameStart.Open);
        Tap("データ引き継ぎ");
        Write("TransferCode", code);
        Write("PasswordCode", "ちがう");
        Tap("引き継ぐ");
        GiveUp();
        Tap("FailedButton");
        Assert.True(FileOperator.Exists("datas/battleSaveData"));

        Write("PasswordCode", "ひみつ");
        Tap("引き継ぐ");
        _player.WaitFor("SuccessButton");
        Assert.False(FileOperator.Exists("datas/battleSaveData") || FileOperator.Exists("roguelikeDatas/battleSaveData"));
        Tap("SuccessButton");
        Tap("TapArea");
        _player.WaitUntil(() => UserProfile.Instance?.UserName == "こはる", "the other account");
    }

    [Fact]
    public void ADeletedAccountIsOfferedBack()
    {
        Run(PlayBefore);
        Assert.True(Run(UserAPIConnector.DeleteAccount));
        Run(GameStart.Open);
        Tap("TapArea");
        Tap("復元する");
        _player.WaitUntil(() => IsHome, "the home scene");
    }

    [Fact]
    public void ABattleIsKeptWhenNobodyCouldSayWhetherItsQuestIsOpen()
    {
        Run(PlayBefore);
        FileOperator.Save("datas/battleSaveData", "{}");
        using var http = new HttpClient();
        using var between = new TestServer(request => request.Url!.AbsolutePath == "/api/quest/resume"
            ? new TestServer.Reply("""{"result": false, "message": "だめ"}""") : PassOn(http, request));
        DomainInformationHolder.Configure(between.Url);

        Run(GameStart.Open);
        Tap("TapArea");
        GiveUp();
        var title = Host.Scenes.FindFirst<TitlePresenter>()!;
        _player.WaitUntil(() => !title.IsStartLogin, "the end of the road");
        Assert.True(FileOperator.Exists("datas/battleSaveData"));
        Assert.Null(SceneManager.Instance.NowMainScene);
    }

    [Fact]
    public void ADeletedCacheIsFetchedAgainAndTheTextsStay()
    {
        Run(PlayBefore);
        Run(GameStart.Open);
        Tap("キャッシュ削除");
        Tap("削除する");
        Tap("ClearedButton");
        Assert.Empty(ResourceLoader.GetLocalBundles());
        Assert.False(FileOperator.Exists("datas/catalog/Japanese.json"));
        Assert.NotEmpty(TextBundle.Instance.GetText("UI_OK"));
        Tap("TapArea");
        _player.WaitFor("運びこむ");
    }

    private TestServer.Reply PassOn(HttpClient http, System.Net.HttpListenerRequest request)
    {
        using var message = new HttpRequestMessage(new System.Net.Http.HttpMethod(request.HttpMethod), _server.Address + request.RawUrl);
        message.Headers.TryAddWithoutValidation(APIServerConnector.UserAuthHeaderKey, request.Headers[APIServerConnector.UserAuthHeaderKey]);
        using var response = http.Send(message);
        using var body = response.Content.ReadAsStream();
        using var copy = new MemoryStream();
        body.CopyTo(copy);
        var headers = response.Headers.Where(header => header.Key.Contains("version") || header.Key.Contains("time"))
            .ToDictionary(header => header.Key, header => header.Value.First());
        return new TestServer.Reply((int)response.StatusCode, copy.ToArray(), headers);
    }

    private void GiveUp()
    {
        _player.WaitFor("ErrorWindow");
        _player.Tap(Host.Scenes.FindFirst<WebErrorWindowPresenter>()!.CancelButton.Object);
    }

    /// <summary>Goes on through the events of the quest until it is over.</summary>
    private void PlayToHome()
    {
        Scene? played = null;
        bool IsNextEvent() => SceneManager.Instance.NowMainScene != played && _player.Sees("先へ進む");
        while (!IsHome)
        {
            _player.WaitUntil(() => IsHome || IsNextEvent(), "the next event or the home scene");
            if (IsHome)
            {
                break;
            }

            played = SceneManager.Instance.NowMainScene;
            Tap("先へ進む");
        }
    }

    /// <summary>Puts a text in the place of what stands in a field.</summary>
    private void Write(string field, string text)
    {
        Tap(field);
        TextInput.Current.Press(TextKey.SelectAll);
        TextInput.Current.Insert(text);
    }

    /// <summary>Windows grow while they open, and a person waits for that.</summary>
    private void Tap(string nameOrText)
    {
        _player.WaitFor(nameOrText);
        _player.Seconds(0.3);
        _player.Tap(nameOrText);
    }

    /// <summary>What an earlier start leaves on the device.</summary>
    private static async Task PlayBefore()
    {
        await StatusAPIConnector.SystemVersion();
        var files = await FileDownloader.GetDownloadList();
        await Task.WhenAll(files.Select(file => file.DownloadAndSave()));
        MasterDataLoader.UpdateLocalCatalog();
        TextBundle.UpdateLocalCatalog();
        await UserAPIConnector.RegistUser(new UserProfile("こはる", BodyType.HumanFemale, VoiceType.A, Gender.Female));
        VersionHolder.SetTermSignedDate();
    }

    private static string Pack()
    {
        var sources = Sources.Find(AppContext.BaseDirectory);
        PackCommand.Run(sources);
        return Path.Combine(sources.Made, "content");
    }
}
