/*
 * Checks how the card grid turns a list of ids into rows of four and shows them through a
 * recycling list. The first two tests read only the computed rows in GridDictionary; the next two
 * look at the icons on screen, which Icons gathers from the rows that exist at that moment. ById
 * and Hides are the smallest sort and filter that the grid accepts. The last test builds section
 * cells directly, without a grid.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class CardGridTests : WidgetTest
{
    private const string Grid = """<cardgrid at="24 152" size="592 880"/>""";

    [Fact]
    public void TheRemoveCellLeadsAndADescendingListIsTheSortedOneTurnedRound()
    {
        var grid = Make<GridScrollerController>(Grid);
        // ById gives 3, 5, 9; the first false turns that round to 9, 5, 3, and the true after it
        // puts the remove cell, id 0, in front.
        grid.SetData([5, 3, 9], IconType.Sidekick, [], new ById(), false, true, false);
        Assert.Equal([[0, 9, 5, 3]], grid.GridDictionary.Values);
        // With no sort the given order stays. The remove cell takes a place in the first row, so
        // only three cards fit beside it.
        grid.SetData([1, 2, 3, 4, 5], IconType.Sidekick, [], null, true, true, false);
        Assert.Equal([[0, 1, 2, 3], [4, 5]], grid.GridDictionary.Values);
        Assert.Throws<ArgumentOutOfRangeException>("type", () =>
            grid.SetData([1], IconType.Item, [], null, true, false, false));
    }

    [Fact]
    public void HeroesThatThePlayerLacksAndThoseThatAnyFilterHidesAreLeftOut()
    {
        LoadHeroes([11, 12, 20, 30], owned: [11, 20, 30]);
        var grid = Make<GridScrollerController>(Grid);
        var filters = new Dictionary<FilterKind, ISelectorFilter>
        {
            [FilterKind.NotFiltering] = new Hides(0),
            [FilterKind.HeroCardRankFilter] = new Hides(20),
        };
        // 12 is not owned and the second filter hides 20, which leaves 11 and 30; the descending
        // order makes that 30, 11. Hides(0) matches no card, so one filter that hides is enough.
        grid.SetData([11, 12, 20, 30], IconType.Hero, filters, null, false, false, false);
        Assert.Equal([[30, 11]], grid.GridDictionary.Values);
    }

    [Fact]
    public void AFlungListOf500CardsKeepsFewRowsAndEveryIconShowsTheCardThatItTells()
    {
        LoadHeroes(Enumerable.Range(1, 500));
        var grid = Make<GridScrollerController>(Grid);
        var ids = UserHeroCard.GetAllDatas().Keys.ToList();
        grid.SetData(ids, IconType.Hero, [], null, true, false, false);
        var list = grid.Scroller;
        for (var i = 0; i < 6; i++)
        {
            Driver.Drag(new(300, 200), new(300, 900), 0.06);
            CheckIcons(list);
        }

        // 500 cards make 125 rows, yet only the few near the visible part may exist as objects.
        Assert.InRange(list.Area.Content.Object.Children.Count, 5, 7);
        var position = list.ScrollPosition;
        Assert.True(position > 1000);
        // New data in another order must keep the scroll position, while the icons in view change
        // to the cards now at that place.
        grid.SetData(ids, IconType.Hero, [], new ById(), false, false, false);
        Assert.Equal(position, list.ScrollPosition, 1f);
        CheckIcons(list);
    }

    [Fact]
    public void TheRemoveCellShowsNothingOfTheCardBeforeIt()
    {
        LoadHeroes([1]);
        var grid = Make<GridScrollerController>(Grid);
        grid.SetData([1], IconType.Hero, [], null, true, false, false);
        var icon = Icons(grid.Scroller).First();
        icon.Selected!.ActiveSelf = true;
        Assert.True(icon.DetailArea.ActiveSelf);
        grid.SetData([1], IconType.Hero, [], null, true, true, false);
        // The icon is fetched again, because the new data may put another object in the first
        // place.
        icon = Icons(grid.Scroller).First();
        Assert.Equal((0, true), (icon.CardId, icon.RemoveObject!.ActiveSelf));
        Assert.False(icon.Selected!.ActiveSelf || icon.DetailArea.ActiveSelf || icon.RankArea.ActiveSelf);
    }

    [Fact]
    public void SectionsHaveAHeaderAFooterAndAtLeastOneRow()
    {
        var cells = CellViewDataFactory.CreateHeaderFooterData(
            [new("a", "", []), new("b", "", [1, 2, 3, 4]), new("c", "", [1, 2, 3, 4, 5])], 4);
        // Each section gives h, the size of each row, and f. The empty one still gets a row of 0
        // ids, and five ids split into 4 and 1.
        Assert.Equal("h0fh4fh41f", string.Concat(cells.Select(cell =>
            cell is GridCellData row ? $"{row.Ids.Count}" : cell is Header ? "h" : "f")));
    }

    /// <summary>While its picture is under way an icon is empty; another card's picture it never shows.</summary>
    private void CheckIcons(RecyclingList list)
    {
        Assert.DoesNotContain(Icons(list), icon => icon.Drawer.IconImage.Sprite != null && !ShowsItsCard(icon));
        // Loading takes some frames, so the check for wrong pictures comes first and the wait for
        // the right ones after it.
        RunUntil(() => Icons(list).All(ShowsItsCard));
        Assert.InRange(Icons(list).Count(), 20, 28);
    }

    private static IEnumerable<HeroIconObject> Icons(RecyclingList list) =>
        list.Rows.SelectMany(row => ((GridCellView)row).Objects).OfType<HeroIconObject>();

    private static bool ShowsItsCard(HeroIconObject icon) =>
        icon.Drawer.IconImage.Picture == UserHeroCard.Find(icon.CardId)!.GetIconFilename();

    private sealed class ById : ISelectorSort
    {
        public IconInfoType IconInfoType => IconInfoType.Lv;

        public List<int> Sort(List<int> cardIds) => [.. cardIds.Order()];
    }

    private sealed class Hides(int cardId) : ISelectorFilter
    {
        public FilterKind FilterKind => FilterKind.NotFiltering;

        /// <summary>
        /// True means that the card is left out, not that it passes.
        /// </summary>
        public bool Filtering<T>(T item) => item is UserHeroCard card && card.CardId == cardId;

        public void BlackOut(int id, IconObject icon)
        {
        }
    }
}
