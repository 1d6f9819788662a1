namespace Quillfen.Game.Api;

/// <summary>The requests that store teams.</summary>
public static partial class TeamAPIConnector
{
    public static Task SaveTeam(UserTeam team) => Task.CompletedTask;

    public static Task SaveTemporaryTeam(UserTeam team, int questId) => Task.CompletedTask;

    public static Task SaveActiveTeamId(int activeTeamId) => Task.CompletedTask;
}
