/*
 * Tests the friend window with its list, request and search tabs, and the panel that offers a
 * friend request after a quest. OpenFromHome and SearchFor lead to a tab, and Confirm waits for an
 * outcome message and closes it. Held and refused server answers create the moments in between: a
 * second tap during a request, or a list that could not be refreshed. The seeded player has four
 * friends and two open requests, which is where the expected counts come from.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Friend;
using Quillfen.Game.Quest;
using Xunit;

namespace Quillfen.Tests;

public sealed class FriendWindowTests : PlayerTest
{
    /// <summary>
    /// Declining a request goes through the cancel path.
    /// </summary>
    private const string List = "/api/friend/get", Search = "/api/friend/search", Cancel = "/api/friend/request/cancel";
    private const string Friend = "みかん箱", Asking = "がおー";
    private const int Stranger = 900005, FullNeighbour = 900009, AskingId = 900008;

    [Theory]
    [InlineData("AcceptButton", "/api/friend/request/accept", "UI_APPROVED_FRIEND_REQUEST", "5/100")]
    [InlineData("DeclineButton", Cancel, "UI_FRIEND_REQUEST_HAS_BEEN_TURND_DOWN", "4/100")]
    public void ARequestIsAnsweredOnceAndLeavesItsTab(string button, string path, string outcome, string count)
    {
        OpenFromHome("FriendRequestButton");
        var held = Server.HoldNext(path);
        var tapped = Driver.WaitFor(button, Driver.RowOf<FriendRequestBanner>(Asking));
        Driver.Tap(tapped);
        WaitFor(held);
        // The click is given to the button itself while the answer is held back, bypassing touch
        // input, so it tests that a second press sends nothing.
        tapped.Get<Button>()!.Click();
        held.Release();
        Confirm(outcome);
        Assert.Single(Server.BodiesOf(path));
        Assert.True(Driver.Sees(count));
        Assert.False(Driver.Sees(Asking));
        // Two requests were open, so one row must remain.
        Assert.Single(Driver.FindAll<FriendRequestBanner>());
    }

    [Fact]
    public void ARequestCannotBeDeclinedWhileItIsBeingAccepted()
    {
        OpenFromHome("FriendRequestButton");
        var row = Driver.RowOf<FriendRequestBanner>(Asking);
        var held = Server.HoldNext("/api/friend/request/accept");
        Driver.Tap("AcceptButton", row);
        WaitFor(held);
        // Touches the place on the screen as a finger would, so anything that blocks input during
        // the request takes effect.
        Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("DeclineButton", row)));
        held.Release();
        Driver.Settle();
        Assert.Empty(Server.BodiesOf(Cancel));
    }

    [Fact]
    public void AFriendIsRemovedAfterAQuestion()
    {
        OpenFromHome();
        Driver.Tap("ReleaseButton", Driver.RowOf<FriendBanner>(Friend));
        Driver.Settle();
        Assert.Contains(Friend, Shown<FriendReleaseWindow>().Question.ShownText);
        Tap("OKButton");
        Confirm("UI_FRIEND_REGISTRATION_HAS_BEEN_CANCELED");
        Assert.True(Driver.Sees("3/100"));
        Assert.False(Driver.Sees(Friend));
        AssertFriendWindowIsOnTop();
    }

    /// <summary>
    /// The first id mixes full-width and ordinary digits and must still find player 900005. The
    /// second player's list is full, so the count stays at 4.
    /// </summary>
    [Theory]
    [InlineData("９０００05", "UI_APPLIED_FOR_FRIEND_REGISTRATION", "5/100")]
    [InlineData("900009", "UI_DISTINATION_FRIEND_LIST_IS_FULL", "4/100")]
    public void TheResultOfASentRequestClosesTheOfferToo(string playerId, string outcome, string count)
    {
        SearchFor(playerId);
        Tap("SendButton");
        Confirm(outcome);
        Assert.True(Driver.Sees(count) && Driver.Sees("MyPlayerId"));
        AssertFriendWindowIsOnTop();
    }

    [Fact]
    public void AFriendWhoIsSearchedForIsNotAskedAgain()
    {
        SearchFor("９００００１"); // As a Japanese keyboard writes the friend's id.
        Assert.True(Driver.Sees(GameText.Get("UI_FRIEND_FOUND_ALREADY")));
        Assert.False(Shown<FriendSendRequestWindow>().SendButton.Interactable);
    }

    [Fact]
    public void WordsFindNobodyAndOnesOwnIdIsNotOffered()
    {
        SearchFor("abc");
        Confirm("UI_NO_SUCH_USER_WAS_FOUND");
        var search = Driver.FindAll<FriendSearchPresenter>().Single();
        Tap("CopyButton");
        Assert.True(Driver.Sees("コピーずみ"));
        // The field is emptied so that the pasted id stands alone. Search stays disabled for the
        // player's own id, and one more digit makes it a different id and enables it.
        search.PlayerIdArea.Text = "";
        Tap("PlayerIdArea");
        Driver.Type(Device.ReadClipboard());
        Assert.Equal(search.MyPlayerId.Value, search.PlayerIdArea.Text);
        Assert.False(search.SearchButton.Interactable);
        Driver.Type("1");
        Assert.True(search.SearchButton.Interactable);
    }

    [Fact]
    public void ASearchThatIsGivenUpSaysNothing()
    {
        // The server must be running before a refusal can be queued, and SearchFor would start it
        // too late.
        EnsureStarted();
        Server.RefuseNext(Search);
        SearchFor($"{Stranger}");
        Tap("CancelButton");
        Driver.Settle();
        AssertFriendWindowIsOnTop();
    }

    [Fact]
    public void ARefreshThatIsGivenUpKeepsTheLastList()
    {
        OpenFromHome();
        Driver.Tap("ReleaseButton", Driver.RowOf<FriendBanner>(Friend));
        // Queued after the first list has loaded, so it hits the refresh. The first cancel closes
        // the question and sets off that refresh, and the second gives the failed request up.
        Server.RefuseNext(List);
        Tap("CancelButton");
        Driver.Settle();
        Tap("CancelButton");
        Driver.Settle();
        Assert.True(Driver.Sees("4/100") && Driver.Sees(Friend));
    }

    /// <summary>Declining, as the server knows it, would end the new friendship.</summary>
    [Theory]
    [InlineData("AcceptButton")]
    [InlineData("DeclineButton")]
    public void ARequestThatWasAcceptedCannotBeAnsweredAgainFromAnOldList(string button)
    {
        OpenFromHome("FriendRequestButton");
        TapAndSettle("AcceptButton", Driver.RowOf<FriendRequestBanner>(Asking));
        // The refused refresh leaves the accepted request in the list. Tapping either button on
        // that old row must remove it and keep the new friend, so the count stays at 5.
        Server.RefuseNext(List);
        Tap("OKButton");
        GiveUpRequest();
        TapAndSettle(button, Driver.RowOf<FriendRequestBanner>(Asking));

        Assert.False(Driver.Sees(Asking));
        Assert.True(Driver.Sees("5/100"));
        AssertFriendWindowIsOnTop();
    }

    [Fact]
    public void ALongPressAmongAFriendsSupportsOpensOneDetailWindow()
    {
        OpenFromHome();
        Driver.Tap("SupportButton", Driver.RowOf<FriendBanner>(Friend));
        Driver.Settle();
        var icon = Driver.FindAll<FriendSupportCharacterBanner>().First(banner => banner.HeroIcon.IsActive).HeroIcon;
        Assert.Equal(6, icon.Stars.Count);
        Driver.LongPress(icon.Object);
        Driver.Settle();
        // A long press that opened its window twice would make the stack five deep. Closing two of
        // the four windows brings the friend list back.
        Assert.Equal(4, Stage.WindowsOf(HomeScene).WindowStack.Count);

        WindowMessage.CreateDestroyWindowMessage(HomeScene, 2).Publish();
        Driver.Settle();
        Assert.True(Driver.Sees(Friend) && Driver.Sees("QuestButton"));
    }

    [Fact]
    public void ThePanelAfterAQuestTellsOfAFullListAndClosesNoWindow()
    {
        OpenFromHome();
        var panel = QuestManager.Instance.FriendRequestWindow!;
        var neighbour = Run(() => FriendAPIConnector.SearchUser(FullNeighbour))!;
        // The panel is switched on by hand in place of a finished quest. It is not part of the
        // window stack, so closing it must leave the friend window on top.
        panel.Object.ActiveSelf = true;
        panel.SetSupport(neighbour);
        Tap("SendButton");
        Driver.WaitFor(GameText.Get("UI_DISTINATION_FRIEND_LIST_IS_FULL"));
        Tap("OutcomeButton");
        Driver.Settle();
        Assert.False(panel.IsActive);
        AssertFriendWindowIsOnTop();
    }

    /// <summary>A player who had asked before is a friend by then, and declining would end the friendship.</summary>
    [Fact]
    public void ARequestFromThePanelAfterAQuestIsKnownToTheHomeAndTheFriendWindow()
    {
        StartHome();
        var panel = QuestManager.Instance.FriendRequestWindow!;
        var asking = Run(() => FriendAPIConnector.SearchUser(AskingId))!;
        panel.Object.ActiveSelf = true;
        panel.SetSupport(asking);
        Open(HomeScene, []);
        Tap("SendButton");
        Driver.WaitFor(GameText.Get("UI_APPLIED_FOR_FRIEND_REGISTRATION"));
        TapAndSettle("OutcomeButton");
        // One of the two requests came from this player. Asking in return makes a friendship at
        // once, so the badge falls to 1 and the friend count rises to 5.
        Assert.Equal("1", Shown<FriendRequestChecker>().CheckerValueText.Value);

        TapInTurn("FriendButton", "FriendRequestButton");
        Assert.True(Driver.Sees("5/100"));
        Assert.Single(Driver.FindAll<FriendRequestBanner>());
        Assert.False(Driver.Sees(Asking));
    }

    [Fact]
    public void TheHomesBadgeCountsRequestsUpTo99()
    {
        StartHome();
        var badge = Driver.FindAll<FriendRequestChecker>().Single();
        Assert.Equal("2", badge.CheckerValueText.Value);
        // 99 is the last number written out, and from 100 on the badge shows 99+.
        foreach (var (count, shown) in new[] { (99, "99"), (100, "99+") })
        {
            badge.Draw(count);
            Assert.True(Driver.Sees(shown, badge.Object));
        }
    }

    private void OpenFromHome(string tab = "FriendListButton")
    {
        StartHome();
        Tap("FriendButton");
        Driver.Settle();
        Tap(tab);
        Driver.Settle();
    }

    private void SearchFor(string text)
    {
        OpenFromHome("FriendSearchButton");
        Tap("PlayerIdArea");
        Driver.Type(text);
        Tap("SearchButton");
        Driver.Settle();
    }

    private void Confirm(string outcomeKey)
    {
        // Waiting for the text first makes sure that the OK button tapped is the one of the
        // outcome and not of a window beneath it.
        Driver.WaitFor(GameText.Get(outcomeKey));
        Driver.Settle();
        Tap("OKButton");
        Driver.Settle();
    }

    private void AssertFriendWindowIsOnTop() => Assert.NotNull(Stage.WindowsOf(HomeScene).Top!.Get<FriendWindow>());
}
