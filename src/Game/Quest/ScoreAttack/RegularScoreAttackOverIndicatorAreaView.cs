namespace Quillfen.Game.Questselect;

/// <summary>The strip above a regular score attack, which ends with its round in the schedule rather than with its chapter.</summary>
public sealed class RegularScoreAttackOverIndicatorAreaView : QuestSelectOverIndicatorAreaView
{
    protected override DateTimeOffset? GetEndAt(ChapterMaster chapter) =>
        RegularScoreAttackMaster.GetNowActiveChapters().Find(entity => entity.ChapterId == chapter.ChapterId)?.EndAt;
}
