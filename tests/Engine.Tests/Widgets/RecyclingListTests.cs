/*
 * Tests a list that keeps views only for the rows near its window and fills them anew as it
 * scrolls. Most tests show rows 100 high in a window of 600, and each row keeps the number it was
 * filled with, so Shown can be compared with what Expected works out from the position. Sections
 * is a source of its own for rows of two kinds. List builds the lists, the upright one as well as
 * the strip.
 */
using System.Collections.ObjectModel;
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class RecyclingListTests : EngineTest
{
    private readonly SceneObject _sheet;
    private readonly Finger _finger;
    private readonly RecyclingList _list;
    private readonly Template _row = Template.Read("row", "<group class='NumberRow'/>", "row.xml", _ => null);
    private readonly Template _head = Template.Read("head", "<group class='HeadRow'/>", "head.xml", _ => null);

    /// <summary>
    /// The templates name their classes as text, so these must be registered first. A static
    /// constructor runs before the instance fields that read the templates.
    /// </summary>
    static RecyclingListTests() => ComponentClasses.Register(typeof(RecyclingListTests).Assembly);

    public RecyclingListTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
        _finger = new Finger(Host);
        _list = List(0);
    }

    [Fact]
    public void OnlyRowsInViewExistAndEachShowsWhatStandsThere()
    {
        _list.Show<NumberRow>(_row, 100, 5000, (row, index) => row.Number = index);
        // The positions jump far and back, so that views are reused for distant rows. 499400 is
        // the very end, 5000 * 100 - 600, where only the six rows from 4994 stand.
        foreach (var position in new[] { 0f, 250, 37000, 123456, 499400, 12 })
        {
            _list.ScrollPosition = position;
            Assert.Equal(Expected(position), Shown());
        }

        // Spare views may remain, but their number must not grow with the rows or the jumps.
        Assert.InRange(_list.Area.Content.Object.Children.Count, 7, 9);
        Assert.All(_list.Rows, row => Assert.Equal(row.DataIndex * 100, Top(row) + _list.ScrollPosition, 0.5f));
    }

    [Fact]
    public void AFlungListShowsTheRightRowsInEveryFrame()
    {
        _list.Show<NumberRow>(_row, 100, 5000, (row, index) => row.Number = index);
        for (var i = 0; i < 5; i++)
        {
            _finger.Drag(100, 580, 0, -560, 4);
        }

        for (var i = 0; i < 60; i++)
        {
            Frame();
            Assert.Equal(Expected(_list.ScrollPosition), Shown());
        }

        // The five drags alone make 2800, so the list must also have glided on by itself.
        Assert.True(_list.ScrollPosition > 5000);
    }

    [Fact]
    public void AListThatStillGlidesWhenItGoesFillsNoMoreRows()
    {
        var filled = 0;
        // Rows of 10 are low enough for a gliding list to need new ones in a single frame.
        _list.Show<NumberRow>(_row, 10, 5000, (_, _) => filled++);
        _finger.Drag(100, 580, 0, -560, 4);
        Frame();
        var before = filled;
        Frame();
        // Proves that the list still glides; otherwise the check after its end would show nothing.
        Assert.True(filled > before);

        before = filled;
        _list.Object.Destroy();
        Frame();
        Assert.Equal(before, filled);
    }

    [Fact]
    public void AReloadKeepsThePositionAndTheRowsOfWhatIsStillThere()
    {
        _list.Show<NumberRow>(_row, 100, 100, (row, index) => row.Number = index);
        _list.ScrollPosition = 3050;
        var before = _list.Rows.ToArray();
        _list.Show<NumberRow>(_row, 100, 60, (row, index) => row.Number = -index);
        Assert.Equal(3050, _list.ScrollPosition);
        // The same row objects in the same order, filled again in place: row 30 now carries -30.
        Assert.Equal(before, _list.Rows);
        Assert.Equal(-30, Shown()[0]);
        _list.Show<NumberRow>(_row, 100, 10, (row, index) => row.Number = index);
        // Ten rows are 1000 high, so 1000 - 600 = 400 is the furthest position. Row 3 ends exactly
        // there and is no longer shown.
        Assert.Equal(400, _list.ScrollPosition);
        Assert.Equal([4, 5, 6, 7, 8, 9], Shown());
    }

    [Fact]
    public void FollowsItemsThatTellOfTheirChanges()
    {
        var items = new ObservableCollection<int> { 7, 8 };
        _list.Show<NumberRow, int>(_row, 100, items, (row, item) => row.Number = item);
        items.Insert(0, 6);
        Assert.Equal([6, 7, 8], Shown());
        _list.Show<NumberRow, int>(_row, 100, [1], (row, item) => row.Number = item);
        // The list now shows other items, so a change to the old collection must not reach it.
        items.Clear();
        Assert.Equal([1], Shown());
    }

    [Fact]
    public void SectionsMixRowsOfSeveralKindsAndHeights()
    {
        _list.Padding = new Edges(0, 20, 0, 30);
        _list.Spacing = 5;
        _list.Show(new Sections(_head, _row, [2, 0, 30]));
        Assert.Equal([-1, 0, 1, -1, -1, 0, 1], Shown()[..7]);
        // A head takes 40 and a row 100, each followed by a gap of 5, after 20 of padding: 20, 65,
        // 170, 275 and so on.
        Assert.Equal([20f, 65, 170, 275, 320, 365, 470], _list.Rows.Take(7).Select(Top));
        // Three heads and 32 rows with their gaps; the last has no gap after it, hence the 5 taken
        // off.
        Assert.Equal(20 + (3 * 45) + (32 * 105) - 5 + 30, _list.Area.Content.Extent.Y);
        _list.ScrollTo(34, align: 1);
        Assert.Equal(29, Shown()[^1]);
        // Aligned at 1, the last row ends at the lower edge, 600 - 100 = 500, and the padding
        // below it stays out of view.
        Assert.Equal(500, Top(_list.Rows.Last()));
        _list.ScrollPosition = 0;
        Assert.Equal([-1, 0, 1, -1, -1, 0, 1], Shown()[..7]);
    }

    [Fact]
    public void AnotherListCanFollow()
    {
        var strip = List(600, isHorizontal: true);
        strip.Show<NumberRow>(_row, 50, 100, (row, index) => row.Number = index);
        _list.Show<NumberRow>(_row, 100, 100, (row, index) => row.Number = index);
        _list.Scrolled += position => strip.ScrollPosition = position / 2;
        _finger.Drag(100, 500, 0, -400);
        Frame(200);
        Assert.Equal(_list.ScrollPosition / 2, strip.ScrollPosition, 0.1f);
        Assert.Equal((int)(strip.ScrollPosition / 50), strip.Rows.First().DataIndex);
    }

    [Theory]
    [InlineData(-230, 5)]
    [InlineData(-320, 6)]
    public void ComesToRestOnTheNearestRowUnlessAnotherRuleStandsIn(float drag, int row)
    {
        var snap = _list.Object.Add<ListSnap>();
        _list.Show<NumberRow>(_row, 100, 100, (made, index) => made.Number = index);
        _finger.Drag(100, 500, 0, drag);
        Frame(30);
        // Row 5 has its middle at 550. To bring that to the middle of the window, 300, the list
        // must stand at 250.
        Assert.Equal((row * 100) - 250, _list.ScrollPosition, 0.1f);
        snap.Instead = () => snap.SnapTo(20);
        _finger.Drag(100, 500, 0, drag);
        Frame(30);
        // The rule put in its place picks row 20 whatever the drag was: 2050 - 300 = 1750.
        Assert.Equal(1750, _list.ScrollPosition, 0.1f);
    }

    [Fact]
    public void ARowThatFailsLeavesTheOthers()
    {
        _list.Show<NumberRow>(_row, 100, 100, (row, index) =>
            row.Number = index == 2 ? throw new InvalidOperationException("no second") : index);
        ExpectError("Row 2 of the list 'list' cannot be filled");
        Assert.Equal([0, 1, 3, 4, 5, 6], Shown());
        // The view that failed must not be left active among the children, although it is missing
        // from the rows.
        Assert.Equal(6, _list.Area.Content.Object.Children.Count(row => row.IsActive));
    }

    /// <summary>
    /// A row that ends exactly at the upper edge is out, one that begins exactly at the lower edge
    /// is in. At 250 that gives rows 2 to 8.
    /// </summary>
    private static List<int> Expected(float position) =>
        [.. Enumerable.Range(0, 5000).Where(i => (i * 100) + 100 > position && i * 100 <= position + 600)];

    /// <summary>
    /// An inactive row becomes -999 instead of being left out, so that it spoils the comparison.
    /// </summary>
    private List<int> Shown() => [.. _list.Rows.Select(row => row.Object.IsActive ? ((NumberRow)row).Number : -999)];

    /// <summary>
    /// Local points count upward from the middle, so the list's upper edge is at 300 and the row's
    /// at half its height. The result is the distance from the upper edge downward.
    /// </summary>
    private float Top(CellView row) =>
        300 - _list.Place.ToLocal(row.Place.ToWorld(new Vector2(0, row.Place.Extent.Y / 2))).Y;

    private RecyclingList List(float top, bool isHorizontal = false)
    {
        var made = new SceneObject("list", _sheet);
        made.Place.PutTopLeft(0, top, 400, isHorizontal ? 100 : 600);
        made.Add<TouchArea>();
        return (RecyclingList)made.Add(new RecyclingList { IsHorizontal = isHorizontal });
    }

    public class NumberRow : CellView
    {
        public int Number { get; set; }
    }

    public sealed class HeadRow : NumberRow;

    private sealed class Sections(Template head, Template row, int[] counts) : IListSource
    {
        /// <summary>
        /// A section gives -1 for its head and then its rows from 0: [2, 0, 30] becomes -1, 0, 1,
        /// -1, -1, 0 up to 29.
        /// </summary>
        private readonly int[] _numbers = [.. counts.SelectMany(count => Enumerable.Range(-1, count + 1))];

        public int GetNumberOfCells(RecyclingList list) => _numbers.Length;

        public float GetCellViewSize(RecyclingList list, int dataIndex) => _numbers[dataIndex] < 0 ? 40 : 100;

        public CellView GetCellView(RecyclingList list, int dataIndex, int cellIndex)
        {
            var made = (NumberRow)list.Take(_numbers[dataIndex] < 0 ? head : row);
            // Reused views must be kept apart by template, or a head could come back as a row.
            Assert.Equal(_numbers[dataIndex] < 0, made is HeadRow);
            made.Number = _numbers[dataIndex];
            return made;
        }
    }
}
