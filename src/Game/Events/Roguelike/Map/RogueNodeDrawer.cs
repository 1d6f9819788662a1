/*
 * Creates one view per node through DrawNode, keeps them in TreeNodeViews, and passes later
 * redraws and selections on to all of them.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>Makes a view for every node of the floor, below its own object.</summary>
public sealed class RogueNodeDrawer : Component
{
    [Fill] public Template NodeView { get; set; } = null!;

    public List<RogueNodeView> TreeNodeViews { get; } = [];

    public Task DrawNode(RogueDataMediator mediator) => Task.WhenAll(mediator.NodeManager.Nodes.ConvertAll(node =>
    {
        var view = NodeView.Create<RogueNodeView>(Object);
        view.Place.Position = mediator.GetNodePosition(node);
        // Added before its images have loaded, so ReDraw and the selection reach the view even
        // while DrawNode's task is still running.
        TreeNodeViews.Add(view);
        return view.DrawNode(node, mediator);
    }));

    public void ReDraw(RogueDataMediator mediator) => TreeNodeViews.ForEach(view => view.ReDraw(mediator).Forget());

    /// <summary>
    /// Every view gets the id, so the one marked before clears itself.
    /// </summary>
    public void SelectNode(int nodeId) => TreeNodeViews.ForEach(view => view.Select(nodeId));

    public void UnSelect() => TreeNodeViews.ForEach(view => view.UnSelect());
}
