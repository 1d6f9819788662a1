namespace Quillfen.Game.Battle;

/// <summary>
/// A cut-in of a skill. Without an entity there is nothing to see, but the skill's hits land all the same.
/// </summary>
public sealed record BattleCutin(
    BattleSkill.CutinEntity? Entity, BattleCharacter Invoker, BattleCharacter? Target, Target TargetType);

/// <summary>Plays cut-ins. While one plays, each of its hits publishes a <see cref="SkillEmitMessage"/>.</summary>
public interface ICutinPlayer
{
    /// <summary>Ends with the cut-in; false when it cannot be played.</summary>
    Task<bool> Play(BattleCutin cutin);

    /// <summary>Shows how the hero takes falling into a pinch.</summary>
    Task PlayDamaged(BattleCharacter character);
}

/// <summary>The battle's cut-ins in the order in which they play, and the hits that land with them.</summary>
public sealed class BattleTimelineModel(BattleDataHolder battle)
{
    private readonly Queue<Func<Task>> _waiting = [];

    /// <summary>None for a battle that is not shown: all hits land at once then.</summary>
    public ICutinPlayer? Player { get; set; }

    public void Add(BattleCutin cutin) => _waiting.Enqueue(() => Play(cutin));

    /// <summary>Queues something that is only for show.</summary>
    public void AddDirect(Func<Task> play) => _waiting.Enqueue(play);

    /// <summary>Plays all that waits, and what joins it meanwhile.</summary>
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
