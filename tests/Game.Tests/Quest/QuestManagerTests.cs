/*
 * Drives a QuestManager through whole quests against a local server and records the scenes it asks
 * for. A test queues the server's answers, starts a quest and then plays the part of the scenes by
 * publishing QuestSceneEndMessage, which makes the manager report and go on. The checks read the
 * scene names, the requests that reached the server and QuestId, which is back at 0 once a quest
 * is over. Answers are used up strictly in the order they were queued, so they must match the
 * order of the requests.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Friend;
using Quillfen.Game.Quest;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The road through a quest's events, with a server that says what the test wants.</summary>
public sealed class QuestManagerTests : GameTest
{
    /// <summary>
    /// An event that the manager answers by loading Main_QuestAdv.
    /// </summary>
    private const string Adv = """{"eventType": 2}""";

    /// <summary>
    /// One answer is taken for each request. Dequeue throws on an empty queue, so a test has to
    /// queue as many answers as it expects requests.
    /// </summary>
    private readonly Queue<string> _answers = new();
    private readonly TestServer _server;
    private readonly List<string> _scenes = [];
    private readonly QuestManager _manager;

    public QuestManagerTests()
    {
        _server = new TestServer(_ => new TestServer.Reply(_answers.Dequeue()));
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        _manager = new SceneObject("quests").Add<QuestManager>();
        // Unloading is left out, so _scenes lists only the scenes being led to, and its count can
        // serve as a progress mark. The subscription ends with the manager.
        Messenger.Receive<SceneMessage>().Where(message => message.Operation != SceneOperation.Unload)
            .Subscribe(message => _scenes.Add(Chain(message))).AddTo(_manager);
        Frame();
    }

    [Fact]
    public void EveryEventIsPlayedAndReportedOnceAndTheQuestLeadsBackWhereItBegan()
    {
        // These answer the start, two progress reports and the end. The null event tells the
        // manager that no further event follows, which makes it send the end request.
        Answer(Event(Adv), Event(Adv), Event("null"), "{\"users\": null}");
        _manager.StartQuest(7, isOpenHome: true, fromEventPortal: false, "Add_Questselect");
        EndScene(1);
        EndScene(2);
        RunUntil(() => _scenes.Count == 3);
        // The last entry is one message with a scene nested in it, written by Chain as two names.
        Assert.Equal(["Main_QuestAdv", "Main_QuestAdv", "Add_Questselect Main_Menu"], _scenes);
        Assert.Equal(
            ["/api/quest/start", "/api/quest/event/progress", "/api/quest/event/progress", "/api/quest/end"],
            _server.Requests.Select(request => request.Split(' ')[1]));
        Assert.Equal(0, _manager.QuestId);
    }

    /// <summary>The requests are the start, the report and the end, in that order.</summary>
    [Theory]
    [InlineData(0, false, "Main_Title")]
    [InlineData(0, true, "Main_Title")]
    [InlineData(1, false, "Main_Title")]
    [InlineData(1, true, "Main_Title")]
    [InlineData(2, false, "Main_Title")]
    [InlineData(2, true, "Main_Title")]
    public void ARequestThatWasGivenUpLeadsOutOfTheQuestOnce(int accepted, bool choosesTitle, string scene)
    {
        var answer = choosesTitle ? WebErrorMessage.GoTitleMessage : WebErrorMessage.CancelMessage;
        // The window is answered one frame later, as a player would, and not while the message
        // that opens it is still being published. The scheduler keeps the answer on the thread of
        // the game.
        using var window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(answer), TaskScheduler.FromCurrentSynchronizationContext()));
        // Cuts the list to the requests that succeed; the refusal is queued behind them. With 1
        // the start succeeds and the progress report fails; with 2 the report brings the null
        // event and the end request fails.
        Answer(new[] { Event(Adv), Event("null") }[..accepted]);
        _answers.Enqueue("""{"result": false, "message": "だめ"}""");
        _manager.StartQuest(7, isOpenHome: false, fromEventPortal: false, "Add_Home");
        // When the start itself is refused no scene opens, and waiting for one would never finish.
        if (accepted > 0)
        {
            EndScene(1);
        }

        RunUntil(() => _manager.QuestId == 0);
        // Comparing with a list of one also proves that the title is not loaded twice.
        Assert.Equal([scene], _scenes.Where(name => name != "Main_QuestAdv"));
        Assert.Equal(accepted + 1, _server.Requests.Count);
    }

    /// <summary>Nothing has opened yet, and nothing could be resumed at the title.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AQuestThatDoesNotBeginLeavesThePlayerOnItsList(bool isReplay)
    {
        using var window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(WebErrorMessage.CancelMessage), TaskScheduler.FromCurrentSynchronizationContext()));
        _answers.Enqueue("""{"result": false, "message": "だめ"}""");
        // The cover is raised beforehand as for a scene change. No scene comes here, so the
        // manager itself has to lower it.
        LoadingOverlay.RaiseForScene();
        Action<int, bool, bool, string> start = isReplay ? _manager.ReplayQuest : _manager.StartQuest;
        // The start is refused as in the case above with 0 accepted, but with isOpenHome true and
        // Add_Questselect as the way back no scene is loaded.
        start(7, true, false, "Add_Questselect");

        RunUntil(() => _manager.QuestId == 0);
        Assert.Empty(_scenes);
        Assert.False(LoadingOverlay.IsRaised);
    }

    [Theory]
    [InlineData(CardOwnerType.Support, true, true)]
    [InlineData(CardOwnerType.Support, false, false)]
    [InlineData(CardOwnerType.User, true, true)]
    [InlineData(CardOwnerType.Friend, true, false)]
    public void AStrangerWhoHelpedToWinMayBecomeAFriend(CardOwnerType chosenLast, bool isWin, bool isOffered)
    {
        _manager.FriendRequestWindow = Template.Read("request", """
            <group class="FriendSendRequestWindow" hidden="true">
              <touch id="SendButton" class="Button"/><touch id="CancelButton" class="Button"/>
            </group>
            """, "request.xml", _ => null).Create<FriendSendRequestWindow>();
        Answer(Event(Adv), Event("null"), "{\"users\": null}");
        _manager.StartQuest(7, isOpenHome: false, fromEventPortal: false, "Add_Home");
        RunUntil(() => _scenes.Count == 1);
        // A support player is always chosen first, then the owner of the row. Choosing a User card
        // afterwards keeps the offer, while choosing a Friend takes it away.
        foreach (var owner in new[] { CardOwnerType.Support, chosenLast })
        {
            Messenger.Publish(new SupportSelectMessage(new SupportUserData { Owner = owner }, Element.Fire));
        }

        using var field = new BattleDataHolder();
        Messenger.Publish(new QuestSceneEndMessage(true, new BattleEventResult(isWin, field)));
        RunUntil(() => _scenes.Count == 2);
        Assert.Equal(isOffered, _manager.IsOpenWindow);
    }

    [Fact]
    public void AnotherQuestEndsTheOneThatRuns()
    {
        Answer(Event(Adv), Event(Adv));
        _manager.StartQuest(7, isOpenHome: false, fromEventPortal: false, "Add_Home");
        RunUntil(() => _scenes.Count == 1);
        // The second start comes while the first quest waits in its scene, so the two queued
        // answers serve the two starts.
        _manager.StartQuest(8, isOpenHome: false, fromEventPortal: false, "Add_Home");
        RunUntil(() => _scenes.Count == 2);
        // Leaves time for a stray request or a late change from quest 7 to show before the counts
        // are checked.
        Frame(5);
        Assert.Equal(8, _manager.QuestId);
        Assert.Equal(2, _server.Requests.Count);
    }

    public override void Dispose()
    {
        // The manager goes first so that it sends nothing to a stopped server. The base comes
        // last, because it checks the log for errors.
        _manager.Object.Destroy();
        _server.Dispose();
        base.Dispose();
    }

    private void EndScene(int number)
    {
        // Waits for exactly this count, so the scenes must be ended one by one in rising order.
        RunUntil(() => _scenes.Count == number);
        Messenger.Publish(new QuestSceneEndMessage(true, null));
    }

    private void Answer(params string[] bodies)
    {
        foreach (var body in bodies)
        {
            // Puts the success mark in front of the body's own keys: {"event": null} becomes
            // {"result": true,"event": null}. A body without keys would leave a dangling comma.
            _answers.Enqueue("""{"result": true,""" + body.TrimStart('{'));
        }
    }

    private static string Event(string json) => "{\"event\": " + json + "}";

    private static string Chain(SceneMessage message) =>
        message.SceneName + (message.SubSceneMessage is { } next ? " " + Chain(next) : "");
}
