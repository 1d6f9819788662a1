/*
 * Shows the event of the node chosen on the map and starts it on request. RogueMapPresenter hands
 * over the mediator first, then calls Open with an event and a node; Open looks the event up,
 * draws it and slides the board in. OKButton stores the node in the run's save data and executes
 * the event, while DetailButton opens a window about a battle. RogueEvent tells whether the board
 * is open, and the buttons check it before they act.
 */
using Quillfen.Game.Questselect;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Slides in from below to tell what waits at the chosen node, and enters it.</summary>
public sealed class RogueEventInfoBoard : Component
{
    private const float SlideSeconds = 0.2f;

    private RogueDataMediator _mediator = null!;
    /// <summary>
    /// The slide last started, kept so that the next one can cancel it.
    /// </summary>
    private Tween? _slide;

    [Fill] public Place TweenTransform { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public Text SpecialReward { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;
    [Fill] public Button EndButton { get; set; } = null!;
    [Fill] public QuestBannerView QuestBannerView { get; set; } = null!;

    /// <summary>The board's height when hidden.</summary>
    public float BeforePosY { get; set; }

    /// <summary>The board's height when shown.</summary>
    public float AfterPosY { get; set; }
    public string MiddleBossIcon { get; set; } = "";
    public string BossIcon { get; set; } = "";

    /// <summary>Null while the board is closed.</summary>
    public RogueEvent? RogueEvent { get; private set; }
    public int NodeId { get; private set; }

    public void Initialization(RogueDataMediator mediator) => _mediator = mediator;

    /// <summary>False for an event that is not on the floor; the board stays as it is then.</summary>
    public bool Open(int eventId, int nodeId)
    {
        // Looked up before anything changes, so a failed opening leaves the shown event and node
        // as they were.
        if (_mediator.NodeManager.GetEvent(eventId) is not { } shown)
        {
            return false;
        }

        (RogueEvent, NodeId) = (shown, nodeId);
        Draw(shown);
        TweenTransform.Object.ActiveSelf = true;
        Slide(AfterPosY);
        return true;
    }

    public void CloseBoard()
    {
        // Cleared at once and not after the slide, so that taps on a board on its way down do
        // nothing. NodeId keeps its last value.
        RogueEvent = null;
        // The object is switched off only at the end of the slide, or the board would vanish
        // instead of sliding out.
        Slide(BeforePosY).Then(() => TweenTransform.Object.ActiveSelf = false);
    }

    protected override void OnCreated()
    {
        OKButton.OnTap(this, Enter);
        DetailButton.OnTap(this, OpenDetail);
        // Sent as a message instead of calling CloseBoard, because the map must also unlock its
        // scrolling and take the selection off the node. RogueMapPresenter does all three on
        // receiving it.
        EndButton.OnTap(this, () => Messenger.Publish(new RogueInfoCloseMessage()));
    }

    private void Draw(RogueEvent shown)
    {
        Title.Value = shown.GetEventName();
        Description.Value = shown.GetDescription();
        DetailButton.Interactable = shown is RogueBattleEvent;
        if (shown is RogueBattleEvent battle)
        {
            // Bosses take the icons set on this board; other battles bring their own address.
            Icon.Picture = battle.BattleType switch
            {
                BattleType.MiddleBoss => MiddleBossIcon,
                BattleType.Boss => BossIcon,
                _ => battle.GetIconAddress(),
            };
            SpecialReward.Value = battle.GetSpecialReward(_mediator.RogueSaveData);
            QuestBannerView.DrawBanner(battle, _mediator.RogueSaveData.NowGen);
        }
    }

    private Tween Slide(float y)
    {
        // Opening and closing move the same place, so a slide still under way is stopped before it
        // can pull against the new one.
        _slide?.Cancel();
        return _slide = TweenTransform.MoveToY(y, SlideSeconds);
    }

    private void Enter()
    {
        if (NodeId != 0 && RogueEvent is { } shown)
        {
            // Execute is given only the mediator, so the chosen node reaches it through the save
            // data and has to be stored first.
            _mediator.RogueSaveData.SetNowNodeId(NodeId);
            shown.Execute(_mediator);
        }
    }

    private void OpenDetail()
    {
        if (RogueEvent is RogueBattleEvent battle)
        {
            RogueWindowMessage.CreateRoguelikeBattleDetailWindow(SceneName, _mediator.RogueSaveData, battle).Publish();
        }
    }
}

/// <summary>Closes the map's event board.</summary>
public sealed record RogueInfoCloseMessage;
