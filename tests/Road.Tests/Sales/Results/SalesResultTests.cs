/*
 * Checks what is shown and paid when jobs are over, for a single slot and for all at once.
 * OpenFinishedJob really collects slot 1 and opens its result, so holdings, levels and sounds can
 * be compared with the windows. ReceiveAll does the same for two slots through the buttons. Other
 * tests open a window with a result made by hand, where only the display matters. Sending a team
 * out again is tried both with a refusal and with success, to see which windows and notifications
 * remain.
 */
using Quillfen.Game.Sales;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class SalesResultTests : SalesMemberTest
{
    private const int Song = 12, Coin = 20, Candy = 11, Tea = 30;
    private const int JunAtTheCap = 1033, Kozue = 1093;

    private SalesResultPresenter Result => Shown<SalesResultPresenter>();

    [Fact]
    public void TheBarRunsFromBeforeTheJobToWhereTheCardIsNow()
    {
        // Starting at level 1 lets the card rise several levels with one job.
        Start(changes: """{ "heroes": { "109": { "level": 1 } } }""");
        OpenFinishedJob();
        // The bars fill over time, so their final state is read only after a wait.
        Driver.Seconds(3);

        var hero = UserHeroCard.Find(Kozue)!;
        var banners = Result.HeroDrawer.Object.FindAll<SalesResultExpBannerView>();
        var (capped, grown) = (banners[0], banners[1]);
        Assert.True(hero.Level > 1);
        Assert.Equal(($"{hero.Level}", HeroCardExpMaster.GetNowLvExp(hero)), (grown.LvValueText!.Value, (int)grown.Slider.Value));
        // One sound for each level gained: from 1 to 4 it would be three. The capped card adds
        // none.
        Assert.Equal(hero.Level - 1, Sounds.Count(sound => sound == "se_lvup"));
        Assert.Equal(("30", true), (capped.LvValueText!.Value, capped.MaxMark.IsActive));
        Assert.Single(Sounds, sound => sound.EndsWith("_salesEnd"));
    }

    [Fact]
    public void ThePayIsWhatTheBonusesPromise()
    {
        Start(changes: """{ "sales": { "1": { "heroes": [105, 109, 111], "sidekicks": [201] } } }""");
        // Read before the job is collected, because OpenFinishedJob already pays out.
        var coins = Held(Coin);

        var grade = OpenFinishedJob().Type;

        Assert.Equal(["+10%", "+0%"], Result.BonusView.Indicator.Select(row => row.BonusValue.Value));
        Assert.Equal("相棒ボーナス +3%", Result.BonusView.SidekickBonusText.Value);
        // The grade is drawn by chance, so the expected pay follows the grade that came out.
        var share = grade switch { SalesResult.ResultType.SuperSuccess => 2, SalesResult.ResultType.Success => 1.5m, _ => 1 };
        // 10% and 3% are added, not multiplied: 900 * 1.13 = 1,017. A success makes it 1,525.5,
        // which may be paid as 1,525 or 1,526, and a super success 2,034.
        var pay = 900 * 1.13m * share;
        Assert.InRange(Held(Coin) - coins, (int)Math.Floor(pay), (int)Math.Ceiling(pay)); // A fraction is rounded by luck.
    }

    [Theory]
    [InlineData(SalesResult.ResultType.Normal, false, false)]
    [InlineData(SalesResult.ResultType.Success, true, false)]
    [InlineData(SalesResult.ResultType.SuperSuccess, false, true)]
    public void AJobThatWentWellSaysSo(SalesResult.ResultType grade, bool isFull, bool isSoldOut)
    {
        Open(() => WindowMessage.CreateSalesResultWindow(Scene, new SalesResult { SalesId = Song, Type = grade, HeroIds = [Kozue] }));
        Assert.Equal((isFull, isSoldOut), (Driver.Sees("大入り！　いつもより多い成果"), Driver.Sees("満員御礼！　ずっと多い成果")));
    }

    [Fact]
    public void WhatExceedsTheCapsIsListedAsItemsAndNotAsGrowth()
    {
        Start(changes: """{ "sales": { "1": { "heroes": [101], "sidekicks": [201] } } }""");
        int[] items = [Coin, Candy, Tea];
        var before = items.ToDictionary(item => item, Held);

        var listed = OpenFinishedJob().Rewards.Where(reward => reward.Type == ResourceObjectType.Item);

        // Ties the list to the holdings: each amount shown must equal what was really added, in
        // the order coins, candy, tea.
        Assert.Equal(items.Select(item => (item, Held(item) - before[item])), listed.Select(reward => (reward.ObjectId, reward.Value)));
        Assert.Equal(items, Result.ItemArea.Icons.Cast<ItemIconObject>().Select(icon => icon.ItemId));
        // With the relation at its cap there is no growth to show.
        Assert.False(Result.RelationPair.IsActive);
    }

    [Fact]
    public void TheReportIsSignedAndStamped()
    {
        var result = OpenFinishedJob();

        TapAndSettle("LogButton");
        Driver.Seconds(1);

        var view = Shown<SalesReportView>();
        Assert.NotEqual("", result.Report);
        Assert.Equal((result.Report, "ほのか"), (view.Report.Value, view.PlayerName.Value));
        Assert.NotNull(view.HankoImage.Sprite);
        // The stamp is animated, so its scale is compared after a second and with a tolerance.
        Assert.Equal(1, view.HankoImage.Place.Scale.X, 0.01);
    }

    [Fact]
    public void ARefusedRetryLeavesThePopupAndAnAcceptedOneClosesItSilently()
    {
        OpenFinishedJob();
        TapRefused("RetryButton", StartPath);
        Assert.Empty(Notifications);

        TapIn<SalesResultPopup>("RetryButton");

        // The retry sends the same heroes and the sidekick to the same slot, without asking again.
        Assert.Equal([JunAtTheCap, Kozue], UserSales.FindByAllocationId(1)!.NowHeroes.Select(hero => hero.CardId));
        Assert.Single(UserSales.FindByAllocationId(1)!.NowSidekicks);
        Assert.Equal(101, Assert.Single(Notifications).Id);
        // Unlike a start from the question, the retry plays no voice.
        Assert.Empty(StartVoices);
        Assert.Empty(Driver.FindAll<SalesResultPopup>());
    }

    [Fact]
    public void ExtraDropsComeLastAndCardsThatAreGoneAreLeftOut()
    {
        const int notOwned = 1044;
        Start();
        // The term is set into the past, which is why the retry button is disabled below.
        SalesMaster.Find(Song)!.EndTimeString = "2001-01-01 00:00:00";
        Open(WindowMessage.CreateSalesResultWindow(Scene, new SalesResult
        {
            SalesId = Song,
            HeroIds = [notOwned, Kozue],
            Rewards = [new(ResourceObjectType.Item, Candy, 1) { IsAddDrop = true }, new(ResourceObjectType.CardExp, 0, 9),
                new(ResourceObjectType.Item, Coin, 5)],
            RelationPair = new SalesRelationGetPair { HeroCardId = notOwned, SidekickCardId = 2072, GetRelationValue = 1 },
        }));

        // The candy stands first in the rewards but is marked as an extra, so it moves behind the
        // coins. Experience gets no icon among the items.
        Assert.Equal([Coin, Candy], Result.ItemArea.Icons.Cast<ItemIconObject>().Select(icon => icon.ItemId));
        Assert.Single(Driver.FindAll<SalesResultExpBannerView>());
        // The bar is hidden because no sidekick took part, and the pair because its hero is not
        // owned.
        Assert.Equal((false, false, false), (Result.SidekickBar.IsActive, Result.RelationPair.IsActive, Result.RetryButton.Interactable));
        TapAndSettle("LogButton");
        Assert.Single(Driver.FindAll<SalesReportWindow>());
    }

    /// <summary>
    /// The gain is already part of the holdings, so the level after is the present one and the
    /// level before is found by taking the gain off. One point leaves the pair at 35, while 150
    /// points reach back to 34.
    /// </summary>
    [Theory]
    [InlineData(Kozue, 2072, 1, "35", "35")]
    [InlineData(Kozue, 2072, 150, "34", "35")]
    [InlineData(1016, 2016, 1, "99", "100")]
    public void ThePairShowsItsLevelBeforeAndAfter(int hero, int sidekick, int gain, string before, string after)
    {
        Open(WindowMessage.CreateSalesRelationGetPairWindow(Scene,
            new() { HeroCardId = hero, SidekickCardId = sidekick, GetRelationValue = gain }));

        Driver.Seconds(1);
        var pair = Shown<RelationPairIcons>();
        Assert.Equal((before, after), (pair.GetBeforeRelationShip.Value, pair.GetAfterRelationShip.Value));
        var held = SidekickCardExpMaster.GetNowLvExp(UserHeroCard.Find(hero)!, UserSidekickCard.Find(sidekick)!);
        // At level 100 there is no next level, so the bar is simply full. The other rows both end
        // at 35, hence the fixed level.
        var bar = after == "100" ? (1, 1) : (held, SidekickCardExpMaster.GetNextExp(35));
        Assert.Equal(bar, (pair.RelationBar.Slider.Value, pair.RelationBar.Slider.Max));
    }

    [Fact]
    public void ReceivingAllMergesTheItemsAndShowsWhoGainedExperience()
    {
        ReceiveAll();

        var banners = Driver.FindAll<SalesCompositeRewardBanner>().ToList();
        // Both jobs pay coins, yet there is one banner for them, and it has no button for members.
        Assert.False(Assert.Single(banners, banner => banner.Title.Value == "街コイン").MemberButton.IsActive);
        TapAndSettle(banners.First(banner => banner.SalesMembers is not null).MemberButton.Object);
        var shown = Shown<SalesMemberConfirmWindow>().Object.FindAll<IconObject>();
        Assert.Equal([JunAtTheCap, Kozue], shown.Cast<Game.Character.HeroIconObject>().Select(icon => icon.CardId));
    }

    [Fact]
    public void NobodyIsSentAgainWhenTheTermsOfAllJobsAreOver()
    {
        Start(changes: """{ "sales": { "2": { "hoursAgo": 9 } } }""");
        // The question is asked before each term is ended: with both jobs open, then with one.
        // Sending out is offered as long as one job remains, and only after the loop are both
        // over.
        foreach (var job in new[] { Song, 22 })
        {
            Assert.True(IsOffered());
            SalesMaster.Find(job)!.EndTimeString = "2001-01-01 00:00:00";
        }

        Assert.False(IsOffered());

        bool IsOffered()
        {
            Open(WindowMessage.CreateSalesAllResultWindow(Scene, [new() { SalesId = Song }, new() { SalesId = 22 }]));
            var isOffered = Driver.FindAll<SalesAllResultPresenter>().Last().OKButton.Interactable;
            // Closed again, so that the next call builds the window anew from the changed terms.
            CloseTop();
            return isOffered;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SendingAllOutAgainReturnsToTheSlots(bool isRefused)
    {
        ReceiveAll();
        if (isRefused)
        {
            TapRefused("OKButton", "/api/sales/start/all");
        }
        else
        {
            TapIn<SalesAllResultWindow>("OKButton");
        }

        // After a refusal both slots stay empty, as their jobs were already received.
        Assert.Equal(isRefused ? [0, 0] : [Song, 22], new[] { RunningJob(1), RunningJob(2) });
        // Messages that only cancel a notification are recorded too and are left out. Slots 1 and
        // 2 use the ids 101 and 102.
        Assert.Equal(isRefused ? [] : [101, 102], Notifications.Where(one => !one.CancelMessage).Select(one => one.Id));
        Assert.Single(Stage.WindowsOf(nameof(SceneCategory.Add_Sales)).WindowStack);
        Assert.False(LoadingOverlay.IsRaised);
    }

    [Fact]
    public void TheQueueCollectsOnlyJobsThatAreOverAndShowsEachOnce()
    {
        Open(WindowMessage.CreateSalesMemberConfirmWindow(Scene, [Kozue], []));
        // The queue needs an object to live on, and the open window serves as its host.
        var queue = Shown<SalesMemberConfirmWindow>().Object.GetOrAdd<SalesResultEmitPresenter>();
        queue.Initialization();
        // The job in slot 2 is still running, so its message must be passed over although it comes
        // first.
        Messenger.Publish(new SalesEndMessage(2));
        Messenger.Publish(new SalesEndMessage(1));
        Driver.Settle();

        queue.OpenResultWindow();
        // The second call finds nothing left to show and must not disturb the result that is open.
        queue.OpenResultWindow();
        Driver.Settle();

        Assert.Equal(SalesMaster.Find(Song)!.Name, Result.SalesName.Value);
    }

    /// <summary>
    /// An item the player does not own counts as zero, so differences can be taken in any case.
    /// </summary>
    private static int Held(int itemId) => UserItem.Find(itemId)?.Value ?? 0;

    private SalesResult OpenFinishedJob()
    {
        // Starts the game only if the test has not done so, which keeps the changes it may have
        // passed to Start.
        EnsureStarted();
        SalesResult? result = null;
        Run(async () => { result = await UserSales.FindByAllocationId(1)!.GetResult(); });
        Open(WindowMessage.CreateSalesResultWindow(Scene, result));
        return result!;
    }

    private void ReceiveAll()
    {
        // Slot 2 is put nine hours back, so that its job of eight hours is over like the one in
        // slot 1.
        OpenSlots("""{ "sales": { "2": { "hoursAgo": 9 } } }""");
        TapAndSettle("AllReceiveButton");
        TapAndSettle("OKButton");
    }
}
