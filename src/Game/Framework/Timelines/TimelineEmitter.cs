namespace Quillfen.Game.Framework;

/// <summary>Creates the timelines of a series ahead of time and plays them in their order.</summary>
public class TimelineEmitter : Component
{
    private readonly Queue<TimelinePlayer> _isReadyPlayableDirectors = new();
    private Task _latePreparation = Task.CompletedTask;

    /// <summary>A timeline that has stopped stays visible.</summary>
    public bool IsHold { get; set; }

    /// <summary>The timelines' objects are made below this one.</summary>
    [Fill]
    public SceneObject InstantiateArea { get; set; } = null!;

    public TimelineModelBase? Model { get; private set; }

    public TimelinePlayer? NowPlayDirector { get; private set; }

    /// <summary>Timelines that were added late are being created.</summary>
    public bool Loading => !_latePreparation.IsCompleted;

    /// <summary>Ends when every timeline is ready to play; one that fails makes the whole setup fail.</summary>
    public virtual async Task Initialization(TimelineModelBase model)
    {
        Model = model;
        foreach (var player in await Task.WhenAll(TakeAll(model.Timelines).Select(CreatePlayableInstance)))
        {
            TimelineEnqueue(player);
        }

        model.TimelineSubject.Subscribe(queue => PrePlayProcess(queue).Forget()).AddTo(this);
        model.PlayNow.Where(isOn => isOn && model.CutinPlayState == TimelineModelBase.PlayState.BeforePlay).Subscribe(_ =>
        {
            model.CutinPlayState = TimelineModelBase.PlayState.PlayNow;
            PlayCutinLoop().Forget();
        }).AddTo(this);
    }

    public void TimelineEnqueue(TimelinePlayer player) => _isReadyPlayableDirectors.Enqueue(player);

    public virtual async Task<TimelinePlayer> CreatePlayableInstance(PlayableProcessor processor)
    {
        var template = await ResourceLoader.Load<Template>(processor.PlayableDirectorAddress, this);
        var player = template.Create<TimelinePlayer>(InstantiateArea);
        player.Object.ActiveSelf = false;
        return await processor.Process(player);
    }

    /// <summary>Prepares what was added late, behind everything that was added before.</summary>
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

    private static List<PlayableProcessor> TakeAll(Queue<PlayableProcessor> queue)
    {
        var taken = queue.ToList();
        queue.Clear();
        return taken;
    }

    private async Task Prepare(List<Task<TimelinePlayer?>> batch, Task before)
    {
        await before;
        foreach (var player in await Task.WhenAll(batch))
        {
            if (player != null)
            {
                TimelineEnqueue(player);
            }
        }
    }

    // A timeline that cannot be had is left out, and the series goes on.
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
