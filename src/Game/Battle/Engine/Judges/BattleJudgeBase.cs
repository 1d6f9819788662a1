namespace Quillfen.Game.Battle;

/// <summary>Decides when the battle is over, and how it is shown then.</summary>
public abstract class BattleJudgeBase
{
    public BattleEnding Ending { get; init; } = new();

    /// <summary>True for a win, false for a loss, null to go on.</summary>
    public abstract bool? Judge(BattleDataHolder battle);

    protected static bool IsEnemyOut(BattleDataHolder battle) => IsOut(battle.EnemyList, battle.SubEnemyList);

    protected static bool IsTeamOut(BattleDataHolder battle) => IsOut(battle.TeamList, battle.SubTeamList);

    private static bool IsOut(BattleCharacter[] field, Queue<BattleCharacter> reserve)
    {
        foreach (var character in field)
        {
            if (character.IsAlive)
            {
                return false;
            }
        }

        return !reserve.Any(character => character.IsAlive);
    }
}

/// <summary>The usual end: one side has nobody left.</summary>
public sealed class BattleJudge : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle) => JudgeCamps(battle);

    public static bool? JudgeCamps(BattleDataHolder battle) =>
        IsEnemyOut(battle) ? true : IsTeamOut(battle) ? false : null;
}

/// <summary>A hero of the team must stay alive, in reserve or on the field.</summary>
public sealed class CharacterAliveBattleJudge(int stockId) : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle)
    {
        if (IsEnemyOut(battle))
        {
            return true;
        }

        var isSaved = battle.TeamList.Concat(battle.SubTeamList).Any(hero => hero.StockId == stockId && hero.IsAlive);
        return isSaved ? null : false;
    }
}

/// <summary>Surviving a number of turns wins.</summary>
public sealed class TurnWinBattleJudge(int turn) : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle) =>
        battle.NowTurn.CurrentValue > turn ? true : BattleJudge.JudgeCamps(battle);
}

/// <summary>The enemies must be defeated within a number of turns.</summary>
public sealed class TurnLoseBattleJudge(int turn) : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle) =>
        BattleJudge.JudgeCamps(battle) ?? (battle.NowTurn.CurrentValue > turn ? false : null);
}

/// <summary>The enemy at a given position must be defeated.</summary>
public sealed class CharacterKnockOutBattleJudge(int positionId) : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle) =>
        battle.GetCharacterFromPositionId(isEnemy: true, positionId) is { IsAlive: false }
            ? true
            : BattleJudge.JudgeCamps(battle);
}

/// <summary>The hero at a given position must survive.</summary>
public sealed class TeamCharacterKnockOutBattleJudge(int positionId) : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle)
    {
        if (IsEnemyOut(battle))
        {
            return true;
        }

        return battle.GetCharacterFromPositionId(isEnemy: false, positionId) is { IsAlive: false }
            ? false
            : BattleJudge.JudgeCamps(battle);
    }
}

/// <summary>The boss is to be healed, not beaten.</summary>
public sealed class BossHPMaxBattleJudge : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle)
    {
        if (battle.EnemyList.FirstOrDefault(enemy => enemy.IsBoss) is not { } boss)
        {
            return null;
        }

        if (boss.Data.NowHp >= boss.Data.MaxHp)
        {
            return true;
        }

        return boss.IsAlive ? null : false;
    }
}

/// <summary>All enemies except the boss must be defeated; the boss must survive.</summary>
public sealed class KnockOutWithoutBossWinBattleJudge : BattleJudgeBase
{
    public override bool? Judge(BattleDataHolder battle)
    {
        if (battle.EnemyList.FirstOrDefault(enemy => enemy.IsBoss) is not { } boss)
        {
            return null;
        }

        if (!boss.IsAlive)
        {
            return false;
        }

        var others = Array.FindAll(battle.EnemyList, enemy => !enemy.IsBoss);
        if (others.Length == 0)
        {
            return null;
        }

        if (!others.Any(enemy => enemy.IsAlive))
        {
            return true;
        }

        return IsTeamOut(battle) ? false : null;
    }
}
