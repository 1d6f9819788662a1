/*
 * Checks that TeamRequests sends changes one after another and leaves out needless ones. The test
 * plays the server: Send notes each request in _sent and returns a task that stays open until its
 * entry in _answers is completed, by hand or through AnswerAll. The order in _sent therefore shows
 * when a request was really started.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class TeamRequestsTests : PlayTest
{
    private readonly List<string> _sent = [];
    private readonly Queue<TaskCompletionSource> _answers = [];

    [Fact]
    public void RequestsWaitForEachOtherAndOutliveAFailure()
    {
        var requests = new TeamRequests(_ => Task.CompletedTask);
        var first = requests.Send(() => Send("first"));
        var second = requests.Send(() => Send("second"));
        Assert.Equal(["first"], _sent);

        // The failure belongs to the first caller's task alone; the queue has to go on with the
        // second request.
        _answers.Dequeue().SetException(new IOException());
        RunUntil(() => _sent.Count == 2);
        Assert.True(first.IsFaulted);
        Assert.True(requests.IsSending);

        _answers.Dequeue().SetResult();
        RunUntil(() => second.IsCompletedSuccessfully);
        Assert.False(requests.IsSending);
    }

    [Fact]
    public void TheActiveTeamIsComparedWithTheOneAskedForLast()
    {
        var requests = new TeamRequests(id => Send($"team {id}"));
        // Team 1 is active at the start, so the first id sends nothing. Then 2 is sent once, and 1
        // is sent because 2 was the last one asked for. 7, 1000 and 0 lead to no request.
        foreach (var id in new[] { 1, 2, 2, 1, 7, 1000, 0 })
        {
            requests.RegisterActiveTeam(id);
        }

        AnswerAll(2);
        Assert.Equal(["team 2", "team 1"], _sent);

        // The profile still names team 1, so the request for team 3 was given up.
        requests.RegisterActiveTeam(3);
        AnswerAll(1);
        requests.RegisterActiveTeam(3);
        AnswerAll(1);
        Assert.Equal(["team 2", "team 1", "team 3", "team 3"], _sent);
    }

    [Fact]
    public void ATeamKeepsAChangeThatIsStillOnItsWay()
    {
        UserTeam.Load("{1: {teamId: 1, teamName: 'Saved'}}");
        var team = UserTeam.CreateEmptyTeam();
        TeamRequests.Instance.Send(() => Send("change"));
        // Reloading now would overwrite the change with the older saved team, so the team stays as
        // it is until the answer has come.
        Assert.Equal("Team1", team.ReloadTeam().Name);

        AnswerAll(1);
        Assert.Equal("Saved", team.ReloadTeam().Name);
    }

    private Task Send(string request)
    {
        _sent.Add(request);
        _answers.Enqueue(new TaskCompletionSource());
        return _answers.Last().Task;
    }

    private void AnswerAll(int count)
    {
        for (; count > 0; count--)
        {
            // The next request starts only after the one before has ended, so its answer may not
            // be queued yet. The frame afterwards lets the waiting code run on.
            RunUntil(() => _answers.Count > 0);
            _answers.Dequeue().SetResult();
            Frame();
        }
    }
}
