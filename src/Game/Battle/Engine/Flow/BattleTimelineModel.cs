namespace Quillfen.Game.Battle;

/// <summary>
/// A skill's cut-in. Without an entity nothing is shown, but the skill's hits are still applied.
/// </summary>
public sealed record BattleCutin(
    BattleSkill.CutinEntity? Entity, BattleCharacter Invoker, BattleCharacter? Target, Target TargetType);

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

    /// <summary>Null in a headless battle, where all hits are applied at once.</summary>
    public ICutinPlayer? Player { get; set; }

    public void Add(BattleCutin cutin) => _waiting.Enqueue(() => Play(cutin));

    /// <summary>Queues a purely visual step.</summary>
    public void AddDirect(Func<Task> play) => _waiting.Enqueue(play);

    /// <summary>Plays the whole queue, including entries added meanwhile.</summary>
    public async Task Play()
    {
        while (_waiting.TryDequeue(out var play))
        {
            await play();
        }

        // A timeline can have fewer hits than its skill.
        LandRest();
    }

    private async Task Play(BattleCutin cutin)
    {
        if (cutin.Entity is null || Player is null || !await Player.Play(cutin))
        {
            battle.TimelineEvent.ApplySkillEffect();
            LandRest();
        }

        battle.Send(new SkillCutinPlayMessage());
    }

    private void LandRest()
    {
        while (Array.Exists(battle.GetAllCharacter(), character => character.Data.IsWaitingForHit))
        {
            battle.TimelineEvent.ApplySkillEffect();
        }
    }
}
