using System.Reflection;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Framework;
using Quillfen.Game.Tutorial;

namespace Quillfen.Desktop;

/// <summary>
/// Whether the game opens an address as a covering or as a front window. The factory methods of
/// <see cref="WindowMessage"/> and its subclasses know, so each is called with empty arguments.
/// </summary>
internal static class WindowOpenTypes
{
    private static readonly Lazy<ILookup<string?, OpenWindowType>> ByAddress = new(() =>
        new[] { typeof(WindowMessage), typeof(RogueWindowMessage), typeof(RogueBattleResultWindowMessage) }
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => method.ReturnType == method.DeclaringType && !method.IsGenericMethod)
            .Select(Call).OfType<WindowMessage>().ToLookup(message => message.Address, message => message.OpenType));

    /// <summary>Where no factory method names the window, popups and tutorials stand in front and everything else covers.</summary>
    public static OpenWindowType Of(Template window, TemplateFolder templates) =>
        ByAddress.Value[window.Name].Cast<OpenWindowType?>().FirstOrDefault()
        ?? (IsPopup(window.Name, templates) || window.ComponentTypes().Any(typeof(TutorialWindow).IsAssignableFrom)
            ? OpenWindowType.OpenFrontWindow
            : OpenWindowType.OpenWindow);

    private static bool IsPopup(string element, TemplateFolder templates) =>
        element == "popup" || (templates.RootOf(element) is { } root && IsPopup(root, templates));

    private static WindowMessage? Call(MethodInfo factory)
    {
        try
        {
            return (WindowMessage?)factory.Invoke(null, [.. factory.GetParameters().Select(Empty)]);
        }
        catch (TargetInvocationException)
        {
            // It needs a real record.
            return null;
        }
    }

    private static object? Empty(ParameterInfo parameter) => parameter switch
    {
        { HasDefaultValue: true } => Type.Missing,
        { ParameterType: var type } when type == typeof(string) => "",
        { ParameterType: { IsInterface: true, GenericTypeArguments: [var element] } type }
            when type.IsAssignableFrom(element.MakeArrayType()) =>
            Array.CreateInstance(element, 0),
        { ParameterType: var type } when type.GetConstructor([]) is { } constructor => constructor.Invoke(null),
        _ => null,
    };
}
