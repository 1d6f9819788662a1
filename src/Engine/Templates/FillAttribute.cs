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
