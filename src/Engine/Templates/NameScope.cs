using System.Reflection;

namespace Quillfen.Engine;

/// <summary>
/// The ids of elements and inner templates in one template, or inside one use of a piece.
/// </summary>
internal sealed class NameScope
{
    private readonly Dictionary<string, object> _named = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<NameScope> _pieces = [];

    /// <summary>The names inside a piece that is used here.</summary>
    public NameScope OfPiece()
    {
        var inside = new NameScope();
        _pieces.Add(inside);
        return inside;
    }

    public bool TryAdd(string id, object named) => _named.TryAdd(id, named);

    /// <summary>An id known here, or one inside a piece: "Bar.Title".</summary>
    public object? Find(string path)
    {
        var parts = path.Split('.');
        var found = _named.GetValueOrDefault(parts[0]);
        foreach (var part in parts.Skip(1))
        {
            found = (found as TemplateNode)?.Insides.Select(inside => inside._named.GetValueOrDefault(part))
                .FirstOrDefault(x => x is not null);
        }

        return found;
    }

    /// <summary>What a member can be filled with, by its name and type.</summary>
    public object? FindFor(MemberInfo member) =>
        _named.GetValueOrDefault(member.Name.TrimStart('_')) is { } found && Fits(member, found) ? found : null;

    /// <summary>Searches inside the pieces used here, provided that the match is unambiguous.</summary>
    public object? FindDeeper(MemberInfo member)
    {
        for (var level = _pieces; level.Count > 0; level = [.. level.SelectMany(piece => piece._pieces)])
        {
            var found = level.Select(piece => piece.FindFor(member)).Where(x => x is not null).Take(2).ToList();
            if (found.Count > 0)
            {
                return found.Count == 1 ? found[0] : null;
            }
        }

        return null;
    }

    public static bool Fits(MemberInfo member, object named)
    {
        var type = TemplateMembers.TypeOf(member);
        type = TemplateBuilder.IsList(type) ? TemplateBuilder.ElementOf(type) : type;
        return named is TemplateNode node
            ? type == typeof(SceneObject) || type == typeof(Place) || node.Offers(type)
            : type == typeof(Template);
    }
}
