/*
 * Finds the handlers by reflection and turns each into one delegate over a Request, keyed by HTTP
 * method and path. The table is built once, by the field's initializer; Find then only looks up,
 * and refuses unknown pairs. A handler that also takes a PlayerGame gets it through RequireGame.
 */
using System.Reflection;

namespace Quillfen.LocalServer.Web;

/// <summary>All paths that the server answers.</summary>
public static class EndpointList
{
    /// <summary>
    /// Two handlers with the same method and path make ToDictionary throw, and then no lookup
    /// works.
    /// </summary>
    private static readonly Dictionary<(string Method, string Path), Action<Request>> All =
        typeof(EndpointList).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Select(method => (Method: method, Mark: method.GetCustomAttribute<EndpointAttribute>()))
            .Where(one => one.Mark is not null)
            .ToDictionary(one => (one.Mark!.Method, one.Mark.Path), one => Answerer(one.Method));

    public static bool Has(string path) => All.Keys.Any(endpoint => endpoint.Path == path);

    /// <exception cref="Refusal">There is no such path.</exception>
    public static Action<Request> Find(string method, string path) =>
        All.GetValueOrDefault((method, path)) ?? throw Refusal.UnknownPath();

    private static Action<Request> Answerer(MethodInfo method)
    {
        try
        {
            if (method.GetParameters().Length == 1)
            {
                return method.CreateDelegate<Action<Request>>();
            }

            var answer = method.CreateDelegate<Action<Request, PlayerGame>>();
            // RequireGame runs at each request, so its refusal comes before the handler starts.
            return request => answer(request, request.RequireGame());
        }
        catch (ArgumentException failure)
        {
            throw new InvalidOperationException(
                $"{method.DeclaringType!.Name}.{method.Name} must take a Request, or that and a PlayerGame, and return nothing", failure);
        }
    }
}
