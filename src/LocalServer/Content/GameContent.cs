using System.Security.Cryptography;

namespace Quillfen.LocalServer.Content;

/// <summary>What was packed for the server: the files that it delivers, and the rules by which it plays.</summary>
public sealed class GameContent
{
    private static readonly Lock Gate = new();
    private static readonly JsonSerializer Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };
    private static GameContent? _loaded;

    private readonly string _folder;

    private GameContent(string folder, JObject versions)
    {
        _folder = folder;
        ClientVersion = (string)versions["client"]!;
        MasterVersion = (int)versions["master"]!;
        TermVersion = (string)versions["term"]!;
        Quests = Read<Dictionary<int, QuestCourse>>("quests");
        MissionCounts = Read<Dictionary<int, JObject>>("missions");
        Friends = Read<Dictionary<int, FriendRecipe>>("friends");
        Messages = Read<Dictionary<int, MessageRecipe>>("messages");
        NewPlayer = Read<NewPlayer>("new-player");
        Office = Read<OfficeRecipe>("office");
        News = Read<News>("news");
        var page = Path.Combine(DeliveryFolder, News.Popup);
        NewsEdition = File.Exists(page) ? Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(page))) : News.Popup;
        Gachas = Read<Dictionary<int, GachaRecipe>>("gacha");
        Roguelike = Read<RoguelikeRecipe>("roguelike");
    }

    public string ClientVersion { get; }
    public int MasterVersion { get; }

    /// <summary>The date of the terms that the player must accept.</summary>
    public string TermVersion { get; }

    /// <summary>What the game downloads.</summary>
    public string DeliveryFolder => Path.GetFullPath(Path.Combine(_folder, "delivery"));

    public IReadOnlyDictionary<int, QuestCourse> Quests { get; }

    /// <summary>The facts of an event that counts for a mission.</summary>
    public IReadOnlyDictionary<int, JObject> MissionCounts { get; }

    /// <summary>The simulated players.</summary>
    public IReadOnlyDictionary<int, FriendRecipe> Friends { get; }

    /// <summary>The messages that a new player starts with.</summary>
    public IReadOnlyDictionary<int, MessageRecipe> Messages { get; }

    public NewPlayer NewPlayer { get; }

    public OfficeRecipe Office { get; }

    public News News { get; }

    /// <summary>Changes with every word of the page of news; of one that lies elsewhere, with its address.</summary>
    public string NewsEdition { get; }

    /// <summary>By gacha id.</summary>
    public IReadOnlyDictionary<int, GachaRecipe> Gachas { get; }

    public RoguelikeRecipe Roguelike { get; }

    /// <summary>
    /// Reads everything and fills the master tables. The process has them only once, so a further server of the same
    /// content shares them.
    /// </summary>
    /// <exception cref="IOException">There is no packed content.</exception>
    public static GameContent Load(string folder)
    {
        lock (Gate)
        {
            // A test in the same process may have emptied the tables.
            var isLoaded = _loaded?._folder == folder && CardMaster.GetAllDatas().Count > 0;
            return isLoaded ? _loaded! : _loaded = Read(folder);
        }
    }

    private static GameContent Read(string folder)
    {
        var versions = Path.Combine(folder, "versions.json");
        if (!File.Exists(versions))
        {
            throw new FileNotFoundException($"There is no packed content in {folder}.");
        }

        var content = new GameContent(folder, JObject.Parse(File.ReadAllText(versions)));
        MasterDataLoader.DeployFolder(Path.Combine(content.DeliveryFolder, "datas", "master", $"{content.MasterVersion}"));
        return content;
    }

    /// <exception cref="StartException">A member is misspelt or has a wrong value: nobody else knows these records.</exception>
    private T Read<T>(string name)
    {
        using var text = File.OpenText(Path.Combine(_folder, "server", name + ".json"));
        using var reader = new JsonTextReader(text) { DateParseHandling = DateParseHandling.None };
        try
        {
            return Strict.Deserialize<T>(reader)!;
        }
        catch (JsonException slip)
        {
            // The packed file is a single line.
            throw new StartException($"server/{name}.json: {slip.Message.Split(", line ")[0]}");
        }
    }
}
