using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Event.Roguelike;
using DayOfWeek = Quillfen.Game.Data.DayOfWeek;

namespace Quillfen.Packing.Tables;

/// <summary>A chapter with its quests.</summary>
internal sealed class ChapterRecipe : NumberedRecipe
{
    /// <summary>Where it is listed: Main, Event, Breed, Special, RegularScoreAttack ...</summary>
    public QuestGroupType Group { get; set; } = QuestGroupType.Main;

    /// <summary>The kind of its quests: Main, Free, Day, Special, EventMain ...</summary>
    public QuestType Kind { get; set; } = QuestType.Main;
    public string Name { get; set; } = "";
    public string Sub { get; set; } = "";

    /// <summary>What the neighbouring chapter's arrow shows.</summary>
    public string Peek { get; set; } = "";
    public string Banner { get; set; } = "";
    public string Place { get; set; } = "";

    /// <summary>What must be cleared before the first quest: a quest's number.</summary>
    public int After { get; set; }

    /// <summary>Quests that can't be played yet are shown all the same.</summary>
    public bool ShowAll { get; set; }
    public string Music { get; set; } = "battle";

    /// <summary>Further keys of the chapter's row, as they are.</summary>
    public JObject More { get; set; } = [];

    /// <summary>What every quest has unless it says otherwise. Of "battle", a quest says only what differs.</summary>
    public JObject Usual { get; set; } = [];
    public JArray Quests { get; set; } = [];
}

internal sealed class QuestRecipe : NumberedRecipe
{
    public string Name { get; set; } = "";
    public string Sub { get; set; } = "";

    /// <summary>Its kind when it isn't that of the chapter.</summary>
    public QuestType? Kind { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>What it costs; follows from the level when it isn't given.</summary>
    public int? Stamina { get; set; }

    /// <summary>The player's experience for a clear; follows from the level when it isn't given.</summary>
    public int? PlayerExp { get; set; }

    /// <summary>The days on which it can be played, for quests of the day: "Monday Tuesday".</summary>
    public DayOfWeek Days { get; set; }

    /// <summary>Open from the beginning, whatever comes before.</summary>
    public bool Open { get; set; }

    /// <summary>The usual quest: a scene, the choice of a team, a fight with these opponents, another scene.</summary>
    public string Story { get; set; } = "";
    public JObject Team { get; set; } = new() { ["supportEnable"] = true };
    public JArray Fight { get; set; } = [];
    public string Place { get; set; } = "";
    public string Music { get; set; } = "";
    public string After { get; set; } = "";

    /// <summary>The hero who must play it alone.</summary>
    public string Solo { get; set; } = "";

    /// <summary>Further keys of that fight, as they are.</summary>
    public JObject Battle { get; set; } = [];

    /// <summary>
    /// What happens instead, in order: {"story": label}, {"team": {...}}, {"fight": [...]}, {"show": ...}.
    /// </summary>
    public JArray Events { get; set; } = [];

    /// <summary>What the first clear brings, and what may be found every time with its chance in percent.</summary>
    public JObject First { get; set; } = [];
    public JObject Drops { get; set; } = [];
    public JArray Needs { get; set; } = [];

    /// <summary>How much stronger than usual the opponents are.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>Further keys of the quest's row, as they are.</summary>
    public JObject More { get; set; } = [];

    public IEnumerable<JObject> Fights => Events.OfType<JObject>().Where(one => one["fight"] is not null);

    /// <summary>
    /// Makes the events of a usual quest. They become part of its source, so that their place is known.
    /// </summary>
    public void WriteOut()
    {
        if (Events.Count > 0)
        {
            return;
        }

        Json["events"] = Events;
        if (Solo != "")
        {
            LeaveTo(Solo);
        }

        if (Story != "")
        {
            Events.Add(new JObject { ["story"] = Story });
        }

        if (Fight.Count > 0)
        {
            Events.Add(new JObject { ["team"] = Team });
            Events.Add(new JObject { ["fight"] = Fight, ["place"] = Json["place"], ["music"] = Json["music"], ["more"] = Battle });
        }

        if (After != "")
        {
            Events.Add(new JObject { ["story"] = After });
        }
    }

    private void LeaveTo(string hero)
    {
        Needs.Add(new JObject
        {
            ["class"] = "HavingHeroCard",
            ["heroCardId"] = "hero:" + hero,
            ["isBannerDisplay"] = true
        }.From(PlaceOf("solo")));
        var only = new JObject { ["class"] = "UserCardFixed", ["heroCardId"] = "hero:" + hero }.From(PlaceOf("solo"));
        var closed = new JObject { ["class"] = "NoCardSet" };
        Team = new JObject
        {
            ["supportEnable"] = false,
            ["constraints"] = new JArray(only, closed, closed, closed, closed),
        };
    }
}

internal sealed class FightRecipe : Recipe
{
    /// <summary>What it is called on the roguelike, and which kind it is there.</summary>
    public string Name { get; set; } = "";
    public BattleType Kind { get; set; } = BattleType.Normal;

    /// <summary>
    /// Opponents by id; an object gives one a "level", makes it the "boss" or lets it begin with a part of its "health" in percent.
    /// </summary>
    public JArray Fight { get; set; } = [];
    public string Place { get; set; } = "";
    public string Music { get; set; } = "";

    /// <summary>Further keys of the fight, as they are.</summary>
    public JObject More { get; set; } = [];
}
