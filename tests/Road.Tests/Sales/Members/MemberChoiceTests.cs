/*
 * Checks the window in which heroes and sidekicks are chosen for a job, up to the confirmed start.
 * OpenJob goes straight to the choice, while ConfirmFromTheJobs takes the longer way from the
 * slots, so that the windows below exist and can be closed. Choose, Hero and Sidekick work on the
 * icons of the list in view. The outcome is read from the model, which holds the chosen ids, and
 * from the counters, marks and bonuses drawn from it.
 */
using Quillfen.Game.Sales;
using Quillfen.Game.Sales.Bonus;
using Quillfen.Game.Sales.SalesCharacterSelect;
using Quillfen.Game.UI;
using Xunit;
using static Quillfen.Game.UI.ProgressStatus;

namespace Quillfen.Tests;

public sealed class MemberChoiceTests : SalesMemberTest
{
    private const int Flyers = 11, Quarry = 22, FreeSlot = 3;
    private const int Honori = 1016, Senko = 1026, BusyJun = 1033, Shion = 1055;

    /// <summary>
    /// This property and the two below look up the open window at each read, so they stay valid
    /// after it was closed and built again.
    /// </summary>
    private SalesCharacterSelectModel Model => Shown<SalesCharacterSelectWindow>().SelectModel;

    private SalesCharacterTypeSelectPresenter Switch => Shown<SalesCharacterTypeSelectPresenter>();

    private SalesBonusView Bonuses => Shown<SalesCharacterSelectPresenter>().BonusView;

    [Fact]
    public void AFullListPalesTheOthersAndTakesNobodyUntilOneLeaves()
    {
        OpenJob(Flyers);
        Assert.Equal(("0/2", false), (Switch.HeroValueText.Value, Shown<SalesCharacterSelectPresenter>().ConfirmButton.Interactable));

        // The job takes two heroes, so the third tap is ignored. The ids stand in the order of the
        // taps.
        Choose(Senko, Honori, Shion);
        Assert.Equal([Senko, Honori], Model.Heroes.Ids);
        Assert.Equal(("2/2", "+5%"), (Switch.HeroValueText.Value, Bonuses.Indicator[0].BonusValue.Value));
        Assert.Equal([(true, false), (false, true)], [MarksOf(Honori), MarksOf(Shion)]);

        // A second tap on a chosen hero lets her go. That frees a place, so nobody is pale, and
        // the bonus for two falls back to nothing.
        Choose(Senko);
        Assert.Equal([(false, false), (false, false)], [MarksOf(Senko), MarksOf(Shion)]);
        Assert.Equal("+0%", Bonuses.Indicator[0].BonusValue.Value);
    }

    [Fact]
    public void AHeroOnAnotherJobStaysListedButIgnoresTaps()
    {
        OpenJob(Quarry);
        var point = Engine.Workshop.GameDriver.ScreenPoint(Hero(BusyJun).Object);

        Driver.TapAt(point);
        // Neither a tap nor a long hold may choose him, as the card is at work in another slot.
        Driver.Hold(Hero(BusyJun).Object, 1.5);
        Driver.Settle();

        Assert.True(Hero(BusyJun).BlackOut!.IsActive);
        Assert.Empty(Model.Heroes.Ids);
    }

    [Fact]
    public void TheChoiceOutlastsTheOtherListAndTheDetails()
    {
        OpenJob(Quarry);
        Choose(Honori, Senko);
        TapAndSettle("SidekickButton");
        Driver.Tap(Sidekick(2023).Object);
        Assert.Equal("相棒ボーナス +2%　けいこ飴おまけ 20%", Bonuses.SidekickBonusText.Value);
        TapAndSettle("HeroButton");

        Driver.LongPress(Hero(Shion).Object);
        Driver.Settle();
        // Makes sure that the details have really taken the place of the choice. Otherwise the
        // counts below would prove nothing about its return.
        Assert.Empty(Driver.FindAll<SalesCharacterSelectWindow>());
        WindowMessage.CreateDestroyWindowMessage(Scene).Publish();
        Driver.Settle();

        Assert.Equal(("2/4", "1/1"), (Switch.HeroValueText.Value, Switch.SidekickValueText.Value));
        Assert.Equal((true, false), MarksOf(Senko));
    }

    [Fact]
    public void PipsShowTheThresholdsAndTwoBonusesOfOneKindEachTheirOwn()
    {
        Start();
        var job = SalesMaster.Find(72)!;
        // The thresholds are listed from high to low: 30% from five members, 10% from three. The
        // second bonus gives 20% from one member.
        job.Bonuses = [new MemberCountBonus([new(5, 30), new(3, 10)], false), new MemberCountBonus([new(1, 20)], false)];
        OpenJob(job.SalesId);

        Choose(Honori, Senko, Shion, 1072);

        // Four heroes reach three but not five, so the first row gives 10% and the second its own
        // 20%.
        Assert.Equal(["+10%", "+20%"], Bonuses.Indicator.Select(row => row.BonusValue.Value));
        var pips = Bonuses.Indicator[0].Indicator;
        // The third pip is a threshold that was reached and the fifth one that was not. The others
        // up to four are plain progress. Both thresholds are drawn larger, whether reached or not.
        Assert.Equal([Progress, Progress, Complete, Progress, Initialize], pips.Select(pip => pip.Status));
        Assert.Equal([0.8f, 0.8f, 1.2f, 0.8f, 1.2f], pips.Select(pip => pip.Place.Scale.X));
        // Two bonuses of the same kind share one icon in the summary.
        Assert.Single(job.GetBonusSummary()!.GetIconAddressList());
    }

    [Fact]
    public void TheRecommendationReplacesTheChoiceByTheBestFreeCards()
    {
        OpenJob(Quarry);
        // Chosen beforehand to tell replacing from filling up: if the choice were kept, Shion
        // would come first and not last.
        Choose(Shion);

        TapAndSettle("RecommendButton");

        // 1093 is of earth and rank 3 too, but works in slot 1; 1122 is of earth only.
        Assert.Equal([1116, Honori, Senko, Shion], Model.Heroes.Ids);
        Assert.Equal([2091], Model.Sidekicks.Ids);
        Assert.Equal("相棒ボーナス +8.5%", Bonuses.SidekickBonusText.Value);
    }

    /// <summary>
    /// Two places are to be filled from the previous team of slot 1. In the first case all three
    /// are free, and the first two fit. In the second, 112 is at work in slot 3, so only 109
    /// returns, whose job in slot 2 was already received. In the third nobody is free, and the
    /// choice made by hand stays.
    /// </summary>
    [Theory]
    [InlineData("[103, 109, 101]", new[] { BusyJun, 1093 })]
    [InlineData("[112, 109]", new[] { 1093 })]
    [InlineData("[112]", new[] { Senko })]
    public void TheFreeOnesOfThePreviousTeamComeBackAsFarAsTheyFit(string previous, int[] expected)
    {
        Start(changes: $$"""
            { "sales": { "1": { "heroes": {{previous}}, "isReceived": true }, "2": { "heroes": [109], "hoursAgo": 9, "isReceived": true }, "3": { "id": 92, "heroes": [112] } } }
            """);
        // Slot 1, because the previous team is remembered there and not in the free slot.
        OpenJob(Flyers, 1);
        Choose(Senko);

        TapAndSettle("PrevSettingButton");

        Assert.Equal(expected, Model.Heroes.Ids);
    }

    [Fact]
    public void SidekicksSortByWhatTheyAddToThisJob()
    {
        OpenJob(Quarry);
        TapAndSettle("SidekickButton");
        TapAndSettle("SortButton");
        // Sorting by relation is not offered here.
        Assert.False(Driver.Sees("Relation"));
        Tap(GameText.Get("UI_SORT_SALESBONUS"));
        TapAndSettle("OKButton");
        TapAndSettle("AscendButton");

        // The order is built anew for the job whenever the list opens.
        TapAndSettle("HeroButton");
        TapAndSettle("SidekickButton");

        // The sidekick with the highest bonus leads, the same one that the recommendation takes
        // for this job.
        Assert.Equal(2091, Shown<SalesGridScrollerController>().GridDictionary[0][0]);
        Assert.Equal("ボーナス+8.5%", Sidekick(2091).DetailText.Value);
        Assert.Equal((true, false), (Sidekick(2091).BonusIcon.IsActive, Sidekick(2091).BonusFrame.IsActive));
    }

    [Theory]
    [InlineData("SidekickButton")]
    [InlineData("SidekickBonusLockButton")]
    public void WithoutASidekickPlaceTheLockIsExplained(string button)
    {
        Start();
        // The places come from the office as well as from the slot, so both are set to zero before
        // the window opens.
        UserOffice.Instance.NowSidekickCount = 0;
        UserSales.FindByAllocationId(FreeSlot)?.NowSidekickSlotValue = 0;
        OpenJob(Quarry);

        TapAndSettle(button);

        Assert.True(Driver.Sees(GameText.Get("UI_SALES_SIDEKICK_LOCKED")));
        // The list of heroes stays in view, since there is nothing to choose in the other.
        Assert.Equal(IconType.Hero, Model.NowSelectIconType.Value);
    }

    [Fact]
    public void AStartThatIsRefusedKeepsTheTeamAndOneThatSucceedsReturnsToTheSlots()
    {
        ConfirmFromTheJobs(Senko, Honori);

        TapRefused("OKButton", StartPath);
        // After the refusal the two heroes are still chosen, and neither a notification nor a
        // voice has gone out.
        Assert.Equal(("2/4", 0, 0), (Switch.HeroValueText.Value, Notifications.Count, StartVoices.Count()));

        TapIn<SalesConfirmWindow>("OKButton");
        // Index 1 is the second request, since the refused one was recorded as well.
        Assert.Equal([Senko, Honori], Server.BodiesOf(StartPath)[1]["member"]!.Values<int>());
        Assert.Equal(Quarry, RunningJob(1));
        // Slot 1 notifies under the id 101, when the eight hours of the job are over.
        Assert.Equal((101, 8 * 3600), Notifications.Select(one => (one.Id, one.FireSeconds)).Single());
        Assert.Single(StartVoices);
        // Only the window of the slots is left. The list, the choice and the question above it are
        // closed.
        Assert.Single(Stage.WindowsOf(nameof(SceneCategory.Add_Sales)).WindowStack);
    }

    [Fact]
    public void TheQuestionShowsTheJobWithoutChoosingItAgain()
    {
        ConfirmFromTheJobs(Honori);

        // In the list of jobs a tap on a reward chooses the job. The same banner in the question
        // must not do so.
        Shown<SelectableSalesBannerView>().RewardDrawer.ItemObjectPool.FindAll(item => item.IsActive)
            .ForEach(item => TapAndSettle(item.Object));

        Assert.Equal("SalesConfirmWindow", LastOpened);
    }

    [Fact]
    public void AfterACancelledConfirmationTheCardsCanBeTappedAgain()
    {
        OpenJob(Quarry);
        Choose(Honori);
        TapAndSettle("ConfirmButton");
        // No sidekick was chosen, so the question leaves out their area.
        Assert.False(Shown<SalesMemberConfirmPresenter>().SidekickArea.IsActive);
        TapAndSettle("CancelButton");

        Choose(Senko);

        Assert.Equal([Honori, Senko], Model.Heroes.Ids);
    }

    private void OpenJob(int salesId, int slot = FreeSlot) => Open(WindowMessage.CreateSalesCharacterSelectWindow(Scene, slot, salesId));

    /// <summary>Goes the way from the slots, the windows of which stay open below the question.</summary>
    private void ConfirmFromTheJobs(params int[] heroIds)
    {
        OpenSlots("""{ "sales": { "1": null } }""");
        WindowMessage.CreateSalesSelectWindow(nameof(SceneCategory.Add_Sales), 1, []).Publish();
        Driver.Settle();
        // Stands for the tap on a banner: the list reacts to the message with the choice for this
        // job. Settling after each step lets the window open that the next step needs.
        Messenger.Publish(new SalesSelectMessage(Quarry));
        Driver.Settle();
        Choose(heroIds);
        TapAndSettle("ConfirmButton");
    }

    /// <summary>
    /// Taps toggle, so naming a chosen hero again removes her. The list of heroes must be in view,
    /// or the icon is not found.
    /// </summary>
    private void Choose(params int[] heroIds) => Array.ForEach(heroIds, id => Driver.Tap(Hero(id).Object));

    private SalesCharacterSelectIconButton Hero(int id) =>
        Driver.FindAll<SalesCharacterSelectIconButton>().Single(icon => icon.CardId == id);

    private SalesSidekickSelectIconButton Sidekick(int id) =>
        Driver.FindAll<SalesSidekickSelectIconButton>().Single(icon => icon.SidekickId == id);

    private (bool IsChosen, bool IsPale) MarksOf(int heroId) =>
        (Hero(heroId).ChoiceMarks.SelectFrame.IsActive, Hero(heroId).ChoiceMarks.CanNotSelectFrame.IsActive);
}
