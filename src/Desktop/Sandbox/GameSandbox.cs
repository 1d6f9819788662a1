using Quillfen.Catalog;
using Quillfen.Engine;
using Quillfen.Game;
using Quillfen.Game.Data;
using Quillfen.Game.Framework;
using Quillfen.Game.Utility;
using Quillfen.Game.File;
using Quillfen.LocalServer;
using Quillfen.LocalServer.Content;
using Quillfen.LocalServer.Controls;
using Quillfen.LocalServer.Players;
using Quillfen.Resource;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>
/// The game as a named player of content/players, for previews and tests: no title and no download, and a server in this
/// process whose records end with it. The player's key goes to the data folder, so that must be a throw-away one.
/// <code>
/// using var sandbox = new GameSandbox(host, ".build/content", "content");
/// await sandbox.Start("grown");
/// await sandbox.Stage.Open("MessageWindow");
/// </code>
/// </summary>
public sealed class GameSandbox : IDisposable
{
    public const string GrownPlayer = "grown";

    private readonly GameHost _host;
    private readonly string _content;
    private readonly string _sources;
    private GameServer? _server;
    private string _key = "";

    /// <param name="host">Has the built-in bundle mounted already.</param>
    /// <param name="content">The packed content.</param>
    /// <param name="sources">The content's sources, from which players and templates are read as they are now.</param>
    public GameSandbox(GameHost host, string content, string sources)
    {
        (_host, _content, _sources) = (host, content, sources);
        Server = new ServerControls(host.Time);
        ComponentClasses.Register(typeof(DebugManager).Assembly);
        MountDelivery();
        Stage = new SandboxStage(host, Path.Combine(sources, "screens"), new SandboxQuest(BeginQuest));
    }

    /// <summary>The server's clock and requests. The clock runs with the game's time and may be set before the start.</summary>
    public ServerControls Server { get; }

    /// <summary>Opens scenes and windows after the start.</summary>
    public SandboxStage Stage { get; }

    private string Delivery => Path.Combine(_content, "delivery");

    /// <summary>Does what the title does, up to the login.</summary>
    /// <inheritdoc cref="PlayerRecipe.Read"/>
    public async Task Start(string player = GrownPlayer, string? changes = null)
    {
        if (_server is not null)
        {
            throw new InvalidOperationException("The game has started already");
        }

        var key = Workers.Run(() => StartServer(player, changes));
        await LoadTexts();
        await CreateManagers();
        await Login(_key = await key);
    }

    public void Dispose() => Task.Run(() => _server?.DisposeAsync().AsTask() ?? Task.CompletedTask).Wait();

    private void MountDelivery()
    {
        foreach (var bundle in Directory.GetFiles(Delivery, "*.bundle", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            _host.Assets.Mount(AssetBundle.Open(bundle));
        }
    }

    /// <summary>Also fills the master tables, which the server shares with the game here.</summary>
    private async Task<string> StartServer(string player, string? changes)
    {
        var recipe = Task.Run(() => PlayerRecipe.Read(Path.Combine(_sources, "players"), player, changes));
        _server = await GameServer.Start(new ServerOptions { Content = _content, DataFile = null, Controls = Server });
        return await _server.AddPlayer(await recipe);
    }

    private Task BeginQuest(int questId) => Workers.Run(() => _server!.BeginQuest(_key, questId));

    private async Task LoadTexts()
    {
        var file = TextBundle.PATH_PREFIX + TextBundle.JAPANESE + TextBundle.PROPERTY_SUFFIX;
        await GameStart.Prepare();
        FileOperator.Save(file, File.ReadAllBytes(Path.Combine(Delivery, file)));
        await TextBundle.Initialize(loadFromBuildIn: false);
    }

    /// <summary>The sound, the clock, the loading overlay, the network windows and the scene manager.</summary>
    private async Task CreateManagers()
    {
        var root = await ResourceLoader.Load<Template>(Stage.Wrap("persistentroot"), nameof(GameSandbox));
        await _host.Scenes.Load(nameof(GameSandbox), additive: false, _ =>
        {
            new DontDestroyOnLoadAtTitle { Root = root }.Initialization();
            SceneManager.Initialize();
        });
    }

    private async Task Login(string key)
    {
        var content = GameContent.Load(_content);
        DomainInformationHolder.Configure(_server!.Address, _server.Address + "/content");
        (VersionHolder.MasterDataVersion, VersionHolder.TermVersion) = (content.MasterVersion, content.TermVersion);
        VersionHolder.SetTermSignedDate();

        // Finds no files, so the tables stay as they are and only take the version.
        await MasterDataLoader.LoadAll();
        UserKeyFile.Save(key);
        UserAPIConnector.ResetUserKey();
        if (await UserAPIConnector.LoginUser(checkNewData: true) is not LoginResultStatus.Correct and var status)
        {
            throw new InvalidOperationException($"The login ended as {status}");
        }
    }
}
