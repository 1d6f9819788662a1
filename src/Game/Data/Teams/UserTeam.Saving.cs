namespace Quillfen.Game.Data;

// Saving the team to the server and reloading it.
public partial class UserTeam
{
    /// <summary>The last changes are still being saved, or the player has given that up.</summary>
    public bool IsServerBehind => TeamRequests.Instance.IsServerBehind(SavedTeamId);

    /// <summary>A deep copy that keeps each position's class. Support cards are not serialised, so not copied.</summary>
    public override object Clone() => UserTeamConverter.Copy(this);

    /// <summary>Sends the team as it is now, after all changes that were made before.</summary>
    public virtual Task Save(TeamEditSaveTiming timing, int? questId = null)
    {
        if (timing == TeamEditSaveTiming.StartQuest)
        {
            return SaveForQuest(questId);
        }

        var team = (UserTeam)Clone();
        team.RemoveSupport();
        return TeamRequests.Instance.Save(team);
    }

    /// <summary>
    /// Reloads the team from the user table, but keeps the support hero chosen during this edit. While the server
    /// doesn't have the latest change, the table is stale and the team is left unchanged.
    /// </summary>
    public virtual UserTeam ReloadTeam()
    {
        if (IsServerBehind || Find(SavedTeamId) is not { } saved || saved == this)
        {
            return this;
        }

        var support = FindPosition(SupportPosition);
        (TeamType, TeamId, Name) = (saved.TeamType, saved.TeamId, saved.Name);
        (Positions, SupportPosition, _standsInFor) = (saved.Positions, saved.SupportPosition, saved._standsInFor);
        if (support is not null)
        {
            KeepSupport(support);
        }

        return this;
    }

    protected Task SaveForQuest(int? questId)
    {
        if (questId is not { } quest)
        {
            return Task.CompletedTask;
        }

        var team = (UserTeam)Clone();
        return TeamRequests.Instance.Send(() => TeamAPIConnector.SaveTemporaryTeam(team, quest));
    }

    private void KeepSupport(TeamPositionInfoBase support)
    {
        var index = Positions.FindIndex(position => position.PositionId == SupportPosition);
        if (index < 0)
        {
            return;
        }

        support.SetPositionId(SupportPosition);
        Positions[index] = support;
    }
}
