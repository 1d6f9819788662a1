using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.FileProviders;

namespace Quillfen.LocalServer;

/// <summary>The whole server: it answers the game's requests below /api and delivers its files below /content.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly WebApplication _application;
    private readonly PlayerStore _store;

    private GameServer(WebApplication application, PlayerStore store) => (_application, _store) = (application, store);

    /// <summary>The address that the game is given, without a closing slash.</summary>
    public string Address =>
        _application.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();

    /// <exception cref="IOException">The content isn't packed, or the port is taken.</exception>
    public static async Task<GameServer> Start(ServerOptions options)
    {
        var content = GameContent.Load(options.Content);
        var store = PlayerStore.Open(options.DataFile);
        try
        {
            var application = Build(options, content, new RequestHandler(store, content, options.Clock));
            await application.StartAsync();
            return new GameServer(application, store);
        }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    public Task WaitForEnd() => _application.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await _application.StopAsync();
        await _application.DisposeAsync();
        _store.Dispose();
    }

    private static WebApplication Build(ServerOptions options, GameContent content, RequestHandler handler)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Listens on loopback only.
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(System.Net.IPAddress.Loopback, options.Port));
        var application = builder.Build();
        application.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = "/content",
            FileProvider = new PhysicalFileProvider(content.DeliveryFolder),
            ServeUnknownFileTypes = true,
        });
        application.MapGet("/api/gacha/probs/{id:int}", (int id) => content.Gachas.TryGetValue(id, out var gacha)
            ? Results.Content(Endpoints.GachaEndpoints.DescribeChances(gacha), "text/html; charset=utf-8")
            : Results.NotFound());
        application.MapWhen(http => http.GetEndpoint() is null && http.Request.Path.StartsWithSegments("/api"), api => api.Run(handler.Handle));
        return application;
    }
}
