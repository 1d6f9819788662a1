/*
 * Checks how EventMaster picks events by time, finds the event behind a chapter and gathers the
 * quest bonuses of events. An event reaches chapters through its own chapterId and through the
 * questInfos of its portal JSON. Rows without startAt or endAt are open on that side, and their
 * times are read as +09:00, so the clock's start at 03:00:00Z is noon for them.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class EventMasterTests : PlayTest
{
    [Fact]
    public void RunningEventsComeLatestFirstAndThoseWithoutAStartLast()
    {
        EventMaster.Load("""
            {
              1: {eventId: 1},
              2: {eventId: 2, startAt: '2026-04-01 10:00:00', endAt: '2026-04-01 12:00:00'},
              3: {eventId: 3, startAt: '2026-04-01 12:00:00'},
              4: {eventId: 4, startAt: '2026-04-01 10:00:00'},
              5: {eventId: 5, endAt: '2026-04-01 11:59:59', canRemember: true},
              6: {eventId: 6, startAt: '2026-04-01 12:00:01', canRemember: true}
            }
            """);
        // Both ends are inclusive: event 2 ends and event 3 starts at this very second. Events 2
        // and 4 share a start and come by id.
        Assert.Equal([3, 2, 4, 1], EventMaster.GetInSessionEvents().Select(row => row.EventId));
        Assert.Equal([5, 6], EventMaster.GetAllEvents(false).Select(row => row.EventId));
        // Event 6 can be remembered too, but it has not started yet.
        Assert.Equal([5], EventMaster.GetCanRememberEvents().Select(row => row.EventId));

        // One second later event 2 is over and event 6 has begun, which puts it first as the
        // latest.
        SetTime("2026-04-01T03:00:01Z");
        Assert.Equal([6, 3, 4, 1], EventMaster.GetInSessionEvents().Select(row => row.EventId));
    }

    /// <summary>Event 3 repeats a chapter of event 2. Only event 3 is still running.</summary>
    [Theory]
    [InlineData(7, 1)]
    [InlineData(8, 3)]
    [InlineData(9, 2)]
    [InlineData(10, null)]
    public void AQuestBelongsToTheEventThatHasItsChapter(int chapterId, int? eventId)
    {
        EventMaster.Load("""
            {
              1: {eventId: 1, chapterId: 7, endAt: '2026-03-01 12:00:00'},
              2: {eventId: 2, chapterId: 8, endAt: '2026-03-01 12:00:00', eventPortalJson: {questInfos: [{chapterId: 9}]}},
              3: {eventId: 3, eventPortalJson: {questInfos: [{chapterId: 8}]}}
            }
            """);
        Assert.Equal(eventId, EventMaster.FindByChapter(chapterId, WallClock.Instance.NowUTC)?.EventId);
    }

    [Fact]
    public void RewardBonusesAreGroupedByItem()
    {
        // The battle bonus and the unknown class must not break the load or enter the groups. The
        // three reward bonuses share objectId 5 and form one group in their JSON order, whatever
        // their type.
        EventMaster.Load("""
            {
              1: {
                eventId: 1,
                eventPortalJson: {questInfos: [{chapterId: 8}]},
                questBonusJsons: [
                  {class: 'HeroQuestRewardBonus', type: 3, objectId: 5, targetStockId: 1, bonusValue: 20},
                  {class: 'HeroQuestBattleBonus'},
                  {class: 'SidekickQuestRewardBonus', type: 3, objectId: 5, targetStockId: 51, bonusValue: 30},
                  {class: 'HeroQuestRewardBonus', type: 1, objectId: 5, targetStockId: 2, bonusValue: 40},
                  {class: 'NobodyKnows'}
                ]
              },
              2: {eventId: 2, eventPortalJson: {questInfos: [{chapterId: 8}]}}
            }
            """);
        var (itemId, bonuses) = Assert.Single(EventMaster.Find(1)!.GetQuestRewardBonusBaseCategorizedByItemId());

        Assert.Equal(5, itemId);
        Assert.Equal([20, 30, 40], bonuses.Select(bonus => bonus.Bonus));
        // The target is a stock, so card 12 fits through stockId 1.
        Assert.True(bonuses[0].IsTarget(CardType.Hero, 12));
        Assert.False(bonuses[0].IsTarget(CardType.Sidekick, 510));
        Assert.Equal(3, EventMaster.GetInSessionQuestBonuses().Count);
        // Both running events have chapter 8, and the lower id is given.
        Assert.Equal(1, EventMaster.GetEventIdFromChapterId(8));
        Assert.Null(EventMaster.GetEventIdFromChapterId(9));
    }
}
