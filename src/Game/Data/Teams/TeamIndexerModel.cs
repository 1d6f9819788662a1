using Utility;

namespace Quillfen.Game.Data;

/// <summary>Pages through the player's teams, wrapping around. Paging makes the shown team the active one.</summary>
public class TeamIndexerModel
{
    /// <summary>The team with which the row of team buttons begins.</summary>
    public const int NormallyStartTeamIndex = 1;

    public TeamIndexerModel(UserTeam? initialTeam = null) => SetInitialTeam(initialTeam);

    public CircularList<UserTeam> Teams { get; private set; } = new([]);

    public ReactiveProperty<int> NowSelectIndex { get; } = new(0);

    /// <summary>
    /// Begins with the initial team, or with the active one. A team from outside the table comes before all others.
    /// </summary>
    public void SetInitialTeam(UserTeam? initialTeam)
    {
        var teams = UserTeam.GetAllValues();
        if (initialTeam is not null && teams.Contains(initialTeam))
        {
            Teams = new(BeginWith(teams, initialTeam));
            return;
        }

        var active = UserTeam.Find(UserProfile.Instance?.ActiveTeamId ?? 1);
        var list = active is null ? [] : BeginWith(teams, active);
        if (initialTeam is not null)
        {
            list.Insert(0, initialTeam);
        }

        (initialTeam as TemporaryQuestTeam)?.RefreshRankUpCharacter();
        Teams = new(list);
    }

    public UserTeam GetNowTeam() => Teams[NowSelectIndex.Value];

    public UserTeam GetBeforeTeam() => Teams[NowSelectIndex.Value - 1];

    public UserTeam GetAfterTeam() => Teams[NowSelectIndex.Value + 1];

    public List<UserTeam> GetAllTeam() => [.. Teams];

    public List<UserTeam> GetAllTeamOrderByToggleIndex() =>
        BeginWith(Teams, Teams.Find(team => team.SavedTeamId == NormallyStartTeamIndex));

    public int GetTeamCount() => Teams.Count;

    public bool IsNowTeamTemporary() => GetNowTeam() is TemporaryQuestTeam;

    public int GetToggleIndex() => GetAllTeamOrderByToggleIndex().IndexOf(GetNowTeam());

    public TemporaryQuestTeam? GetTemporaryQuestTeam() => Teams.OfType<TemporaryQuestTeam>().FirstOrDefault();

    /// <summary>-1 without such a team.</summary>
    public int GetTemporaryTeamToggleIndex() =>
        GetAllTeamOrderByToggleIndex().FindIndex(team => team is TemporaryQuestTeam);

    public void PlusIndex() => MoveTo(NowSelectIndex.Value + 1);

    public void MinusIndex() => MoveTo(NowSelectIndex.Value - 1);

    private void MoveTo(int index)
    {
        if (Teams.Count == 0)
        {
            return;
        }

        NowSelectIndex.Value = Teams.ConvertIndex(index);
        TeamRequests.Instance.RegisterActiveTeam(GetNowTeam().SavedTeamId).Forget();
    }

    private static List<UserTeam> BeginWith(List<UserTeam> teams, UserTeam? first)
    {
        var start = first is null ? 0 : Math.Max(0, teams.IndexOf(first));
        return [.. teams.Skip(start), .. teams.Take(start)];
    }
}
