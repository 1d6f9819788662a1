namespace Quillfen.Engine;

/// <summary>A text that names a style of one of the theme's sections; a template with another name is faulty.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StyleNameAttribute(string section) : Attribute
{
    public string Section { get; } = section;
}
