using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.UI;

namespace Quillfen.Tests;

/// <summary>The roguelike's map and the battles of its run, as the grown player.</summary>
public abstract class MapTest : BattleEndTest
{
    protected const string MapScene = RogueSceneEndModel.MapScene;
    protected const string StartRun = "/api/unexplored/start", StartFight = "/api/unexplored/battle/start",
        EndFight = "/api/unexplored/battle/end";
    protected const string ReadRun = "/api/unexplored/savedata/get";

    private protected MapTest() { }

    protected RogueMapPresenter Map =>
        Host.Scenes.Find(MapScene)!.Roots.Select(root => root.Find<RogueMapPresenter>(true)).First(map => map is not null)!;

    protected RogueSaveData SaveData => Map.Mediator!.RogueSaveData;

    /// <summary>Logs in with a run under way, which has taken the leftmost way so far.</summary>
    protected void StartWithRun(int wins = 0, bool inBattle = false) =>
        Start(changes: new JObject { ["roguelike"] = new JObject { ["wins"] = wins, ["inBattle"] = inBattle } }.ToString());

    /// <summary>Returns when the map can be used, or whatever the run has led on to.</summary>
    protected void OpenMap()
    {
        EnsureStarted();
        RogueSceneEndModel.MoveToMap();
        WaitForMap();
    }

    protected void WaitForMap()
    {
        Driver.WaitUntil(() => Host.Scenes.Find(MapScene) is not null && !LoadingOverlay.IsRaised, "the map");
        Driver.Settle();
    }

    /// <summary>Opens the map of a run that is in a battle, and returns when that battle stands on the field.</summary>
    protected void ResumeBattle() => ForNextBattle(RogueSceneEndModel.MoveToMap);

    protected List<RogueNodeView> Nodes(NodeStatus status) =>
        Map.RogueNodeDrawer.TreeNodeViews.FindAll(view => view.RogueNode.GetStatus(Map.Mediator!) == status);

    protected void TapNode(RogueNodeView node) => TapAndSettle(node.Button.Object);

    /// <summary>Lets the opponents, or the team, fall at once, and the battle play itself to its end.</summary>
    protected void Decide(bool isWin)
    {
        foreach (var loser in isWin ? Battle.EnemyList : Battle.TeamList)
        {
            loser.Data.ChangeBeforeCalculateHp(loser.Data.NowHp);
            loser.Data.ChangeHp(loser.Data.NowHp, null);
            loser.Data.ApplyTemporaryHp();
        }

        BattleMode.Instance.SetAutoMode(true);
    }

    /// <summary>Collects the messages that open windows from now on.</summary>
    protected IDisposable WatchWindows(List<WindowMessage> opened) =>
        Messenger.Receive<WindowMessage>().Where(message => message.Address is { Length: > 0 }).Subscribe(opened.Add);
}
