namespace Quillfen.LocalServer.Content;

// What the content tells the server only.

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
public sealed class NewPlayer
{
    public List<Reward> Rewards { get; set; } = [];

    /// <summary>The first team, from its first place on.</summary>
    public List<Pair> Team { get; set; } = [];

    public List<string> TeamNames { get; set; } = [];
    public UserHomeCharacter Home { get; set; } = new();
    public Room Office { get; set; } = new();
}

/// <summary>The cards of a hero and the sidekick at its side.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Pair
{
    public int Hero { get; set; }
    public int Sidekick { get; set; }
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Room
{
    public string Bgm { get; set; } = "";
    public string Wallpaper { get; set; } = "";
}

/// <summary>How the office grows, and what it earns meanwhile.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class OfficeRecipe
{
    /// <summary>The time to the next present.</summary>
    public double Hours { get; set; }
    public int ExpPerPresent { get; set; }
    public int ExpPerExtension { get; set; }

    /// <summary>From level 1 on.</summary>
    public List<OfficeLevel> Levels { get; set; } = [];
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class OfficeLevel
{
    /// <summary>The experience in all with which the next level begins; 0 for the last.</summary>
    public int Until { get; set; }
    public List<Reward> Rewards { get; set; } = [];
}

/// <summary>A letter with presents, of which the box holds one each.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Letter
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public List<Reward> Rewards { get; set; } = [];

    /// <summary>How long the presents can be taken.</summary>
    public int Days { get; set; } = 30;
}

/// <summary>Somebody else who plays, or seems to.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Neighbour
{
    public string Name { get; set; } = "";
    public int Rank { get; set; } = 1;

    /// <summary>How long ago they were here.</summary>
    public int Hours { get; set; }

    /// <summary>A friend from the beginning.</summary>
    public bool IsFriend { get; set; }

    /// <summary>Has asked to become one.</summary>
    public bool Asks { get; set; }

    /// <summary>Whom they lend.</summary>
    public LentPair Support { get; set; } = new();
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class LentPair
{
    public int Hero { get; set; }

    /// <summary>How far the hero has come; the card named is that of its first rank.</summary>
    public int Rank { get; set; }
    public int Level { get; set; } = 1;
    public int Sidekick { get; set; }

    /// <summary>How well the two know each other.</summary>
    public int Relation { get; set; } = 1;
}

/// <summary>What the home screen announces, as the game shows it.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class News
{
    public JArray Banners { get; set; } = [];
    public JObject? Notice { get; set; }
    public Contest? Contest { get; set; }
}

/// <summary>The contest for points that begins anew every few days.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Contest
{
    public int ScoreAttackGroupId { get; set; }
    public int ChapterId { get; set; }
    public string BannerResourceName { get; set; } = "";
    public int Days { get; set; } = 7;
}

/// <summary>Who comes when one draws, and how often.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class ScoutRecipe
{
    /// <summary>What the game shows of it.</summary>
    public JObject Record { get; set; } = [];

    /// <summary>Chances in percent by the rank with which one comes.</summary>
    public Dictionary<int, double> Hero { get; set; } = [];
    public Dictionary<int, double> Sidekick { get; set; } = [];
    public Featured Featured { get; set; } = new();
}

/// <summary>Cards that come more often than others of their rank, each with its own chance.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class Featured
{
    public List<int> Who { get; set; } = [];
    public List<double> Percent { get; set; } = [];
}

/// <summary>A tour of battles, at each stop one out of several.</summary>
[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class ExpeditionRecipe
{
    public string Background { get; set; } = "";

    /// <summary>The place from which one sets out. There is nothing to fight.</summary>
    public ExpeditionFight Start { get; set; } = new();
    public List<List<ExpeditionFight>> Stops { get; set; } = [];

    public ExpeditionFight? Find(int eventId) => Stops.SelectMany(stop => stop).Prepend(Start).FirstOrDefault(fight => fight.EventId == eventId);
}

[JsonObject(NamingStrategyType = typeof(GameNames))]
public sealed class ExpeditionFight
{
    /// <summary>What the map shows of it.</summary>
    [JsonProperty("event")] public JObject Record { get; set; } = [];
    public JObject Battle { get; set; } = [];

    [JsonIgnore] public int EventId => (int)Record["eventId"]!;
}
