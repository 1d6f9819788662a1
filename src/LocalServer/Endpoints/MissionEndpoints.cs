namespace Quillfen.LocalServer.Endpoints;

public static class MissionEndpoints
{
    [Post("/api/mission/end")]
    public static void Take(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(game.Missions.TakeReward(request.Int("missionId")));

    [Post("/api/mission/end/all")]
    public static void TakeAll(Request request, PlayerGame game) => TakeWhere(request, game, _ => true);

    /// <summary>An empty list means all groups.</summary>
    [Post("/api/mission/end/groups")]
    public static void TakeGroups(Request request, PlayerGame game)
    {
        var groups = request.Ints("missionGroupIds");
        TakeWhere(request, game, mission => groups.Count == 0 || groups.Contains(mission.MissionGroupId));
    }

    private static void TakeWhere(Request request, PlayerGame game, Func<UserMission, bool> isWanted)
    {
        var missions = game.Player.Missions.All.Where(isWanted).Where(game.Missions.CanTakeReward).ToList();
        request.Answer["rewards"] = DataJson.ToToken(missions.SelectMany(mission => game.Missions.TakeReward(mission.MissionId)).ToList());
    }
}
