using System.Reflection;

namespace Quillfen.Tests;

internal static class ApiOperations
{
    /// <summary>Everything that may send a request, as it is written in a call: "UserAPIConnector.EditUser".</summary>
    public static IEnumerable<string> Names => typeof(APIServerConnector).Assembly.GetTypes()
        .Where(type => type.Name.EndsWith("APIConnector") || type == typeof(ServerDataCacher))
        .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        .Where(method => method.ReturnType.IsAssignableTo(typeof(Task)))
        .Select(method => $"{method.DeclaringType!.Name}.{method.Name}");
}
