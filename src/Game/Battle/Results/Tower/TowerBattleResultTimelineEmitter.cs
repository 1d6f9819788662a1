namespace Quillfen.Game.Battle;

public enum TowerTimelineStatus
{
    None = 0,

    /// <summary>A timeline has stopped, and the next one waits for a tap.</summary>
    Stopping = 1,
    Playing = 2,
    End = 3,
}

/// <summary>Plays timelines on the objects below it, one after another. A tap skips the one that plays, or starts the next.</summary>
public sealed class TowerBattleResultTimelineEmitter : Component
{
    private const double TapSeconds = 0.1;

    /// <summary>A skipped timeline still plays this much, so that its last signals are sent.</summary>
    private const float TailSeconds = 0.1f;

    private readonly Queue<TimelinePlayer> _directorQueue = new();

    /// <summary>In the order in which they play.</summary>
    [Fill] public AssetReference[] Timelines { get; set; } = [];
    [Fill] public Button TapButton { get; set; } = null!;

    /// <summary>Shown while the next timeline waits for a tap.</summary>
    [Fill] public SceneObject TapHint { get; set; } = null!;

    /// <summary>Shown after the last timeline.</summary>
    [Fill] public SceneObject EndObject { get; set; } = null!;

    public TimelinePlayer? NowPlay { get; private set; }

    public TowerTimelineStatus Status
    {
        get;
        private set
        {
            field = value;
            TapHint.ActiveSelf = value == TowerTimelineStatus.Stopping && NowPlay is not null;
            EndObject.ActiveSelf = value == TowerTimelineStatus.End;
        }
    }

    public async Task Initialization()
    {
        foreach (var address in Timelines)
        {
            await Prepare(address).IgnoreMissing();
        }

        Rest();
        TapButton.OnTap(this, () =>
        {
            TapEvent();
            return Delay(TapSeconds);
        });
    }

    public void Play()
    {
        if (_directorQueue.TryDequeue(out var director))
        {
            NowPlay = director;
            Status = TowerTimelineStatus.Playing;
            director.Play();
        }
    }

    private async Task Prepare(AssetReference address)
    {
        var timeline = await ResourceLoader.Load<Timeline>(address, this);
        var director = Object.Add<TimelinePlayer>();
        director.Timeline = timeline;
        director.Stopped += _ => Rest();
        _directorQueue.Enqueue(await new PlayableProcessor().Process(director));
    }

    private void Rest()
    {
        if (IsAlive)
        {
            Status = _directorQueue.Count == 0 ? TowerTimelineStatus.End : TowerTimelineStatus.Stopping;
        }
    }

    private void TapEvent()
    {
        if (Status == TowerTimelineStatus.Playing)
        {
            SkipNowPlay(NowPlay!);
        }
        else
        {
            Play();
        }
    }

    private static void SkipNowPlay(TimelinePlayer director) => director.Time = Math.Max(director.Time, director.Duration - TailSeconds);
}
