namespace Quillfen.LocalServer.Content;

/// <summary>What was packed for the server: the files that it delivers, and the rules by which it plays.</summary>
public sealed class GameContent
{
    readonly string folder;

    GameContent(string folder, JObject versions)
    {
        this.folder = folder;
        ClientVersion = (string)versions["client"]!;
        MasterVersion = (int)versions["master"]!;
        TermVersion = (string)versions["term"]!;
        Quests = Read<QuestRecipe>("quests");
        MissionCounts = Read<JObject>("missions");
        Others = Read<OtherPlayer>("players");
        Newcomer = ReadFile("newcomer").ToObject<Newcomer>()!;
        Banners = (JArray)ReadFile("banners")["banners"]!;
    }

    public string ClientVersion { get; }
    public int MasterVersion { get; }

    /// <summary>The date of the terms that the player must accept.</summary>
    public string TermVersion { get; }

    /// <summary>What the game downloads.</summary>
    public string DeliveryFolder => Path.GetFullPath(Path.Combine(folder, "delivery"));

    public IReadOnlyDictionary<int, QuestRecipe> Quests { get; }

    /// <summary>The facts of an event that counts for a mission.</summary>
    public IReadOnlyDictionary<int, JObject> MissionCounts { get; }

    /// <summary>The invented players.</summary>
    public IReadOnlyDictionary<int, OtherPlayer> Others { get; }

    public Newcomer Newcomer { get; }

    /// <summary>The pictures that lead from the home screen to something, as the game shows them.</summary>
    public JArray Banners { get; }

    /// <summary>Reads everything and fills the master tables, which the process has only once.</summary>
    /// <exception cref="IOException">There is no packed content.</exception>
    public static GameContent Load(string folder)
    {
        var versions = Path.Combine(folder, "versions.json");
        if (!File.Exists(versions)) throw new FileNotFoundException($"There is no packed content in {folder}.");
        var content = new GameContent(folder, JObject.Parse(File.ReadAllText(versions)));
        var tables = Path.Combine(content.DeliveryFolder, "datas", "master", $"{content.MasterVersion}");
        foreach (var name in MasterDataLoader.MASTER_DATA_LIST)
            MasterDataLoader.DeployMasterData(name, File.ReadAllText(Path.Combine(tables, name)));
        return content;
    }

    Dictionary<int, T> Read<T>(string name) => ReadFile(name).ToObject<Dictionary<int, T>>()!;

    JObject ReadFile(string name)
    {
        using var text = File.OpenText(Path.Combine(folder, "server", name + ".json"));
        using var reader = new JsonTextReader(text) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }
}

/// <summary>How a quest runs.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class QuestRecipe
{
    /// <summary>Its steps as the game is told of them, without what depends on the player.</summary>
    public List<JObject> Events { get; set; } = [];

    public Earnings Earnings { get; set; } = new();
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Earnings
{
    public int PlayerExp { get; set; }
}

/// <summary>What a new player begins with.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Newcomer
{
    public List<Reward> Rewards { get; set; } = [];

    /// <summary>The first team: a hero's card and a sidekick's for each place.</summary>
    public List<List<int>> Team { get; set; } = [];

    public List<Letter> Presents { get; set; } = [];
}

/// <summary>A letter with presents, of which the box holds one each.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Letter
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public List<Reward> Rewards { get; set; } = [];
}

/// <summary>Somebody else who plays, or seems to.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class OtherPlayer
{
    public string Name { get; set; } = "";
    public int Rank { get; set; } = 1;

    /// <summary>"friend", "request" for somebody who has asked, or "other".</summary>
    public string Relation { get; set; } = "other";

    /// <summary>Whom they lend.</summary>
    public List<OtherCard> Cards { get; set; } = [];
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class OtherCard
{
    public int Hero { get; set; }
    public int Sidekick { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>How well the two know each other.</summary>
    public int Relation { get; set; } = 1;

    public int Fan { get; set; }
}
