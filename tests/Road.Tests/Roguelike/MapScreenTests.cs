/*
 * Plays the roguelike's map with taps and drags and checks what the map, the board of a node and
 * the windows do at different stages of a run. A test first sets the stage, with StartWithRun or a
 * refused request, then opens the map and only then reads Map and SaveData, since both look up the
 * presenter in the loaded map scene. Nodes filters by the status a node has at that moment, so a
 * node that is needed after the run has moved on is kept in a local. WatchWindows fills _opened,
 * which shows the windows asked for and their order.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class MapScreenTests : MapTest
{
    /// <summary>
    /// xUnit creates the class anew for each test, so the list starts empty, and it grows only
    /// while a subscription from WatchWindows is alive.
    /// </summary>
    private readonly List<WindowMessage> _opened = [];

    [Fact]
    public void AFreshRunOffersItsFirstGenerationAndNothingElse()
    {
        OpenMap();
        var start = Assert.Single(Nodes(NodeStatus.Achieved));
        Assert.Equal(1, start.RogueNode.NodeId);
        // Both sides are compared in order, so the views must follow the sequence in which
        // NodeManager returns the first generation.
        Assert.Equal(Map.Mediator!.NodeManager.GetGenNodes(1), Nodes(NodeStatus.CanAchieve).Select(view => view.RogueNode));
        Assert.Equal(Nodes(NodeStatus.CanAchieve), Map.RogueNodeDrawer.TreeNodeViews.Where(view => view.Halo.IsActive));
        Assert.True(start.SpotPoint.IsActive && Driver.Sees("あと 8 舞台"));
        Assert.StartsWith("bgm_map", SoundManager.Instance.NowPlayBGMRequest!.Filename);

        // An open board disables dragging, so an enabled drag handler is a second sign that
        // neither the achieved node nor the one out of reach opened it.
        TapNode(start);
        TapNode(Nodes(NodeStatus.CanNotAchieved)[0]);
        Assert.False(Driver.Sees("OKButton"));
        Assert.True(Map.DragHandler.IsEnable);
    }

    [Fact]
    public void TheBoardLocksTheMapAndEntersTheNodeChosenLast()
    {
        StartWithRun();
        OpenMap();
        // Watching begins once the map is open, so that Assert.Single below counts just the window
        // that OKButton asks for.
        using var watching = WatchWindows(_opened);
        var (first, second) = (Nodes(NodeStatus.CanAchieve)[0], Nodes(NodeStatus.CanAchieve)[1]);
        TapNode(first);
        Assert.False(Map.DragHandler.IsEnable || Map.InterruptionButton.Interactable);
        TapAndSettle("EndButton");
        Assert.True(Map.DragHandler.IsEnable && Map.InterruptionButton.Interactable && !first.RogueSelectIcon.IsActive);

        // The second node is tapped while the board of the first is still open: the choice moves
        // over, and OKButton must act on the later one.
        TapNode(first);
        TapNode(second);
        var battle = Map.Mediator!.GetRogueBattleEvent(second.RogueNode.NodeId)!;
        Assert.True(Driver.Sees(battle.GetEventName()) && Driver.Sees("敵 Lv 40"));
        Assert.Equal((false, true), (first.RogueSelectIcon.IsActive, second.RogueSelectIcon.IsActive));

        Tap("OKButton");
        var message = Assert.IsType<RogueWindowMessage>(Assert.Single(_opened));
        Assert.Equal(("RoguelikeTeamEditWindow", battle.BattleEventId),
            (message.Address, message.Read<RogueBattleEvent>("battleEvent").BattleEventId));
        Assert.Same(SaveData, message.RogueSaveData);
        // The save data names the chosen node as soon as the team window is asked for, before any
        // battle has begun.
        Assert.Equal(second.RogueNode.NodeId, SaveData.NowNodeId);
    }

    [Fact]
    public void TheMapFollowsTheFingerAsFarAsTheBossAndADragOpensNoNode()
    {
        StartWithRun(wins: 3);
        OpenMap();
        // The drag starts on a node that could be entered, so a release that counted as a tap
        // would bring up OKButton.
        var from = GameDriver.ScreenPoint(Nodes(NodeStatus.CanAchieve)[0].Object);
        var height = Map.DragPosition.Position.Y;
        Driver.Drag(from, from + new Vector2(40, 150));
        // The finger moves 40 across and 150 in height. The map must follow by 120 to 151 in Y, in
        // either direction because of Math.Abs, and not at all in X.
        Assert.InRange(Math.Abs(Map.DragPosition.Position.Y - height), 120, 151);
        Assert.Equal(0, Map.DragPosition.Position.X);
        Assert.False(Driver.Sees("OKButton"));

        for (var drags = 0; drags < 3; drags++)
        {
            Driver.Drag(new Vector2(20, 950), new Vector2(20, 250));
        }

        Assert.True(Driver.CanReach(Map.RogueNodeDrawer.TreeNodeViews[^1].Button.Object));
        Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("見かた")));
        Driver.Settle();
        Assert.InRange(GameDriver.ScreenPoint(Driver.WaitFor("手ごわい舞台")).X, 320, 600);
    }

    [Fact]
    public void AnEventWithoutABattleMovesTheRunOnAtOnce()
    {
        OpenMap();
        var node = Nodes(NodeStatus.CanAchieve)[0];
        // The shop event takes over the node's EventId and goes to the front of the list, so that
        // a search from the start meets it before any other event with that id.
        Map.Mediator!.NodeManager.Events.Insert(0, new RogueShopEvent { EventId = node.RogueNode.EventId });
        TapNode(node);
        TapAndSettle("OKButton");

        // Without a battle there is no team window: the same tap closes the board, marks the node
        // and takes the run to generation 2.
        Assert.Equal((2, true, false), (SaveData.NowGen, node.SpotPoint.IsActive, Driver.Sees("OKButton")));
        Assert.Equal(node.RogueNode.NextNodeIds(),
            Map.RogueNodeDrawer.TreeNodeViews.Where(view => view.Halo.IsActive).Select(view => view.RogueNode.NodeId));
        // A line is lit when its first colour equals its own StartArrivalColor. Just one may be,
        // the one that ends at the node taken.
        var lit = Map.RogueLineDrawer.TreeLineViews.Where(line => line.LineView.Colors[0] == line.LineView.StartArrivalColor);
        Assert.Same(node.RogueNode, Assert.Single(lit).AfterNode);
    }

    [Fact]
    public void TheMenuListsTheSkillsAndAsksBeforeRetiring()
    {
        StartWithRun(wins: 2);
        OpenMap();
        TapAndSettle("SkillButton");
        Assert.Equal(SaveData.ObserverSkillIds, Driver.FindAll<RoguelikeSkillBannerPresenter>().Select(banner => banner.SkillId!.Value));
        WindowMessage.CreateDestroyWindowMessage(MapScene).Publish();

        using var watching = WatchWindows(_opened);
        Tap("RetireButton");
        Tap("CancelButton");
        TapAndSettle("RetireButton");
        // The map's menu and the question both have a RetireButton, so the tap is confined to the
        // top window. The list then holds the cancelled question, the repeated one and the result.
        Driver.Tap("RetireButton", within: Stage.WindowsOf(MapScene).Top);
        Assert.Equal(["RogueRetireConfirmWindow", "RogueRetireConfirmWindow", "RoguelikeRetireWindow"],
            _opened.Select(message => message.Address));
    }

    [Fact]
    public void AResultThatCannotBeLoadedLeavesTheQuestionOverTheMap()
    {
        OpenMap();
        TapAndSettle("RetireButton");
        // The refusal is set just before the confirming tap, so that no read made while the map
        // was opening can use it up.
        Server.RefuseNext(ReadRun);
        Driver.Tap("RetireButton", within: Stage.WindowsOf(MapScene).Top);
        TapAndSettle("やめる");
        Assert.True(Driver.Sees("地図にもどる") && Map.IsActive);
    }

    [Fact]
    public void TheBoardShowsTheOpponentAndTheSpecialRewardOfTheNode()
    {
        StartWithRun(wins: 7);
        OpenMap();
        var boss = Assert.Single(Nodes(NodeStatus.CanAchieve));
        TapNode(boss);
        Assert.Contains("kokuhyou", Map.RogueEventInfoBoard.QuestBannerView.Icon!.Picture);
        Assert.Contains("おみやげ", Map.RogueEventInfoBoard.SpecialReward.ShownText);

        TapAndSettle("DetailButton");
        Assert.True(Driver.Sees(Map.RogueEventInfoBoard.SpecialReward.ShownText, within: Stage.WindowsOf(MapScene).Top));
    }

    [Fact]
    public void AHardBattlePromisesRareSkillsAsLongAsThereAreSome()
    {
        StartWithRun(wins: 3);
        OpenMap();
        var middleBoss = Assert.Single(Nodes(NodeStatus.CanAchieve));
        // The two ends are tried on the same node: with no skill owned the reward is promised,
        // with each rare skill owned the text is empty. The board is closed in between and opened
        // again to draw the changed list.
        SaveData.ObserverSkillIds = [];
        TapNode(middleBoss);
        Assert.Contains("めずらしい", Map.RogueEventInfoBoard.SpecialReward.ShownText);

        TapAndSettle("EndButton");
        SaveData.ObserverSkillIds =
            [.. UnexploredSupportSkillMaster.GetAllSkills().Where(skill => skill.IsRare).Select(skill => skill.BaseSkillId)];
        TapNode(middleBoss);
        Assert.Empty(Map.RogueEventInfoBoard.SpecialReward.ShownText);
    }

    /// <summary>
    /// After 7 wins the boss is still ahead and no window opens, which null stands for. The eighth
    /// win ends the run, and the map opens the result by itself.
    /// </summary>
    [Theory]
    [InlineData(7, null)]
    [InlineData(8, "RoguelikeResultWindow")]
    public void ARunPastTheBossOpensItsResult(int wins, string? window)
    {
        StartWithRun(wins);
        // The subscription must come before OpenMap, because the result is asked for while the map
        // is opening.
        using var watching = WatchWindows(_opened);
        OpenMap();
        Assert.Equal(window, _opened.FirstOrDefault()?.Address);
    }

    [Fact]
    public void WithoutARunTheWayBackIsOpen()
    {
        Start();
        // OpenMap can't be used here: it would wait for the map while the refused start still
        // waits for an answer. Its steps are therefore written out, with the cancel between them.
        Server.RefuseNext(StartRun);
        RogueSceneEndModel.MoveToMap();
        Tap("CancelButton");
        WaitForMap();
        Assert.True(Driver.Sees("NoRun") && !Driver.Sees("RetireButton"));

        SceneMessage? change = null;
        // Keeps the first scene change and ignores later ones.
        using var watching = Messenger.Subscribe<SceneMessage>(message => change ??= message);
        Tap("BackButton");
        WaitForQuestEnd();
        Assert.Equal("""{"eventId":60,"back":true,"fromRoguePortal":true}""",
            change!.Links.Single(link => link.SceneName == HomeScene).SceneArgument!.ToString(Formatting.None));
    }

    [Fact]
    public void TheMapIsSeenOnceItIsDrawn()
    {
        StartWithRun(wins: 2);
        // Checked at the end of each frame: either the last picture is still kept or no node's
        // icon is loading. All also holds while there are no nodes, so the closing assertion makes
        // sure that some were drawn.
        Driver.FrameEnded += () => Assert.True(LastPicture.IsKept || Driver.FindAll<RogueNodeView>().All(node => !node.Icon.IsLoading));
        OpenMap();
        Assert.NotEmpty(Driver.FindAll<RogueNodeView>());
    }

    [Fact]
    public void AResumeThatIsGivenUpLeavesTheMapFromWhichItIsTriedAgain()
    {
        StartWithRun(inBattle: true);
        Server.RefuseNext(StartFight);
        RogueSceneEndModel.MoveToMap();
        Tap("CancelButton");
        WaitForMap();

        var started = SaveData.NowNodeId;
        // The tap goes to the last node within reach, whichever that is, yet the battle must be
        // the one already started, as the number noted before the tap proves.
        TapNode(Nodes(NodeStatus.CanAchieve)[^1]);
        TapRefused("BattleButton", StartFight);
        TapForNextBattle("BattleButton");
        Assert.Equal(started, Battle.BattleQuestEvent!.RogueEntity!.NowNodeId);
    }

    [Fact]
    public void QuickChangesOfTheTeamReachTheServerInTheirOrder()
    {
        const string save = "/api/unexplored/team/save";
        OpenMap();
        var team = SaveData.Team!;
        // The first save is held without an answer while the team changes twice. With members A,
        // B, C the swaps lead over B, A, C to B, C, A; if the saves arrived in the wrong order,
        // the server would be left with B, A, C.
        var held = Server.HoldNext(save);
        team.SwapPosition(1, 2);
        team.SwapPosition(2, 3);
        WaitFor(held);
        // Gives a second save the time to go out too early; it must wait until the first is
        // answered.
        Driver.Seconds(1);
        Assert.Single(Server.BodiesOf(save));

        held.Release();
        Driver.WaitUntil(() => Server.BodiesOf(save).Count == 2, "the second change");
        Driver.Settle();
        var saved = Run(() => RoguelikeAPIConnector.GetSaveData(1))!.Team!;
        Assert.Equal(team.Positions.Select(position => position.HeroCardId), saved.Positions.Select(position => position.HeroCardId));
        Assert.NotEqual(Server.BodiesOf(save)[0].ToString(), Server.BodiesOf(save)[1].ToString());
    }
}
