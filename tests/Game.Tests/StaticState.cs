using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quillfen.Tests;

/// <summary>
/// Remembers every static field of the game as it is at the start of the process, with the objects and collections that it
/// holds, and puts all of it back. A new table, cache or remembered filter is found by itself.
/// </summary>
internal sealed class StaticState
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly Game = typeof(Messenger).Assembly;

    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly List<Action> _restores = [];

    public StaticState()
    {
        // A generic base such as ServerData has its own fields for every class derived from it.
        var types = Game.GetTypes().SelectMany(WithBases).Where(IsGameClass).Append(typeof(Text)).Distinct().ToList();
        types.ForEach(type => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
        foreach (var field in types.SelectMany(type => type.GetFields(Declared | BindingFlags.Static)).Where(field => !field.IsLiteral))
        {
            Remember(field, null);
        }
    }

    public void Restore() => _restores.ForEach(restore => restore());

    private void Remember(FieldInfo field, object? owner)
    {
        var value = field.GetValue(owner);
        if (!field.IsInitOnly)
        {
            _restores.Add(() => field.SetValue(owner, value));
        }

        RememberContent(value);
    }

    private void RememberContent(object? value)
    {
        if (value is null or ValueType or Delegate || !_seen.Add(value))
        {
            return;
        }

        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            _restores.Add(() => Array.Copy(copy, array, copy.Length));
            copy.Cast<object?>().ToList().ForEach(RememberContent);
        }
        else if (HoldsState(value.GetType()))
        {
            WithBases(value.GetType()).SelectMany(type => type.GetFields(Declared | BindingFlags.Instance)).ToList()
                .ForEach(field => Remember(field, value));
        }
    }

    /// <summary>Objects of the platform, like the HTTP client, are left as they are.</summary>
    private static bool HoldsState(Type type) => type.Assembly == Game || type.Assembly == typeof(Observable).Assembly
        || type.Namespace == "System.Collections.Generic" || type == typeof(SemaphoreSlim);

    private static bool IsGameClass(Type type) =>
        type.Assembly == Game && !type.ContainsGenericParameters && !type.IsEnum && !type.FullName!.Contains('<');

    private static IEnumerable<Type> WithBases(Type type) => type.BaseType is { } parent ? WithBases(parent).Prepend(type) : [type];
}
