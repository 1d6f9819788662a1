using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>
/// Plays quests of the sample game by themselves, to see how hard they are. Everybody has the rank that the level asks
/// for and knows their sidekick as well as they know their trade.
/// </summary>
public sealed class QuestRehearsal(SampleBattles sample)
{
    // Characters of hero and sidekick.
    public static readonly (int Hero, int Sidekick)[] Newcomers = [(101, 201), (111, 208), (121, 202), (115, 999)];
    public static readonly (int Hero, int Sidekick)[] Stars = [(102, 203), (113, 207), (116, 211), (108, 215)];

    /// <inheritdoc cref="Play(Func{BattleQuestEvent}, int)"/>
    public (double Wins, double Turns) Play(int questId, (int Hero, int Sidekick)[] troupe, int level, int times) => Play(
        () => sample.Create(questId, troupe.Select(pair => SampleCast.CreatePair(pair.Hero, pair.Sidekick, level))), times);

    /// <summary>How many of the battles are won, from 0 to 1, and how many turns one takes.</summary>
    public static (double Wins, double Turns) Play(Func<BattleQuestEvent> create, int times)
    {
        var (wins, turns) = (0, 0);
        for (var seed = 1; seed <= times; seed++)
        {
            var battle = create();
            battle.EndCondition = []; // To the last one standing, also where the quest counts points.
            var end = new BattleDriver(battle, seed).Run();
            if (end.TeamList.Any(hero => hero.IsAlive))
            {
                wins++;
            }

            turns += end.NowTurn.CurrentValue;
        }

        return ((double)wins / times, (double)turns / times);
    }
}
