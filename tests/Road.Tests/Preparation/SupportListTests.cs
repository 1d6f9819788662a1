/*
 * Checks the list of lenders that a quest offers before its team step: its order, its filter, its
 * rows and the level that a quest imposes. Each test opens a quest through Prepare or its story,
 * acts by taps, and reads Shown, which turns the lenders on screen into short numbers. Shown reads
 * the list anew at each use, so it must be read after the tap whose effect is wanted.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The simulated players 1 to 4 are the grown player's friends; the higher the number, the longer they have been away.</summary>
public sealed class SupportListTests : PreparationTest
{
    private const int WithBonuses = 301002, FoggyNight = 220005, Elder = 104, Keeper = 116;

    /// <summary>Players by their last digit, NPCs by their hero's stock.</summary>
    private IEnumerable<int> Shown => Lenders.Select(lender => lender.PlayerId == 0 ? lender.HeroCards![1]!.StockId : lender.PlayerId % 10);

    /// <summary>
    /// Ascending turns each group of players round on its own: 1 to 4 become 4 to 1 and still stand
    /// before 9 to 5.
    /// </summary>
    [Fact]
    public void NpcsComeFirstThenFriendsAndOnlyThePlayersTurnRound()
    {
        Prepare(WithNpcs);
        Assert.Equal([Elder, Keeper, 1, 2, 3, 4, 5, 6, 7, 8, 9], Shown);
        Press("AscendButton");
        Assert.Equal([Elder, Keeper, 4, 3, 2, 1, 9, 8, 7, 6, 5], Shown);
        Press("Light");
        // The element filter drops player 1 but not the NPCs.
        Assert.Equal([Elder, Keeper], Shown.Take(2));
        Assert.Contains(9, Shown);
        Assert.DoesNotContain(1, Shown);
    }

    [Fact]
    public void AStoryCanSendAnNpcAway()
    {
        Open("Main_QuestAdv", new JObject { ["questId"] = FoggyNight });
        SkipStory();
        Driver.WaitFor("AscendButton");
        Driver.Settle();
        // The story has sent Keeper away, so the first player follows Elder directly.
        Assert.Equal([Elder, 1], Shown.Take(2));

        // Only for that quest, also when it is given up.
        Prepare(WithNpcs);
        Assert.Equal([Elder, Keeper], Shown.Take(2));

        Preferences.Set("AwayNpcs", "7,1045");
        Prepare(WithNpcs);
        Assert.Equal([Keeper, 1], Shown.Take(2));
    }

    [Fact]
    public void ABonusFilterKeepsWhoEarnsItByHeroOrSidekickAndEndsWithTheEvent()
    {
        Prepare(WithBonuses);
        Press("FilterButton");
        Press(Driver.FindAll<ItemToggle>().Single().Object);
        Press("OKButton");
        // The NPCs have no exemption here, unlike under the element filter.
        Assert.Equal([2, 9], Shown);
        // The filter must not leak into the saved filter of the hero cards.
        Assert.Empty(CardSelector.FilterSaveData.LoadFilter(IconType.Hero));

        Press("SortButton");
        Press("レベル");
        Press("OKButton");
        Tap("BackButton");
        Driver.WaitUntil(() => IsHome && QuestManager.Instance.QuestId == 0, "the menu");
        Prepare(201001);
        // Nine players are back, so the filter is gone, but they no longer stand in plain number
        // order.
        Assert.Equal([3, 2, 1, 4, 5, 8, 9, 6, 7], Shown);
    }

    [Fact]
    public void ARowTellsAnNpcFromAPlayerAndHoldingItChoosesNobody()
    {
        Prepare(WithNpcs);
        var (npc, friend) = (Driver.RowOf<BattleSupportBanner>(Npc), Driver.RowOf<BattleSupportBanner>(Friend));
        string[] marks = ["IsNPCMark", "IsFriendMark", "1時間前", "+10", "PlayerRank", "SidekickIcon"];
        Assert.Equal(["IsNPCMark"], marks.Where(mark => Driver.Sees(mark, npc)));
        Assert.Equal(marks.Skip(1), marks.Where(mark => Driver.Sees(mark, friend)));
        // Times round down: 190 minutes give 3 hours, 1500 minutes give 1 day.
        Assert.Equal(["59分前", "3時間前", "1日前"], new[] { 59, 190, 1500 }.Select(m => SupportBannerView.LastTime(TimeSpan.FromMinutes(m))));

        Driver.LongPress(friend);
        Assert.False(Window.IsActive);
        Driver.LongPress("HeroIcon", friend);
        Driver.Settle();
        Assert.Equal(3, Stage.WindowsOf(TeamScene).WindowStack.Count);
    }

    [Fact]
    public void ALevelLimitShowsInTheQuestsOwnRows()
    {
        Prepare(220002);
        Assert.All(Lenders, lender => Assert.Equal(20, lender.HeroCards![1]!.Level));
        Assert.True(Driver.Sees("Lv制限", Driver.RowOf<BattleSupportBanner>(Friend)));
        Borrow(Friend);
        Assert.True(Driver.Sees("配役に決まりがある公演です"));
        Assert.Equal(20, (int)StartBattle()["supportLevelLimit"]!);
    }
}
