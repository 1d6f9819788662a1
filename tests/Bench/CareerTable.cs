using Quillfen.Packing;
using Quillfen.Packing.Tables;

namespace Quillfen.Bench;

/// <summary>
/// What a new player has at each quest of the story: the troupe's level, the practice that it took to win there, and
/// the stamina. A quest without enough wins is marked.
/// </summary>
public static class CareerTable
{
    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var data = GameData.Build(Sources.Find());
        var career = new NewPlayerCareer(data, new SampleBattles(data));
        output.WriteLine("quest   level  troupe  practice  wins   rank  stamina  shortages  days");
        foreach (var stage in career.Play())
        {
            output.WriteLine(FormattableString.Invariant(
                $"{stage.Quest.QuestId}  {stage.Quest.EnemyLevel,5}  {stage.Level,6}  {stage.Runs,8}  {stage.Wins,4:0%}{(stage.Wins < NewPlayerCareer.EnoughWins ? '!' : ' ')}  {stage.Rank,4}  {stage.Stamina,7}  {stage.Shortages,9}  {stage.Days,4:0.0}  {stage.Quest.Name}"));
        }
    }
}
