namespace Quillfen.Game.Data;

/// <summary>
/// Sends what changes about the teams one request after another, so that quick changes reach the server in their order.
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

    /// <summary>The server may not have all changes of the team: some are on their way or were given up.</summary>
    public bool IsServerBehind(int teamId) => IsSending || _unsaved.ContainsKey(teamId);

    /// <summary>A new login doesn't wait for what was sent before it.</summary>
    public static void StartAnew() => Instance = Create();

    /// <summary>Ends with the request's own failure; an earlier one's belongs to its own caller.</summary>
    public Task Send(Func<Task> request) => _last = SendAfter(_last, request);

    /// <summary>Saves a team; one whose request the player gave up counts as unsaved.</summary>
    public Task Save(UserTeam team) => Send(async () =>
    {
        _unsaved[team.TeamId] = team;
        if (await TeamAPIConnector.SaveTeam(team))
        {
            _unsaved.Remove(team.TeamId);
        }
    });

    /// <summary>
    /// Waits for what is on its way and sends again what was given up, before a quest starts with it; false when it is
    /// given up again.
    /// </summary>
    public async Task<bool> SendUnsaved()
    {
        await Send(() => Task.CompletedTask);
        foreach (var team in _unsaved.Values.ToList())
        {
            await Save(team);
        }

        return _unsaved.Count == 0;
    }

    /// <summary>
    /// Tells the server the team to start quests with, unless it was told last. Only the player's own teams count.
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
            // The answer has brought the profile up to date; after a cancelled request the profile holds what is true.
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
