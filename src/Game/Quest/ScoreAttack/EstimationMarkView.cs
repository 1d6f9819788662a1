namespace Quillfen.Game.Questselect;

/// <summary>The mark that a quest's best score has earned.</summary>
public sealed class EstimationMarkView : Component
{
    private const string NotRated = "ui_symbol_estimation_EX";

    [Fill] public Image EstimationImage { get; set; } = null!;

    /// <summary>A score below every threshold shows no mark.</summary>
    public void Draw(QuestMaster quest)
    {
        var address = UserQuestLog.IsClearedQuest(quest.QuestId) && UserQuestLog.Find(quest.QuestId) is { IsScoreReset: false } log
            ? quest.GetScoreAttackEstimationIconAddress(log.MaxScore)
            : NotRated;
        EstimationImage.Object.ActiveSelf = !string.IsNullOrEmpty(address);
        if (!string.IsNullOrEmpty(address))
        {
            ResourceLoader.AsyncSpriteLoad(EstimationImage, address, this);
        }
    }
}
