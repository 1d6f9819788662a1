namespace Quillfen.Game.Event.Roguelike;

/// <summary>
/// Generates a floor: the start, rows of two or three battles, a middle boss halfway and the boss. No event is used twice.
/// </summary>
public sealed class RogueMapFactory
{
    public const int StartNodeId = 1;

    private const int NormalPercent = 25;

    private readonly List<RogueBattleEvent> _unused;
    private readonly List<RogueNode> _nodes = [new(StartNodeId, RogueEvent.EmptyEventId)];

    private RogueMapFactory(IEnumerable<RogueEvent> events) => _unused = [.. events.OfType<RogueBattleEvent>()];

    /// <exception cref="ArgumentException">The events hold too few battles of some kind.</exception>
    public static List<RogueNode> CreateRogueNodes(int endGen, IEnumerable<RogueEvent> rogueEvents) =>
        new RogueMapFactory(rogueEvents).CreateNodes(endGen);

    private List<RogueNode> CreateNodes(int endGen)
    {
        List<RogueNode> parents = [.. _nodes];
        for (var gen = 1; gen < endGen; gen++)
        {
            var row = gen == endGen / 2 ? [CreateNode(BattleType.MiddleBoss)] : CreateRow();
            LinkRows(parents, row);
            parents = row;
        }

        var boss = CreateNode(BattleType.Boss);
        parents.ForEach(parent => Link(parent, boss));
        return _nodes;
    }

    /// <summary>At least one battle of a row is a normal one.</summary>
    private List<RogueNode> CreateRow()
    {
        var width = GetRandomNodeCount();
        var normal = Chance.Range(0, width);
        return
        [
            .. Enumerable.Range(0, width)
                .Select(index => CreateNode(index == normal || UniUtility.PercentCalculation(NormalPercent)
                    ? BattleType.Normal : BattleType.Elite)),
        ];
    }

    private static int GetRandomNodeCount() => Chance.Range(0, 100) > 49 ? 3 : 2;

    private RogueNode CreateNode(BattleType type)
    {
        var battle = _unused.Where(one => one.BattleType == type).Random()
            ?? throw new ArgumentException($"The floor has too few battles of the kind {type}");
        _unused.RemoveAll(one => one.EventId == battle.EventId);
        _nodes.Add(new RogueNode(StartNodeId + _nodes.Count, battle.EventId));
        return _nodes[^1];
    }

    /// <summary>Each parent takes one or two children, beginning where its neighbour stopped, so that no lines cross.</summary>
    private static void LinkRows(List<RogueNode> parents, List<RogueNode> row)
    {
        var last = 0;
        foreach (var parent in parents)
        {
            var next = last;
            for (var left = Chance.Range(1, 3); left > 0 && next < row.Count; left--)
            {
                var skipsSharedChild = next < row.Count - 1 && row[next].BeforeNodeIds().Count > 0 && Chance.Range(0, 2) == 1;
                last = skipsSharedChild ? next + 1 : next;
                Link(parent, row[last]);
                next = last + 1;
            }
        }

        row.FindAll(child => child.BeforeNodeIds().Count == 0).ForEach(child => Link(parents[^1], child));
    }

    private static void Link(RogueNode parent, RogueNode child)
    {
        parent.AddNextNode(child.NodeId);
        child.AddBeforeNode(parent.NodeId);
    }
}
