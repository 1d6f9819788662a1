using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>
/// Draws a run's floor, scrolls it and lets the player choose the next node. Heights are pixels above the screen's middle.
/// </summary>
public sealed class RogueMapPresenter : NodeTreePresenter
{
    private const float ScrollSeconds = 0.2f;
    private const float DimmedAlpha = 0.5f;

    private Tween? _scroll;

    [Fill] public RogueLineDrawer RogueLineDrawer { get; set; } = null!;
    [Fill] public RogueNodeDrawer RogueNodeDrawer { get; set; } = null!;
    [Fill] public RogueEventInfoBoard RogueEventInfoBoard { get; set; } = null!;
    [Fill] public RogueGoalView GoalView { get; set; } = null!;

    /// <summary>The way out of the map, which is closed while the board is open.</summary>
    [Fill] public Button InterruptionButton { get; set; } = null!;
    [Fill] public Graphic InterruptionImage { get; set; } = null!;

    /// <summary>The centre of the first row.</summary>
    public Vector2 StartPositions { get; set; }

    /// <summary>Where a chosen node comes to lie, and the top row at the end of the scroll range.</summary>
    public float BottomYValueAdjuster { get; set; }

    /// <summary>How far below the middle the player's node comes to lie; also the other end of the scroll range.</summary>
    public float OverYValueAdjuster { get; set; }

    /// <summary>Null until a run has been drawn.</summary>
    public RogueDataMediator? Mediator { get; private set; }

    public async Task<RogueDataMediator> Initialization(RogueData rogueData)
    {
        var mediator = new RogueDataMediator(
            rogueData, new RogueNodePositionDecider(StartPositions.X, StartPositions.Y, NodeHeightPadding, NodeWidthPadding));
        RogueLineDrawer.DrawLines(mediator);
        await RogueNodeDrawer.DrawNode(mediator);
        GoalView.Draw(mediator);
        RestrictDragObjectPosition(mediator);
        DragHandler.SetEnable(true);
        RogueEventInfoBoard.Initialization(mediator);
        return Mediator = mediator;
    }

    /// <summary>Takes the run up where it was left: in a battle, past the boss, or before the next choice.</summary>
    public async Task Continue(RogueSaveData saveData)
    {
        if (saveData is { Progress: RogueProgress.Battle, HasFighters: true })
        {
            await ResumeBattle(saveData.NowNodeId);
            return;
        }

        // No battle can be taken up, so a saved one is left over and could be mistaken for a later one.
        RoguelikeBattleSaveData.Remove();
        LoadingOverlay.Lower();
        DragToNowCenter();
        if (saveData.IsFinished)
        {
            RogueSceneEndModel.SendRogueResult(SceneName, saveData, isRetire: false);
        }
        else
        {
            SoundSetter?.PlaySound();
        }
    }

    public void ReDraw()
    {
        Messenger.Publish(new RogueInfoCloseMessage());
        RogueNodeDrawer.ReDraw(Mediator!);
        RogueLineDrawer.ReDraw(Mediator!);
        GoalView.Draw(Mediator!);
    }

    public void RestrictDragObjectPosition(RogueDataMediator mediator) => Restricter.SetDragPositionOnlyVertical(
        new Vector2(0, BottomYValueAdjuster - mediator.GetMaxGenPosition().Y), new Vector2(0, OverYValueAdjuster));

    public void DragToCenter(RogueNode node) => ScrollTo(BottomYValueAdjuster - Mediator!.GetNodePosition(node).Y);

    public void DragToNowCenter()
    {
        if (Mediator?.GetNowRogueNode() is { } node)
        {
            ScrollTo(-OverYValueAdjuster - Mediator.GetNodePosition(node).Y);
        }
    }

    protected override void OnCreated()
    {
        DragHandler.SetEnable(false);
        Messenger.Receive<RogueNodeSelectMessage>().Subscribe(message => SelectNode(message).Forget()).AddTo(this);
        Messenger.Receive<RogueInfoCloseMessage>().Subscribe(_ => CloseBoard()).AddTo(this);
    }

    private async Task ResumeBattle(int nodeId)
    {
        var battleEvent = FindBattle(nodeId);
        var battle = await RoguelikeAPIConnector.ResumeBattleEvent(RoguelikeIds.Unexplored, nodeId, battleEvent).EndWith(this)
            ?? throw new InvalidDataException("The server sent no battle");
        LoadingOverlay.RaiseForScene();
        battle.StartEvent(new QuestSceneController());
    }

    private RogueBattleEvent FindBattle(int nodeId) =>
        Mediator!.GetRogueBattleEvent(nodeId) ?? throw new InvalidDataException($"The node {nodeId} has no battle");

    private async Task SelectNode(RogueNodeSelectMessage message)
    {
        if (Mediator?.GetRogueNode(message.NodeId) is not { } node || node.GetStatus(Mediator) != NodeStatus.CanAchieve)
        {
            return;
        }

        if (Mediator.RogueSaveData.IsProgressInDoubt)
        {
            await RefreshProgress(Mediator.RogueSaveData);
        }

        // Starting or resuming was given up. The server allows no other battle before that one has ended, and the team may have changed.
        if (Mediator.RogueSaveData.Progress == RogueProgress.Battle)
        {
            FindBattle(Mediator.RogueSaveData.NowNodeId).Execute(Mediator);
        }
        else if (RogueEventInfoBoard.Open(message.EventId, node.NodeId))
        {
            DragToCenter(node);
            LockMap(true);
            RogueNodeDrawer.SelectNode(node.NodeId);
        }
    }

    private async Task RefreshProgress(RogueSaveData saveData)
    {
        var held = await RoguelikeAPIConnector.GetSaveData(RoguelikeIds.Unexplored).EndWith(this)
            ?? throw new InvalidDataException("The server sent no run");
        (saveData.Progress, saveData.NowNodeId, saveData.IsProgressInDoubt) = (held.Progress, held.NowNodeId, false);
    }

    private void CloseBoard()
    {
        RogueEventInfoBoard.CloseBoard();
        LockMap(false);
        RogueNodeDrawer.UnSelect();
    }

    private void LockMap(bool isLocked)
    {
        DragHandler.SetEnable(!isLocked);
        InterruptionButton.Interactable = !isLocked;
        InterruptionImage.Alpha = isLocked ? DimmedAlpha : 1;
    }

    /// <summary>Stays within the scroll range, into which the next drag would jump otherwise.</summary>
    private void ScrollTo(float y)
    {
        var range = Restricter.DragObject;
        _scroll?.Cancel();
        _scroll = DragPosition.MoveToY(Math.Max(range.LimitLeftUnder.Y, Math.Min(y, range.LimitRightOver.Y)), ScrollSeconds)
            .EndingUnseen();
    }
}
