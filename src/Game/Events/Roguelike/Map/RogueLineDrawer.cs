using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Makes a line from every node to each of its children, below its own object.</summary>
public sealed class RogueLineDrawer : Component
{
    [Fill] public Template TreeDrawer { get; set; } = null!;

    /// <summary>The thickness of a line in pixels.</summary>
    public float MeshWidth { get; set; }
    public int SortingOrder { get; set; }
    public List<DrawEntity> TreeLineViews { get; } = [];

    public void DrawLines(RogueDataMediator mediator)
    {
        foreach (var node in mediator.NodeManager.Nodes)
        {
            TreeLineViews.AddRange(mediator.GetRogueNodes(node.NextNodeIds()).Select(child => DrawLine(node, child, mediator)));
        }
    }

    public void ReDraw(RogueDataMediator mediator) => TreeLineViews.ForEach(line => line.LineView.ReDraw(line.GetLineState(mediator)));

    private DrawEntity DrawLine(RogueNode before, RogueNode after, RogueDataMediator mediator)
    {
        var start = mediator.GetNodePosition(before) + new Vector2(0, DistanceOf(before).OverDistance);
        var end = mediator.GetNodePosition(after) + new Vector2(0, DistanceOf(after).UnderDistance);
        var line = new DrawEntity(before, after, TreeDrawer.Create<TreeLineView>(Object));

        // A line's width is measured along x, so a slanting one needs more of it to look as thick.
        var width = MeshWidth * Vector2.Distance(start, end) / Math.Max(1, end.Y - start.Y);
        line.LineView.SetVertices(start, end, width, SortingOrder, line.GetLineState(mediator), after);
        return line;

        CircleDistance DistanceOf(RogueNode node) => CircleDistanceObject.GetCircleDistance(mediator.GetBattleType(node));
    }

    public sealed record DrawEntity(RogueNode BeforeNode, RogueNode AfterNode, TreeLineView LineView)
    {
        public LineState GetLineState(RogueDataMediator mediator) => mediator.GetLineState(BeforeNode, AfterNode);
    }
}
