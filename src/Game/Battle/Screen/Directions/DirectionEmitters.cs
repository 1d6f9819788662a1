namespace Quillfen.Game.Battle;

// Components on a direction's objects that start timelines by themselves.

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

/// <summary>Lets its timeline act with the combatant at a position.</summary>
public sealed class SpineBindTimelineEmitter : DirectionTimelineEmitter
{
    public bool IsEnemy { get; set; }

    public int PositionId { get; set; }

    public string TrackName { get; set; } = NormalAttackPlayableProcessor.SKELETONANIMATION_STREAM_NAME;

    /// <summary>Leaves the playing to something else.</summary>
    public bool IsBindOnly { get; set; }

    protected override PlayableProcessor CreateProcessor() =>
        BattlePlayableProcessorFactory.CreateBattleSpecialDirectionPlayableProcessor("", IsEnemy, PositionId, TrackName);

    protected override void OnAwake()
    {
        if (!IsBindOnly)
        {
            Play();
        }
    }
}

/// <summary>Queues its timeline whenever a <see cref="CutinPlayRequester"/> with the same key appears.</summary>
public sealed class CutinPlayRequestReceiver : DirectionTimelineEmitter
{
    public string MessageKey { get; set; } = "";

    protected override void OnAwake() =>
        Messenger.Receive<CutinPlayRequestMessage>().Where(request => request.MessageKey == MessageKey).Subscribe(_ => Play()).AddTo(this);
}

/// <summary>Asks the timeline of another direction to play, when its object is first shown.</summary>
public sealed class CutinPlayRequester : Component
{
    private bool _isAwake;

    public string MessageKey { get; set; } = "";

    protected override void OnEnabled()
    {
        if (!_isAwake)
        {
            _isAwake = true;
            Messenger.Publish(new CutinPlayRequestMessage(MessageKey));
        }
    }
}

public sealed record CutinPlayRequestMessage(string MessageKey);
