/*
 * Plays the office room by taps and checks who stands in it, who holds the present, and what
 * collecting, the board and the menu do. A test begins with Enter, or with GoHome when the room's
 * data must be changed before "OfficeButton" is tapped. Figures and Characters are searched anew
 * at each reading and run from front to back, so an index names a place in the room and not a
 * certain hero. Server refuses or records requests, which lets a test compare the screen with what
 * was sent.
 */
using System.Numerics;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Office.Room;
using Quillfen.Game.Office.Spine;
using Xunit;

namespace Quillfen.Tests;

public sealed class OfficeRoomTests : OfficeScreenTest
{
    /// <summary>
    /// Gives positions in Figures, not card ids: [1] means that the second figure from the front
    /// has its item showing.
    /// </summary>
    private List<int> MarkedFigures => [.. Figures.Index().Where(entry => entry.Item.ItemObject.IsActive).Select(entry => entry.Index)];

    [Fact]
    public void WithoutChosenStaffFourHeroesShareTheQuartersAndAGuestStandsInFront()
    {
        Enter("""{ "office": { "staff": [] } }""");
        var (guest, staff) = (Characters[0], Characters[1..].ConvertAll(character => character.BasePosition));
        Assert.Equal(5, Characters.DistinctBy(character => character.CardId).Count());
        Assert.Equal((true, new Vector2(-1.7f, -2.5f)), (guest.IsGuest, guest.BasePosition));
        // Four different pairs of signs put one hero in each quarter around the origin; the next
        // line keeps them within 2 of it on both axes.
        Assert.Equal(4, staff.DistinctBy(point => (point.X > 0, point.Y > 0)).Count());
        Assert.All(staff, point => Assert.InRange(Math.Max(Math.Abs(point.X), Math.Abs(point.Y)), 0, 2));

        // The draw order belongs to the canvas above each skeleton. The front figure must have the
        // highest, here 4, or those behind would be painted over it.
        var stands = Figures.ConvertAll(figure => figure.SpineTouchModel!.SpineViewModel.SkeletonAnimation.Skeleton.Object.FindAbove<Canvas>()!);
        Assert.Equal([4, 3, 2, 1, 0], stands.Select(stand => stand.Order));
        Assert.Equal(-1.225f, stands[0].Place.Scale.X, 0.001f);
        // The sign of the X scale is the facing: positive for heroes right of the middle, negative
        // for those on the left. The guest at X -1.7 is mirrored too.
        Assert.Equal(staff.Select(point => point.X > 0), stands[1..].Select(stand => stand.Place.Scale.X > 0));
        Assert.Equal(Figures.OrderByDescending(figure => figure.Object.SiblingIndex), Figures);

        Driver.Seconds(0.5);
        Assert.Equal(("お客さん", 0), (Shown<OfficeSpineNameBar>().Type.Value, Shown<OfficeSpineNameBar>().Place.Position.X));
    }

    [Fact]
    public void AnEventsVisitorTakesTheGuestsPlaceUnderItsOwnName()
    {
        GoHome();
        // This has to stand between GoHome, which clears the visitors, and the tap that builds the
        // room. The three of the staff and the visitor make four.
        Room.EventRoomCharacters = [new OfficeEventCharacter { HeroCardId = 1046, OverrideName = "港のひと" }];
        TapAndSettle("OfficeButton");
        Assert.Equal((4, 1046), (Characters.Count, Assert.Single(Characters, character => character.IsGuest).CardId));
        Assert.Equal(("イベント", "港のひと"), (Shown<OfficeSpineNameBar>().Type.Value, Shown<OfficeSpineNameBar>().Name.Value));
    }

    [Fact]
    public void AnEventsVisitorWhoIsOnTheStaffIsNotThereTwice()
    {
        GoHome();
        // The visitor has the card of the first of the staff. Four different cards still appear,
        // so another guest fills the place, under the usual guest label instead of the event's.
        Room.EventRoomCharacters = [new OfficeEventCharacter { HeroCardId = Room.RoomCharacterCardIds[0], OverrideName = "港のひと" }];
        TapAndSettle("OfficeButton");
        Assert.Equal(4, Characters.DistinctBy(character => character.CardId).Count());
        Assert.Equal(GameText.Get("UI_OFFICE_GUEST"), Shown<OfficeSpineNameBar>().Type.Value);
    }

    /// <summary>
    /// Two figures can mean either holder: one hero with a guest leaves the present to index 0, two
    /// heroes without a guest to index 1. With three heroes and a guest it is index 1 again.
    /// </summary>
    [Theory]
    [InlineData("[101, 111, 121]", true, 1)]
    [InlineData("[101]", true, 0)]
    [InlineData("[101, 111]", false, 1)]
    public void ThePresentsHolderDependsOnHowManyHaveCome(string staff, bool showsGuest, int holder)
    {
        GoHome($$"""{ "office": { "staff": {{staff}} } }""");
        UserOffice.Instance.SaveNowGuestSetting(showsGuest ? 1 : 0);
        TapAndSettle("OfficeButton");
        Assert.Equal([holder], MarkedFigures);
        Assert.Equal(showsGuest, Characters.Exists(character => character.IsGuest));
    }

    [Fact]
    public void APresentBecomesReadyIsCollectedAndLeavesEverybodyInPlace()
    {
        Enter("""{ "office": { "hoursAgo": 6.4 } }""");
        // The coins are a copied number, but the timer is the text object itself, so its later
        // reading shows the new time. At 6.4 hours gone about 1:36 is left, which makes a wait of
        // eight hours.
        var (before, coins, timer) = (Characters, UserItem.Find(Coin).Value, Shown<OfficeTimeRewardRemainingTimeDrawer>().RemainingTime);
        Assert.Matches(@"^1:3\d:\d\d$", timer.Value);
        Driver.Tap(Figures[0].SpineTouchButton.Object);
        Assert.Equal("BattleIn", Figures[0].SpineTouchModel!.SpineViewModel.SkeletonAnimation.Skeleton.Current);
        Assert.Empty(MarkedFigures);

        // Two hours are more than the 1:36 left, so the present is ready after the sync. The 1.1
        // seconds then let the shown timer move on.
        PassTime(TimeSpan.FromHours(2));
        Driver.Seconds(1.1);
        Assert.Equal("--", timer.Value);
        Driver.Tap(Figures[1].ItemObject);
        Driver.WaitFor("×1,600");
        Driver.Seconds(1.1);
        Assert.Empty(MarkedFigures);

        TapAndSettle("CloseButton");
        Assert.Equal(before, Characters);
        Assert.Equal((coins + 1600, "20"), (UserItem.Find(Coin).Value, Shown<OfficeEnhancementDrawer>().OfficePt.Value));
        Assert.Single(Server.BodiesOf(Collect));
    }

    /// <summary>
    /// After 40 rewards no further level exists, so the line about the next one must be missing.
    /// </summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(40, false)]
    public void OnlyALevelThatHasANextTellsHowFarThatIs(int rewardsTaken, bool hasNext)
    {
        Enter($$"""{ "office": { "rewardsTaken": {{rewardsTaken}} } }""");
        Assert.Equal(hasNext, Driver.Sees(GameText.Get("UI_OFFICE_NEXT_LEVEL")));
    }

    [Fact]
    public void ACollectionThatIsGivenUpShowsNoReward()
    {
        Enter();
        // The refusal is set before the tap, since it meets the next request to that path. After
        // Cancel the present is still at index 1, ready to be collected again.
        Server.RefuseNext(Collect);
        Driver.Tap(Figures[1].ItemObject);
        TapAndSettle("CancelButton");
        Assert.Empty(Driver.FindAll<OfficeTimeRewardResultWindow>());
        Assert.Equal([1], MarkedFigures);
    }

    [Fact]
    public void PressingTheBoardTellsOnlyTheImprovementsThatWereBought()
    {
        Enter();
        var notes = new List<string?>();
        // Subscribed before the press, or the first message would be missed. The press gives the
        // text and its end a message without detail, hence the null that closes the list.
        using var listening = Messenger.Receive<HintMessage>().Subscribe(message => notes.Add(message.Hint?.Detail));
        Driver.LongPress("Board");
        Assert.Equal(["事務所の経験値　90\n営業に連れていける相棒　1\nこれまでの改築\n・縁側がひろくなった（相棒 +1）", null], notes);
    }

    [Fact]
    public void TheMenuMovesTheMissionsBadgeAndStaysOpenUnderTheOfficesMissions()
    {
        Enter();
        Assert.Equal((true, false), (Driver.Sees("OutsideNews"), Driver.Sees("InsideNews")));
        OpenEntry("MissionButton");
        Driver.WaitFor("事務所のスタッフを4人選ぶ");
        // Closes the missions by message instead of a button. The menu beneath is still open, so
        // the badge is seen inside it until "MenuButton" shuts it.
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        Driver.Settle();
        Assert.Equal((false, true), (Driver.Sees("OutsideNews"), Driver.Sees("InsideNews")));

        TapAndSettle("MenuButton");
        Assert.Equal((true, false), (Driver.Sees("OutsideNews"), Driver.Sees("OfficeMenuBoard")));
        TapAndSettle("BackButton");
        Assert.True(Driver.CanReach(Driver.WaitFor("QuestButton")));
    }
}
