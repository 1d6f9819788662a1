namespace Quillfen.Game.Battle;

/// <summary>The head of the score table: each stage's number and grade.</summary>
public sealed class StageScoreEstimation : Component
{
    [Fill] public SceneObject Content { get; set; } = null!;
    [Fill] public Template StageScore { get; set; } = null!;

    public List<StageEstimationView> EstimationViews { get; } = [];

    public void Initialization(int stageNumber)
    {
        for (var stage = 1; stage <= stageNumber; stage++)
        {
            var view = StageScore.Create<StageEstimationView>(Content);
            view.DrawTitle(stage);
            EstimationViews.Add(view);
        }
    }

    /// <param name="nowStage">Counted from 1.</param>
    public Task DrawEstimation(int nowStage, string? address) => EstimationViews[nowStage - 1].DrawScore(address);
}
