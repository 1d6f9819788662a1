namespace Quillfen.Engine;

/// <summary>Declares a template element: its name, its components and its default values.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ElementAttribute(string name) : Attribute
{
    /// <summary>The element's name in templates.</summary>
    public string Name { get; } = name;

    /// <summary>Further components, added after this one.</summary>
    public Type[] With { get; init; } = [];

    /// <summary>Components that come before this one, and so are drawn under it.</summary>
    public Type[] On { get; init; } = [];

    /// <summary>The property that takes the text between the element's tags.</summary>
    public string? Content { get; init; }

    /// <summary>Properties that the element sets: "IsVertical=false".</summary>
    public string[] Sets { get; init; } = [];
}
