namespace Quillfen.Game.Battle;

/// <summary>The score of a whole series. It is hidden until it is drawn.</summary>
public sealed class TotalScoreView : Component
{
    [Fill] public Text TotalScore { get; set; } = null!;
    [Fill] public Image EstimationImage { get; set; } = null!;
    [Fill] public SceneObject NewRecord { get; set; } = null!;

    public Task Draw(TotalScore total)
    {
        Object.ActiveSelf = true;
        NewRecord.ActiveSelf = total.IsNewRecord;
        TotalScore.SetNumber(total.Score);
        return string.IsNullOrEmpty(total.Estimation) ? Task.CompletedTask : UniUtility.SetFigure(EstimationImage, total.Estimation, this);
    }
}
