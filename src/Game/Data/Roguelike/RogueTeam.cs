/*
 * Builds a run's team of five positions, one of them for support, and can fill them from another
 * team. The constructor must create the positions before it calls CopyNowTeam, which visits only
 * those already in the list. Saving goes through the roguelike's own request, and the type and
 * name are fixed because their setters discard what is assigned.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The team of a run. It lives in the run's save data, apart from the player's own teams.</summary>
public sealed class RogueTeam : UserTeam
{
    public const string FixedName = "探索チーム";

    private const int PositionCount = 5;

    [JsonConstructor]
    public RogueTeam()
    {
    }

    public RogueTeam(TeamConditionBase baseConstraint, int supportPosition, UserTeam? nowTeam)
    {
        SupportPosition = supportPosition;
        for (var id = 1; id <= PositionCount; id++)
        {
            // With support position 3, ids 1, 2, 4 and 5 take their position from the constraint.
            Positions.Add(id == supportPosition ? new SupportCardPositionInfo(id) : baseConstraint.GetTeamPositionInfo(id));
        }

        CopyNowTeam(nowTeam);
    }

    public override TeamType TeamType { get => TeamType.SystemTeam; set { } }

    public override string Name { get => FixedName; protected set { } }

    /// <summary>Each position takes the cards of the other team's position with the same id.</summary>
    public void CopyNowTeam(UserTeam? nowTeam)
    {
        foreach (var position in Positions)
        {
            // Without another team, or without a position of the same id in it, the position stays
            // as it was created.
            if (nowTeam?.FindPosition(position.PositionId) is { } source)
            {
                position.SetCards(
                    source.GetHeroCard(), source.GetSidekickCard(), source.UseFanValue, source.UseSealSkillEffect,
                    source.GetEquipmentSkills());
            }
        }
    }

    public override async Task Save(TeamEditSaveTiming timing, int? questId = null)
    {
        var team = (UserTeam)Clone();
        try
        {
            await TeamRequests.Instance.Send(() => RoguelikeAPIConnector.SaveTeam(team));
        }
        catch (Exception failure)
        {
            // Logs the outer exception first, then each inner one down to the root cause; the bare
            // throw below keeps the stack trace for the caller.
            for (var cause = failure; cause is not null; cause = cause.InnerException)
            {
                Log.Warning("The roguelike team was not saved: {0}", cause.Message);
            }

            throw;
        }
    }

    /// <summary>
    /// Hands back this same instance, so edits already made to it stay.
    /// </summary>
    public override UserTeam ReloadTeam() => this;
}
