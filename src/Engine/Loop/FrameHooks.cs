using System.Reflection;

namespace Quillfen.Engine;

/// <summary>Knows which component classes have a per-frame hook, so that all others cost nothing per frame.</summary>
internal static class FrameHooks
{
    private static readonly Dictionary<Type, bool> Known = [];

    public static bool Has(Component component)
    {
        var type = component.GetType();
        if (!Known.TryGetValue(type, out var has))
        {
            var hook = type.GetMethod("OnFrame", BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!;
            Known[type] = has = hook.DeclaringType != typeof(Component);
        }

        return has;
    }
}
