namespace Quillfen.Game.Questselect;

/// <summary>A badge that stays only if the main story has a quest that is not cleared yet.</summary>
public sealed class MainQuestNewView : Component
{
    public static bool HasNewQuest => ChapterMaster.GetPlayableGroupChapter(QuestGroupType.Main)
        .SelectMany(chapter => chapter.GetPlayableQuests())
        .Any(quest => !UserQuestLog.IsClearedQuest(quest.QuestId));

    protected override void OnStarted() => Object.ActiveSelf = HasNewQuest;
}
