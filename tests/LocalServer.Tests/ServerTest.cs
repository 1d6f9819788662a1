using System.Collections.Concurrent;
using Quillfen.Engine;

namespace Quillfen.Tests;

/// <summary>
/// A server of its own for each test, on a free port, whose clock the test moves. What it logs as an error fails a test.
/// </summary>
public abstract class ServerTest : IAsyncLifetime
{
    private static readonly ConcurrentQueue<LogLine> Errors = [];

    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-server-").FullName;
    private readonly HttpClient _http = new();
    private GameServer? _server;

    static ServerTest()
    {
        Log.ToConsole = false;
        Log.Written += line =>
        {
            if (line.Level == LogLevel.Error)
            {
                Errors.Enqueue(line);
            }
        };
    }

    protected MovedClock Clock { get; } = new();

    /// <summary>The packed game that the next start plays.</summary>
    protected string Content { get; set; } = PackedGame.Folder;

    protected string DataFile => Path.Combine(_folder, "server.db");

    protected string Address => _server!.Address;

    public async ValueTask InitializeAsync() => await Start();

    public async ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        _http.Dispose();
        await _server!.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
        var errors = Errors.ToList();
        Errors.Clear();
        Assert.Empty(errors);
    }

    /// <param name="meanwhile">What happens to the file with the records.</param>
    protected async Task Restart(Action? meanwhile = null)
    {
        await _server!.DisposeAsync();
        meanwhile?.Invoke();
        await Start();
    }

    /// <summary>Asks like a device without a player.</summary>
    protected Caller Device() => new(_http, () => Address, null);

    protected Caller Player(string key) => new(_http, () => Address, key);

    protected async Task<Caller> CreatePlayer()
    {
        var answer = await Device().Post("/api/user/create", new { playerName = "ほのか", bodyTypeId = 2, voiceTypeId = 1, genderId = 2 });
        var player = Player((string)answer["key"]!);
        player.Take(answer);
        await player.Login();
        return player;
    }

    /// <summary>Puts a player where a test begins, without the way there.</summary>
    /// <returns>The answer to the next login.</returns>
    protected async Task<JObject> Prepare(Caller player, Action<PlayerData> change)
    {
        using (var store = PlayerStore.Open(DataFile))
        {
            var records = new PlayerData(store, player.Id);
            change(records);
            records.Write();
        }

        return await player.Login();
    }

    private async Task Start() => _server = await GameServer.Start(new ServerOptions
    {
        Content = Content,
        DataFile = DataFile,
        Clock = Clock,
    });

    protected sealed class MovedClock : TimeProvider
    {
        // A Friday noon in Japan.
        private DateTimeOffset _now = new(2026, 5, 8, 3, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => _now;

        public void Move(TimeSpan time) => _now += time;
    }
}
