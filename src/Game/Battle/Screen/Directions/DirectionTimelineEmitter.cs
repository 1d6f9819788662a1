namespace Quillfen.Game.Battle;

/// <summary>Queues its timeline among the battle's cut-ins when its object is first shown.</summary>
public class DirectionTimelineEmitter : Component
{
    private bool _isAwake;

    public TimelinePlayer PlayableDirector => Object.Get<TimelinePlayer>()!;

    /// <summary>Whether the timeline is bound to the battle first.</summary>
    public bool DoPlayableProcess { get; set; }

    protected sealed override void OnEnabled()
    {
        if (_isAwake)
        {
            return;
        }

        _isAwake = true;
        if (DoPlayableProcess)
        {
            CreateProcessor().Process(PlayableDirector).Forget();
        }

        OnAwake();
    }

    protected virtual PlayableProcessor CreateProcessor() => BattlePlayableProcessorFactory.CreateBattleEmptyProcessor();

    protected virtual void OnAwake() => Play();

    protected void Play() => Object.FindAbove<BattleCutinPresenter>()?.Enqueue(PlayableDirector);
}
