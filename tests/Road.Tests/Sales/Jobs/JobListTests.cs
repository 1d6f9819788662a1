/*
 * Checks the list of jobs that opens for a slot: which regions come first, what a banner shows and
 * what a tap on it leads to. OpenJobs opens the list for slot 3, optionally with regions to put in
 * front, and Jobs reads the banners of the page in view. Where a test needs other master data, it
 * changes them after the start, and the list or its model must then follow them.
 */
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests;

public sealed class JobListTests : SlotTest
{
    private const int Festival = 201, Coin = 20;

    /// <summary>
    /// Sorted from top to bottom, so that an index means a place on the page. It searches anew at
    /// each read and so follows a change of page.
    /// </summary>
    private List<SelectableSalesBannerView> Jobs =>
        [.. Driver.FindAll<SelectableSalesBannerView>().OrderByDescending(job => job.Place.WorldPosition.Y)];

    [Fact]
    public void TheFirstRegionsLeadAsFarAsTheyHaveJobs()
    {
        Start();
        SalesMaster.Load("{1: {salesId: 1, regionId: 1}, 3: {salesId: 3, regionId: 3}, 5: {salesId: 5, regionId: 5}, 7: {salesId: 7, regionId: 7}}");
        // Region 2 has no job and drops out. 7 and 3 keep the order asked for, and 1 and 5 follow
        // by number.
        Assert.Equal([7, 3, 1, 5], new SalesSelectModel(1, [7, 2, 3]).NowOpenRegionId);
    }

    [Fact]
    public void TheJobsAndTheEndDateFollowThePageInView()
    {
        OpenJobs();
        Assert.Equal([12, 11], Jobs.Select(job => job.Master!.SalesId));
        Assert.False(Driver.Sees("TimeUntilText"));

        TapAndSettle("Before");
        Assert.Equal(Festival, Assert.Single(Jobs).Master!.RegionId);
        Assert.True(Driver.Sees("2035/12/31 23:59まで"));
    }

    [Fact]
    public void ABannerShowsEveryItemWhereverTheExperienceStands()
    {
        OpenJobs(8, 3);
        var job = Jobs[1];
        // The pool may hold spare icons that are switched off, so only the active ones count.
        Assert.Equal([Coin, 2], job.RewardDrawer.ItemObjectPool.Where(icon => icon.Object.IsActive).Select(icon => icon.ItemId));
        Assert.Equal(("100", "8", "0", "4"),
            (job.Exp.Value, job.TimeDrawer.Hours.Value, job.TimeDrawer.Minutes.Value, job.CharacterLimit.Value));
        Assert.Equal(2, job.BonusObjectPool.Count(image => image.Object.IsActive));

        TapAndSettle("Next");
        // The next page is that of region 3, whose job gives no experience and hides that area.
        Assert.Equal((false, 1), (Jobs[0].ExpArea.IsActive, Jobs[0].BonusObjectPool.Count(image => image.Object.IsActive)));
    }

    [Fact]
    public void ATapOnARewardChoosesItsJobAndAHoldDoesNot()
    {
        OpenJobs();
        var reward = Jobs[0].RewardDrawer.ItemObjectPool[0].Object;
        // The hold comes first, because the tap opens the window whose absence is checked here.
        Driver.Hold(reward, 1.5);
        Driver.Settle();
        Assert.False(IsShown<SalesCharacterSelectWindow>());
        TapAndSettle(reward);
        Assert.True(IsShown<SalesCharacterSelectWindow>());
    }

    [Theory]
    [InlineData("", "SalesCharacterSelectWindow")]
    [InlineData("2020-01-01 00:00:00", "SalesOutOfTermWindow")]
    public void AJobThatHasRunOutSinceItWasListedSaysSo(string endAt, string window)
    {
        OpenJobs(Festival);
        // Changed after the list was drawn, so the term has to be checked at the tap and not only
        // when the jobs are listed.
        Jobs[0].Master!.EndTimeString = endAt;
        TapAndSettle("BannerButton");
        Assert.Equal(window, LastOpened);
    }

    [Fact]
    public void WithoutAnyJobTheListSaysSo()
    {
        Start();
        SalesMaster.Load("{}");
        OpenJobs();
        Assert.Equal((true, false), (Driver.Sees("EmptyMessage"), Driver.Sees("Next")));
    }

    private void OpenJobs(params int[] firstRegions)
    {
        Open(() => WindowMessage.CreateSalesSelectWindow(Scene, 3, firstRegions));
        Driver.Settle();
    }
}
