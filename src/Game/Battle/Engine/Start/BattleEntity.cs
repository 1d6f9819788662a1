namespace Quillfen.Game.Battle;

/// <summary>The combatants and reserves of a battle that is about to begin.</summary>
public sealed class BattleEntity
{
    /// <summary>The team position whose hero starts in reserve.</summary>
    public const int SUB_MEMBER_POSITION = 4;

    private const int MaxMembers = SUB_MEMBER_POSITION + 1;

    public required List<BattleCharacter> TeamCharacter { get; init; }

    public required List<BattleCharacter> Enemies { get; init; }

    public required int StartEnemyCount { get; init; }

    /// <summary>Saved statistics and counters; none for a new battle.</summary>
    public BattleSaveData? SaveData { get; init; }

    public bool IsRestored => SaveData != null;

    /// <summary>A new battle. Battle ids run through the team first and then through the enemies.</summary>
    public static BattleEntity Create(BattleQuestEvent questEvent)
    {
        BattleIdDispenser.Instance.Reset();
        var members = questEvent.Team?.Member ?? [];
        var enemies = questEvent.Enemies ?? [];
        return new BattleEntity
        {
            TeamCharacter = [.. members.Take(MaxMembers).Select((hero, position) =>
                new BattleCharacter(hero, position, position == SUB_MEMBER_POSITION, isEnemy: false, isBoss: false))],
            Enemies = [.. enemies.Select((hero, position) => new BattleCharacter(
                hero, position, isSub: false, isEnemy: true, hero.IsBoss, SkillNodeRoutine.Create(hero.Routine)))],
            StartEnemyCount = enemies.Count,
        };
    }

    /// <summary>
    /// The battle as it was saved. Everything is read here: a file that cannot be read fails before anything begins.
    /// </summary>
    public static BattleEntity Restore(BattleSaveData saved)
    {
        if (saved.Team.Count == 0 || saved.Enemy.Count == 0)
        {
            throw new InvalidDataException("One side of the saved battle is empty.");
        }

        return new BattleEntity
        {
            TeamCharacter = [.. saved.Team.Concat(saved.SubTeam).Select(member => member.CreateBattleCharacter())],
            Enemies = [.. saved.SubEnemy.Concat(saved.Enemy).Select(member => member.CreateBattleCharacter())],
            StartEnemyCount = saved.Condition.StartEnemyCount,
            SaveData = saved,
        };
    }
}
