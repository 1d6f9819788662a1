using System.Reflection;

namespace Quillfen.Engine;

/// <summary>
/// Resolves members' references after parsing: by the ids that attributes name, else by the member's own name.
/// </summary>
internal sealed class TemplateBinding
{
    private readonly List<TemplateNode> _nodes = [];
    private readonly Dictionary<TemplateNode, TemplateNode> _became = [];

    public void Add(TemplateNode node) => _nodes.Add(node);

    /// <summary>A piece's root has become the element that uses the piece.</summary>
    public void Replace(TemplateNode root, TemplateNode use)
    {
        _nodes.Remove(root);
        _nodes.Add(use);
        _became[root] = use;
    }

    public void Run()
    {
        foreach (var node in _nodes)
        {
            foreach (var (component, member, ids, from) in node.Wishes)
            {
                node.References.Add((component, member, [.. ids.Select(id => Find(node, member, id, from))]));
            }

            for (var i = 0; i < node.Components.Count; i++)
            {
                FillByName(node, i);
            }
        }

        _nodes.Clear();
    }

    private object Find(TemplateNode node, MemberInfo member, string id, NameScope from)
    {
        var found = from.Find(id) ?? node.Insides.Select(inside => inside.Find(id)).FirstOrDefault(named => named is not null)
            ?? throw new TemplateException(node.File, node.Line, $"{member.Name} names '{id}', which does not exist");
        found = Current(found);
        return NameScope.Fits(member, found) ? found
            : throw new TemplateException(node.File, node.Line, $"{member.Name} cannot take '{id}'");
    }

    private void FillByName(TemplateNode node, int component)
    {
        if (node.HomeOf(component) is not { } home)
        {
            return;
        }

        foreach (var member in TemplateMembers.Filled(node.Components[component]))
        {
            if (TemplateValues.CanRead(TemplateMembers.TypeOf(member))
                || node.References.Exists(r => r.Component == component && r.Member == member))
            {
                continue;
            }

            if (Find(node, member, home) is { } found)
            {
                node.References.Add((component, member, [Current(found)]));
            }
            else if (FindCompanion(node, member) is var companion && companion >= 0 && companion != component)
            {
                node.Companions.Add((component, member, companion));
            }
        }
    }

    /// <summary>A member named after its class takes that component of the same object; -1 when there is none.</summary>
    private static int FindCompanion(TemplateNode node, MemberInfo member)
    {
        var type = TemplateMembers.TypeOf(member);
        return TemplateMembers.IsNamed(member, type.Name) ? node.Components.FindIndex(type.IsAssignableFrom) : -1;
    }

    /// <summary>
    /// A component knows the ids of the file that names it and, when that file uses a piece there, those inside the piece.
    /// Required members are searched further: in the file's other pieces, then in the scope around the piece.
    /// </summary>
    private static object? Find(TemplateNode node, MemberInfo member, NameScope home)
    {
        var known = home.FindFor(member)
            ?? node.Insides.SkipWhile(inside => node.Insides.Contains(home) && inside != home)
                .Select(inside => inside.FindFor(member)).FirstOrDefault(found => found is not null);
        return known is not null || TemplateMembers.IsOptional(member) ? known
            : home.FindDeeper(member) ?? node.Around.FindFor(member);
    }

    private object Current(object named)
    {
        while (named is TemplateNode node && _became.TryGetValue(node, out var use))
        {
            named = use;
        }

        return named;
    }
}
