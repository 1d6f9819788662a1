using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quillfen.Tests;

/// <summary>An HTTP server inside the test, which answers every request with what the test says.</summary>
public sealed class TestServer : IDisposable
{
    private readonly HttpListener _listener;
    private readonly Func<HttpListenerRequest, Reply> _answer;

    public TestServer(Func<HttpListenerRequest, Reply> answer)
    {
        _answer = answer;
        (_listener, Url) = Open();
        _ = Task.Run(Listen);
    }

    /// <summary>Scheme, host and port, without a closing slash.</summary>
    public string Url { get; }

    /// <summary>Method and address of every request, in the order of arrival.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public void Dispose() => _listener.Close();

    private async Task Listen()
    {
        while (_listener.IsListening)
        {
            try
            {
                var context = await _listener.GetContextAsync();
                Requests.Enqueue(context.Request.HttpMethod + " " + context.Request.RawUrl);
                _ = Task.Run(() => Answer(context));
            }
            catch (Exception failure) when (failure is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private void Answer(HttpListenerContext context)
    {
        using var response = context.Response;
        var reply = _answer(context.Request);

        // On a busy machine HttpListener drops one or two in a hundred of the requests that reuse a connection.
        response.KeepAlive = false;
        response.StatusCode = reply.Status;
        foreach (var (name, value) in reply.Headers ?? [])
        {
            response.AddHeader(name, value);
        }

        response.ContentLength64 = reply.Body.Length;
        if (context.Request.HttpMethod == "HEAD")
        {
            return;
        }

        if (reply.BreaksOff)
        {
            response.OutputStream.Write(reply.Body, 0, reply.Body.Length / 2);
        }
        else
        {
            response.OutputStream.Write(reply.Body);
        }

        if (reply.BreaksOff)
        {
            response.Abort();
        }
    }

    private static (HttpListener Listener, string Url) Open()
    {
        for (var tries = 1; ; tries++)
        {
            var listener = new HttpListener();
            var url = $"http://127.0.0.1:{FindFreePort()}";
            listener.Prefixes.Add(url + "/");
            try
            {
                listener.Start();
                return (listener, url);
            }
            catch (HttpListenerException) when (tries < 10)
            {
                // Another process was faster to take the port.
            }
        }
    }

    private static int FindFreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    public sealed record Reply(int Status, byte[] Body, Dictionary<string, string>? Headers = null, bool BreaksOff = false)
    {
        public Reply(string text, int status = 200) : this(status, Encoding.UTF8.GetBytes(text))
        {
        }
    }
}
