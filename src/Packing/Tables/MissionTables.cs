/*
 * Turns the written missions and the login calendar into rows for the game, and puts what only the
 * server needs into a second set. AddAll reads both sources: Add makes one mission's row, its text
 * and its server entry under the same id, and AddDay spreads one day's presents over several rows.
 * Ids in the sources are resolved through References, and mistakes are collected in Problems while
 * the work goes on.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of missions and login bonuses.</summary>
internal sealed class MissionTables(TableSet tables, TableSet server, References references, TableSources sources,
    Problems problems)
{
    private sealed class MissionRecipe : Recipe
    {
        public string Text { get; set; } = "";
        public MissionCategory Category { get; set; } = MissionCategory.Normal;
        public int Group { get; set; }

        /// <summary>How often it must be done, and what counts, which only the server knows.</summary>
        public int Times { get; set; } = 1;
        public JObject Counts { get; set; } = [];
        public JObject Rewards { get; set; } = [];

        /// <summary>The screen that its button opens, by the game's number.</summary>
        public int Screen { get; set; } = 7;

        /// <summary>The missions whose rewards must have been received before this one's.</summary>
        public List<int> After { get; set; } = [];
        public string Banner { get; set; } = "";

        /// <summary>Further keys of the row, as they are.</summary>
        public JObject More { get; set; } = [];
    }

    /// <summary>What the server counts. The facts behind "what" say which of it.</summary>
    private sealed class CountsRecipe
    {
        public string What { get; set; } = "";
        public string? Of { get; set; }
        public int? Quest { get; set; }
        public int? Chapter { get; set; }
        public int? Event { get; set; }
        public int? Group { get; set; }
    }

    private sealed class LoginRecipe : Recipe
    {
        public List<JObject> Days { get; set; } = [];
    }

    public void AddAll()
    {
        foreach (var (number, written) in sources.Numbers(sources.Object("tables/missions.json").Properties()))
        {
            // An entry for which no recipe comes back is passed over, and the other missions are
            // still made.
            if (sources.Recipe<MissionRecipe>(written) is { } mission)
            {
                Add(number, mission);
            }
        }

        foreach (var (day, presents) in sources.Whole<LoginRecipe>("tables/login.json").Days.Index())
        {
            // Index counts from 0 and the login days from 1, so the first entry of the list is day
            // 1.
            AddDay(day + 1, presents);
        }
    }

    private void Add(int id, MissionRecipe mission)
    {
        // The further keys come first, so the fields set below win over a key of the same name.
        // Only "receiveConditions" can survive from here, when "After" is empty.
        var row = (JObject)references.Resolve(mission.More);
        row["missionId"] = id;
        row["missionCategory"] = (int)mission.Category;
        row["sceneCategory"] = mission.Screen;
        row["missionGroupId"] = mission.Group;
        row["missionTextKey"] = "MISSION_" + id;
        row["count"] = mission.Times;
        row["rewards"] = references.Rewards(mission.Rewards);
        row["sortWeight"] = id;
        // An empty banner stays empty and isn't asked for as a needed resource.
        row["bannerAddress"] = mission.Banner == "" ? "" : tables.Needs(mission.Banner, mission.At);
        if (mission.After.Count > 0)
        {
            row["receiveConditions"] = new JArray(new JObject
            {
                ["class"] = "MissionReceived",
                ["missionIds"] = new JArray(mission.After)
            });
        }

        tables.Add("MissionMaster", id, row, mission.At);
        tables.Text("MISSION_" + id, mission.Text, mission.At);
        // Only reported: the mission's row is already added, and its server entry still follows.
        if (SourceJson.As<CountsRecipe>(mission.Counts, problems)?.What is null or "")
        {
            problems.Add(mission.At, "nothing \"counts\" for this mission");
        }

        // The key is the mission's id as a string, which ties the server's counting to the row's
        // "missionId". The row itself carries only the number of times.
        server.Table<JObject>("missions")[$"{id}"] = references.Resolve(mission.Counts);
    }

    private void AddDay(int day, JObject presents)
    {
        foreach (var (reward, index) in references.Rewards(presents).Select((reward, index) => (reward, index)))
        {
            // The key joins the day and the present's place: the third present of day 3 has index
            // 2 and gets 32. Ten presents a day fit, since index 10 would give 40, the first key
            // of day 4.
            tables.Add("LoginBonusMaster", day * 10 + index, new JObject
            {
                ["loginBonusId"] = day,
                ["rewardType"] = reward["rewardType"],
                ["objectId"] = reward["objectId"],
                ["objectValue"] = reward["objectValue"],
                ["startAt"] = "",
                ["endAt"] = "",
            }, presents);
        }
    }
}
