using System.Reflection;

namespace Quillfen.Engine;

/// <summary>One parsed element of a template, with everything precomputed that instances share.</summary>
internal sealed class TemplateNode
{
    private readonly Dictionary<int, NameScope> _homes = [];

    public required string File { get; init; }

    public required int Line { get; init; }

    public string Name { get; set; } = "";

    /// <summary>The names of the file that uses this element.</summary>
    public required NameScope Around { get; init; }

    /// <summary>The names inside the piece that this element is, and inside the piece that its root is, and so on.</summary>
    public List<NameScope> Insides { get; } = [];

    public string? Id { get; set; }

    public string Tag { get; set; } = "";

    public bool IsHidden { get; set; }

    /// <summary>It has an explicit size, which layouts keep.</summary>
    public bool HasSize { get; set; }

    public List<Type> Components { get; } = [];

    /// <summary>Sets the place; later ones win over earlier ones.</summary>
    public List<Action<Place>> Placing { get; } = [];

    /// <summary>Values for properties: index of the component, the member and the ready value.</summary>
    public List<(int Component, MemberInfo Member, object? Value)> Values { get; } = [];

    /// <summary>Members whose attributes name ids, and the scopes in which those are resolved.</summary>
    public List<(int Component, MemberInfo Member, string[] Ids, NameScope From)> Wishes { get; } = [];

    /// <summary>Members that refer to other nodes or to inner templates.</summary>
    public List<(int Component, MemberInfo Member, object[] Targets)> References { get; } = [];

    /// <summary>Members that refer to another component of the same object, by its index.</summary>
    public List<(int Component, MemberInfo Member, int Companion)> Companions { get; } = [];

    public List<TemplateNode> Children { get; } = [];

    /// <summary>Inner templates by id, which a component instantiates later.</summary>
    public List<(string Id, Template Template)> Inner { get; } = [];

    /// <summary>Adds a component that a file names, with that file's name scope. A derived class replaces its base.</summary>
    public void Add(Type component, NameScope? home)
    {
        var index = Components.FindIndex(component.IsSubclassOf);
        if (index < 0)
        {
            index = Components.Count;
            Components.Add(component);
        }

        Components[index] = component;
        if (home is not null)
        {
            _homes[index] = home;
        }
    }

    /// <summary>A piece's root becomes the element that uses it, so that no object stands in between.</summary>
    public void TakeOver(TemplateNode root)
    {
        for (var i = 0; i < root.Components.Count; i++)
        {
            Add(root.Components[i], root.HomeOf(i));
        }

        Insides.AddRange(root.Insides);
        Placing.AddRange(root.Placing);
        Values.AddRange(root.Values);
        Wishes.AddRange(root.Wishes);
        Children.AddRange(root.Children);
        Inner.AddRange(root.Inner);
    }

    public NameScope? HomeOf(int component) => _homes.GetValueOrDefault(component);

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

    /// <summary>
    /// Whether a member of that type can be filled by the element's name. Only a piece also stands for what lies in it: any other
    /// button than the one named would answer to the wrong taps.
    /// </summary>
    public bool Offers(Type component) => Has(component) || (Insides.Count > 0 && Children.Exists(child => child.Holds(component)));

    public IEnumerable<TemplateNode> All() => Children.SelectMany(child => child.All())
        .Concat(Inner.SelectMany(inner => inner.Template.Root.All())).Prepend(this);

    private bool Has(Type component) => Components.Exists(component.IsAssignableFrom);

    private bool Holds(Type component) => Has(component) || Children.Exists(child => child.Holds(component));
}
