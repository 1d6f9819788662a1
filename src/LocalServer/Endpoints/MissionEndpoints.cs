namespace Quillfen.LocalServer.Endpoints;

/// <summary>The new day doesn't begin with these as long as a reward of the last one waits, which may still be on the screen.</summary>
public static class MissionEndpoints
{
    public const string Path = "/api/mission/end";

    [Post(Path)]
    public static void Take(Request request, PlayerGame game) =>
        Answer(request, game, game.Missions.TakeReward(request.Int("missionId")));

    [Post(Path + "/all")]
    public static void TakeAll(Request request, PlayerGame game) => TakeWhere(request, game, _ => true);

    /// <summary>An empty list means all groups.</summary>
    [Post(Path + "/groups")]
    public static void TakeGroups(Request request, PlayerGame game)
    {
        var groups = request.Ints("missionGroupIds");
        TakeWhere(request, game, mission => groups.Count == 0 || groups.Contains(mission.MissionGroupId));
    }

    private static void TakeWhere(Request request, PlayerGame game, Func<UserMission, bool> isWanted)
    {
        var missions = game.Player.Missions.All.Where(isWanted).Where(game.Missions.CanTakeReward).ToList();
        Answer(request, game, [.. missions.SelectMany(mission => game.Missions.TakeReward(mission.MissionId))]);
    }

    private static void Answer(Request request, PlayerGame game, List<Reward> rewards)
    {
        request.Answer["rewards"] = DataJson.ToToken(rewards);
        if (!game.Missions.HasLateRewards)
        {
            DailyReset.Begin(game);
        }
    }
}
