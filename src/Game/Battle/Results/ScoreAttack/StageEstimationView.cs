namespace Quillfen.Game.Battle;

/// <summary>A stage's number and, once it is played, its grade.</summary>
public sealed class StageEstimationView : Component
{
    [Fill] public Image EstimationImage { get; set; } = null!;
    [Fill] public Text StageText { get; set; } = null!;
    [Fill] public string TextKey { get; set; } = "";

    public void DrawTitle(int stageNum) => StageText.Value = GameText.Get(TextKey, stageNum);

    /// <param name="address">Empty for a quest without grades.</param>
    public Task DrawScore(string? address)
    {
        EstimationImage.Object.ActiveSelf = !string.IsNullOrEmpty(address);
        return string.IsNullOrEmpty(address) ? Task.CompletedTask : UniUtility.SetFigure(EstimationImage, address, this);
    }
}
