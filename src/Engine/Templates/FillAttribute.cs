namespace Quillfen.Engine;

/// <summary>
/// A field or property that a template fills: a widget, object, place or inner template with the id of the same name, or a
/// value from the element's attribute of the same name. A template that leaves it out is faulty unless it is optional.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FillAttribute : Attribute
{
    public bool Optional { get; init; }
}

/// <summary>A text that names a style of one of the theme's sections; a template with another name is faulty.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StyleNameAttribute(string section) : Attribute
{
    public string Section { get; } = section;
}

/// <summary>Says what a template element is made of and which of its attributes need a hand of their own.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ElementAttribute(string name) : Attribute
{
    /// <summary>The element's name in templates.</summary>
    public string Name { get; } = name;

    /// <summary>Further components that come with the element, behind this one.</summary>
    public Type[] With { get; init; } = [];

    /// <summary>Components that come before this one, and so are drawn under it.</summary>
    public Type[] On { get; init; } = [];

    /// <summary>The property that takes the text between the element's tags.</summary>
    public string? Content { get; init; }

    /// <summary>Properties that the element sets: "IsVertical=false".</summary>
    public string[] Sets { get; init; } = [];
}

/// <summary>A fault in a template, with the file and the line.</summary>
public sealed class TemplateException(string file, int line, string message, Exception? cause = null)
    : Exception($"{file}({line}): {message}", cause);
