namespace Quillfen.LocalServer.Web;

/// <summary>
/// Marks the method that answers a path. It takes the request and, when only a known player may ask, that player's game.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class EndpointAttribute(string method, string path) : Attribute
{
    public string Method => method;
    public string Path => path;
}

public sealed class GetAttribute(string path) : EndpointAttribute(HttpMethods.Get, path);

public sealed class PostAttribute(string path) : EndpointAttribute(HttpMethods.Post, path);
