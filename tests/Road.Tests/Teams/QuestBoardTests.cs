/*
 * Checks what a running quest changes on the team screen: bonus marks, the auto battle switch, the
 * page of the previous team, its name, element slots and the order of the lenders. A test usually
 * prepares a quest, borrows a hero from a lender and then reads the board or the requests that
 * reached the server. Start comes before Prepare where saved teams or the battle mode must be set
 * first.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a running quest adds to the team's board.</summary>
public sealed class QuestBoardTests : PreparationTest
{
    private const int WithBonuses = 301002, WithoutAuto = 103004, WithWaterSlot = 220003;

    [Fact]
    public void OnlyCardsThatEarnABonusCarryItsMarkOnEveryPage()
    {
        Prepare(WithBonuses);
        Borrow(Friend);
        var bonuses = Window.StateModel.QuestEvent!.QuestBonusBases!;
        var marks = 0;
        for (var page = 0; page < 5; page++)
        {
            foreach (var banner in Board.BannerArray.Where(banner => banner.HeroButton.IsActive))
            {
                var isMarked = Driver.Sees("CardBonusDrawer", banner.HeroButton.Object);
                Assert.Equal(bonuses.Any(bonus => bonus!.IsTarget(CardType.Hero, banner.HeroButton.CardId)), isMarked);
                marks += isMarked ? 1 : 0;
            }

            Press("NextButton");
        }

        // Had no card earned a bonus, the comparisons above would hold without a single mark
        // having been drawn.
        Assert.NotEqual(0, marks);
    }

    [Fact]
    public void AQuestThatForbidsAutoBattleTurnsItOffAndHidesTheSwitch()
    {
        Start();
        // Switched on beforehand, so that finding it off at the end can only come from the quest.
        BattleMode.Instance.SetAutoMode(true);
        Prepare(WithoutAuto);
        Borrow(Friend);
        Assert.False(BattleMode.Instance.AutoMode || Driver.Sees("AutoButton"));
    }

    [Fact]
    public void ThePreviousTeamHasADotOfItsOwnAndNeverBecomesTheActiveTeam()
    {
        Start();
        Run(() => UserTeam.Find(3)!.Save(TeamEditSaveTiming.StartQuest, WithNpcs));
        Prepare(WithNpcs);
        Borrow(Friend);
        Press("OKButton");
        var dots = Window.InfiniteScrollPresenter.ToggleArea.Children;
        // Six dots for the player's own teams stay dark, and the seventh, for the previous team,
        // is lit.
        Assert.Equal([false, false, false, false, false, false, true], dots.Select(dot => Driver.Sees("OnImage", dot)));

        Press("NextButton");
        // The page after the last is the first team, with the borrowed 102 in its fifth place.
        Assert.Equal([101, 111, 105, 115, 102], ShownHeroes);
        Press("ForwardButton");
        Assert.Equal([102, 101, 117, 113, 102], ShownHeroes);
        Assert.Empty(Server.BodiesOf(SaveTeam + "/active"));
    }

    [Fact]
    public void OnlyThePlayersOwnTeamsTakeAName()
    {
        Start();
        Run(() => UserTeam.Find(3)!.Save(TeamEditSaveTiming.StartQuest, WithNpcs));
        Prepare(WithNpcs);
        Borrow(Friend);
        Press("OKButton");
        Assert.False(Board.TeamName.Interactable || Driver.Sees("RenameSign", Board.Object));
        Press("NextButton");
        Assert.True(Board.TeamName.Interactable && Driver.Sees("RenameSign", Board.Object));

        Prepare(WithWaterSlot);
        Assert.False(Board.TeamName.Interactable);
    }

    [Fact]
    public void AFilledElementSlotIsChosenAnewAfterBreakingUp()
    {
        Prepare(WithWaterSlot);
        TapOn(2, "EmptyHeroButton");
        Assert.Equal([105, 106, 107, 108], OfferedHeroes().Keys.Order());
        Press(OfferedHeroes()[105].Object);
        TapOn(2, "HeroButton");
        // A filled slot opens no picker, so the team screen is still the active window.
        Assert.True(Window.IsActive);

        Press("BreakupButton");
        Press("OKButton");
        TapOn(2, "EmptyHeroButton");
        Press(OfferedHeroes()[106].Object);
        // Breaking up emptied only the slot that was chosen by hand; 101 and 110 still stand
        // around it.
        Assert.Equal([101, 106, 110, 0, 0], ShownHeroes);
    }

    [Fact]
    public void TheLendersFollowTheSortWindowWhichRemembersTheChoice()
    {
        Prepare(WithBonuses);
        // The second round confirms the window without a choice, so the order of the first must
        // still hold.
        foreach (var inWindow in new[] { "攻撃力", null })
        {
            Press("SortButton");
            if (inWindow is not null)
            {
                Press(Driver.WaitFor(inWindow, Host.Scenes.FindFirst<SupportSortWindow>()!.Object));
            }

            Press("OKButton");
            var attacks = Lenders.Where(lender => lender.Owner == CardOwnerType.Friend).Select(lender => lender.GetHeroCard(Element.None)!)
                .Select(hero => ParameterCalculator.GetAtk(hero, hero.SideKick, hero.EquipmentSkills, null)).ToList();
            Assert.Equal(attacks.Order(), attacks);
            // Equal attacks would pass as sorted in whatever order they came.
            Assert.True(attacks[0] < attacks[^1]);
        }
    }
}
