/*
 * Runs the API connectors against a local TestServer and checks what they send, store and throw. A
 * test queues answers, sets what the player will say to an error window, and starts an operation
 * with Run. Answer notes the incoming request in _received and hands out the next queued reply. If
 * the operation fails and opens the error window, the subscription from the constructor publishes
 * _playerSays, which makes the operation retry or throw NetworkCanceledException. Queue order
 * therefore has to match the order in which requests go out.
 */
using System.Text;
using Quillfen.Game.File;
using Quillfen.Game.Office.Room;
using Quillfen.Game.Sales;
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

public sealed class ApiRequestTests : GameTest
{
    /// <summary>
    /// One entry is used up per request, retries included. A request beyond the last entry makes
    /// Dequeue throw.
    /// </summary>
    private readonly Queue<string> _answers = new();
    /// <summary>
    /// In order of arrival, so an index tells which attempt it was. As tuples, two entries are
    /// equal only if path, body, id and key all are.
    /// </summary>
    private readonly List<(string Path, string Body, string? RequestId, string? Key)> _received = [];
    private readonly TestServer _server;
    private readonly List<OpenWebErrorWindowMessage> _asked = [];
    private readonly IDisposable _window;
    /// <summary>
    /// Has to be set before an operation that fails, or null is published as the player's answer.
    /// </summary>
    private WebErrorMessage? _playerSays;

    public ApiRequestTests()
    {
        _server = new TestServer(Answer);
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        _window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(asked =>
        {
            _asked.Add(asked);
            // The answer comes a frame later, when the Publish that opened the window has
            // returned, and on the context the window was opened in.
            Frames.Next().ContinueWith(_ => Messenger.Publish(_playerSays!), TaskScheduler.FromCurrentSynchronizationContext());
        });
    }

    [Theory]
    [InlineData("{}", "")]
    [InlineData("", "RESPONSE_BAD_FORMAT")]
    [InlineData("no JSON", "RESPONSE_BAD_FORMAT")]
    [InlineData("""{"result": false, "message": "たりません"}""", "たりません")]
    public void AFailureAsksThePlayerAndRetrySendsTheSameRequestAgain(string failure, string reason)
    {
        _answers.Enqueue(failure);
        _answers.Enqueue("""{"result": true, "rewards": []}""");
        _playerSays = WebErrorMessage.RetryMessage;
        var rewards = Run(() => MissionAPIConnector.GetMissionReward(3));
        Assert.Empty(rewards);
        // Single also proves that the successful second attempt opened no window. An answer that
        // can be read but tells no reason gives an empty one.
        Assert.Equal((reason, WebOperation.Cancel), (_asked.Single().Reason, _asked.Single().Type));
        // The request id is part of this, so the server can tell a retry from a new request.
        Assert.Equal(_received[0], _received[1]);
        Assert.NotNull(_received[0].RequestId);
        if (reason == "RESPONSE_BAD_FORMAT")
        {
            ExpectError("cannot be read");
        }
    }

    [Fact]
    public void AskingAgainForWhatGotNoAnswerIsTheSameRequestUntilItIsAnswered()
    {
        _playerSays = WebErrorMessage.CancelMessage;
        // In order: two that cannot be read for the calls given up, one for Sync, and two
        // successes.
        foreach (var answer in new[] { "", "no JSON", """{"result": true, "users": {}}""", """{"result": true, "rewards": []}""",
            """{"result": true, "rewards": []}""" })
        {
            _answers.Enqueue(answer);
        }

        Assert.Throws<NetworkCanceledException>(() => Run(() => MissionAPIConnector.GetMissionReward(3)));
        Assert.Throws<NetworkCanceledException>(() => Run(() => MissionAPIConnector.GetMissionReward(3)));
        ExpectError("cannot be read");
        Run(StatusAPIConnector.Sync);
        Run(() => MissionAPIConnector.GetMissionReward(3));
        Run(() => MissionAPIConnector.GetMissionReward(3));
        // The first two calls were given up and share an id. Sync has its own. The fourth request
        // repeats the unanswered one and takes its id again, and as that is answered, the fifth
        // gets a new one.
        Assert.Equal([true, true, false, true, false], _received.Select(request => request.RequestId == _received[0].RequestId));
    }

    [Fact]
    public void MaintenanceWinsOverSuccessAndTheIndicatorFalls()
    {
        var indicator = new List<bool>();
        using var shown = Messenger.Receive<ConnectingWindowMessage>().Subscribe(message => indicator.Add(message.IsActive));
        var notices = new List<string>();
        using var opened = Messenger.Receive<OpenMaintenanceWindowMessage>().Subscribe(window => notices.Add(window.Message));
        _answers.Enqueue("""{"result": true, "isMaintenance": true, "message": "休演中"}""");
        // The answer also says that the result is true, and still the call must throw and not
        // return rewards.
        Assert.Throws<NetworkCanceledException>(() => Run(() => MissionAPIConnector.GetMissionReward(3)));
        Assert.Equal(["休演中"], notices);
        // The indicator is switched off again even though the operation ends in an exception.
        Assert.Equal([true, false], indicator);
    }

    [Fact]
    public void ChangedRecordsAreMergedAndEmptyOnesChangeNothing()
    {
        UserItem.Load("""{"1": {"itemId": 1, "value": 10}, "2": {"itemId": 2, "value": 5}}""");
        UserMessage.Load("""{"7": {"id": 7}, "8": {"id": 8}}""");
        // Three kinds of records in one answer: items with one change, cards that are empty, and
        // messages with a new id.
        _answers.Enqueue("""
            {"result": true, "users": {"items": {"1": {"itemId": 1, "value": 3}}, "cards": {}, "messages": {"9": {"id": 9}}}}
            """);
        Run(StatusAPIConnector.Sync);
        // Item 1 takes the new value and item 2, which the answer leaves out, keeps its 5.
        Assert.Equal((3, 5), (UserItem.Find(1).Value, UserItem.Find(2).Value));
        // Messages are replaced as a whole, unlike items: 7 and 8 are gone once the answer brings
        // 9.
        Assert.Equal(9, Assert.Single(UserMessage.GetAllValues()).MessageId);
    }

    [Fact]
    public void OneReportPerQuestEventAlsoAfterAnEarlyOne()
    {
        _answers.Enqueue("""{"result": true, "event": null}""");
        // The early report keeps its result, and the next call with forceLoad false takes that
        // without a request, hence the single entry below.
        Assert.Equal(QuestProgress.Finished, Run(() => QuestAPIConnector.ProgressEvent(1, null, forceLoad: true)));
        Assert.Equal(QuestProgress.Finished, Run(() => QuestAPIConnector.ProgressEvent(1, null, forceLoad: false)));
        Assert.Single(_received);

        // The kept result is used up by now, so this call sends again, and so does the last one.
        _answers.Enqueue("""{"result": true, "event": {"eventType": 99}}""");
        Assert.Equal(QuestProgress.UnknownEvent, Run(() => QuestAPIConnector.ProgressEvent(1, null, forceLoad: false)));
        ExpectError("Unknown quest event. eventType = 99");

        _answers.Enqueue("{}");
        _playerSays = WebErrorMessage.CancelMessage;
        Assert.Throws<NetworkCanceledException>(() => Run(() => QuestAPIConnector.ProgressEvent(1, null, forceLoad: false)));
    }

    [Fact]
    public void AFinishedJobIsReceivedOnceTheSlotHasItsNewState()
    {
        UserSales.Load("""{"2": {"slotId": 2, "salesId": 5, "startAt": "2026-03-01 09:00:00", "endAt": "2026-03-01 10:00:00"}}""");
        var seen = new List<int>();
        using var changed = Messenger.Receive<SalesChangeMessage>().Subscribe(message => seen.Add(message.GetSales()!.SalesId));
        // Slot 2 comes back without a salesId, so its SalesId reads 0 from then on.
        _answers.Enqueue("""
            {"result": true, "users": {"salesSlots": {"2": {"slotId": 2}}}, "salesResult": {"salesId": 5, "slotId": 2, "members": [7]}}
            """);
        Assert.Equal([7], Run(UserSales.Find(2)!.GetResult)!.HeroIds);
        // The message must be published after the records are merged. If it came earlier, the
        // receiver would still see job 5.
        Assert.Equal([0], seen);
        Assert.Equal(("/api/sales/end", """{"slotId":2}"""), (_received[0].Path, _received[0].Body));
    }

    [Fact]
    public void TheOfficesMusicAndWallpaperAreKeptByTheServer()
    {
        _answers.Enqueue("""{"result": true}""");
        _answers.Enqueue("""{"result": true}""");
        var room = new UserOfficeRoom { RoomId = 3 };
        Run(() => room.SetBgm(new BgmData("", "bgm_x")));
        Run(() => room.SetBg(new BackGroundData("", "bg_y")));
        Assert.Equal(
            [("/api/office/bgm/save", """{"roomId":3,"bgm":"bgm_x"}"""), ("/api/office/bg/save", """{"roomId":3,"bg":"bg_y"}""")],
            _received.Select(request => (request.Path, request.Body)));
    }

    /// <summary>The team on the screen and the one in the battle are the same, whatever the player has answered.</summary>
    [Fact]
    public void ATeamWhoseSaveWasGivenUpIsSentAgainBeforeTheQuestGoesOn()
    {
        // TeamRequests is static, so saves that another test gave up could otherwise be sent here.
        TeamRequests.StartAnew();
        UserTeam.Load("""{"1": {"teamId": 1, "teamName": "Old"}}""");
        var team = UserTeam.CreateEmptyTeam();
        _playerSays = WebErrorMessage.CancelMessage;
        _answers.Enqueue("{}");
        // WasGivenUp turns the cancelled save into true, so nothing is thrown here.
        Assert.True(Run(() => team.SetTeamName("New").WasGivenUp()));
        // The new name stays on the device although the server never confirmed it.
        Assert.Equal("New", team.ReloadTeam().Name);

        var choice = new TeamEditEventResult(team, null);
        _answers.Enqueue("{}");
        // The save goes out again ahead of the quest. It fails once more, so the quest's own
        // request is not sent.
        Assert.Throws<NetworkCanceledException>(() => Run(() => QuestAPIConnector.ProgressEvent(1, choice, forceLoad: false)));

        // Two answers for one call: the third attempt at the save, then the progress itself.
        _answers.Enqueue("""{"result": true, "users": {"teams": {"1": {"teamId": 1, "teamName": "New"}}}}""");
        _answers.Enqueue("""{"result": true, "event": null}""");
        Assert.Equal(QuestProgress.Finished, Run(() => QuestAPIConnector.ProgressEvent(1, choice, forceLoad: false)));
        Assert.Equal(
            ["/api/team/save", "/api/team/save", "/api/team/save", "/api/quest/event/progress"],
            _received.Select(request => request.Path));
        Assert.Contains("New", _received[2].Body);
    }

    [Fact]
    public void ARefusedTeamDoesNotStopAQuestWithAnother()
    {
        TeamRequests.StartAnew();
        UserTeam.Load("{1: {teamId: 1}, 2: {teamId: 2}}");
        _playerSays = WebErrorMessage.CancelMessage;
        _answers.Enqueue("{}");
        Assert.True(Run(() => UserTeam.Find(2)!.SetTeamName("Refused").WasGivenUp()));

        _answers.Enqueue("""{"result": true, "event": null}""");
        // The quest goes on with team 1, so the refused save of team 2 is not repeated and one
        // answer is enough.
        Run(() => QuestAPIConnector.ProgressEvent(1, new TeamEditEventResult(UserTeam.Find(1)!, null), forceLoad: false));
        Assert.Equal(["/api/team/save", "/api/quest/event/progress"], _received.Select(request => request.Path));
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(true, "'key': 5")]
    [InlineData(false, "")]
    [InlineData(false, "'key': ''")]
    public void AnAccountWithoutItsKeyIsAFailure(bool isTransfer, string key)
    {
        _playerSays = WebErrorMessage.CancelMessage;
        // The key is missing, a number or an empty text. Without one a comma is left before the
        // closing brace, which the JSON reader accepts.
        _answers.Enqueue($"{{'result': true, {key}}}");
        Assert.Throws<NetworkCanceledException>(() => Run(() => isTransfer
            ? UserAPIConnector.ConfirmPassword("code", "password")
            : UserAPIConnector.RegistUser(new UserProfile("name", BodyType.HumanMale, VoiceType.A, Gender.Male))));
        Assert.Equal("RESPONSE_BAD_FORMAT", _asked.Single().Reason);
        // Nothing may have been stored as the key, or the device would count as registered.
        Assert.False(UserAPIConnector.CheckUserRegisted());
        ExpectError("cannot be read");
    }

    [Fact]
    public void WhatMustFollowAnAnswerDoesSoAlsoWhenItsWindowIsGone()
    {
        // The transfer removes this save, which serves below as the sign that its last steps were
        // carried out.
        FileOperator.Save("datas/battleSaveData", "{}");
        _answers.Enqueue("""{"result": true, "key": "moved", "users": {"items": {"77": {"itemId": 77, "value": 3}}}}""");
        var window = Template.Read("transfer", """
            <group class="DataTransferWindow">
              <field id="TransferCode"/><field id="PasswordCode"/><group id="SuccessWindow"/><group id="FailedWindow"/>
              <touch id="TransferButton" class="Button"/><touch id="CancelButton" class="Button"/>
              <touch id="SuccessButton" class="Button"/><touch id="FailedButton" class="Button"/>
            </group>
            """, "transfer.xml", _ => null).Create<DataTransferWindow>();
        var transfer = window.Transfer();
        // The window goes while its transfer is still under way, as the task was started but not
        // awaited.
        window.Object.Destroy();

        RunUntil(() => !FileOperator.Exists("datas/battleSaveData"));
        Assert.True(transfer.IsCanceled);
        // The task of the window is cancelled, yet the new key and the records of the answer are
        // in place.
        Assert.Equal(("moved", 3), (UserAPIConnector.LoadUserKey(), UserItem.Find(77).Value));
    }

    [Fact]
    public void AnotherAccountTakesOverNothingOfTheLast()
    {
        Preferences.Set(LoginBonusMaster.SHOW_LOGIN_BONUS_BOARD, 1);
        LogIn("first", """{"profile": {"playerId": 1}, "items": {"1": {"itemId": 1, "value": 3}}, "questLogs": {"7": {"questId": 7}}}""");
        // The same player again: the items are replaced, so item 1 is gone, but the quest logs
        // stay because this answer has none.
        LogIn("first", """{"profile": {"playerId": 1}, "items": {"2": {"itemId": 2, "value": 3}}}""");
        Assert.Equal(2, Assert.Single(UserItem.GetAllValues()).ItemId);
        Assert.NotNull(UserQuestLog.Find(7));

        UserPurchaseStatus.ReloadStatus("{isSet: true, restValue: -1}");
        // A different playerId clears what the answer does not mention: items, quest logs, the
        // birthday and the mark that the bonus board was shown.
        LogIn("second", """{"profile": {"playerId": 2}}""");
        Assert.Equal(2, UserProfile.Instance!.PlayerId);
        Assert.Empty(UserItem.GetAllValues());
        Assert.Null(UserQuestLog.Find(7));
        Assert.False(UserPurchaseStatus.Instance.IsSetBirthday);
        Assert.True(LoginBonusMaster.IsShowLoginBonusBoard());
    }

    [Fact]
    public void ThePlayersKeyIsKeptProtectedAndADamagedOneIsNoNewDevice()
    {
        // A key stored as plain text has to be usable still. The first request sends it and leaves
        // the file protected.
        FileOperator.Save("datas/userKey", "plain-key");
        _answers.Enqueue("""{"result": true}""");
        Run(StatusAPIConnector.Sync);
        Assert.Equal("plain-key", _received.Single().Key);
        Assert.DoesNotContain("plain-key", FileOperator.Load("datas/userKey"));
        // Makes the next LoadUserKey read the file and not the key in memory.
        UserAPIConnector.ResetUserKey();
        Assert.Equal("plain-key", UserAPIConnector.LoadUserKey());

        // Without the secret the key file cannot be decrypted. The device still counts as
        // registered and the file stays, so no new account takes its place.
        FileOperator.Remove("datas/userKey.secret");
        UserAPIConnector.ResetUserKey();
        Assert.True(UserAPIConnector.CheckUserRegisted());
        Assert.Throws<System.Security.Cryptography.CryptographicException>(UserAPIConnector.LoadUserKey);
        Assert.True(FileOperator.Exists("datas/userKey"));
    }

    public override void Dispose()
    {
        _window.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    private void LogIn(string key, string records)
    {
        // Writes the key file first and then resets, so that the login works with this key and not
        // with one loaded before.
        FileOperator.Save("datas/userKey", key);
        UserAPIConnector.ResetUserKey();
        _answers.Enqueue($$"""{"result": true, "loginUsers": {{records}}}""");
        Assert.Equal(LoginResultStatus.Correct, Run(() => UserAPIConnector.LoginUser(checkNewData: false)));
    }

    private TestServer.Reply Answer(System.Net.HttpListenerRequest request)
    {
        using var body = new StreamReader(request.InputStream, Encoding.UTF8);
        // Noted before an answer is taken, so a request shows up here even if the queue is empty.
        _received.Add((request.RawUrl!, body.ReadToEnd(), request.Headers["request-id"], request.Headers["user-identifier"]));
        return new TestServer.Reply(_answers.Dequeue());
    }
}
