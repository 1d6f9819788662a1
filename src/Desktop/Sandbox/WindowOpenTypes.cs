using System.Reflection;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Framework;

namespace Quillfen.Desktop;

/// <summary>
/// Whether the game opens an address as a covering or as a front window. Only the factory methods of
/// <see cref="WindowMessage"/> and its subclasses know, so each is called with empty arguments.
/// </summary>
internal static class WindowOpenTypes
{
    private static readonly Lazy<ILookup<string?, OpenWindowType>> ByAddress = new(() =>
        new[] { typeof(WindowMessage), typeof(RogueWindowMessage), typeof(RogueBattleResultWindowMessage) }
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => method.ReturnType == method.DeclaringType && !method.IsGenericMethod)
            .Select(Call).OfType<WindowMessage>().ToLookup(message => message.Address, message => message.OpenType));

    /// <summary>A front window when no factory method names the address.</summary>
    public static OpenWindowType Of(string address) => ByAddress.Value[address].FirstOrDefault(OpenWindowType.OpenFrontWindow);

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
        { ParameterType: { IsInterface: true, GenericTypeArguments: [var element] } type } when type.IsAssignableFrom(element.MakeArrayType()) =>
            Array.CreateInstance(element, 0),
        { ParameterType: var type } when type.GetConstructor([]) is { } constructor => constructor.Invoke(null),
        _ => null,
    };
}
