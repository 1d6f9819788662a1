using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Gacha;

namespace Quillfen.LocalServer.Content;

// Server-only content, as packed from content/tables.

/// <summary>How a quest runs.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class QuestCourse
{
    /// <summary>Its steps as the game is told of them, without what depends on the player.</summary>
    public List<JObject> Events { get; set; } = [];

    public Earnings Earnings { get; set; } = new();

    public static EventType TypeOf(JObject step) => (EventType)(int)step["eventType"]!;
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Earnings
{
    public int PlayerExp { get; set; }
}

/// <summary>What a new player begins with.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class NewPlayer
{
    public List<Reward> Rewards { get; set; } = [];

    /// <summary>The first team, from its first place on.</summary>
    public List<Pair> Team { get; set; } = [];

    public List<string> TeamNames { get; set; } = [];
    public UserHomeCharacter Home { get; set; } = new();
    public Room Office { get; set; } = new();

    /// <summary>The chapter to clear before weapons can be raised.</summary>
    public int WeaponsAfterChapter { get; set; }
}

/// <summary>The cards of a hero and the sidekick at its side.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Pair
{
    public int Hero { get; set; }
    public int Sidekick { get; set; }
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Room
{
    public string Bgm { get; set; } = "";
    public string Wallpaper { get; set; } = "";
}

/// <summary>The office's levels and time rewards.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class OfficeRecipe
{
    /// <summary>The interval between time rewards.</summary>
    public double Hours { get; set; }
    public int ExpPerTimeReward { get; set; }
    public int ExpPerExtension { get; set; }

    /// <summary>From level 1 on.</summary>
    public List<OfficeLevel> Levels { get; set; } = [];
    public List<OfficeVisit> Visits { get; set; } = [];
}

/// <summary>Guests who come in place of the ordinary one while an event runs.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class OfficeVisit
{
    public int EventId { get; set; }

    /// <summary>They come on one of so many days.</summary>
    public int EveryDays { get; set; } = 1;
    public List<OfficeEventCharacter> Characters { get; set; } = [];
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class OfficeLevel
{
    /// <summary>The total experience at which the next level begins; 0 for the last.</summary>
    public int Until { get; set; }
    public List<Reward> Rewards { get; set; } = [];
}

/// <summary>A message with rewards; the box gets one copy per reward.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class MessageRecipe
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public List<Reward> Rewards { get; set; } = [];

    /// <summary>Days until the message expires.</summary>
    public int Days { get; set; } = 30;
}

/// <summary>A simulated player.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class FriendRecipe
{
    public string Name { get; set; } = "";
    public int Rank { get; set; } = 1;

    /// <summary>Hours since their last login.</summary>
    public int Hours { get; set; }

    /// <summary>A friend from the beginning.</summary>
    public bool IsFriend { get; set; }

    /// <summary>Starts with a pending friend request.</summary>
    public bool Asks { get; set; }

    /// <summary>Their own list has no room for another friend.</summary>
    public bool IsFull { get; set; }

    /// <summary>Their support cards.</summary>
    public SupportPair Support { get; set; } = new();
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class SupportPair
{
    public int Hero { get; set; }

    /// <summary>The hero's current rank; Hero names the card of its base rank.</summary>
    public int Rank { get; set; }
    public int Level { get; set; } = 1;
    public int Sidekick { get; set; }

    /// <summary>The pair's relation level.</summary>
    public int Relation { get; set; } = 1;

    /// <summary>Whether a battle's detail window keeps the hero's parameters to itself.</summary>
    public bool HidesParameters { get; set; }

    /// <summary>Equipment skills from notes. They are worn after the one that the sidekick has taught.</summary>
    public List<int> Skills { get; set; } = [];

    /// <summary>The level of the parallel weapon.</summary>
    public int Weapon { get; set; }
    public ParallelWeaponForm Form { get; set; }
    public int Fans { get; set; }

    /// <summary>The seal level.</summary>
    public int Seal { get; set; }
}

/// <summary>What the home screen announces, as the game shows it.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class News
{
    public JArray Banners { get; set; } = [];

    /// <summary>The page that greets a player when its words have changed; a relative address lies among the delivered files.</summary>
    public string Popup { get; set; } = "";
    public JObject? Notice { get; set; }
    public List<ScoreAttackRecipe> ScoreAttacks { get; set; } = [];
}

/// <summary>A chapter of the score attack, which restarts every few days.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class ScoreAttackRecipe
{
    public int ScoreAttackGroupId { get; set; }
    public int ChapterId { get; set; }
    public string BannerResourceName { get; set; } = "";
    public int Days { get; set; } = 7;

    /// <summary>The first day of the round in which a day lies.</summary>
    public DateOnly GetStart(DateOnly day) => day.AddDays(-(day.DayNumber % Days));
}

/// <summary>A gacha and its probabilities.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class GachaRecipe
{
    /// <summary>What the game shows of it.</summary>
    public GachaData Record { get; set; } = new();

    /// <summary>Probabilities in percent, by base rank.</summary>
    public Dictionary<int, double> Hero { get; set; } = [];
    public Dictionary<int, double> Sidekick { get; set; } = [];
    public Featured Featured { get; set; } = new();
    public List<GachaItem> Items { get; set; } = [];
}

/// <summary>An amount of an item that a draw can bring in place of a card.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class GachaItem
{
    public int ItemId { get; set; }
    public int Value { get; set; }
    public double Percent { get; set; }
}

/// <summary>Cards that come more often than others of their rank, each with its own chance.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class Featured
{
    public List<int> Who { get; set; } = [];
    public List<double> Percent { get; set; } = [];
}

/// <summary>The roguelike's stops, each with several possible fights.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class RoguelikeRecipe
{
    public string Background { get; set; } = "";

    /// <summary>Heroes below this level fight as strong as at it.</summary>
    public int LeastLevel { get; set; }

    /// <summary>The presents of the day's first victory over the last boss.</summary>
    public MessageRecipe Souvenirs { get; set; } = new();

    /// <summary>The start node, which has no battle.</summary>
    public RoguelikeFight Start { get; set; } = new();
    public List<List<RoguelikeFight>> Stops { get; set; } = [];

    public RoguelikeFight? Find(int eventId) =>
        Stops.SelectMany(stop => stop).Prepend(Start).FirstOrDefault(fight => fight.EventId == eventId);
}

[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class RoguelikeFight
{
    /// <summary>What the map shows of it.</summary>
    [JsonProperty("event")] public RogueBattleEvent Record { get; set; } = new();
    public JObject Battle { get; set; } = [];

    [JsonIgnore] public int EventId => Record.EventId;
    [JsonIgnore] public BattleType Type => Record.BattleType;
}
