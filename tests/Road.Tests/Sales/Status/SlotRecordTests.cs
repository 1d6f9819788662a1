/*
 * Lets the client's and the server's view of a slot drift apart and checks that the screen comes
 * round to the server's. Either the answer to a request is lost after the server has acted on it,
 * or a hero's card is replaced while its team is assigned to a job.
 */
using Quillfen.Game.Powerup;
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The slots follow the server's records when those change behind the screen's back.</summary>
public sealed class SlotRecordTests : SlotTest
{
    private const string Receive = "/api/sales/end";

    [Fact]
    public void ACancellationWhoseAnswerWasLostShowsOnTheSlots()
    {
        OpenSlots();
        TapAndSettle("CloseButton");
        TapAndLoseAnswer("OKButton", "/api/sales/cancel");
        Assert.Equal((2, false), (EmptySlots, Driver.Sees(Running)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJobWhoseResultWasLostIsReceivedOnceAndShownWhenItIsAskedForAgain(bool byAnotherDevice)
    {
        OpenSlots();
        var before = Items();
        TapAndLoseAnswer("AchieveButton", Receive);
        if (byAnotherDevice)
        {
            // The server then refuses, and the refusal brings the records.
            UnansweredRequests.Forget();
            TapInTurn("AchieveButton", "CancelButton");
        }
        else
        {
            TapAndSettle("AchieveButton");
            TapAndSettle("CloseButton", Shown<SalesResultPopup>().Object);
        }

        // On both paths slot 1 joins the third slot as empty, and its job is ready to be
        // restarted.
        Assert.Equal((2, false, true), (EmptySlots, Driver.Sees(Finished), Slots.AllRetryButton.Interactable));
        var after = Items();
        // The login reads the items afresh from the server. Equal lists before and after it show
        // that the client neither missed the reward nor added it twice.
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.NotEqual(before, after);
        Assert.Equal(Items(), after);

        static List<(int, int)> Items() =>
            [.. UserItem.GetAllValues().Where(item => item.Value > 0).Select(item => (item.ItemId, item.Value)).Order()];
    }

    [Fact]
    public void AHeroWhoIsRankedUpOnAJobReturnsWithTheNewCardAndCanGoAgain()
    {
        Start();
        var hero = Run(() => UpgradeAPIConnector.ExecuteRankUp(UserHeroCard.Find(1033)!));
        OpenSlots();
        // The rank-up turned card 1033 into 1034, and the team already assigned to slot 1 has to
        // follow.
        Assert.Equal([1034, 1093], UserSales.FindByAllocationId(1)!.NowHeroes.Select(member => member.CardId));

        TapAndSettle("AchieveButton");
        TapAndSettle("CloseButton", Shown<SalesResultPopup>().Object);
        Assert.True(UserHeroCard.Find(1034)!.TotalExp > hero.TotalExp);

        TapInTurn("AllRetryButton", "OKButton");
        Assert.Equal([1034, 1093], UserSales.FindByAllocationId(1)!.NowHeroes.Select(member => member.CardId));
    }
}
