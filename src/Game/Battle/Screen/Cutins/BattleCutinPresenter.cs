namespace Quillfen.Game.Battle;

/// <summary>
/// Plays the timelines that the battle has queued, one at a time. They are made below this object, where they find the
/// fade, the camera and the effects.
/// </summary>
public sealed class BattleCutinPresenter : Component, ICutinPlayer, IBattleView
{
    private CutinLibrary _library = null!;

    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public SkillBlackFadeView Fade { get; set; } = null!;
    [Fill] public CutinCamera Camera { get; set; } = null!;

    /// <summary>The timeline that is playing; null between two of them.</summary>
    public TimelinePlayer? NowPlayDirector { get; private set; }

    public Task Prepare(BattleDataHolder battle) => Task.WhenAll(battle.GetAllCharacter().Select(_library.Prepare));

    public Task PrepareEntry(BattleCharacter reserve) => _library.Prepare(reserve);

    public async Task<bool> Play(BattleCutin cutin)
    {
        if (await Process(cutin) is not { } director)
        {
            // The skill's earlier cut-in may have left it to this one to bring the camera back.
            Camera.Rest();
            return false;
        }

        await PlayCutin(director);
        return true;
    }

    public async Task PlayDamaged(BattleCharacter character)
    {
        if (await _library.GetDamaged(character) is { } director)
        {
            await PlayCutin(director);
        }
    }

    /// <summary>Queues a timeline behind the cut-ins that are waiting.</summary>
    public void Enqueue(TimelinePlayer director) => BattleDataHolder.Instance.TimelineModel.AddDirect(() => PlayCutin(director));

    /// <summary>Plays a timeline once, whatever its wrap mode. One that holds or loops stays on screen afterwards.</summary>
    public async Task PlayCutin(TimelinePlayer director)
    {
        if (!director.IsAlive)
        {
            return;
        }

        var wrap = director.Wrap;
        director.Wrap = TimelineWrap.None;
        director.Object.ActiveSelf = true;
        PlayableProcessor.CallBindAudio(director);
        NowPlayDirector = director;
        director.Play();

        // Shows the first keys at once: the objects are still as the last playback left them.
        director.Time = 0;
        await Until(() => !director.IsPlaying && !director.IsPaused);
        NowPlayDirector = null;
        Fade.EndTimeline();
        director.Wrap = wrap;
        if (wrap == TimelineWrap.None && director.IsAlive)
        {
            director.Object.ActiveSelf = false;
        }
    }

    protected override void OnCreated() => _library = new CutinLibrary(this, InstantiateArea);

    /// <summary>Binds the invoker's copy of the cut-in to this use; null if it has to be skipped.</summary>
    private async Task<TimelinePlayer?> Process(BattleCutin cutin)
    {
        var (entity, invoker, target, targetType) = cutin;
        var processor = BattlePlayableProcessorFactory.CreateBattlePlayableProcessor(
            entity.Address, entity.Data?.Class, invoker, target, targetType);
        if (processor.PlayableDirectorAddress != CutinLibrary.KeyOf(entity.Address, invoker))
        {
            Log.Error("The cut-in '{0}' is skipped: a skill cannot play the class '{1}'", entity.Address, entity.Data?.Class);
            return null;
        }

        try
        {
            return await _library.Get(entity.Address, invoker) is { } director ? await processor.Process(director) : null;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The cut-in '{0}' is skipped", entity.Address);
            return null;
        }
    }
}
