using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Players;

/// <summary>
/// A named player, as written in content/players/NAME.json: what it has beyond a new player. Characters are named by
/// their stock ids, and times count back from the server's now.
/// </summary>
public sealed class PlayerRecipe
{
    private static readonly JsonSerializer Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    public string Name { get; set; } = "ほのか";
    public BodyType Body { get; set; } = BodyType.HumanFemale;
    public VoiceType Voice { get; set; } = VoiceType.A;
    public Gender Gender { get; set; } = Gender.Female;
    public int Rank { get; set; } = 1;

    /// <summary>Decides how much may be spent in a month. No birthday is registered when left out.</summary>
    public int? Age { get; set; }

    /// <summary>Full when left out.</summary>
    public int? Stamina { get; set; }
    public int DaysPlayed { get; set; } = 1;

    /// <summary>Above 0 the next login begins a new day, with its login bonus and its news.</summary>
    public int LastLoginDaysAgo { get; set; }

    /// <summary>
    /// How many quests of the story were won, one after the other, with everything that this brings. The rest of the recipe comes on top.
    /// </summary>
    public int Story { get; set; }

    /// <summary>All but those that the story has shown when left out.</summary>
    public List<TutorialType>? TutorialsLeft { get; set; }

    /// <summary>The exact number held, by item; of others what a new player has. An empty list leaves nothing at all.</summary>
    public Dictionary<int, int>? Items { get; set; }
    public Dictionary<int, OwnHeroRecipe> Heroes { get; set; } = [];
    public Dictionary<int, OwnSidekickRecipe> Sidekicks { get; set; } = [];

    /// <summary>By team, from its first place on.</summary>
    public Dictionary<int, List<MemberRecipe>> Teams { get; set; } = [];

    /// <summary>By place: 1 takes any hero, the others one element each.</summary>
    public Dictionary<int, MemberRecipe> Support { get; set; } = [];

    /// <summary>How many quests are cleared, by chapter. 99 stands for all, however many it gets.</summary>
    public Dictionary<int, int> Chapters { get; set; } = [];
    public List<int> SalesCleared { get; set; } = [];

    /// <summary>The conditions by which further slots were opened.</summary>
    public List<int> SalesSlotsBought { get; set; } = [];

    /// <summary>By slot.</summary>
    public Dictionary<int, SalesRecipe> Sales { get; set; } = [];
    public OwnOfficeRecipe Office { get; set; } = new();

    /// <summary>A roguelike run that is under way; none when left out.</summary>
    public RunRecipe? Roguelike { get; set; }
    public Dictionary<int, FriendState> Friends { get; set; } = [];

    /// <summary>The draws collected, by gacha.</summary>
    public Dictionary<int, int> Draws { get; set; } = [];

    /// <summary>The progress of missions beyond what the rest of the recipe achieves.</summary>
    public Dictionary<int, int> Missions { get; set; } = [];
    public List<int> MissionsReceived { get; set; } = [];

    /// <summary>The whole box, under names of the file's own choosing. A new player's when left out.</summary>
    public Dictionary<string, PresentRecipe>? Presents { get; set; }

    /// <param name="changes">JSON that is laid over the file: objects are merged, lists replaced, and null takes an entry out.</param>
    /// <exception cref="InvalidDataException">There is no such player, or the file or the changes can't be understood.</exception>
    public static PlayerRecipe Read(string folder, string name, string? changes = null)
    {
        var names = Directory.GetFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension).Order().ToList();
        if (!names.Contains(name))
        {
            throw new InvalidDataException($"There is no player \"{name}\", only {string.Join(", ", names)}");
        }

        var file = Path.Combine(folder, name + ".json");
        try
        {
            var json = Parse(File.ReadAllText(file));
            Change(json, Parse(changes ?? "{}"));
            return json.ToObject<PlayerRecipe>(Strict)!;
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException($"{file}: {failure.Message}", failure);
        }
    }

    private static JObject Parse(string json) =>
        JObject.Parse(json, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });

    private static void Change(JObject json, JObject changes)
    {
        foreach (var (key, change) in changes)
        {
            if (change!.Type == JTokenType.Null)
            {
                json.Remove(key);
            }
            else if (json[key] is JObject inner && change is JObject { HasValues: true } innerChanges)
            {
                Change(inner, innerChanges);
            }
            else
            {
                json[key] = change;
            }
        }
    }
}

public sealed class OwnHeroRecipe
{
    /// <summary>The character's first when left out.</summary>
    public int? Rank { get; set; }
    public int Level { get; set; } = 1;
    public int LimitBreaks { get; set; }
    public int Fans { get; set; }
    public int Weapon { get; set; }
    public ParallelWeaponForm Form { get; set; }
    public int Seal { get; set; }
    public int Skin { get; set; }

    /// <summary>The relation's level, by sidekick. From 50 on it teaches the sidekick's skill.</summary>
    public Dictionary<int, int> Relations { get; set; } = [];

    /// <summary>The items from which equipable skills were learned.</summary>
    public List<int> Learned { get; set; } = [];

    /// <summary>The achieved entries of the skill tree, which the hero's own quest opens.</summary>
    public List<int> Tree { get; set; } = [];
    public int FreeTreeSlots { get; set; }
    public double DaysAgo { get; set; }
}

public sealed class OwnSidekickRecipe
{
    public int Rank { get; set; } = 1;
    public double DaysAgo { get; set; }
}

public sealed class MemberRecipe
{
    public int Hero { get; set; }
    public int Sidekick { get; set; }

    /// <summary>How many of the hero's equipable skills are equipped, in the order of learning.</summary>
    public int Skills { get; set; }
}

public sealed class SalesRecipe
{
    public int Id { get; set; }
    public List<int> Heroes { get; set; } = [];
    public List<int> Sidekicks { get; set; } = [];
    public double HoursAgo { get; set; }

    /// <summary>The job has been received, and the empty slot can repeat it.</summary>
    public bool IsReceived { get; set; }
}

/// <summary>The run takes the leftmost way with the first team, and the first skill on offer.</summary>
public sealed class RunRecipe
{
    public int Wins { get; set; }

    /// <summary>The next battle has been started and not ended.</summary>
    public bool InBattle { get; set; }
}

public sealed class OwnOfficeRecipe
{
    /// <summary>How many time rewards were taken; the office grows by them.</summary>
    public int RewardsTaken { get; set; }

    /// <summary>When the last one was.</summary>
    public double HoursAgo { get; set; }
    public List<int> Staff { get; set; } = [];

    /// <summary>The products of the office's store that were bought. Extensions take effect; goods are listed with the items.</summary>
    public List<int> Bought { get; set; } = [];
}

public sealed class PresentRecipe
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public ResourceObjectType Type { get; set; } = ResourceObjectType.Item;

    /// <summary>The item or card.</summary>
    public int Id { get; set; }
    public int Value { get; set; } = 1;

    /// <summary>No deadline when left out.</summary>
    public int? DaysLeft { get; set; }

    /// <summary>Still in the box when left out.</summary>
    public double? ReceivedHoursAgo { get; set; }
}
