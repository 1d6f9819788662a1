namespace Quillfen.Game.Data;

/// <summary>Reads a team that a window was given as JSON, whatever kind of team it is.</summary>
public static class UserTeamConverter
{
    /// <summary>Null for a kind of team that doesn't exist.</summary>
    public static UserTeam? Read(string json)
    {
        var data = DataJson.ReadObject(json);
        return CreateTeam((TeamType?)(int?)data["teamType"] ?? TeamType.UserTeam) is { } team ? Fill(team, data) : null;
    }

    internal static UserTeam Copy(UserTeam team) =>
        Fill((UserTeam)Activator.CreateInstance(team.GetType(), true)!, (JObject)DataJson.ToToken(team));

    private static UserTeam? CreateTeam(TeamType type) => type switch
    {
        TeamType.UserTeam => new UserTeam(),
        TeamType.SystemTeam => new SystemTeam(),
        TeamType.TemporaryQuestTeam => new TemporaryQuestTeam(),
        _ => null,
    };

    private static UserTeam Fill(UserTeam team, JObject data)
    {
        team.IsFromServer = false;
        DataJson.Fill(team, data);
        return team;
    }
}
