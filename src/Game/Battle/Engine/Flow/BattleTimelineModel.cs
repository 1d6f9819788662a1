namespace Quillfen.Game.Battle;

/// <summary>A cut-in of one use of a skill.</summary>
public sealed record BattleCutin(
    BattleSkill.CutinEntity Entity, BattleCharacter Invoker, BattleCharacter? Target, Target TargetType);

/// <summary>Plays cut-ins. While one plays, each of its hits publishes a <see cref="SkillEmitMessage"/>.</summary>
public interface ICutinPlayer
{
    /// <summary>Completes when the cut-in ends; false when it cannot be played.</summary>
    Task<bool> Play(BattleCutin cutin);

    /// <summary>Plays the hero's cut-in for dropping into a pinch.</summary>
    Task PlayDamaged(BattleCharacter character);
}

/// <summary>The battle's cut-ins in the order in which they play, and the hits that land with them.</summary>
public sealed class BattleTimelineModel(BattleDataHolder battle)
{
    private readonly Queue<Func<Task>> _waiting = [];
    private bool _hasHit;

    /// <summary>Null in a headless battle, where all hits are applied at once.</summary>
    public ICutinPlayer? Player { get; set; }

    /// <summary>Queues the cut-ins of one use of a skill. Its hits land at that point even if there are none.</summary>
    public void Add(IReadOnlyList<BattleCutin> cutins) => _waiting.Enqueue(() => PlayUse(cutins));

    /// <summary>Queues a purely visual step.</summary>
    public void AddDirect(Func<Task> play) => _waiting.Enqueue(play);

    /// <summary>Plays the whole queue, including entries added meanwhile.</summary>
    public async Task Play()
    {
        while (_waiting.TryDequeue(out var play))
        {
            await play();
        }

        // A passive skill that was used as an extra action has no place in the queue.
        LandRest();
    }

    /// <summary>Lands the next hit. Hits that a timeline has beyond those of its skill change nothing.</summary>
    public void Hit()
    {
        if (!_hasHit || IsAnybodyWaiting())
        {
            _hasHit = true;
            battle.TimelineEvent.ApplySkillEffect();
        }
    }

    // However many of the cut-ins play, the use lands in the same hits, and before the next extra action begins.
    private async Task PlayUse(IReadOnlyList<BattleCutin> cutins)
    {
        _hasHit = false;
        for (var index = 0; index < cutins.Count && Player is { } player; index++)
        {
            if (index > 0)
            {
                Messenger.Publish(new SkillCutinPlayMessage());
            }

            await player.Play(cutins[index]);
        }

        Hit();
        LandRest();
        _hasHit = false;
        battle.Send(new SkillCutinPlayMessage());
    }

    private void LandRest()
    {
        while (IsAnybodyWaiting())
        {
            battle.TimelineEvent.ApplySkillEffect();
        }
    }

    private bool IsAnybodyWaiting() =>
        Array.Exists(battle.GetAllCharacter(), character => character.Data.IsWaitingForHit);
}
