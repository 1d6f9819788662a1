/*
 * Draws one node of the map and passes its taps on to the RogueNode behind it. DrawNode runs
 * first: it stores the node, sets what stays fixed, such as scale and icon, and calls ReDraw for
 * the rest. ReDraw can then be repeated whenever the run advances, since it derives the markers,
 * colours, circles and frame afresh from the mediator. Select and UnSelect touch only the
 * selection mark.
 */
using Quillfen.Game.UI;
using SkiaSharp;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A node on the map. It reports every tap; the map's presenter decides what comes of it.</summary>
public sealed class RogueNodeView : Component
{
    private static readonly SKColor UnreachedTint = new(163, 163, 163);

    [Fill] public Button Button { get; set; } = null!;

    /// <summary>What grows with the kind of battle.</summary>
    [Fill] public Place Art { get; set; } = null!;
    [Fill] public Image Frame { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Image RogueSelectIcon { get; set; } = null!;
    [Fill] public SceneObject OverBossFrame { get; set; } = null!;

    /// <summary>Marks the node on which the player stands.</summary>
    [Fill] public SceneObject SpotPoint { get; set; } = null!;

    /// <summary>Pulses around a node that can be entered.</summary>
    [Fill] public SceneObject Halo { get; set; } = null!;

    /// <summary>Where the lines from below arrive.</summary>
    [Fill] public Graphic StartCircle { get; set; } = null!;

    /// <summary>Where the lines upwards leave.</summary>
    [Fill] public Graphic EndCircle { get; set; } = null!;

    public SKColor ReachedColor { get; set; }
    public SKColor CanReachColor { get; set; }
    public SKColor UnReachColor { get; set; }
    public RogueNode RogueNode { get; private set; } = null!;

    public Task DrawNode(RogueNode node, RogueDataMediator mediator)
    {
        // Stored first, because ReDraw below, Select and the tap handler all read it.
        RogueNode = node;
        var (type, map) = (mediator.GetBattleType(node), mediator.NodeManager);
        Art.Scale = new Vector2(CircleDistanceObject.GetScale(type));
        OverBossFrame.ActiveSelf = type == BattleType.Boss;
        // The selection image is derived from the node's frame, so a node without a frame address
        // loads neither.
        return Task.WhenAll(
            ReDraw(mediator),
            Load(Icon, node.GetIconAddress(map)),
            Load(RogueSelectIcon, node.GetFrameAddress(map) is { } frame ? RogueFrameAddressConverter.GetSelectFrameAddress(frame) : null));
    }

    /// <summary>Draws what changes with the run's progress.</summary>
    public Task ReDraw(RogueDataMediator mediator)
    {
        // Status and battle type are asked for on each call, as the status shifts with the run's
        // progress and the frame's address depends on both.
        var (status, type) = (RogueNode.GetStatus(mediator), mediator.GetBattleType(RogueNode));
        SpotPoint.ActiveSelf = RogueNode.NodeId == mediator.RogueSaveData.NowNodeId;
        Halo.ActiveSelf = status == NodeStatus.CanAchieve;
        // Grey only for nodes that can't be reached; with all others white leaves the icon's own
        // colours unchanged.
        Icon.Color = status == NodeStatus.CanNotAchieved ? UnreachedTint : SKColors.White;
        var distance = CircleDistanceObject.GetCircleDistance(type);
        DrawCircle(StartCircle, distance.UnderDistance, mediator.GetUnderLineState(RogueNode));
        DrawCircle(EndCircle, distance.OverDistance, mediator.GetOverLineState(RogueNode));
        var frame = RogueNode.GetFrameAddress(mediator.NodeManager);
        return Load(Frame, frame is null ? null : RogueFrameAddressConverter.Convert(frame, status, type));
    }

    /// <summary>
    /// Compares ids instead of just switching on, so one call with the new id also clears the mark
    /// on any other node.
    /// </summary>
    public void Select(int nodeId) => RogueSelectIcon.Object.ActiveSelf = nodeId == RogueNode.NodeId;

    public void UnSelect() => RogueSelectIcon.Object.ActiveSelf = false;

    protected override void OnStarted() => Button.OnTap(this, () => RogueNode.OnClickNode());

    private void DrawCircle(Graphic circle, float y, List<LineState> lines)
    {
        // A node with no lines on this side shows no circle there.
        circle.Object.ActiveSelf = lines.Count > 0;
        circle.Place.Position = new Vector2(0, y);
        // The best state among the lines wins: with one Reached and two CanSelect lines the circle
        // takes ReachedColor, and UnReachColor is left for when neither state occurs.
        circle.Tint = lines.Contains(LineState.Reached) ? ReachedColor : lines.Contains(LineState.CanSelect) ? CanReachColor : UnReachColor;
    }

    /// <summary>
    /// A null or empty address counts as done and leaves the image as it is, so callers can pass on
    /// a missing frame without a check.
    /// </summary>
    private Task Load(Image image, string? address) =>
        string.IsNullOrEmpty(address) ? Task.CompletedTask : UniUtility.SetFigure(image, address, this).IgnoreMissing();
}
