namespace Quillfen.Game.Battle;

// The battle's dependencies on its surroundings. Those used only for presentation may be null.
public sealed partial class BattleDataHolder
{
    public IBattlePopups? Popups { get; set; }

    public IBattleEffects? Effects { get; set; }

    public IBattleSounds? Sounds { get; set; }

    /// <summary>The world positions of the quest's enemies by position id; null for the defaults.</summary>
    public Dictionary<int, BattlePosition>? QuestUniqueEnemyTransformDict { get; private set; }

    /// <summary>The same in screen coordinates.</summary>
    public Dictionary<int, BattlePosition>? QuestUniqueEnemyRectTransformDict { get; private set; }

    public IBattleStage? Stage { get; set; }

    public IBattleClock Clock { get; set; } = new InstantClock();

    /// <summary>The exception that stopped the battle, if any.</summary>
    public Exception? Failure { get; private set; }

    public void SetEnemyPositions(BattleQuestEvent questEvent)
    {
        QuestUniqueEnemyTransformDict = CreateMap(questEvent.UniqueEnemyTransforms);
        QuestUniqueEnemyRectTransformDict = CreateMap(questEvent.UniqueEnemyRectTransforms);
    }

    /// <summary>
    /// Wraps a call into the battle from outside. An exception ends the battle instead of silently freezing it.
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

    // If a position id is listed twice, the first entry wins.
    private static Dictionary<int, BattlePosition>? CreateMap(List<BattlePosition> positions) => positions.Count == 0
        ? null
        : positions.DistinctBy(position => position.PositionId).ToDictionary(position => position.PositionId);
}
