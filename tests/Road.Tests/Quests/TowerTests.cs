/*
 * Tests the tower, a chapter whose quests are floors in a list that is dragged. The number of
 * cleared floors given to Start decides where the list opens, normally one floor above the last
 * cleared one, and Drag moves it from there. Presenter tells which floor is selected, while
 * FloorOf finds the banner of a floor by its quest number, so 501008 is floor 8. Conditions and
 * end times are changed in the loaded master data after the start.
 */
using System.Numerics;
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests;

public sealed class TowerTests : QuestSelectTest
{
    private const int Tower = 501;

    private TowerQuestSelectPresenter Presenter => Driver.FindAll<TowerQuestSelectPresenter>().Single();

    [Fact]
    public void ItOpensOnTheHighestPlayableFloorBelowUnknownEnemies()
    {
        OpenChapter(Tower);
        Assert.Equal(8, Presenter.NowSelectQuest!.SortWeight);
        Assert.Equal([true, true, false, false], FloorOf(9).Windows.Select(window => window.Unknown.ActiveSelf));
        Assert.DoesNotContain(FloorOf(9).Windows, window => window.Icon.IsActive);
        Assert.False(FloorOf(9).DetailButton.IsActive);
        // Floor 7 is playable but not the one at rest, and only a tap on the selected floor may
        // count.
        Assert.False(FloorOf(7).Button.Interactable);

        TapAndSettle("DetailButton", FloorOf(8).Object);
        Assert.True(IsShown<QuestDetailWindow>());
    }

    [Theory]
    [InlineData(7, 150, 9)]
    [InlineData(7, -150, 7)]
    [InlineData(0, -250, 1)]
    [InlineData(19, 250, 20)]
    public void ADragComesToRestOnAFloorAndTheRewardsFollow(int cleared, float down, int floor)
    {
        Start(changes: $$"""{ "chapters": { "501": {{cleared}} } }""");
        OpenChapter(Tower);
        Drag(down);

        var selector = Presenter.TowerQuestSelector;
        Assert.Equal(floor, Presenter.NowSelectQuest!.SortWeight);
        // The rewards scroll one width per floor, so floor 9 rests at 8 widths.
        Assert.Equal((floor - 1) * selector.RewardWidth, selector.RewardList.ScrollPosition, 0.5f);
        Assert.True(FloorOf(floor).Button.Interactable);
    }

    [Fact]
    public void ALockedFloorTellsItsCondition()
    {
        OpenChapter(Tower);
        Drag(150);
        // The drag leads from floor 8 to the locked 9, where the playable sign must be gone and
        // the other in full view.
        Assert.Equal([0, 1], new[] { Presenter.PlayableSwitchTimeline, Presenter.NotPlayableSwitchTimeline }
            .Select(sign => sign.Object.Get<CanvasGroup>()!.Opacity));

        TapAndSettle("DecideButton");
        Assert.True(IsShown<Quillfen.Game.Questselect.Condition.QuestConditionNoticeWindow>());
    }

    [Fact]
    public void StaminaBoughtOnAFloorStartsIt()
    {
        Start(changes: """{ "stamina": 9, "chapters": { "501": 9 } }""");
        OpenChapter(Tower);
        // Nine cleared floors open the list on 501010. The added condition asks for 10 stamina
        // where the player has 9, so the button must lead to the healing items first.
        QuestMaster.Find(501010)!.Conditions.Conditions.Add(new Stamina { NeedStamina = 10 });
        TapAndSettle("DecideButton");
        Driver.Tap(Driver.FindAll<HealStaminaBanner>().First(row => row.Button.Interactable).Button.Object);
        WaitForStart();
        Assert.Equal(501010, (int)Server.BodiesOf(StartPath)[0]["questId"]!);
    }

    [Fact]
    public void WithoutAPlayableFloorItClosesAgain()
    {
        Start(changes: """{ "chapters": { "501": 0 } }""");
        OpenScene();
        // With nothing cleared the first floor is the only one open, so ending it leaves no floor
        // to select.
        QuestMaster.Find(501001)!.EndTimeString = "2020-01-01 00:00:00";
        WindowMessage.CreateQuestSelectWindow(QuestScene, ChapterMaster.Find(Tower)!, fromPortal: false).PublishWithOverlay();
        Driver.Settle();
        Assert.False(IsShown<TowerQuestWindow>() || LoadingOverlay.IsRaised);
    }

    private TowerQuestBannerView FloorOf(int number) =>
        Driver.FindAll<TowerQuestBannerView>().Single(floor => floor.QuestId == (Tower * 1000) + number);

    /// <summary>
    /// A positive value lowers the pointer's y, 150 taking it from 650 to 500, and brings a higher
    /// floor; a negative one goes back.
    /// </summary>
    private void Drag(float down)
    {
        Driver.Drag(new Vector2(320, 650), new Vector2(320, 650 - down));
        Driver.Settle();
    }
}
