namespace Quillfen.Game.Event.Roguelike;

/// <summary>A total that can also be that of a single run.</summary>
public sealed class RogueTotalScoreView : RogueUserTotalScoreView
{
    public RogueResultCalculator Calculator { get; } = new();

    public void SetScore(RogueSaveData saveData) => Score.SetNumber(Calculator.GetTotalScore(saveData));
}
