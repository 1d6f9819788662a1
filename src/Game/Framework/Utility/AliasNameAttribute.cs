namespace Quillfen.Game.Framework;

/// <summary>An alternative name for an enum value, such as the one used in resource addresses.</summary>
[AttributeUsage(AttributeTargets.Field, Inherited = false)]
public sealed class AliasNameAttribute(string aliasName) : Attribute
{
    public string AliasName { get; } = aliasName;
}
