/*
 * Checks which chapters ChapterMaster lists for a quest group and when a chapter counts as
 * playable or new. The constructor loads chapters whose ids mostly equal their groupType; the
 * tests add events, quests, logs or score attack rows around them. The lists depend on the test
 * clock, which starts at noon +09:00.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class ChapterMasterTests : PlayTest
{
    public ChapterMasterTests() => ChapterMaster.Load("""
        {
          1: {chapterId: 1, groupType: 1, sortWeight: 1},
          2: {chapterId: 2, groupType: 2, sortWeight: 9},
          7: {chapterId: 7, groupType: 7, sortWeight: 3},
          8: {chapterId: 8, groupType: 8, sortWeight: 5},
          9: {chapterId: 9, groupType: 2, sortWeight: 1, endAt: '2026-04-01 11:00:00'}
        }
        """);

    /// <summary>
    /// Groups 2, 7 and 8 form one list, so asking for any of them gives all three, sorted by
    /// sortWeight 3, 5 and 9. Chapter 9 ended an hour ago and is left out.
    /// </summary>
    [Theory]
    [InlineData(QuestGroupType.EventHighDifficulty, new[] { 7, 8, 2 })]
    [InlineData(QuestGroupType.Main, new[] { 1 })]
    [InlineData(QuestGroupType.Special, new int[0])]
    public void EventChaptersAreListedTogether(QuestGroupType group, int[] chapters) =>
        Assert.Equal(chapters, ChapterMaster.GetGroupChapter(group).Select(chapter => chapter.ChapterId));

    /// <summary>Chapter 7 has already been seen in another event.</summary>
    [Fact]
    public void AnEventsChaptersOpenWithIt()
    {
        EventMaster.Load("""
            {
              1: {eventId: 1, chapterId: 7, endAt: '2026-03-01 12:00:00'},
              2: {eventId: 2, startAt: '2026-04-01 12:00:01', chapterId: 2, lookBackChapterId: 8, eventPortalJson: {questInfos: [{chapterId: 7}]}}
            }
            """);
        // Chapters 2 and 8 belong just to event 2, which starts one second later, so they wait.
        // Chapter 7 is listed because event 1, though over, has had its start.
        Assert.Equal([7], ChapterMaster.GetGroupChapter(QuestGroupType.Event).Select(chapter => chapter.ChapterId));

        SetTime("2026-04-01T03:00:01Z");
        Assert.Equal([7, 8, 2], ChapterMaster.GetGroupChapter(QuestGroupType.Event).Select(chapter => chapter.ChapterId));
    }

    /// <summary>
    /// The condition fails for both quests, but isBannerDisplay keeps the second one visible, so
    /// chapter 8 stays. Chapter 7 has no quest at all and drops out as well.
    /// </summary>
    [Fact]
    public void AChapterWithoutAQuestToShowIsNotPlayable()
    {
        QuestMaster.Load("""
            {
              1: {questId: 1, chapterId: 2, conditions: [{class: 'QuestClear', questId: 5}]},
              2: {questId: 2, chapterId: 8, conditions: [{class: 'QuestClear', questId: 5, isBannerDisplay: true}]}
            }
            """);
        var playable = ChapterMaster.GetPlayableGroupChapter(QuestGroupType.Event);
        Assert.Equal([8], playable.Select(chapter => chapter.ChapterId));
    }

    /// <summary>
    /// Which quest types count depends on the chapter's group: EventFree is announced in group 7
    /// but not in 2, and EventMain in 2 but not in 8. The main chapter announces nothing here.
    /// </summary>
    [Theory]
    [InlineData(1, QuestType.Main, false)]
    [InlineData(2, QuestType.EventMain, true)]
    [InlineData(2, QuestType.EventFree, false)]
    [InlineData(2, QuestType.EventSpecial, true)]
    [InlineData(7, QuestType.EventFree, true)]
    [InlineData(8, QuestType.EventScoreAttack, true)]
    [InlineData(8, QuestType.EventMain, false)]
    public void NewEventQuestsAreAnnouncedUntilTheyAreStarted(int chapterId, QuestType type, bool isAnnounced)
    {
        QuestMaster.Load($"{{3: {{questId: 3, chapterId: {chapterId}, questKind: {(int)type}}}}}");
        var chapter = ChapterMaster.Find(chapterId)!;
        Assert.Equal(isAnnounced, chapter.HasNewQuestForNotice());

        // A log row without a clear time is enough to end the notice.
        UserQuestLog.Load("{3: {questId: 3}}");
        Assert.False(chapter.HasNewQuestForNotice());
    }

    [Fact]
    public void TheRegularScoreAttackListsWhatRunsNow()
    {
        // The first chapter ended one second ago, while chapter 8 has no end. The next chapter 99
        // has no row in ChapterMaster and is dropped, and a group may have null for both.
        RegularScoreAttackMaster.Reload(JToken.Parse("""
            [
              {scoreAttackGroupId: 1, now: {chapterId: 7, endAt: '2026-04-01 11:59:59'}, next: {chapterId: 1}},
              {scoreAttackGroupId: 2, now: {chapterId: 8}, next: {chapterId: 99}},
              {scoreAttackGroupId: 3, now: null, next: null}
            ]
            """));
        var playable = ChapterMaster.GetPlayableGroupChapter(QuestGroupType.RegularScoreAttack);
        Assert.Equal([8], playable.Select(chapter => chapter.ChapterId));
        Assert.Equal([1], RegularScoreAttackMaster.GetNextChapters().Select(next => next.ChapterId));
    }
}
