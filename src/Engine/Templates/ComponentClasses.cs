using System.Reflection;

namespace Quillfen.Engine;

/// <summary>The component classes and elements that templates can name.</summary>
public static class ComponentClasses
{
    /// <summary>
    /// Namespaces of one assembly may have classes of the same name; those of a later assembly hide earlier ones.
    /// </summary>
    private static readonly Dictionary<string, List<Type>> Classes = [];
    private static readonly Dictionary<string, Element> Elements = [];
    private static readonly HashSet<Assembly> Known = [];

    static ComponentClasses() => Register(typeof(Component).Assembly);

    /// <summary>An element and the components it is made of.</summary>
    public sealed record Element(string Name, Type[] Components, Type Main, ElementAttribute Notes);

    public static IReadOnlyCollection<string> ElementNames => Elements.Keys;

    public static IEnumerable<Type> All => Classes.Values.SelectMany(types => types);

    /// <summary>Registers an assembly's components by class name.</summary>
    public static void Register(Assembly assembly)
    {
        if (!Known.Add(assembly))
        {
            return;
        }

        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.IsGenericType)
            {
                continue;
            }

            if (!Classes.TryGetValue(type.Name, out var named) || named[0].Assembly != assembly)
            {
                Classes[type.Name] = named = [];
            }

            named.Add(type);
            foreach (var element in type.GetCustomAttributes<ElementAttribute>(inherit: false))
            {
                Elements[element.Name] = new Element(
                    element.Name, [.. element.On, type, .. element.With], type, element);
            }
        }
    }

    /// <summary>A class by its name or, where several share it, with the end of its namespace: "View.UserItemView".</summary>
    public static Type? Find(string className)
    {
        var named = Classes.GetValueOrDefault(className[(className.LastIndexOf('.') + 1)..], [])
            .FindAll(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + className, StringComparison.Ordinal));
        return named.Count < 2 ? named.FirstOrDefault() : throw new FormatException(
            $"'{className}' is " + string.Join(" or ", named.Select(type => type.FullName)));
    }

    public static Element? FindElement(string name) => Elements.GetValueOrDefault(name);
}
