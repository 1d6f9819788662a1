using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

public static class LineStateUtility
{
    /// <summary>The state of the line from a node up to one of its children.</summary>
    public static LineState GetLineState(NodeStatus before, NodeStatus after) => (before, after) switch
    {
        (NodeStatus.Achieved, NodeStatus.Achieved) => LineState.Reached,
        (NodeStatus.Achieved, NodeStatus.CanAchieve) => LineState.CanSelect,
        _ => LineState.UnReach,
    };
}
