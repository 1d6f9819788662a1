namespace Quillfen.Game.Battle;

/// <summary>One cell of the score table.</summary>
public sealed class ScoreView : Component
{
    [Fill] public Text Score { get; set; } = null!;

    public void DrawScore(int score) => Score.SetNumber(score);
}
