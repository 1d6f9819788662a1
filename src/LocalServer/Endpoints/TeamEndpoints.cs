/*
 * Stores the teams that the player puts together: the numbered ones, the choice of the active one,
 * and one team for each quest. Both ways of saving a team go through Check, which also rewrites
 * the team it is given. It must therefore run before the team is put into the player's data. Team
 * building for named players uses the same Check.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class TeamEndpoints
{
    /// <summary>
    /// Compared with string.Length, so it counts UTF-16 units; an empty name is refused too.
    /// </summary>
    private const int NameLength = 20;

    /// <summary>"teams" is one team.</summary>
    [Post("/api/team/save")]
    public static void Save(Request request, PlayerGame game)
    {
        var team = request.Read<Team>("teams");
        // Saving only overwrites a team that the player already has, so an unknown id can't create
        // another.
        if (game.Player.Teams.Find(team.TeamId) is null || team.TeamType != TeamType.UserTeam)
        {
            throw Refusal.BadInput();
        }

        Check(team, game);
        game.Player.Teams.Put(team.TeamId, team);
    }

    [Post("/api/team/save/active")]
    public static void SaveActive(Request request, PlayerGame game)
    {
        var id = request.Int("activeTeamId");
        if (game.Player.Teams.Find(id) is null)
        {
            throw Refusal.BadInput();
        }

        game.Player.Profile.Value.ActiveTeamId = id;
    }

    /// <summary>The team is offered again when the quest is played the next time.</summary>
    [Post("/api/quest/prevteam/save")]
    public static void SaveForQuest(Request request, PlayerGame game)
    {
        // A request without a quest id reads as 0 and ends below without storing anything.
        var quest = request.Int("questId", 0);
        var team = request.Read<Team>("teams");
        // Members forced by the quest are not saved as the player's choice.
        if (quest == 0 || team.TeamType == TeamType.SystemTeam)
        {
            return;
        }

        if (QuestMaster.Find(quest) is null)
        {
            throw Refusal.BadInput();
        }

        // The type that was sent is replaced before storing. The key is the quest's id, not the
        // team's, so each quest keeps its own team.
        team.TeamType = TeamType.TemporaryQuestTeam;
        Check(team, game);
        game.Player.QuestTeams.Put(quest, team);
    }

    /// <exception cref="Refusal">Positions are missing, or a card is not allowed in its position.</exception>
    public static void Check(Team team, PlayerGame game, PositionType ownPlace = PositionType.UserFree)
    {
        // Comparing the sorted ids with 1 to Team.Places catches gaps, duplicates and extra places
        // at once: 1, 1, 3 fails at its second element.
        var places = team.Positions.Select(place => place.PositionId).Order();
        var isWhole = places.SequenceEqual(Enumerable.Range(1, Team.Places))
            && team.Positions.TrueForAll(place => place.PositionType == (place.PositionId == team.SupportPosition
                ? PositionType.Support : ownPlace));
        if (!isWhole || team.TeamName.Length is 0 or > NameLength)
        {
            throw Refusal.BadInput();
        }

        team.Positions.Sort((one, other) => one.PositionId.CompareTo(other.PositionId));
        // Must come before the card lookups, which would otherwise search the player's own
        // inventory for the borrowed hero.
        ForgetSupport(team);
        team.Positions.ForEach(place => (place.HeroCardId, place.SidekickCardId) =
            (game.Inventory.HeroOrNone(place.HeroCardId), game.Inventory.SidekickOrNone(place.SidekickCardId)));
        // A card id of 0 is an empty place, and both checks from here on skip it.
        foreach (var place in team.Positions.Where(place => place.SidekickCardId != 0))
        {
            game.Inventory.RequireSidekick(place.SidekickCardId);
        }

        var heroes = team.Positions.Where(place => place.HeroCardId != 0).Select(place => place.ToHero()).ToList();
        // A team without heroes is accepted without asking the validator.
        if (heroes.Count > 0)
        {
            new TeamValidator(game).Check(heroes);
        }
    }

    /// <summary>The borrowed hero's skills and settings are sent with the team, but belong to its owner.</summary>
    private static void ForgetSupport(Team team)
    {
        // The index is -1 when the support position names none of the places; the team then stays
        // as it is.
        var index = team.Positions.FindIndex(place => place.PositionId == team.SupportPosition);
        if (index >= 0)
        {
            team.Positions[index] = new TeamPlace { PositionId = team.SupportPosition, PositionType = PositionType.Support };
        }
    }
}
