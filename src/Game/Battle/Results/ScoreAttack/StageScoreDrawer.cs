/*
 * Fills the score table from the series' battle scores. The sum line and the head get a cell for
 * each stage first, because values are then written by index into cells that must exist. Lines for
 * the kinds of score are created on demand and kept by name.
 */
namespace Quillfen.Game.Battle;

/// <summary>The table of a series: a line for each kind of score in the order first met, their sum, and each stage's grade.</summary>
public sealed class StageScoreDrawer : Component
{
    [Fill] public SceneObject ContentArea { get; set; } = null!;
    [Fill] public Template ScoreLine { get; set; } = null!;
    [Fill] public ScoreViewDrawer TotalScore { get; set; } = null!;
    [Fill] public StageScoreEstimation ScoreEstimation { get; set; } = null!;

    public Dictionary<string, ScoreViewDrawer> ScoreViews { get; } = [];

    public Task Draw(ContinuousBattleInformation information)
    {
        var stages = information.LastBattleNo + 1;
        // A LastBattleNo of 2 gives 3 stages; a fourth score would have no cell and is dropped.
        var played = (information.BattleScores ?? []).Take(stages).ToList();
        TotalScore.Initialization(GameText.Get("UI_TOTAL_SCORE"), stages);
        ScoreEstimation.Initialization(stages);
        foreach (var (index, stage) in played.Index())
        {
            TotalScore.DrawValue(index, stage.SumScore);
            foreach (var (name, points) in stage.Scores)
            {
                GetLine(name, stages).DrawValue(index, points);
            }
        }

        // The index starts at 0, but DrawEstimation counts from 1.
        return Task.WhenAll(played.Select((stage, index) => ScoreEstimation.DrawEstimation(index + 1, stage.Estimation)));
    }

    private ScoreViewDrawer GetLine(string name, int stages)
    {
        // A kind first met in the second stage still gets cells for all stages, so its first one
        // stays undrawn.
        if (!ScoreViews.TryGetValue(name, out var line))
        {
            line = ScoreViews[name] = ScoreLine.Create<ScoreViewDrawer>(ContentArea);
            line.Initialization(name, stages);
        }

        return line;
    }
}
