namespace Quillfen.Engine;

/// <summary>Marks a string that names a style in a section of the theme; an unknown name is a template error.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StyleNameAttribute(string section) : Attribute
{
    public string Section { get; } = section;
}
