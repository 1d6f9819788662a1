namespace Quillfen.Game.Data;

/// <summary>
/// Queues team requests and sends them one at a time, so that quick changes reach the server in order.
/// </summary>
internal sealed class TeamRequests(Func<int, Task> saveActiveTeamId)
{
    private const int LastPlayerTeamId = 6;

    private readonly Dictionary<int, UserTeam> _unsaved = [];
    private Task _last = Task.CompletedTask;
    private int? _askedActiveTeamId;
    private int _asks;

    public static TeamRequests Instance { get; private set; } = Create();

    public bool IsSending => !_last.IsCompleted;

    /// <summary>Whether the server may lack changes to the team: requests are pending or were cancelled.</summary>
    public bool IsServerBehind(int teamId) => IsSending || _unsaved.ContainsKey(teamId);

    /// <summary>Starts a new queue, so that a new login doesn't wait for earlier requests.</summary>
    public static void StartAnew() => Instance = Create();

    /// <summary>Queues a request. The task fails only if this request fails, not if an earlier one does.</summary>
    public Task Send(Func<Task> request) => _last = SendAfter(_last, request);

    /// <summary>
    /// Saves a team with its cards as they are when its turn comes: one may have been ranked up meanwhile. If the player gives the
    /// request up, the team is kept for the next quest, and shown until then.
    /// </summary>
    public Task Save(UserTeam team) => Send(async () =>
    {
        _unsaved.Remove(team.SavedTeamId);
        team.RefreshRankUpCharacter();
        try
        {
            await TeamAPIConnector.SaveTeam(team);
        }
        catch
        {
            _unsaved[team.SavedTeamId] = team;

            // After another login, perhaps of another player, there is a new queue, and this team is forgotten.
            Instance.ShowUnsaved();
            throw;
        }
    });

    /// <summary>
    /// Puts the unsaved teams into the table in place of the server's, which any answer may bring. Their cards and skills may have
    /// been ranked up meanwhile.
    /// </summary>
    public void ShowUnsaved()
    {
        foreach (var team in _unsaved.Values)
        {
            team.RefreshRankUpCharacter();
            UserTeam.SetData((UserTeam)team.Clone());
        }
    }

    /// <summary>Called before a quest starts: waits for pending requests and resends its team if that is unsaved.</summary>
    /// <param name="teamId">Null for a team that travels with the quest's own request.</param>
    public async Task SendUnsaved(int? teamId)
    {
        await Send(() => Task.CompletedTask);
        if (teamId is { } id && _unsaved.TryGetValue(id, out var team))
        {
            await Save(team);
        }
    }

    /// <summary>
    /// For the screen that starts a quest. When the player gives the resending up as well, the changes are dropped, so that a team
    /// which the server never takes holds up no quest: the screen shows the one that the server has.
    /// </summary>
    /// <returns>False when changes were dropped.</returns>
    public async Task<bool> SendOrDropUnsaved(int? teamId)
    {
        if (!await SendUnsaved(teamId).WasGivenUp())
        {
            return true;
        }

        // The table may hold the very team that was edited, so it is asked for anew. Without an answer the changes stay.
        MissedRecords.NoteLostAnswer();
        if (_unsaved.Remove(teamId ?? 0, out var team) && await StatusAPIConnector.Sync().WasGivenUp() && MissedRecords.AreMissing)
        {
            _unsaved[team.SavedTeamId] = team;
        }

        Messenger.Publish(new RequestRefusedMessage("", HasRecords: !MissedRecords.AreMissing));
        return false;
    }

    /// <summary>
    /// Sends the active team's id, unless it is the one sent last. Applies only to the player's own teams.
    /// </summary>
    public Task RegisterActiveTeam(int teamId)
    {
        if (teamId is < 1 or > LastPlayerTeamId)
        {
            return Task.CompletedTask;
        }

        if (teamId == (_askedActiveTeamId ?? UserProfile.Instance?.ActiveTeamId))
        {
            return Task.CompletedTask;
        }

        _askedActiveTeamId = teamId;
        var ask = ++_asks;
        return Send(() => SendActiveTeam(teamId, ask));
    }

    private async Task SendActiveTeam(int teamId, int ask)
    {
        try
        {
            await saveActiveTeamId(teamId);
        }
        finally
        {
            // The profile is correct again: the response has updated it, or the request was cancelled and changed nothing.
            if (ask == _asks)
            {
                _askedActiveTeamId = null;
            }
        }
    }

    private static TeamRequests Create() => new(TeamAPIConnector.SaveActiveTeamId);

    private static async Task SendAfter(Task earlier, Func<Task> request)
    {
        await earlier.ConfigureAwait(
            ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        await request();
    }
}
