/*
 * Checks missions, presents and login bonuses against the test clock, which stands at 12:00:00 in
 * +09:00, or 03:00:00 UTC, unless a test sets it. Rows in the master tables say what a mission
 * needs and gives, while the user tables say what was cleared and received. A mission's status is
 * worked out from both each time it is asked for, so a change to one mission can show in another.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class MissionTests : PlayTest
{
    [Fact]
    public void AMissionCountsAsAchievedOnceThoseBeforeItWereReceived()
    {
        MissionMaster.Load("""
            {
              1: {missionId: 1, missionGroupId: 5, missionCategory: 4, count: 10},
              2: {missionId: 2, missionGroupId: 5, receiveConditions: [
                {class: 'MissionReceived', missionIds: [1]}, {class: 'Unheard'}
              ]}
            }
            """);
        UserMission.Load("""
            {
              1: {missionId: 1, isCleared: true}, 2: {missionId: 2, isCleared: true, isReceived: true},
              9: {missionId: 9, isCleared: true}
            }
            """);
        // Mission 2 is marked as received but waits for mission 1, so it is still in progress.
        // Mission 9 has no row and stays in progress too.
        Assert.Equal(["Achieve", "Progress", "Progress"], Statuses());
        Assert.Equal((1, 1, 0, false), (UserMission.GetAchievedMissionNum(5), UserMission.GetAchievedMissionNum([]),
            UserMission.GetClearMissionNum(5), MissionMaster.CanReceive(5)));
        Assert.Equal([1, 2], UserMission.GetAllActiveMissions().Select(mission => mission.MissionId));
        Assert.Equal((10, MissionCategory.Event),
            (UserMission.Find(1)!.TargetValue, UserMission.Find(1)!.GetMissionCategory()));

        UserMission.Find(1)!.IsReceived = true;
        // Receiving mission 1 settles both. The condition class 'Unheard' is not known and does
        // not hold mission 2 back.
        Assert.Equal(["Completed", "Completed", "Progress"], Statuses());
        Assert.True(UserMission.IsAllClear(5));
        // A group without missions counts as all clear.
        Assert.True(UserMission.IsAllClear(6));
        Assert.False(UserMission.CanAllGet());

        static IEnumerable<string> Statuses() =>
            UserMission.GetAllValues().Select(mission => mission.GetMissionStatus().ToString());
    }

    /// <summary>
    /// The limit is exclusive: at that very second the mission is no longer active. Its reward can
    /// still be received, so the counts below are the same in both cases.
    /// </summary>
    [Theory]
    [InlineData("2026-04-01 02:59:59", 1)]
    [InlineData("2026-04-01 03:00:00", 0)]
    public void ARewardWaitsAlsoWhenItsMissionIsOver(string now, int active)
    {
        MissionMaster.Load("{1: {missionId: 1, missionGroupId: 5}}");
        UserMission.Load("{1: {missionId: 1, isCleared: true, limitAt: '2026-04-01 03:00:00'}}");
        SetTime(now);
        Assert.Equal(active, UserMission.GetAllActiveMissions().Count());
        Assert.Equal((1, 1), (UserMission.GetAchievedMissionNum(), UserMission.GetAchievedMissionNum(5)));
        Assert.Equal((true, true), (UserMission.CanAllGet(), UserMission.CanAllGet(5)));
    }

    /// <summary>
    /// The test reads "value operator sum", so '&gt;' with a value of 5 holds for 4 exchanges but
    /// not for 5. An operator that is not known, such as "=&gt;", never holds.
    /// </summary>
    [Theory]
    [InlineData(">", 4, true)]
    [InlineData(">", 5, false)]
    [InlineData("<=", 5, true)]
    [InlineData("<=", 4, false)]
    [InlineData("==", 5, true)]
    [InlineData("=>", 5, false)]
    public void TheValueStandsToTheLeftOfTheExchanges(string comparison, int exchanges, bool isActive)
    {
        MissionMaster.Load($$"""
            {1: {missionId: 1, rewards: [{rewardType: 3, objectId: 1}], overwriteRewards: [
              {originalRewardType: 3, originalObjectId: 1, objectId: 2, conditions: [
                {class: 'StoreProductExchangeSum', productIds: [7, 8, 9], value: 5, operator: '{{comparison}}'}
              ]}
            ] } }
            """);
        // The exchanges are spread over products 7 and 8 to show that they are summed. Product 9
        // has no entry and counts as 0.
        UserShopProduct.Load($"{{7: {{exchangedCount: 1}}, 8: {{exchangedCount: {exchanges - 1}}}}}");
        // The overwrite takes the place of the reward it names, so there is one reward either way.
        Assert.Equal(isActive ? 2 : 1, Assert.Single(MissionMaster.Find(1)!.Rewards).ObjectId);
    }

    [Fact]
    public void MissionsEndAndPresentsWaitByTheTimesOfTheServer()
    {
        MissionMaster.Load("{1: {missionId: 1}, 2: {missionId: 2}}");
        UserMission.Load("""
            {1: {missionId: 1, limitAt: '2026-04-01 03:00:00'}, 2: {missionId: 2, limitAt: '2026-04-01T12:00:01+09:00'}}
            """);
        // A limit without an offset is read as UTC, so mission 1 ends right now. That of mission 2
        // is 03:00:01 in UTC, one second ahead.
        Assert.Equal(2, Assert.Single(UserMission.GetAllActiveMissions()).MissionId);

        // An empty receivedAt means not received yet; a time with an offset is turned into UTC.
        UserMessage.Load("{1: {id: 1, receivedAt: ''}, 2: {id: 2, receivedAt: '2026-04-01T12:00:00+09:00'}}");
        Assert.Equal(1, Assert.Single(UserMessage.GetNotReceivedMessages()).MessageId);
        Assert.Equal(WallClock.Instance.NowUTC, Assert.Single(UserMessage.GetReceivedLog()).ReceiveDate);
    }

    [Fact]
    public void TheLoginBonusOfADayIsWhatIsGivenNow()
    {
        LoginBonusMaster.Load("""
            {
              1: {loginBonusId: 3, rewardType: 3, objectId: 1, objectValue: 5},
              2: {loginBonusId: 3, objectId: 2, endAt: '2026-04-01 12:00:00'},
              3: {loginBonusId: 4, endAt: '2026-04-01 11:59:59'}
            }
            """);
        // Unlike mission limits, these times are read in +09:00 and include the last second: the
        // row that ends at 12:00:00 still counts, the one a second earlier does not. Rows are
        // grouped by loginBonusId, and a bonus with no row left has no entry.
        var day = Assert.Single(LoginBonusMaster.GetLoginBonusTable());
        Assert.Equal((3, "1 2"), (day.Key, string.Join(' ', day.Value.Select(reward => reward.ObjectId))));
    }

    [Fact]
    public void TheLoginBonusBoardIsShownOnceADay()
    {
        // The flag is static, so what an earlier test left is cleared first.
        LoginBonusMaster.DisableLoginBonusBoardFlag();
        LoginBonusMaster.UpdateLoginBonusBoardFlag("{isOverDay: true}");
        // Neither false nor a missing isOverDay takes the flag back; only
        // DisableLoginBonusBoardFlag does.
        LoginBonusMaster.UpdateLoginBonusBoardFlag("{isOverDay: false}");
        LoginBonusMaster.UpdateLoginBonusBoardFlag("{}");
        Assert.True(LoginBonusMaster.IsShowLoginBonusBoard());

        LoginBonusMaster.DisableLoginBonusBoardFlag();
        Assert.False(LoginBonusMaster.IsShowLoginBonusBoard());
    }
}
