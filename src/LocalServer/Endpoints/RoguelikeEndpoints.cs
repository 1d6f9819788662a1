/*
 * Runs the roguelike: entering, fighting, winning, changing the team and ending the run. Most
 * requests go through Find, which checks the id and wraps the game in new RoguelikeRules, so the
 * run's state has to be in the game. A battle takes two requests, Fight before it and Win after
 * it.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>There is one roguelike, with id 1.</summary>
public static class RoguelikeEndpoints
{
    [Post("/api/unexplored/start")]
    public static void Enter(Request request, PlayerGame game) =>
        request.Answer["data"] = DataJson.ToToken(Find(request, game).Enter());

    [Post("/api/unexplored/battle/start")]
    public static void Fight(Request request, PlayerGame game) =>
        request.Answer["entity"] = DataJson.ToToken(Find(request, game).Fight(request.Int("nodeId"), request.Int("battleEventId")));

    /// <summary>Only won battles are reported here. A defeat ends the run.</summary>
    [Post("/api/unexplored/battle/end")]
    public static void Win(Request request, PlayerGame game)
    {
        var (rules, nodeId) = (Find(request, game), request.Int("nodeId"));
        // Tested before Win, so that a repeated report of the same node doesn't bring its rewards
        // a second time. The repeat gets the full records instead.
        if (rules.HasJustWon(nodeId))
        {
            // The first answer was lost, and with it the records that the rewards have changed.
            request.Answer[UserDataAutoLoader.Users] = game.Player.Whole;
            return;
        }

        // A skill id of 0 is let through here; the rules receive it as it is.
        rules.Win(nodeId, request.Int("selectSkillId", 0));
    }

    [Post("/api/unexplored/end")]
    public static void End(Request request, PlayerGame game) => Find(request, game).End();

    /// <summary>
    /// Giving up makes the same call as End, so a change to End in the rules affects both requests.
    /// </summary>
    [Post("/api/unexplored/retire")]
    public static void Retire(Request request, PlayerGame game) => Find(request, game).End();

    [Post("/api/unexplored/team/save")]
    public static void SaveTeam(Request request, PlayerGame game)
    {
        var team = request.Read<Team>("teams");
        // Only the system team without a support position is accepted, so this request can't be
        // used for the player's other teams.
        if (team.TeamType != TeamType.SystemTeam || team.SupportPosition != 0)
        {
            throw Refusal.BadInput();
        }

        // Throws for a team that breaks the rules, and so must come before ChangeTeam.
        TeamEndpoints.Check(team, game, PositionType.RoguelikeUserCard);
        new RoguelikeRules(game).ChangeTeam(team);
    }

    [Get("/api/unexplored/history/get")]
    public static void History(Request request, PlayerGame game) =>
        request.Answer["history"] = DataJson.ToToken(Find(request, game).Describe());

    [Get("/api/unexplored/savedata/get")]
    public static void Progress(Request request, PlayerGame game) =>
        request.Answer["saveData"] = DataJson.ToToken(Find(request, game).DescribeProgress());

    /// <summary>
    /// With 1 as both the lowest and highest value, an id of 2 is refused before the rules are
    /// created. The number itself isn't needed further.
    /// </summary>
    private static RoguelikeRules Find(Request request, PlayerGame game)
    {
        request.Int("unexploredId", 1, 1);
        return new RoguelikeRules(game);
    }
}
