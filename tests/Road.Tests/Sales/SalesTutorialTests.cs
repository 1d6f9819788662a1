/*
 * Walks a player through the sales tutorial, either in one go or from the point where an earlier
 * session stopped. Books are paged by Read, which needs the tutorial's flag unset beforehand and
 * finds it set after the last page, so the tests also fix the order of the books.
 * ChooseJobAndMembers, Depart and ReadReport cover the stretches in between and build on each
 * other in that order.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Sales;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class SalesTutorialTests : SalesMemberTest
{
    [Fact]
    public void ANewPlayerGetsThroughTheWholeTutorialAndThenEveryButtonWorks()
    {
        Start("new");
        OpenSlots();
        Read(TutorialType.SalesStatus);
        ChooseJobAndMembers();
        Depart();
        Read(TutorialType.SalesResult);
        TapAndSettle("ClearButton");
        TapAndSettle("AutoCalculationButton");
        TapAndSettle("OKButton");
        ReadReport();
        Read(TutorialType.SalesEnd);

        // The nine flags run from 6 to 14. Sorting ignores the order of sending, but a flag that
        // is sent twice or left out fails.
        Assert.Equal(Enumerable.Range(6, 9),
            Server.BodiesOf("/api/user/tutorial/flag/key/set").Select(body => (int)body["tutorialFlag"]!).Order());
        TapAndSettle("AllRetryButton");
        TapAndSettle("OKButton");
        TapAndSettle("OpenMemberButton");
        Assert.Single(Driver.FindAll<SalesMemberConfirmWindow>());
        Assert.Empty(Driver.FindAll<TutorialWindow>());
    }

    [Fact]
    public void APlayerWhoWaitsAndReceivesAllAtOnceGetsToTheEndToo()
    {
        Start("new");
        OpenSlots();
        Read(TutorialType.SalesStatus);
        ChooseJobAndMembers();
        Depart();
        Read(TutorialType.SalesResult);
        // The chosen job takes two hours, so waiting them out stands in for the shortening of the
        // test above.
        PassTime(TimeSpan.FromHours(2));
        Driver.Seconds(1);

        TapAndSettle("AllReceiveButton");
        TapAndSettle("OKButton");
        Read(TutorialType.SalesReport);
        TapIn<SalesAllResultWindow>("CancelButton");
        Read(TutorialType.SalesEnd);
    }

    /// <summary>
    /// The first tutorial still left decides which book opens: SalesResult with four left, SalesEnd
    /// with one.
    /// </summary>
    [Theory]
    [InlineData("""["SalesResult", "SalesStatusResult", "SalesReport", "SalesEnd"]""", TutorialType.SalesResult)]
    [InlineData("""["SalesEnd"]""", TutorialType.SalesEnd)]
    public void ABookThatThePlayerQuitInOpensAgainWithTheSlots(string tutorialsLeft, TutorialType book)
    {
        OpenSlots($$"""{ "tutorialsLeft": {{tutorialsLeft}} }""");
        Read(book);
    }

    [Fact]
    public void APlayerWhoQuitInTheFirstReportIsLedToTheNextOne()
    {
        OpenSlots("""{ "tutorialsLeft": ["SalesReport", "SalesEnd"] }""");
        TapAndSettle("AchieveButton");
        ReadReport();
        Read(TutorialType.SalesEnd);
    }

    private void ChooseJobAndMembers()
    {
        // More than one slot can be empty, so the text is looked up as a list and the first is
        // tapped.
        Driver.TapAt(GameDriver.ScreenPoint(Driver.FindAll(GameText.Get("UI_SALES_SLOT_EMPTY"))[0]));
        Read(TutorialType.SalesSelect);
        Driver.Tap("BannerButton", Driver.RowOf<SelectableSalesBannerView>("店先で一曲"));
        Read(TutorialType.SalesCharacterSelect);
        TapAndSettle("RecommendButton");
    }

    private void Depart()
    {
        // Backing out does not count: the next part is about a running job.
        TapAndSettle("ConfirmButton");
        TapAndSettle("CancelButton");
        Assert.False(Has(TutorialType.SalesConfirm));

        TapAndSettle("ConfirmButton");
        TapAndSettle("OKButton");
    }

    private void ReadReport()
    {
        var result = Shown<SalesResultPopup>().Object;
        // LogButton has to be the only way on, or the player could close the result without having
        // seen the report.
        Assert.DoesNotContain(result.FindAll<Button>(), button => button.Object.Name != "LogButton" && Driver.CanReach(button.Object));
        TapAndSettle("LogButton");
        TapIn<SalesReportWindow>("CloseButton");
        TapIn<SalesResultPopup>("CloseButton");
    }

    /// <summary>Pages through the book that must be open now.</summary>
    private void Read(TutorialType tutorial)
    {
        Driver.Settle();
        Assert.False(Has(tutorial));
        // The page count is taken once, before the first tap; each tap turns a page and the last
        // one closes the book.
        for (var pages = Shown<TutorialScrollWindow>().Scroll.Count; pages > 0; pages--)
        {
            TapIn<TutorialScrollWindow>("CloseButton");
        }

        Assert.True(Has(tutorial));
    }

    private static bool Has(TutorialType tutorial) => UserProfile.Instance!.TutorialFlags.HasFlag(tutorial);
}
