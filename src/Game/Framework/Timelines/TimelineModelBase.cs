namespace Quillfen.Game.Framework;

/// <summary>A series of timelines that play one after the other. It plays once.</summary>
public class TimelineModelBase
{
    private readonly Subject<Queue<PlayableProcessor>> _added = new();

    public enum PlayState
    {
        BeforePlay = 0,
        PlayNow = 1,
        Played = 2,
    }

    /// <summary>True while the series is meant to play.</summary>
    public ReactiveProperty<bool> PlayNow { get; } = new(false);

    /// <summary>What is added after the emitter has been set up. Whoever takes a queue empties it at once.</summary>
    public Observable<Queue<PlayableProcessor>> TimelineSubject => _added;

    /// <summary>Not yet handed to the emitter.</summary>
    public Queue<PlayableProcessor> Timelines { get; } = new();

    public PlayState CutinPlayState { get; set; }

    public void AddTimeline(PlayableProcessor processor)
    {
        Timelines.Enqueue(processor);
        if (PlayNow.Value)
        {
            TimelinePreload();
        }
    }

    public void TimelinePreload()
    {
        _added.OnNext(Timelines);
        Timelines.Clear();
    }

    public virtual void StartCutin()
    {
        if (Timelines.Count > 0)
        {
            TimelinePreload();
        }

        PlayNow.Value = true;
    }
}
