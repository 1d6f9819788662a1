/*
 * Compares the count that each mission asks for with what the server's entry for it says is
 * counted. Run hands FindObstacle to Unreachable.Find, which supplies the missions already known
 * to be closed. FindObstacle first asks CanBeDone about the mission alone, and only then looks at
 * the missions that must come before it.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds missions that nobody can ever fulfil: the server counts no such thing, or not as often.</summary>
internal sealed class MissionCheck(GameData data)
{
    // What the server counts, with each "of" that it tells.
    private static readonly Dictionary<string, string[]> Counted = new()
    {
        ["login"] = [],
        ["gacha"] = [],
        ["friend"] = [],
        ["exchange"] = [],
        ["gift"] = [],
        ["growth"] = ["level", "rank", "relation", "fan", "sidekickRank", "weapon"],
        ["sales"] = ["sent", "received"],
        ["roguelike"] = Enum.GetNames<BattleType>(),
    };

    /// <summary>
    /// Converted at the first use and then kept, so the rows are not read again for each mission.
    /// Rows that give null are left out.
    /// </summary>
    private List<EventMaster> Events => field ??=
        [.. data.Rows("EventMaster").Select(row => SourceJson.As<EventMaster>(row, data.Problems)).OfType<EventMaster>()];

    public void Run()
    {
        foreach (var (mission, obstacle) in Unreachable.Find(data.Rows("MissionMaster"), "missionId", FindObstacle))
        {
            data.Problems.Add(mission, $"nobody can ever fulfil the mission {mission["missionId"]}: {obstacle}");
        }
    }

    private string? FindObstacle(JObject mission, IReadOnlySet<int> closed)
    {
        // The entry stands under the mission's id as text and must exist, since its members are
        // read without a further test.
        var counts = (JObject)data.Server["missions"][$"{mission["missionId"]}"]!;
        var before = mission["receiveConditions"]?.SelectMany(condition => condition["missionIds"]!).Select(id => (int)id) ?? [];
        // One closed mission among those before it is enough to close this one too.
        return !CanBeDone(mission, counts) ? $"{counts.ToString(Newtonsoft.Json.Formatting.None)} never happens so often"
            : !before.Any(closed.Contains) ? null
            : Unreachable.WaitsForAnother;
    }

    private bool CanBeDone(JObject mission, JObject counts)
    {
        var (what, of, times) = ((string?)counts["what"] ?? "", (string?)counts["of"], (int)mission["count"]!);
        // For "quest" one fitting quest is enough, whatever the count. For "missions" the mission
        // itself is left out: in a group of five that includes it, a count of 4 passes and 5 does
        // not.
        return what switch
        {
            "quest" => data.Rows("QuestMaster").Any(quest => IsMeant(counts, quest)),
            "missions" => data.Rows("MissionMaster").Count(other =>
                other != mission && JToken.DeepEquals(other["missionGroupId"], counts["group"])) >= times,
            "reach" => Highest(of) >= times,
            _ => Counted.TryGetValue(what, out var kinds) && (of is null || kinds.Contains(of)),
        };
    }

    private bool IsMeant(JObject counts, JObject quest)
    {
        // The group is written in the chapter, not in the quest.
        var group = data.Tables["ChapterMaster"][$"{quest["chapterId"]}"]?["groupType"];
        return Fits("quest", quest["questId"]) && Fits("chapter", quest["chapterId"]) && Fits("group", group)
            && (counts["event"] is not { } id || Events.Exists(one => one.EventId == (int)id && one.HasChapter((int)quest["chapterId"]!)));

        // A fact that the mission doesn't name fits any quest. DeepEquals compares the type as
        // well, so the number 3 doesn't fit the text "3".
        bool Fits(string fact, JToken? value) => counts[fact] is not { } wanted || JToken.DeepEquals(wanted, value);
    }

    /// <summary>
    /// The highest value that can be reached, not how often something happens: if the last userRank
    /// is 60, a count of 61 fails. An unknown name gives 0, so a count of 1 or more fails.
    /// </summary>
    private int Highest(string? of) => of switch
    {
        "playerRank" => data.Rows("UserRankMaster").Max(row => (int)row["userRank"]!),
        "heroRank" => UserHeroCard.MaxRarity,
        "relation" => data.Rows("SidekickCardExpMaster").Max(row => (int)row["level"]!),
        "skills" => data.Rows("SidekickMaster").Where(row => row["equipmentSkills"]?.Any() == true)
            .DistinctBy(row => (int)row["stockId"]!).Count(),
        "officeLevel" => data.Server["office"]["levels"]!.Count(),
        "officeStaff" => UserOfficeRoom.MaxStaff,
        _ => 0,
    };
}
