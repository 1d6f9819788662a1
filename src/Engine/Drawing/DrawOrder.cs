/*
 * Walks the active scene objects depth first, records their enabled graphics and scopes in draw
 * lists, then sorts the lists from back to front. Below a DrawGroup, graphics share its list;
 * elsewhere each graphic gets a list of its own. The lists hold the state found during the walk,
 * so Build has to run again after a change of structure.
 */
namespace Quillfen.Engine;

/// <summary>The scene tree flattened into groups that are drawn one after the other.</summary>
internal sealed class DrawOrder
{
    private readonly List<DrawList> _spare = [];
    private readonly List<DrawScope> _open = [];

    public List<DrawList> Groups { get; } = [];

    /// <summary>Where a canvas stands in the order; without one, before all.</summary>
    public static (int Layer, int Order) KeyOf(DrawGroup? canvas) =>
        canvas is null ? (0, int.MinValue) : (DrawLayers.Rank(canvas.Layer), canvas.Order);

    public void Build(IEnumerable<SceneObject> roots)
    {
        _spare.AddRange(Groups);
        Groups.Clear();
        foreach (var root in roots)
        {
            Add(root, null);
        }

        // The sort is not stable, but the sequence in the key differs for each group, so equal
        // layers and orders keep tree order.
        Groups.Sort(static (a, b) => a.Key.CompareTo(b.Key));
    }

    private void Add(SceneObject at, DrawList? group)
    {
        if (!at.IsActive)
        {
            return;
        }

        var openBefore = _open.Count;
        foreach (var component in at.Components)
        {
            if (component is DrawGroup { Enabled: true } own)
            {
                // Made before this object's scopes are pushed, so only its ancestors' scopes
                // surround the list; its own are recorded inside.
                group = NewGroup(own.Layer, own.Order, isWorld: false);
            }
        }

        foreach (var component in at.Components)
        {
            if (component is DrawScope { Enabled: true } scope)
            {
                _open.Add(scope);
                group?.Open(scope);
            }
        }

        foreach (var component in at.Components)
        {
            if (component is Graphic { Enabled: true } graphic)
            {
                (group ?? NewGroup(graphic.Layer, graphic.Order, isWorld: true)).Add(graphic);
            }
        }

        foreach (var child in at.Children)
        {
            Add(child, group);
        }

        for (; _open.Count > openBefore; _open.RemoveAt(_open.Count - 1))
        {
            group?.Close(_open[^1]);
        }
    }

    private DrawList NewGroup(string layer, int order, bool isWorld)
    {
        var group = _spare.Count > 0 ? _spare[^1] : new DrawList();
        if (_spare.Count > 0)
        {
            _spare.RemoveAt(_spare.Count - 1);
        }

        // Reset copies the open scopes, as the walk goes on changing that list.
        group.Reset((DrawLayers.Rank(layer), order, Groups.Count), isWorld, _open);
        Groups.Add(group);
        return group;
    }
}
