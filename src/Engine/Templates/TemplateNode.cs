using System.Reflection;

namespace Quillfen.Engine;

/// <summary>One element of a template after reading: everything that could be worked out once is worked out.</summary>
internal sealed class TemplateNode
{
    public required string File { get; init; }

    public required int Line { get; init; }

    public string Name { get; set; } = "";

    /// <summary>The names among which this element's id is known. A piece's inside has names of its own.</summary>
    public required NameScope Scope { get; init; }

    /// <summary>A piece's root is known by its id outside, and its fields are filled from the piece's inside.</summary>
    public required NameScope IdScope { get; init; }

    public string? Id { get; set; }

    /// <summary>The id by which a piece's own inside knows its root.</summary>
    public string? InnerId { get; init; }

    public string Tag { get; set; } = "";

    public bool IsHidden { get; set; }

    /// <summary>It has a size of its own, so that a layout leaves it that.</summary>
    public bool HasSize { get; set; }

    public List<Type> Components { get; } = [];

    /// <summary>Sets the place; later ones win over earlier ones.</summary>
    public List<Action<Place>> Placing { get; } = [];

    /// <summary>Values for properties: index of the component, the member and the ready value.</summary>
    public List<(int Component, MemberInfo Member, object? Value)> Values { get; } = [];

    /// <summary>Members that refer to other elements by id.</summary>
    public List<(int Component, MemberInfo Member, string[] Ids)> References { get; } = [];

    public List<TemplateNode> Children { get; } = [];

    /// <summary>Inner templates by id: they are made later, by a component.</summary>
    public List<(string Id, Template Template)> Inner { get; } = [];

    /// <summary>Adds a component with one value, or sets the value of the one that is there.</summary>
    public void Add<T>(string property, object value)
        where T : Component
    {
        var index = Components.IndexOf(typeof(T));
        if (index < 0)
        {
            index = Components.Count;
            Components.Add(typeof(T));
        }

        Values.Add((index, typeof(T).GetProperty(property)!, value));
    }

    public IEnumerable<TemplateNode> All() => Children.SelectMany(child => child.All())
        .Concat(Inner.SelectMany(inner => inner.Template.Root.All())).Prepend(this);
}

internal sealed class NameScope;
