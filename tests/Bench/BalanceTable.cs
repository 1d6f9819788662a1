using Quillfen.Packing;
using Quillfen.Packing.Tables;

namespace Quillfen.Bench;

/// <summary>
/// How hard the quests of the sample game are: battles won and their turns, played by themselves by newcomers and by a
/// good troupe, five levels below the quest's and at it.
/// </summary>
public static class BalanceTable
{
    private const int Times = 50;
    private const int LastLevel = 60;

    // The heroes of skill trees fight alone, and roguelike maps are drawn anew each time.
    private const int Solo = 801;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var rehearsal = new QuestRehearsal(new SampleBattles(GameData.Build(Sources.Find())));
        output.WriteLine("quest   level   newcomers             good troupe");
        foreach (var quest in QuestMaster.GetAllValues().Where(quest => quest.HasBattle && quest.ChapterId < Solo))
        {
            output.Write(FormattableString.Invariant($"{quest.QuestId}  {quest.EnemyLevel,5}"));
            foreach (var troupe in new[] { QuestRehearsal.Newcomers, QuestRehearsal.Stars })
            {
                foreach (var level in new[] { quest.EnemyLevel - 5, quest.EnemyLevel })
                {
                    var (wins, turns) = rehearsal.Play(quest.QuestId, troupe, Math.Clamp(level, 1, LastLevel), Times);
                    output.Write(FormattableString.Invariant($"  {wins,4:0%} {turns,4:0.0}"));
                }
            }

            output.WriteLine("  " + quest.Name);
        }
    }
}
