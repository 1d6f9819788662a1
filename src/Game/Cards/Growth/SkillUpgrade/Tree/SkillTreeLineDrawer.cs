/*
 * Builds the connecting lines of a card's trees from straight segments. DrawLines walks every
 * node, takes both ends' positions from the mediator and creates the segments; ReDraw later only
 * updates those kept in TreeLineViews. DrawLines does not clear that list, so a second call would
 * lay a second set of lines over the first.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Joins each node to those that follow it by elbow lines, below its own object. Lengths are world units.</summary>
public sealed class SkillTreeLineDrawer : Component
{
    private const float SameColumn = 0.001f;

    /// <summary>The template of one straight segment.</summary>
    [Fill] public Template TreeDrawer { get; set; } = null!;

    public float MeshWidth { get; set; }

    public int SortingOrder { get; set; }

    public float IconHalfHeight { get; set; }

    public List<TreeLineView> TreeLineViews { get; } = [];

    public void DrawLines(SkillTreeMediator mediator, UserHeroCard card)
    {
        var manager = mediator.NodeManager;
        foreach (var node in manager.GetNodes())
        {
            // OfType drops the nulls that GetNode returns for ids outside these trees.
            foreach (var next in node.NextNodeIds().Select(manager.GetNode).OfType<SkillTreeNode>())
            {
                DrawElbow(mediator.GetNodePosition(node), mediator.GetNodePosition(next), next, card);
            }
        }
    }

    public void ReDraw(UserHeroCard card) => TreeLineViews.ForEach(line => line.ReDraw(card));

    private void DrawElbow(Vector2 from, Vector2 to, SkillTreeNode next, UserHeroCard card)
    {
        // Lines run from the lower edge of one icon to the upper edge of the next. With heights 0
        // and -2 and a half height of 0.5, top is -0.5, bottom -1.5 and the bend lies at -1.
        var (top, bottom) = (from.Y - IconHalfHeight, to.Y + IconHalfHeight);
        var middle = (top + bottom) / 2;
        DrawSegment(new(from.X, top), new(from.X, middle), isVertical: true, isMiddle: false);
        // In the same column the crossbar would have no length, so two segments are enough.
        if (Math.Abs(from.X - to.X) > SameColumn)
        {
            DrawSegment(new(from.X, middle), new(to.X, middle), isVertical: false, isMiddle: true);
        }

        DrawSegment(new(to.X, middle), new(to.X, bottom), isVertical: true, isMiddle: true);

        void DrawSegment(Vector2 start, Vector2 end, bool isVertical, bool isMiddle)
        {
            var line = TreeDrawer.Create<TreeLineView>(Object);
            var isArrival = next.GetStatus(card) != NodeStatus.CanNotAchieved;
            line.SetVertices(start, end, isVertical, MeshWidth, SortingOrder, isArrival, isMiddle, next);
            TreeLineViews.Add(line);
        }
    }
}
