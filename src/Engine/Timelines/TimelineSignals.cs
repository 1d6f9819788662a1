/*
 * Turns a signal's name and values into an action that can be called later. The search, the choice
 * of method and the conversion of arguments happen once, in Bind; the action only invokes. A
 * signal that can't be bound is logged and gets an action that does nothing, so the timeline still
 * plays.
 */
using System.Globalization;
using System.Reflection;

namespace Quillfen.Engine;

/// <summary>Finds the methods that a timeline's signals call, on its own object first, then below it.</summary>
internal static class TimelineSignals
{
    /// <summary>"Method", or "Class.Method" where several components have one of that name.</summary>
    public static Action Bind(SceneObject player, TimelineMoment signal)
    {
        var dot = signal.Name.IndexOf('.');
        // "Door.Open" gives type "Door" and method "Open"; without a dot the type is empty and
        // matches every component.
        var (type, name) = dot < 0 ? ("", signal.Name) : (signal.Name[..dot], signal.Name[(dot + 1)..]);
        foreach (var component in player.FindAll<Component>(includeHidden: true))
        {
            if ((type.Length == 0 || component.GetType().Name == type) && Find(component, name, signal.Values.Length) is { } method)
            {
                return Bind(component, method, signal);
            }
        }

        Log.Error("'{0}' has no component with a method '{1}' for its signal", player.Name, signal.Name);
        return () => { };
    }

    private static Action Bind(Component component, MethodInfo method, TimelineMoment signal)
    {
        try
        {
            return Call(component, method, signal.Values);
        }
        catch (Exception failure) when (failure is FormatException or InvalidCastException or OverflowException)
        {
            Log.Error(failure, "The signal '{0}' of '{1}' has arguments of another kind", signal.Name, component.Object.Name);
            return () => { };
        }
    }

    /// <summary>
    /// Only public methods count, inherited ones included. Overloads are told apart by their number
    /// of parameters, not by type.
    /// </summary>
    private static MethodInfo? Find(Component component, string name, int arguments) => component.GetType().GetMethods()
        .FirstOrDefault(method => method.Name == name && method.GetParameters().Length == arguments);

    private static Action Call(Component component, MethodInfo method, object?[] values)
    {
        // Converted here and not in the action, so that a wrong value is caught by Bind.
        var arguments = method.GetParameters()
            .Zip(values, (parameter, value) => Convert.ChangeType(value, parameter.ParameterType, CultureInfo.InvariantCulture))
            .ToArray();
        return () =>
        {
            // The component may have been destroyed since binding, so this is checked at each
            // call.
            if (component.IsAlive && method.Invoke(component, arguments) is Task task)
            {
                task.Forget(method.Name);
            }
        };
    }
}
