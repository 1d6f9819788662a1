namespace Quillfen.Game.Battle;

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
