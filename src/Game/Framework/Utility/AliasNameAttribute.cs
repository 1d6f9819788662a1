namespace Quillfen.Game.Framework;

/// <summary>A second name of an enumeration value, such as its part in a resource address.</summary>
[AttributeUsage(AttributeTargets.Field, Inherited = false)]
public sealed class AliasNameAttribute(string aliasName) : Attribute
{
    public string AliasName { get; } = aliasName;
}
