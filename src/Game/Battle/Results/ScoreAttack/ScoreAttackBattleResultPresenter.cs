using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>The scores that the server has sent, and the button that leads to the next stage or out of the series.</summary>
public sealed class ScoreAttackBattleResultPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ButtonLabel { get; set; } = null!;
    [Fill] public TotalScoreView TotalScoreView { get; set; } = null!;
    [Fill] public StageScoreDrawer StageScoreDrawer { get; set; } = null!;
    [Fill] public string ContinueBattleTextKey { get; set; } = "";
    [Fill] public string EndBattleTextKey { get; set; } = "";

    /// <summary>Tells how many stages are left while there is no total.</summary>
    [Fill] public Text StagesLeft { get; set; } = null!;

    /// <summary>One of these two is shown: the scores, or the offer to report the stage again.</summary>
    [Fill] public SceneObject Answered { get; set; } = null!;
    [Fill] public SceneObject Unanswered { get; set; } = null!;
    [Fill] public Button ReportButton { get; set; } = null!;

    /// <param name="questEvent">Null when the stage's report was given up.</param>
    public Task Initialization(ContinuousBattleQuestEvent? questEvent, bool isWin)
    {
        if (questEvent is not null)
        {
            return Draw(questEvent);
        }

        ShowAnswered(false);
        ReportButton.OnTap(this, () => ReportAgain(isWin));
        return Task.CompletedTask;
    }

    private async Task ReportAgain(bool isWin)
    {
        if (await ScoreAttackEnding.Report(isWin).EndWith(this) is { } questEvent)
        {
            await Draw(questEvent);
        }
    }

    private Task Draw(ContinuousBattleQuestEvent questEvent)
    {
        ShowAnswered(true);
        var information = questEvent.ContinuousBattleInfo ?? new ContinuousBattleInformation();
        var isOver = questEvent.BattleEvent is null;
        ButtonLabel.Key = isOver ? EndBattleTextKey : ContinueBattleTextKey;
        Button.OnTap(this, isOver ? BattleResultPresenterBase.EndBattleEvent : () => ContinueBattle(questEvent));
        StagesLeft.Value = isOver ? "" : GameText.Get("UI_SCORE_STAGES_LEFT", information.LastBattleNo - information.NowBattleNo + 1);
        var total = isOver && information.TotalScore is { } score ? TotalScoreView.Draw(score) : Task.CompletedTask;
        return Task.WhenAll(total, StageScoreDrawer.Draw(information)).IgnoreMissing();
    }

    private void ShowAnswered(bool isAnswered) => (Answered.ActiveSelf, Unanswered.ActiveSelf) = (isAnswered, !isAnswered);

    private static void ContinueBattle(ContinuousBattleQuestEvent questEvent)
    {
        LoadingOverlay.RaiseForScene();
        QuestManager.Instance.ExecQuestEvent(questEvent);
    }
}
