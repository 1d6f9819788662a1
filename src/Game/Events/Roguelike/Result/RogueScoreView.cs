using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>What a run's score is made of: the way walked, the middle boss and the boss.</summary>
public sealed class RogueScoreView : Component
{
    [Fill] public TitleValueScoreObject GenBonus { get; set; } = null!;
    [Fill] public TitleValueScoreObject MiddleBossBonus { get; set; } = null!;
    [Fill] public TitleValueScoreObject BossBonus { get; set; } = null!;

    public RogueResultCalculator Calculator { get; } = new();

    public void DrawScore(RogueSaveData saveData, bool hideScore) => DrawScore(saveData.NowGen, hideScore);

    /// <summary>Without a run under way, the rows are those of a fresh one.</summary>
    public void DrawScore(RoguePlayHistory history, bool hideScore) => DrawScore(history.PlayData?.NowGen ?? 1, hideScore);

    private void DrawScore(int gen, bool hideScore)
    {
        GenBonus.SetText(GameText.Get("UI_ROGUE_SCORE_TITLE_GEN"), gen - 1, Calculator.GetGenBonus(gen));
        MiddleBossBonus.SetText(
            GameText.Get("UI_ROGUE_SCORE_TITLE_MIDDLE_BOSS"), gen >= RogueResultCalculator.MiddleBossReached,
            Calculator.GetMiddleBossScore(gen));
        BossBonus.SetText(GameText.Get("UI_ROGUE_SCORE_TITLE_BOSS"), gen >= RogueResultCalculator.BossReached,
            Calculator.GetBossScore(gen));
        GenBonus.DisplayScore(hideScore);
        MiddleBossBonus.DisplayScore(hideScore);
        BossBonus.DisplayScore(hideScore);
    }
}
