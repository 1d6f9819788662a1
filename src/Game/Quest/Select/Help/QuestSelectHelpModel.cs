/*
 * Chooses the address of a help panel by the chapter's group type. Event groups build it from the
 * tutorial key of their event, and other groups use a fixed name or the chapter's own address.
 */
namespace Quillfen.Game.Questselect;

/// <summary>Finds the help panel of a chapter.</summary>
public static class QuestSelectHelpModel
{
    /// <summary>Empty for a chapter without help.</summary>
    public static string GetAddress(ChapterMaster chapter) => chapter.GroupType switch
    {
        QuestGroupType.RegularScoreAttack => "RegularScoreAttackTutorialWindow",
        QuestGroupType.EventScoreAttack => GetEventAddress(chapter, "ScoreAttackHelpWindow"),
        QuestGroupType.EventHighDifficulty => GetEventAddress(chapter, "HighDifficultyHelpWindow"),
        _ => chapter.HelpPrefabAddress,
    };

    /// <summary>
    /// A key "abc" with the score attack suffix gives "abcScoreAttackHelpWindow". If no such asset
    /// exists, the chapter's own address is used, but without a key the result is empty.
    /// </summary>
    private static string GetEventAddress(ChapterMaster chapter, string suffix)
    {
        var key = GetEventTutorialKey(chapter);
        if (string.IsNullOrEmpty(key))
        {
            return "";
        }

        return AddressableUtility.Exists(key + suffix) ? key + suffix : chapter.HelpPrefabAddress;
    }

    private static string? GetEventTutorialKey(ChapterMaster chapter) =>
        EventMaster.GetEventIdFromChapterId(chapter.ChapterId) is { } id ? EventMaster.Find(id)?.EventPortalInfo?.TutorialKey : null;
}
