/*
 * Gives the quest tests their ways into the quest scene and their view of the list on screen. The
 * lists and banners are looked up at each call, so they follow a redrawn screen.
 */
using Quillfen.Game.Questselect;

namespace Quillfen.Tests;

/// <summary>The quest scene, used by taps.</summary>
public abstract class QuestSelectTest : PlayerTest
{
    protected const string QuestScene = nameof(SceneCategory.Add_Questselect);
    protected const string StartPath = "/api/quest/start";

    protected IEnumerable<int> ListedQuests => Shown<QuestSelector>().Quests.Select(quest => quest.QuestId);

    /// <summary>
    /// Taken from the first quest listed, 204003 giving 204, so it throws while the list is empty.
    /// </summary>
    protected int ShownChapter => ListedQuests.First() / 1000;

    protected void OpenScene() => Open(QuestScene, []);

    protected void OpenChapter(int chapterId)
    {
        OpenScene();
        Open(() => WindowMessage.CreateQuestSelectWindow(QuestScene, ChapterMaster.Find(chapterId)!, fromPortal: false));
    }

    protected QuestBannerView BannerOf(int questId) =>
        Driver.FindAll<QuestBannerButton>().Single(row => row.QuestId == questId).Object.Get<QuestBannerView>()!;

    protected void TapQuest(int questId) => TapAndSettle("Button", BannerOf(questId).Object);

    /// <summary>
    /// Returns at once if an earlier start was already recorded.
    /// </summary>
    protected void WaitForStart() => Driver.WaitUntil(() => Server.BodiesOf(StartPath).Count > 0, "the start request");
}
