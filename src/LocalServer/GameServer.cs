using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.FileProviders;
using Microsoft.Win32.SafeHandles;

namespace Quillfen.LocalServer;

/// <summary>The whole server: it answers the game's requests below /api and delivers its files below /content.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly WebApplication _application;
    private readonly PlayerStore _store;
    private readonly RequestHandler _handler;
    private readonly DailyCopy? _copy;

    private GameServer(WebApplication application, PlayerStore store, RequestHandler handler, DailyCopy? copy) =>
        (_application, _store, _handler, _copy) = (application, store, handler, copy);

    /// <summary>The address that the game is given, without a closing slash.</summary>
    public string Address =>
        _application.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();

    /// <exception cref="IOException">The content isn't packed, or the port is taken.</exception>
    public static async Task<GameServer> Start(ServerOptions options)
    {
        var content = GameContent.Load(options.Content);
        var store = options.DataFile is { } file ? RecordsFile.Open(file) : PlayerStore.OpenInMemory();
        try
        {
            var clock = options.Controls?.Clock ?? options.Clock;
            var handler = new RequestHandler(store, content, clock, options.Controls);
            var copy = store.DataFile is { } records ? new DailyCopy(records, clock) : null;
            var application = Build(options, content, handler, copy);
            await application.StartAsync();
            return new GameServer(application, store, handler, copy);
        }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    /// <summary>Makes a named player and returns its user key.</summary>
    /// <exception cref="InvalidDataException">The recipe names something unknown, or breaks a rule of the game.</exception>
    public Task<string> AddPlayer(PlayerRecipe recipe) => _handler.AddPlayer(recipe);

    /// <inheritdoc cref="RequestHandler.BeginQuest"/>
    public Task BeginQuest(string key, int questId) => _handler.BeginQuest(key, questId);

    public Task WaitForEnd() => _application.WaitForShutdownAsync();

    /// <summary>Ends the server with the last process that can write to this pipe.</summary>
    public void EndWith(int pipe)
    {
        // On one core the pool has a single thread, which would read here and answer no request.
        var thread = new Thread(() =>
        {
            using var lifeline = new FileStream(new SafeFileHandle(pipe, ownsHandle: true), FileAccess.Read);
            while (lifeline.ReadByte() >= 0)
            {
            }

            _application.Lifetime.StopApplication();
        });
        thread.IsBackground = true;
        thread.Start();
    }

    public async ValueTask DisposeAsync()
    {
        await _application.StopAsync();
        await _application.DisposeAsync();
        await (_copy?.Finish() ?? Task.CompletedTask);
        _store.Dispose();
    }

    private static WebApplication Build(ServerOptions options, GameContent content, RequestHandler handler, DailyCopy? copy)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddRoutingCore();
        if (options.Controls is not null)
        {
            builder.Services.AddSingleton<IHostLifetime, EmbeddedLifetime>();
            // A request that is still held is not waited for.
            builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.Zero);
        }

        // Listens on loopback only.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(System.Net.IPAddress.Loopback, options.Port));
        var application = builder.Build();
        application.Use(RefuseForeign);
        application.Use(async (http, next) =>
        {
            await next(http);
            copy?.Notice();
        });
        application.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = "/content",
            FileProvider = new PhysicalFileProvider(content.DeliveryFolder),
            ServeUnknownFileTypes = true,
        });
        application.MapGet("/api/gacha/probs/{id:int}", (int id) => content.Gachas.TryGetValue(id, out var gacha)
            ? Results.Content(Endpoints.GachaRatesPage.Write(gacha), "text/html; charset=utf-8")
            : Results.NotFound());
        application.MapGet(Endpoints.RestoredPage.Route, (int minute) =>
            Results.Content(Endpoints.RestoredPage.Write(minute), "text/html; charset=utf-8"));
        application.MapWhen(
            http => http.GetEndpoint() is null && http.Request.Path.StartsWithSegments("/api"),
            api => api.Run(handler.Handle));
        return application;
    }

    private static Task RefuseForeign(HttpContext http, RequestDelegate next)
    {
        if (!IsForeign(http.Request))
        {
            return next(http);
        }

        http.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Every page in the player's browser can send requests to this machine, from its own address or, by a name that leads here, as
    /// if it were the server's.
    /// </summary>
    private static bool IsForeign(HttpRequest request)
    {
        var (own, origin) = ($"http://{request.Host}", request.Headers.Origin.ToString());
        return !(Uri.TryCreate(own, UriKind.Absolute, out var address) && address.IsLoopback) || (origin != "" && origin != own);
    }

    /// <summary>Leaves Ctrl+C and TERM to the program in which the server runs.</summary>
    private sealed class EmbeddedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
