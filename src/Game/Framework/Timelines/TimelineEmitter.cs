namespace Quillfen.Game.Framework;

/// <summary>Instantiates the timelines of a sequence ahead of time and plays them in order.</summary>
public class TimelineEmitter : Component
{
    private readonly Queue<TimelinePlayer> _isReadyPlayableDirectors = new();
    private readonly LatestLoad _batches = new();
    private Task _latePreparation = Task.CompletedTask;

    /// <summary>When true, a timeline stays visible after it has stopped.</summary>
    public bool IsHold { get; set; }

    /// <summary>The parent of the timeline instances.</summary>
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;

    public TimelineModelBase? Model { get; protected set; }

    public TimelinePlayer? NowPlayDirector { get; private set; }

    /// <summary>True while timelines added after initialization are loading; the sequence waits for them.</summary>
    public bool Loading { get; protected set; }

    /// <summary>Completes when every timeline is ready to play; fails if any of them fails.</summary>
    public virtual async Task Initialization(TimelineModelBase model)
    {
        Model = model;
        foreach (var player in await Task.WhenAll(TakeAll(model.Timelines).Select(CreatePlayableInstance)))
        {
            TimelineEnqueue(player);
        }

        Follow(model);
    }

    public void TimelineEnqueue(TimelinePlayer player) => _isReadyPlayableDirectors.Enqueue(player);

    public virtual async Task<TimelinePlayer> CreatePlayableInstance(PlayableProcessor processor)
    {
        var template = await ResourceLoader.Load<Template>(processor.PlayableDirectorAddress, this);
        var player = template.Create<TimelinePlayer>(InstantiateArea);
        player.Object.ActiveSelf = false;
        return await processor.Process(player);
    }

    /// <summary>Prepares what the model hands over from now on, and plays when it says so.</summary>
    protected void Follow(TimelineModelBase model)
    {
        model.TimelineSubject.Subscribe(queue => PrePlayProcess(queue).Forget()).AddTo(this);
        model.PlayNow.Where(isOn => isOn && model.CutinPlayState == TimelineModelBase.PlayState.BeforePlay).Subscribe(_ =>
        {
            model.CutinPlayState = TimelineModelBase.PlayState.PlayNow;
            PlayCutinLoop().Forget();
        }).AddTo(this);
    }

    /// <summary>Prepares timelines added after initialization, queued behind the earlier ones.</summary>
    protected virtual Task PrePlayProcess(Queue<PlayableProcessor> queue) =>
        _latePreparation = Prepare(TakeAll(queue).Select(TryCreate).ToList(), _latePreparation);

    protected virtual async Task PlayCutinLoop()
    {
        await Until(() => !Loading);
        if (NowPlayDirector != null)
        {
            NowPlayDirector.Stopped -= EndAction;
        }

        if (_isReadyPlayableDirectors.TryDequeue(out var next))
        {
            PlayCutin(next);
            return;
        }

        Model!.PlayNow.Value = false;
        Model.CutinPlayState = TimelineModelBase.PlayState.Played;
    }

    protected virtual void PlayCutin(TimelinePlayer player)
    {
        player.Object.ActiveSelf = true;
        player.Stopped += EndAction;
        NowPlayDirector = player;
        player.Play();
    }

    protected virtual void EndAction(TimelinePlayer player)
    {
        if (!IsAlive)
        {
            return;
        }

        if (!IsHold && player.IsAlive)
        {
            player.Object.ActiveSelf = false;
        }

        PlayCutinLoop().Forget();
    }

    protected static List<PlayableProcessor> TakeAll(Queue<PlayableProcessor> queue)
    {
        var taken = queue.ToList();
        queue.Clear();
        return taken;
    }

    private async Task Prepare(List<Task<TimelinePlayer?>> batch, Task before)
    {
        var turn = _batches.Begin();
        Loading = true;
        await before;
        foreach (var player in await Task.WhenAll(batch))
        {
            if (player != null)
            {
                TimelineEnqueue(player);
            }
        }

        Loading = !turn.IsLatest;
    }

    // A timeline that fails to load is skipped, and the sequence continues.
    private async Task<TimelinePlayer?> TryCreate(PlayableProcessor processor)
    {
        try
        {
            return await CreatePlayableInstance(processor);
        }
        catch (Exception failure)
        {
            if (IsAlive)
            {
                Log.Error(failure, "A timeline is left out. address = {0}", processor.PlayableDirectorAddress);
            }

            return null;
        }
    }
}
