namespace Quillfen.LocalServer.Controls;

/// <summary>A request as it arrived; the body of a GET is its query.</summary>
public sealed record SeenRequest(string Path, JObject Body);

/// <summary>A request that broke one of the server's rules, and what the player read about it.</summary>
public sealed record RefusedRequest(string Path, string Message);

/// <summary>
/// A test's hand on a server in its own process: the clock, the requests that came, and trouble for the next ones.
/// A path is a whole one, such as "/api/mission/end"; without one, any request is meant.
/// </summary>
public sealed class ServerControls(TimeProvider time)
{
    private readonly Lock _gate = new();
    private readonly List<SeenRequest> _requests = [];
    private readonly List<RefusedRequest> _refused = [];
    private readonly List<(string? Path, Trouble Trouble)> _planned = [];
    private readonly List<HeldRequest> _holds = [];
    private (DateTimeOffset End, Func<Trouble> Make)? _outage;

    /// <summary>Lets the answers' luck follow from this number, the path and the time, in whatever order requests arrive.</summary>
    public int? Seed { get; set; }

    /// <summary>How long each request is on its way here, by the game's time. Where there is a seed, the dice follow from it.</summary>
    public Func<Random, TimeSpan>? Delay { get; set; }

    public ServerClock Clock { get; } = new(time);

    /// <summary>In the order of arrival, every retry included.</summary>
    public IReadOnlyList<SeenRequest> Requests => Locked(() => _requests.ToList());

    /// <summary>Without those for which a refusal was planned.</summary>
    public IReadOnlyList<RefusedRequest> Refused => Locked(() => _refused.ToList());

    /// <summary>A request has arrived and waits for its release.</summary>
    public bool IsHolding => HeldCount > 0;

    public int HeldCount => Locked(() => _holds.Count(hold => hold.IsWaiting));

    public IReadOnlyList<JObject> BodiesOf(string path) =>
        [.. Requests.Where(request => request.Path == path).Select(request => request.Body)];

    /// <summary>The next request waits, not yet carried out, until it is released.</summary>
    public HeldRequest HoldNext(string? path = null)
    {
        var hold = new HeldRequest();
        lock (_gate)
        {
            _holds.Add(hold);
        }

        Plan(path, new Trouble { Hold = hold });
        return hold;
    }

    /// <summary>The next request changes nothing, and the player is shown the message.</summary>
    public void RefuseNext(string? path = null, string? message = null) =>
        Plan(path, new Trouble { Refusal = message is null ? Refusal.NotNow() : new Refusal(message) });

    /// <summary>The next request changes nothing and is accepted with this answer, for one that the server never gives itself.</summary>
    public void AnswerNext(string path, JObject answer) => Plan(path, new Trouble { Answer = answer });

    /// <summary>The next request is carried out, but its response is lost. The game retries ten times before it asks the player.</summary>
    public void DropNext(string? path = null, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Plan(path, new Trouble { LosesResponse = true });
        }
    }

    /// <summary>From now on, and for that long, every request is carried out, but its response is lost.</summary>
    public void DropAllFor(TimeSpan time) => BreakFor(time, () => new Trouble { LosesResponse = true });

    /// <summary>From now on, and for that long, every request changes nothing and is refused.</summary>
    public void RefuseAllFor(TimeSpan time) => BreakFor(time, () => new Trouble { Refusal = Refusal.NotNow() });

    /// <summary>Called before each request is carried out.</summary>
    internal void ThrowDice(string path)
    {
        if (Seed is { } seed)
        {
            Luck.Source = DiceFor(path, seed);
        }
    }

    /// <summary>Notes a request and takes the first trouble that is planned for it.</summary>
    internal Trouble? Arrive(string path, JObject body) => Locked(() =>
    {
        _requests.Add(new SeenRequest(path, (JObject)body.DeepClone()));
        var trouble = TakeTrouble(path);
        if (Delay is not { } roll || trouble?.Hold is not null)
        {
            return trouble;
        }

        var hold = new HeldRequest();
        hold.ReleaseAfter(roll(Seed is { } seed ? DiceFor(path, seed) : Random.Shared), time);
        _holds.Add(hold);
        return (trouble ?? new Trouble()) with { Hold = hold };
    });

    internal void NoteRefusal(string path, string message)
    {
        lock (_gate)
        {
            _refused.Add(new RefusedRequest(path, message));
        }
    }

    private Random DiceFor(string path, int seed)
    {
        var number = path.Aggregate(seed, (sum, letter) => unchecked((sum * 31) + letter));
        return new Random(unchecked((number * 31) + (int)Clock.GetUtcNow().ToUnixTimeMilliseconds()));
    }

    private Trouble? TakeTrouble(string path)
    {
        var index = _planned.FindIndex(plan => plan.Path is null || plan.Path == path);
        if (index < 0)
        {
            return _outage is { } outage && time.GetUtcNow() < outage.End ? outage.Make() : null;
        }

        var trouble = _planned[index].Trouble;
        _planned.RemoveAt(index);
        return trouble;
    }

    private void Plan(string? path, Trouble trouble)
    {
        if (path is not null && !EndpointList.Has(path))
        {
            throw new ArgumentException($"The server has no endpoint {path}");
        }

        lock (_gate)
        {
            _planned.Add((path, trouble));
        }
    }

    // By the time that passes, whatever the clock is set to meanwhile.
    private void BreakFor(TimeSpan length, Func<Trouble> make) => Locked(() => _outage = (time.GetUtcNow() + length, make));

    private T Locked<T>(Func<T> read)
    {
        lock (_gate)
        {
            return read();
        }
    }
}

/// <summary>What happens to one request instead of a plain response.</summary>
internal sealed record Trouble
{
    public HeldRequest? Hold { get; init; }
    public Refusal? Refusal { get; init; }
    public JObject? Answer { get; init; }
    public bool LosesResponse { get; init; }

    /// <exception cref="Web.Refusal">The request is to be refused.</exception>
    public async Task BeforeAnswer(CancellationToken aborted)
    {
        await (Hold?.Wait(aborted) ?? Task.CompletedTask);
        if (Refusal is not null)
        {
            throw Refusal;
        }
    }
}
