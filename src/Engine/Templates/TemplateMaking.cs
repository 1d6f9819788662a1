/*
 * Builds objects from nodes in two passes that share the records kept here. Make creates an object
 * with its components and values, and files it under its ids; FillFields then resolves each
 * reference by id. It has to follow the last Make, as a reference may name an object that is
 * created after the one holding it.
 */
using System.Collections;
using System.Reflection;

namespace Quillfen.Engine;

/// <summary>One making of a template: first all objects and components, then what refers from one to another.</summary>
internal sealed class TemplateMaking
{
    /// <summary>
    /// Holds scene objects and inner templates. The same id can stand in several scopes, while a
    /// repeated one in the same scope replaces the earlier entry. Ids must match in letter case.
    /// </summary>
    private readonly Dictionary<(NameScope Scope, string Id), object> _named = [];
    private readonly List<(TemplateNode Node, Component[] Components)> _made = [];

    public SceneObject Make(TemplateNode node, SceneObject? parent)
    {
        var made = new SceneObject(node.Id ?? node.Name, parent) { Tag = node.Tag };
        var components = new Component[node.Components.Count];
        for (var i = 0; i < components.Length; i++)
        {
            components[i] = (Component)Activator.CreateInstance(node.Components[i])!;
            made.Attach(components[i]);
        }

        node.Placing.ForEach(put => put(made.Place));
        foreach (var (component, member, value) in node.Values)
        {
            TemplateMembers.Set(member, components[component], value);
        }

        Remember(node, made);
        // Recorded before the children, so parents are filled first.
        _made.Add((node, components));
        node.Children.ForEach(child => Make(child, made));
        made.ActiveSelf = !node.IsHidden;
        return made;
    }

    public void FillFields()
    {
        foreach (var (node, components) in _made)
        {
            foreach (var (component, member, ids) in node.References)
            {
                TemplateMembers.Set(member, components[component], Resolve(node, member, ids));
            }
        }
    }

    internal static bool IsList(Type type) => type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(type);

    internal static Type ElementOf(Type list) => list.IsArray ? list.GetElementType()! : list.GetGenericArguments()[0];

    /// <summary>
    /// One object can be filed twice: by Id in the scope that Id belongs to, and by InnerId in the
    /// node's own scope, next to its inner templates.
    /// </summary>
    private void Remember(TemplateNode node, SceneObject made)
    {
        if (node.Id is not null)
        {
            _named[(node.IdScope, node.Id)] = made;
        }

        if (node.InnerId is not null)
        {
            _named[(node.Scope, node.InnerId)] = made;
        }

        foreach (var (id, template) in node.Inner)
        {
            _named[(node.Scope, id)] = template;
        }
    }

    /// <summary>
    /// Only the first id counts unless the member is a list, which gets one entry per id in the
    /// given order.
    /// </summary>
    private object? Resolve(TemplateNode node, MemberInfo member, string[] ids)
    {
        var type = TemplateMembers.TypeOf(member);
        if (!IsList(type))
        {
            return As(type, Named(node, ids[0]));
        }

        var element = ElementOf(type);
        var found = Array.CreateInstance(element, ids.Length);
        for (var i = 0; i < ids.Length; i++)
        {
            found.SetValue(As(element, Named(node, ids[i])), i);
        }

        // An interface member can hold the array itself; a concrete list class is constructed from
        // it.
        return type.IsArray || type.IsInterface ? found : Activator.CreateInstance(type, found);
    }

    /// <summary>
    /// The node's own scope hides the other one; an id found in neither throws.
    /// </summary>
    private object Named(TemplateNode node, string id) =>
        _named.TryGetValue((node.Scope, id), out var found) ? found : _named[(node.IdScope, id)];

    /// <summary>
    /// Searches the object's own components, not its children, and gives null if none fits.
    /// </summary>
    private static object? As(Type wanted, object named) => named switch
    {
        SceneObject made when wanted == typeof(SceneObject) => made,
        SceneObject made when wanted == typeof(Place) => made.Place,
        SceneObject made => made.Components.FirstOrDefault(wanted.IsInstanceOfType),
        _ => named,
    };
}
