using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Makes what the server needs for the roguelike: at each stop the fights among which its map chooses.
/// </summary>
internal sealed class RoguelikeTables(TableSet tables, TableSet server, QuestEvents events, Balance balance,
    References references, TableSources sources, Problems problems)
{
    private const int FirstEvent = 1;

    private sealed class RoguelikeRecipe : Recipe
    {
        public string Background { get; set; } = "";
        public string Place { get; set; } = "";
        public string Music { get; set; } = "";

        /// <summary>Heroes below this level fight as strong as at it.</summary>
        public int LeastLevel { get; set; }

        /// <summary>The experience of a battle, in percent of what a quest's battle brings.</summary>
        public int Experience { get; set; }

        /// <summary>A message with the rewards for the last boss, once a day.</summary>
        public JObject Souvenirs { get; set; } = [];
        public JArray Stops { get; set; } = [];
    }

    private sealed class StopRecipe : Recipe
    {
        public string Town { get; set; } = "";
        public string Text { get; set; } = "";
        public JArray Fights { get; set; } = [];

        /// <summary>A factor on the opponents' health and attack.</summary>
        public float Strength { get; set; } = 1;
    }

    public void AddAll()
    {
        var roguelike = sources.Whole<RoguelikeRecipe>("tables/roguelike.json");
        if (roguelike.Stops.Count != RogueSaveData.LastGen)
        {
            problems.Add(roguelike.PlaceOf("stops"), $"the boss waits at stop {RogueSaveData.LastGen}, and there are {roguelike.Stops.Count}");
        }

        var stops = roguelike.Stops
            .Select((json, index) =>
                sources.Recipe<StopRecipe>(json) is { } stop ? Stop(roguelike, stop, index + 1) : []);
        server.Set("roguelike", new JObject
        {
            ["background"] = tables.Needs(Names.Place(roguelike.Background), roguelike.At),
            ["leastLevel"] = roguelike.LeastLevel,
            ["souvenirs"] = references.Resolve(roguelike.Souvenirs),
            ["start"] = new JObject { ["event"] = Entry(FirstEvent, BattleType.None, "", "", roguelike.At) },
            ["stops"] = new JArray(stops),
        });
    }

    private JArray Stop(RoguelikeRecipe roguelike, StopRecipe stop, int number)
    {
        var about = $"ROGUELIKE_STOP_{number}";
        tables.Text(about, stop.Text, stop.At);
        var fights = new JArray();
        foreach (var (index, fight) in stop.Fights.Select(json => sources.Recipe<FightRecipe>(json)).OfType<FightRecipe>().Index())
        {
            problems.Read(fight.Json, () => fights.Add(Fight(roguelike, stop, about, fight, number * 10 + index + 1)));
        }

        return fights;
    }

    private JObject Fight(RoguelikeRecipe roguelike, StopRecipe stop, string about, FightRecipe fight, int id)
    {
        var (written, name) = ((JObject)fight.Json, $"{about}_{id % 10}");
        tables.Text(name, fight.Name, fight.At);
        var level = RogueBattleEvent.GetEnemyLevel(id / 10, fight.Kind);
        var battle = events.Fight(
            written,
            new ChapterRecipe { Place = roguelike.Place, Music = roguelike.Music },
            new QuestRecipe { Level = level, Strength = stop.Strength });
        battle["eventId"] = id;
        if (!fight.More.ContainsKey("phaseEndCondition"))
        {
            battle["phaseEndCondition"] = new JArray(new JObject { ["conditionType"] = (int)EndConditionType.RogueBattleJudge });
        }

        // After the last stop there is nobody who could use a reward on the way.
        battle["rewards"] = fight.Kind == BattleType.Boss ? [] : Rewards(roguelike, level);

        // The one in the middle is the fight's face on the map, and comes first because the board shows the first.
        var standing = events.Faces([written]);
        var faces = new JArray(standing.OrderBy(face => face != standing[standing.Count / 2]));
        var entry = Entry(id, fight.Kind, (string?)faces.First?["battleInfoIcon"] ?? "", about, fight.At);
        (entry["enemies"], entry["questName"], entry["questSubName"]) = (faces, stop.Town, name);
        return new JObject { ["event"] = entry, ["battle"] = battle };
    }

    /// <summary>Runs cost no stamina. Their worth lies in the missions and at their end.</summary>
    private JArray Rewards(RoguelikeRecipe roguelike, int level) => references.Rewards(new JObject
    {
        ["cardExp"] = balance.Earning("cardExp", level) * roguelike.Experience / 100,
        ["relationExp"] = balance.Earning("relationExp", level) * roguelike.Experience / 100,
    });

    /// <summary>What the map shows of a place.</summary>
    private JObject Entry(int id, BattleType kind, string icon, string about, SourcePlace at) => new()
    {
        ["eventType"] = (int)RogueEventType.Battle,
        ["eventId"] = id,
        ["battleEventId"] = id,
        ["battleType"] = (int)kind,
        ["iconAddress"] = icon == "" ? tables.Needs("ui_sign_home", at) : icon,
        ["mapFrameBaseAddress"] = Frame(kind, at),
        ["description"] = about,
        ["enemies"] = new JArray(),
        ["questName"] = "",
        ["questSubName"] = "",
    };

    /// <summary>To this the game adds what the frame is to tell: how far the player has come, or what is chosen.</summary>
    private string Frame(BattleType kind, SourcePlace at)
    {
        var frame = "ui_map_node_" + (kind == BattleType.None ? "start" : $"{kind}".ToLowerInvariant());
        string[] looks = kind is BattleType.Normal or BattleType.Elite
            ? ["_achieved", "_canAchieved", "_canNotAchieved", "_selected"] : ["", "_selected"];
        foreach (var look in looks)
        {
            tables.Needs(frame + look, at);
        }

        return frame;
    }
}
