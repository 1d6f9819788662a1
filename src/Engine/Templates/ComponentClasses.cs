using System.Reflection;

namespace Quillfen.Engine;

/// <summary>The component classes and elements that templates can name.</summary>
public static class ComponentClasses
{
    private static readonly Dictionary<string, Type> Classes = [];
    private static readonly Dictionary<string, Element> Elements = [];
    private static readonly HashSet<Assembly> Known = [];

    static ComponentClasses() => Register(typeof(Component).Assembly);

    /// <summary>An element and the components it is made of.</summary>
    public sealed record Element(string Name, Type[] Components, Type Main, ElementAttribute Notes);

    public static IReadOnlyCollection<string> ElementNames => Elements.Keys;

    public static IReadOnlyCollection<Type> All => Classes.Values;

    /// <summary>Makes an assembly's components known by their class names.</summary>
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

            Classes[type.Name] = type;
            foreach (var element in type.GetCustomAttributes<ElementAttribute>(inherit: false))
            {
                Elements[element.Name] = new Element(
                    element.Name, [.. element.On, type, .. element.With], type, element);
            }
        }
    }

    public static Type? Find(string className) => Classes.GetValueOrDefault(className);

    public static Element? FindElement(string name) => Elements.GetValueOrDefault(name);
}
