using System.Net;

namespace Quillfen.Game.Web;

/// <summary>Uses the system proxy, but bypasses it for a server on this machine, which no proxy can reach.</summary>
internal sealed class OutwardProxy : IWebProxy
{
    private static IWebProxy System => HttpClient.DefaultProxy;

    public ICredentials? Credentials
    {
        get => System.Credentials;
        set => System.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => destination.IsLoopback ? null : System.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || System.IsBypassed(host);
}
