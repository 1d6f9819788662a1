/*
 * Covers the player's own data: stamina, rank, profile, home character and login news. Stamina is
 * not stored as a number but worked out from repairAt, the moment it will be full, together with
 * overValue and the maximum of the player's rank. The Create methods take a flag that is true at
 * login, where a new instance replaces the old one, and false for an update in place. The test
 * clock starts at 03:00:00 UTC on the day used in the rows and moves on with Pass.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class PlayerTests : PlayTest
{
    /// <summary>
    /// The ranks are out of order on purpose of the lookup: it must go by experience, not by the
    /// position of a row.
    /// </summary>
    public PlayerTests() => UserRankMaster.Load("""
        {
          3: {userRank: 3, totalExp: 250, nextExp: 0, maxStamina: 140},
          1: {userRank: 1, totalExp: 0, nextExp: 100, maxStamina: 100},
          2: {userRank: 2, totalExp: 100, nextExp: 150, maxStamina: 120}
        }
        """);

    /// <summary>
    /// Each begun 480 seconds before repairAt count as one missing point. 481 seconds are left in
    /// the fourth row, so 2 points are missing and the next comes in 1 second. An unreadable time
    /// means full. A negative overValue is ignored, but a positive one is added to the full 100
    /// whatever repairAt says.
    /// </summary>
    [Theory]
    [InlineData("repairAt: '2026-04-01 03:00:00'", 100, 480)]
    [InlineData("repairAt: '2026-04-01T12:00:00.5+09:00'", 99, 0.5)]
    [InlineData("repairAt: '2026-04-01 03:08:00'", 99, 480)]
    [InlineData("repairAt: '2026-04-01 03:08:01'", 98, 1)]
    [InlineData("repairAt: 'soon'", 100, 480)]
    [InlineData("repairAt: '', overValue: -3", 100, 480)]
    [InlineData("repairAt: '2026-04-01 03:08:01', overValue: 5", 105, 480)]
    public void APointOfStaminaComesBackEvery480Seconds(string stamina, int now, double secondsToNext)
    {
        UserStamina.CreateUserStamina(DataJson.ReadObject($"{{{stamina}}}"), true);
        Assert.Equal(now, UserStamina.Instance!.NowStamina);
        Assert.Equal(secondsToNext, UserStamina.Instance.GetTimeFor(1).TotalSeconds);
    }

    [Fact]
    public void TheCounterTellsEachChangeAndEndsWithTheNextLogin()
    {
        List<int> old = [], current = [];
        UserStamina.CreateUserStamina(DataJson.ReadObject("{repairAt: '2026-04-01 03:00:02'}"), true);
        UserStamina.Instance!.NowStaminaSubject.Subscribe(old.Add);
        Pass(2.5);
        // Subscribing does not send the present 99; the first value comes when the last point is
        // back after 2 seconds.
        Assert.Equal([100], old);

        UserStamina.CreateUserStamina(DataJson.ReadObject("{overValue: 3}"), false);
        Assert.Equal([100, 103], old);

        var replaced = UserStamina.Instance;
        // It is now 03:00:02.5, so 481.5 seconds are left and the new counter stands at 98. It
        // reaches 99 within the 3 seconds passed below.
        UserStamina.CreateUserStamina(DataJson.ReadObject("{repairAt: '2026-04-01 03:08:04'}"), true);
        UserStamina.Instance!.NowStaminaSubject.Subscribe(current.Add);
        // The replaced instance must stay silent, even when its value changes.
        replaced.OverValue = 0;
        Pass(3);
        Assert.Equal([100, 103], old);
        Assert.Equal([99], current);
    }

    /// <summary>
    /// What is missing is totalExp + nextExp of the rank minus the experience. The last rank has
    /// nextExp 0, so 300 gives 250 - 300 = -50.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 100)]
    [InlineData(99, 1, 1)]
    [InlineData(100, 2, 150)]
    [InlineData(300, 3, -50)]
    public void ExperienceGivesTheRankAndWhatIsMissing(int totalExp, int rank, int missing)
    {
        var condition = UserRankMaster.CalculateLevelCondition(totalExp);
        Assert.Equal((rank, missing), (condition.ReachLevel, condition.NextExp));
    }

    /// <summary>
    /// Starting from 50 experience and 99 stamina, a gain of 60 reaches rank 2 and gives 99 + 120 =
    /// 219. A gain of 900 passes two ranks and adds both: 99 + 120 + 140 = 359.
    /// </summary>
    [Theory]
    [InlineData(40, 99, 100)]
    [InlineData(60, 219, 120)]
    [InlineData(900, 359, 140)]
    public void EveryRankGainedAddsItsWholeStamina(int gainedExp, int stamina, int maximum)
    {
        UserProfile.Instance!.UserTotalExp = 50;
        UserStamina.CreateUserStamina(DataJson.ReadObject("{repairAt: '2026-04-01 03:08:00'}"), true);
        Assert.Equal((stamina, maximum), UserStamina.Instance!.CalculationNowStamina(gainedExp));
    }

    [Fact]
    public void AProfileIsUpdatedInPlaceUntilTheNextLogin()
    {
        var profile = UserProfile.Instance!;
        UserProfile.CreateUserProfile(DataJson.ReadObject("""
            {playerName: 'Mina', bodyTypeId: 4, voiceTypeId: 2, tutorialFlags: {statuses: {'4': true}}}
            """), false);

        Assert.Same(profile, UserProfile.Instance);
        // The update names no playerId, so 42 from the base class has to survive it.
        Assert.Equal((42, "Mina", 1), (profile.PlayerId, profile.UserName, profile.ActiveTeamId));
        Assert.Equal(("player4", "player2"), (profile.GetBodyResourceName(), profile.GetVoiceResourceName()));
        Assert.True(profile.TutorialFlags.HasFlag(Game.Tutorial.TutorialType.Gacha));
        Assert.Equal("""{"playerName":"Mina","bodyTypeId":4,"voiceTypeId":2,"genderId":0}""",
            profile.GetParameters().ToString(Formatting.None));

        UserProfile.CreateUserProfile(DataJson.ReadObject("{playerId: 43}"), true);
        Assert.Equal((43, ""), (UserProfile.Instance!.PlayerId, UserProfile.Instance.UserName));
    }

    /// <summary>
    /// cardType 1 looks among heroes and 2 among sidekicks, and the stock must lead to an owned
    /// card. Stock 4 exists but is not owned, so it gives null.
    /// </summary>
    [Theory]
    [InlineData("{cardType: 1, stockId: 2}", 20)]
    [InlineData("{cardType: 2, stockId: 56}", 560)]
    [InlineData("{cardType: 1, stockId: 4}", null)]
    [InlineData("{cardType: 3, stockId: 2}", null)]
    [InlineData("{}", null)]
    public void TheHomeCharacterIsACardThatThePlayerOwns(string json, int? cardId)
    {
        UserHomeCharacter.Reload(json, false);
        Assert.Equal(cardId, UserHomeCharacter.Instance.GetDisplayInfo()?.Card.CardId);
    }

    [Fact]
    public void TheLoginNewsAreHandedOutOnce()
    {
        UserInformationPopup.UpdatePopupURL("{popupInformation: 'http://news'}");
        UserInformationPopup.UpdatePopupURL("{popupInformation: ''}");
        // Reading PopupURL also clears it, so this line must come before the check of IsSetURL.
        // The second update above did not wipe the first address.
        Assert.Equal("http://news", UserInformationPopup.PopupURL);
        Assert.False(UserInformationPopup.IsSetURL);
    }
}
