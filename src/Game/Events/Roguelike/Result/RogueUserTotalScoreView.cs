namespace Quillfen.Game.Event.Roguelike;

/// <summary>The sum of the scores of all the player's runs.</summary>
public class RogueUserTotalScoreView : Component
{
    [Fill] public Text Score { get; set; } = null!;

    public void SetScore(RoguePlayHistory history) => Score.SetNumber(history.TotalScore);
}
