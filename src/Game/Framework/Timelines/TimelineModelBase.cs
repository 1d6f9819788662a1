namespace Quillfen.Game.Framework;

/// <summary>A sequence of timelines that play one after the other. It plays once.</summary>
public class TimelineModelBase
{
    private readonly Subject<Queue<PlayableProcessor>> _added = new();

    public enum PlayState
    {
        BeforePlay = 0,
        PlayNow = 1,
        Played = 2,
    }

    /// <summary>True while the sequence should be playing.</summary>
    public ReactiveProperty<bool> PlayNow { get; } = new(false);

    /// <summary>Emits timelines added after the emitter's initialization. The subscriber must drain the queue at once.</summary>
    public Observable<Queue<PlayableProcessor>> TimelineSubject => _added;

    /// <summary>Timelines not yet handed to the emitter.</summary>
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
