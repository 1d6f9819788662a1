namespace Quillfen.Game.Battle;

// What the battle needs around it. Everything that is only for show may be absent.
public sealed partial class BattleDataHolder
{
    public IBattlePopups? Popups { get; set; }

    public IBattleEffects? Effects { get; set; }

    public IBattleSounds? Sounds { get; set; }

    /// <summary>Where the quest's enemies stand in the world, by their places; null for the usual positions.</summary>
    public Dictionary<int, BattlePosition>? QuestUniqueEnemyTransformDict { get; private set; }

    /// <summary>The same on the screen.</summary>
    public Dictionary<int, BattlePosition>? QuestUniqueEnemyRectTransformDict { get; private set; }

    public IBattleStage? Stage { get; set; }

    public IBattleClock Clock { get; set; } = new InstantClock();

    /// <summary>What has broken the battle; it does not go on then.</summary>
    public Exception? Failure { get; private set; }

    public void SetEnemyPositions(BattleQuestEvent questEvent)
    {
        QuestUniqueEnemyTransformDict = CreateMap(questEvent.UniqueEnemyTransforms);
        QuestUniqueEnemyRectTransformDict = CreateMap(questEvent.UniqueEnemyRectTransforms);
    }

    /// <summary>
    /// Runs what enters the battle from outside. An error ends the battle instead of freezing it in silence.
    /// </summary>
    public void Guard(Action enter)
    {
        try
        {
            enter();
        }
        catch (Exception failure)
        {
            Fail(failure);
        }
    }

    public void Fail(Exception failure)
    {
        if (Failure != null)
        {
            return;
        }

        Failure = failure;
        Log.Error(failure, "The battle has failed in turn {0}", NowTurn.CurrentValue);
        Messenger.Publish(new BattleFailureMessage(failure));
    }

    // Of several positions for one place the first counts.
    private static Dictionary<int, BattlePosition>? CreateMap(List<BattlePosition> positions) => positions.Count == 0
        ? null
        : positions.DistinctBy(position => position.PositionId).ToDictionary(position => position.PositionId);
}
