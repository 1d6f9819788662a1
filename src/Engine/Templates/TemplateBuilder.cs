/*
 * Turns a tree of nodes into live objects in two passes, which the caller runs in order: Make for
 * each root, then FillFields once. Make creates one object per node, sets the parsed values and
 * records what it made. FillFields looks its targets up in those records, so a reference may point
 * to a node that is made later or under another root. Awakening the roots is left to the caller,
 * after both passes.
 */
using System.Collections;
using System.Reflection;

namespace Quillfen.Engine;

/// <summary>Instantiates a template once: first all objects and components, then the references between them.</summary>
internal sealed class TemplateBuilder
{
    private readonly Dictionary<TemplateNode, SceneObject> _objects = [];
    /// <summary>
    /// Components keep the order of node.Components, because values, references and companions name
    /// them by that index.
    /// </summary>
    private readonly List<(TemplateNode Node, Component[] Components)> _made = [];

    /// <summary>The first object created; also set when building has failed half-way.</summary>
    public SceneObject? Root { get; private set; }

    public SceneObject Make(TemplateNode node, SceneObject? parent)
    {
        var made = new SceneObject(node.Id ?? node.Name, parent) { Tag = node.Tag };
        // Set before any component or child is made, so that Template.Create can destroy a
        // half-built tree. Recursive calls and further roots leave it unchanged.
        Root ??= made;
        var components = new Component[node.Components.Count];
        for (var i = 0; i < components.Length; i++)
        {
            components[i] = (Component)Activator.CreateInstance(node.Components[i])!;
            made.Attach(components[i]);
        }

        node.Placing.ForEach(put => put(made.Place));
        foreach (var (component, member, value) in node.Values)
        {
            TemplateMembers.Set(member, components[component], OwnCopy(value));
        }

        _objects[node] = made;
        _made.Add((node, components));
        node.Children.ForEach(child => Make(child, made));
        made.ActiveSelf = !node.IsHidden;
        return made;
    }

    public void FillFields()
    {
        foreach (var (node, components) in _made)
        {
            foreach (var (component, member, targets) in node.References)
            {
                TemplateMembers.Set(member, components[component], Resolve(member, targets));
            }

            foreach (var (component, member, companion) in node.Companions)
            {
                TemplateMembers.Set(member, components[component], components[companion]);
            }
        }
    }

    /// <summary>
    /// A string is enumerable too, but counts as a single value.
    /// </summary>
    internal static bool IsList(Type type) => type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(type);

    /// <summary>
    /// Both Place[] and List&lt;Place&gt; give Place.
    /// </summary>
    internal static Type ElementOf(Type list) => list.IsArray ? list.GetElementType()! : list.GetGenericArguments()[0];

    /// <summary>An attribute is parsed once for all instances, and a component may change its list.</summary>
    private static object? OwnCopy(object? value) => value switch
    {
        Array array => array.Clone(),
        IList list => Activator.CreateInstance(list.GetType(), list),
        _ => value,
    };

    /// <summary>
    /// A single member takes the first target only; a list gets one entry per target, in the same
    /// order.
    /// </summary>
    private object? Resolve(MemberInfo member, object[] targets)
    {
        var type = TemplateMembers.TypeOf(member);
        if (!IsList(type))
        {
            return As(type, Made(targets[0]));
        }

        var element = ElementOf(type);
        var found = Array.CreateInstance(element, targets.Length);
        for (var i = 0; i < targets.Length; i++)
        {
            found.SetValue(As(element, Made(targets[i])), i);
        }

        // An array also suits a member typed as an interface, such as IReadOnlyList<Place>; a
        // List<Place> is constructed from the array.
        return type.IsArray || type.IsInterface ? found : Activator.CreateInstance(type, found);
    }

    /// <summary>
    /// Inner templates pass through unchanged; a node that this builder has not made throws.
    /// </summary>
    private object Made(object target) => target is TemplateNode node ? _objects[node] : target;

    /// <summary>On the named element itself or, for pieces of several parts, the first below it.</summary>
    private static Component? FindComponent(SceneObject at, Type wanted) =>
        at.Components.FirstOrDefault(wanted.IsInstanceOfType)
        ?? at.Children.Select(child => FindComponent(child, wanted)).FirstOrDefault(found => found is not null);

    /// <summary>
    /// The object and its place are matched by exact type; any other wanted type is searched for
    /// among the components, and gives null if none fits.
    /// </summary>
    private static object? As(Type wanted, object named) => named switch
    {
        SceneObject made when wanted == typeof(SceneObject) => made,
        SceneObject made when wanted == typeof(Place) => made.Place,
        SceneObject made => FindComponent(made, wanted),
        _ => named,
    };
}
