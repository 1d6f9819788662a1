using System.Reflection;

namespace Quillfen.Engine;

/// <summary>Finds and sets the component members that templates refer to.</summary>
internal static class TemplateMembers
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, MemberInfo[]> FilledMembers = [];

    /// <summary>The member that an attribute sets: one marked to be filled, or a public property.</summary>
    public static MemberInfo? Find(Type component, string name) =>
        Filled(component).FirstOrDefault(member => IsNamed(member, name))
        ?? component.GetProperties().FirstOrDefault(p => p.CanWrite && IsNamed(p, name) && p.SetMethod!.IsPublic);

    public static MemberInfo[] Filled(Type component)
    {
        lock (FilledMembers)
        {
            if (!FilledMembers.TryGetValue(component, out var members))
            {
                FilledMembers[component] = members = [.. FindFilled(component)];
            }

            return members;
        }
    }

    public static bool IsOptional(MemberInfo member) => member.GetCustomAttribute<FillAttribute>() is not { Optional: false };

    public static Type TypeOf(MemberInfo member) =>
        member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;

    /// <summary>
    /// Throws if a member expects a style name and gets an unknown one. An empty name means no style.
    /// </summary>
    public static void CheckStyle(MemberInfo member, string name)
    {
        if (name.Length > 0 && member.GetCustomAttribute<StyleNameAttribute>() is { } style
            && !Theme.Current.Has(style.Section, name))
        {
            throw new FormatException($"the theme has no {style.Section} '{name}'");
        }
    }

    /// <summary>Ids are written like members, without regard to letter case and a leading underscore.</summary>
    public static bool IsNamed(MemberInfo member, string name) =>
        member.Name.TrimStart('_').Equals(name, StringComparison.OrdinalIgnoreCase);

    public static void Set(MemberInfo member, object component, object? value)
    {
        if (member is PropertyInfo property)
        {
            property.SetValue(component, value);
        }
        else
        {
            ((FieldInfo)member).SetValue(component, value);
        }
    }

    private static IEnumerable<MemberInfo> FindFilled(Type component)
    {
        for (var type = component; type is not null && type != typeof(Component); type = type.BaseType)
        {
            foreach (var member in type.GetMembers(Any | BindingFlags.DeclaredOnly))
            {
                if (member.GetCustomAttribute<FillAttribute>() is not null)
                {
                    yield return member;
                }
            }
        }
    }
}
