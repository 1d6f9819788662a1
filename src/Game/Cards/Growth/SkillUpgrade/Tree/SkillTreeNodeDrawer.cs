using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Makes a view for every node of a card's trees, below its own object.</summary>
public sealed class SkillTreeNodeDrawer : Component
{
    private const double SecondsBeforeFirstBulb = 0.5, SecondsBetweenBulbs = 0.35;

    /// <summary>The sound of a bulb that lights up by itself.</summary>
    public string LightSound { get; set; } = "";

    /// <summary>The template of an entry.</summary>
    [Fill] public Template NodeView { get; set; } = null!;

    /// <summary>The template of a base node.</summary>
    [Fill] public Template SkillNodeView { get; set; } = null!;

    public List<SkillTreeNodeView> TreeNodeViews { get; } = [];

    public Task DrawNode(SkillTreeMediator mediator, UserHeroCard card) =>
        Task.WhenAll(mediator.NodeManager.GetNodes().Select(node => CreateView(node, mediator.GetNodePosition(node)).DrawNode(node, card)));

    public void ReDraw(UserHeroCard card) => TreeNodeViews.ForEach(view => view.ReDraw(card));

    /// <summary>What can be learned first begins dark and lights up, one entry after another.</summary>
    public async Task LightFirstBulbs(UserHeroCard card)
    {
        var first = TreeNodeViews.FindAll(view => view.Node is SkillTreeNode entry && entry.GetStatus(card) == NodeStatus.CanAchieve);
        first.ForEach(view => view.Darken());
        await Delay(SecondsBeforeFirstBulb);
        foreach (var view in first)
        {
            view.Light(OwnCards.Hero(card.CardId));
            Audio.PlaySE(LightSound);
            await Delay(SecondsBetweenBulbs);
        }
    }

    private SkillTreeNodeView CreateView(ITreeNode node, Vector2 position)
    {
        var view = (node is SkillTreeNode ? NodeView : SkillNodeView).Create<SkillTreeNodeView>(Object);
        view.Place.Position = position;
        TreeNodeViews.Add(view);
        return view;
    }
}
