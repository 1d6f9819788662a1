/*
 * Follows one hero from card 1014 to 1015 and checks that the screens beneath the growth menu take
 * over the new card. The constructor starts the game with that hero in teams 1 and 3; a test then
 * opens the team, the supports or a quest and enters the menu from there. RaiseToTheCap buys the
 * levels and opens the rank window, and RaiseToTheNextRank adds the rank up and returns to the
 * menu. Where the answer is lost, the server has the new card while the game still holds the old
 * one, so the next request is refused first.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Powerup;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>A member is raised to the level cap and on to the next rank without leaving the team, the supports or a quest.</summary>
public sealed class MemberGrowthTests : PreparationTest
{
    private const string Teams = nameof(SceneCategory.Add_Teamedit);
    /// <summary>
    /// A card id is the stock number times ten plus the rank: stock 101 at rank 5 gives 1015, and
    /// NewCard - 1 is the card before the rank up.
    /// </summary>
    private const int NewCard = 1015, LevelLimited = 220002, FixedHero = 220003;

    /// <summary>
    /// Level 38 is just below the cap of 40 for rank 4, so there is something left to buy before
    /// the rank up. Team 3 has the hero without a sidekick.
    /// </summary>
    public MemberGrowthTests() => Start(changes: """
        {
          heroes: { 101: { rank: 4, level: 38, limitBreaks: 0, tree: [], freeTreeSlots: 0 } },
          teams: { 1: [{ hero: 101, sidekick: 204 }], 3: [{ hero: 101 }] }
        }
        """);

    [Fact]
    public void TheTeamShowsTheNewCardsBehindTheMenuAndSavesThem()
    {
        Open(Teams, []);
        Window = Shown<TeamEditWindow>();
        TapAndSettle("PowerUpModeButton");
        TapOn(1, "PowerUpButton");
        RaiseToTheNextRank();
        Assert.Equal((true, NewCard), (Banner(1).HeroButton.IsActive, Banner(1).HeroButton.CardId));

        TapAndSettle("SidekickRankupButton");
        // Picks the first heart counter that can be raised at all, since one with a maximum of 0
        // would leave the step without a cost.
        TapAndSettle(Driver.FindAll<CountableButton>().First(counter => counter.MaxValue > 0).PlusButton.Object);
        TakeTheStep();
        TapAndSettle(Driver.FindAll<WindowDestroyButton>().First().Object);
        Assert.Equal((true, 2042), (Banner(1).SidekickIconButton.IsActive, Banner(1).SidekickIconButton.SidekickId));

        CloseTheMenu();
        // Moving the member changes the team and makes the game save it. The saved position must
        // then hold both new ids, not just the banners.
        Drag(1, 2);
        Assert.Equal((NewCard, 2042), (UserTeam.Find(1)!.FindPosition(2)!.HeroCardId, UserTeam.Find(1)!.FindPosition(2)!.SidekickCardId));
    }

    [Fact]
    public void TheSupportSlotShowsTheNewCard()
    {
        Open(Teams, []);
        Open(WindowMessage.CreatePlayerSupportEditWindow(Teams));
        // Found by the old card and kept, so the last line proves that this same slot changes and
        // not that another one appears.
        var slot = Driver.FindAll<MySupportBannerView>().Single(banner => banner.GetHeroCardId() == NewCard - 1);
        TapAndSettle("PowerUpModeButton");
        TapAndSettle(slot.ModeChanger.PowerUpButton.Object);
        RaiseToTheNextRank();
        Assert.Equal(NewCard, slot.GetHeroCardId());
    }

    /// <summary>When the rank up's answer is lost, the first change of the team is refused, for it still names the old card.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATeamBehindTheSupportSettingsKeepsTheHeroThatIsRankedUpThere(bool isAnswerLost)
    {
        Open(Teams, []);
        Window = Shown<TeamEditWindow>();
        // The supports are opened from the team screen, which stays beneath and does not take part
        // in the rank up.
        TapAndSettle(Shown<SupportTeamEditButtonPresenter>().Object);
        TapAndSettle("PowerUpModeButton");
        TapAndSettle(Driver.FindAll<MySupportBannerView>().Single(banner => banner.GetHeroCardId() == NewCard - 1).ModeChanger.PowerUpButton.Object);
        if (isAnswerLost)
        {
            RaiseToTheCap();
            TapAndLoseAnswer("OKButton", UpgradeAPIConnector.RANK_UP);
            TapAndSettle("CloseButton");
        }
        else
        {
            RaiseToTheNextRank();
        }

        CloseTheMenu();
        // Closes the supports, the top window by now, so that the team can be dragged again.
        TapAndSettle(Stage.WindowsOf(Teams).Top!.Find<WindowDestroyButton>()!.Object);
        Drag(1, 2);
        // The refused drag has to be given up first. Moving the member back and forth then makes a
        // new change that ends at the same place, position 2, for both runs.
        if (isAnswerLost)
        {
            GiveUpRequest();
            Drag(2, 1);
            Drag(1, 2);
        }

        Assert.Equal((true, NewCard), (Banner(2).HeroButton.IsActive, Banner(2).HeroButton.CardId));
        Assert.Equal(NewCard, UserTeam.Find(1)!.FindPosition(2)!.HeroCardId);
    }

    /// <summary>The first request still names the old card and is refused; with that the game learns of the new one.</summary>
    [Theory]
    [InlineData("IncreaseFanButton")]
    [InlineData("LoveindexupButton")]
    [InlineData("ParallelWeaponButton", "PowerUpButton")]
    public void AfterARankUpWhoseAnswerWasLostTheHeroGrowsInOtherWays(string way, string start = "OKButton")
    {
        Open(Teams, []);
        Window = Shown<TeamEditWindow>();
        TapAndSettle("PowerUpModeButton");
        TapOn(1, "PowerUpButton");
        RaiseToTheCap();
        TapAndLoseAnswer("OKButton", UpgradeAPIConnector.RANK_UP);
        TapAndSettle("CloseButton");

        TapAndSettle(way);
        // The ways differ in how an amount is chosen: by counters, of which one is raised once, or
        // by a slider, which is set to 1.
        if (Driver.FindAll<CountableButton>().FirstOrDefault(counter => counter.MaxValue > 0) is { } counter)
        {
            TapAndSettle(counter.PlusButton.Object);
        }
        else
        {
            Shown<Slider>().Value = 1;
        }

        // Does not wait for the screen to settle, because the request is refused and has to be
        // given up next.
        Tap(start);
        GiveUpRequest();
        // Where levels are bought, a higher choice must cost more than the present one. This shows
        // that the slider still works with the card the game has just learned of.
        if (Driver.FindAll<ItemConsumeSlider>().FirstOrDefault() is { } levels)
        {
            var cost = levels.ConsumeReactive.CurrentValue;
            levels.Slider.Value = 2;
            Assert.True(levels.ConsumeReactive.CurrentValue > cost);
        }

        TakeTheStep(start);
        // The hero is looked up by stock number: 1015 / 10 gives 101 in whole numbers.
        Assert.Equal(NewCard, UserHeroCard.FindByStock(NewCard / 10)!.CardId);
    }

    [Theory]
    [InlineData(WithNpcs)]
    [InlineData(LevelLimited)]
    [InlineData(FixedHero)]
    public void TheQuestStartsWithTheNewCard(int questId)
    {
        Prepare(questId);
        // The quest with the fixed hero is started without borrowing a friend's.
        if (questId != FixedHero)
        {
            Borrow(Friend);
        }

        TapAndSettle("PowerUpModeButton");
        TapOn(1, "PowerUpButton");
        RaiseToTheNextRank();
        CloseTheMenu();
        Assert.Equal((true, NewCard), (Banner(1).HeroButton.IsActive, Banner(1).HeroButton.CardId));

        StartBattle();
        // The battle's data is filled in after the start, so the team can't be read before it is
        // prepared.
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        Assert.Equal(NewCard, BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member[0].CardId);
    }

    private void RaiseToTheNextRank()
    {
        RaiseToTheCap();
        TakeTheStep();
        TapAndSettle("CloseButton");
    }

    /// <summary>
    /// Ends with the rank window open and its step not yet taken, so that callers can either
    /// confirm it or lose its answer.
    /// </summary>
    private void RaiseToTheCap()
    {
        TapAndSettle("PowerupButton");
        var slider = Shown<Slider>();
        slider.Value = slider.Max;
        TakeTheStep();
        TapAndSettle("RankupButton");
    }

    private void TakeTheStep(string start = "OKButton")
    {
        TapAndSettle(start);
        // The hint appears after the timeline, so it must be awaited before the loop; otherwise
        // the loop could end before it began. The loop then taps through however many pages the
        // step has.
        Driver.WaitFor("TapHint");
        while (Driver.Sees("TapHint"))
        {
            TapAndSettle("TapHint");
        }
    }

    private void CloseTheMenu() => TapAndSettle(Shown<TeamCharacterPowerUpWindow>().CloseButton.Object);
}
