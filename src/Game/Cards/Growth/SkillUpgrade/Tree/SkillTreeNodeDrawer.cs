using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Makes a view for every node of a card's trees, below its own object.</summary>
public sealed class SkillTreeNodeDrawer : Component
{
    /// <summary>The template of an entry.</summary>
    [Fill] public Template NodeView { get; set; } = null!;

    /// <summary>The template of a base node.</summary>
    [Fill] public Template SkillNodeView { get; set; } = null!;

    public List<SkillTreeNodeView> TreeNodeViews { get; } = [];

    public Task DrawNode(SkillTreeMediator mediator, UserHeroCard card) =>
        Task.WhenAll(mediator.NodeManager.GetNodes().Select(node => CreateView(node, mediator.GetNodePosition(node)).DrawNode(node, card)));

    public void ReDraw(UserHeroCard card) => TreeNodeViews.ForEach(view => view.ReDraw(card));

    private SkillTreeNodeView CreateView(ITreeNode node, Vector2 position)
    {
        var view = (node is SkillTreeNode ? NodeView : SkillNodeView).Create<SkillTreeNodeView>(Object);
        view.Place.Position = position;
        TreeNodeViews.Add(view);
        return view;
    }
}
