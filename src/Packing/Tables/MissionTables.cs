using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of missions and login bonuses.</summary>
public sealed class MissionTables(TableSet tables, TableSet server, References references, TableSources sources,
    Problems problems)
{
    private static readonly string[] Categories = ["None", "Daily", "Event", "Normal", "RegularScoreAttack", "Office"];

    private sealed class MissionRecipe : Recipe
    {
        public string Text { get; set; } = "";
        public string Category { get; set; } = "Normal";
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

    public void AddAll()
    {
        foreach (var mission in sources.Recipes<MissionRecipe>("tables/missions.json"))
        {
            Add(mission);
        }

        var day = 0;
        foreach (var present in sources.Object("tables/login.json")["days"] as JArray ?? [])
        {
            AddDay(++day, (JObject)present);
        }
    }

    private void Add(MissionRecipe mission)
    {
        var id = int.Parse(mission.Id);
        var row = (JObject)references.Resolve(mission.More);
        row["missionId"] = id;
        row["missionCategory"] = problems.Index(Categories, mission.Category, mission.At);
        row["sceneCategory"] = mission.Screen;
        row["missionGroupId"] = mission.Group;
        row["missionTextKey"] = "MISSION_" + id;
        row["count"] = mission.Times;
        row["rewards"] = references.Rewards(mission.Rewards);
        row["sortWeight"] = id;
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
        if (mission.Counts.Count == 0)
        {
            problems.Add(mission.At, "nothing \"counts\" for this mission");
        }

        server.Table<JObject>("missions")[mission.Id] = references.Resolve(mission.Counts);
    }

    private void AddDay(int day, JObject presents)
    {
        foreach (var (reward, index) in references.Rewards(presents).Select((reward, index) => (reward, index)))
        {
            tables.Add("LoginBonusMaster", day * 10 + index, new JObject
            {
                ["loginBonusId"] = day,
                ["rewardType"] = reward["rewardType"],
                ["objectId"] = reward["objectId"],
                ["objectValue"] = reward["objectValue"],
                ["startAt"] = "",
                ["endAt"] = "",
            }, Place.Of(presents));
        }
    }
}
