namespace Quillfen.Game.Data;

/// <summary>The requests that save teams. They show no connecting indicator.</summary>
public static class TeamAPIConnector
{
    public static Task SaveTeam(UserTeam team) => Send("/api/team/save", new() { ["teams"] = DataJson.ToToken(team) });

    /// <summary>Remembers the team with which a quest was last started.</summary>
    public static Task SaveTemporaryTeam(UserTeam team, int questId) =>
        Send("/api/quest/prevteam/save", new() { ["questId"] = questId, ["teams"] = DataJson.ToToken(team) });

    public static Task SaveActiveTeamId(int activeTeamId) => activeTeamId == UserProfile.Instance?.ActiveTeamId
        ? Task.CompletedTask
        : Send("/api/team/save/active", new() { ["activeTeamId"] = activeTeamId });

    internal static Task Send(string path, JObject parameters)
    {
        var request = APIServerConnector.Post(path, parameters);
        request.ShowConnectingWindow = false;
        return request.Send();
    }
}
