/*
 * Checks that layouts give objects their sizes and places within a single frame, even where these
 * depend on one another. FitContent takes an object's size from what it holds, while StackLayout,
 * GridLayout and the rows in markup place the children. A test builds such a tree, runs Frame and
 * compares the results: Place.Size is what was asked for, Place.Extent what came of it.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class LayoutTests : EngineTest
{
    [Fact]
    public void AColumnThatFitsItsContentGrowsWithItsChildrenInOneFrame()
    {
        var column = new SceneObject("column");
        column.Place.Size = new Vector2(200, 0);
        column.Add(new StackLayout { Spacing = 10, Padding = new Edges(5), Stretches = true });
        column.Add(new FitContent());
        var first = Child(column, 50);
        var second = Child(column, 30);
        Frame();
        // Padding, child, spacing, child and padding make 5 + 50 + 10 + 30 + 5 = 100. Stretched
        // children get the width without both paddings, 200 - 10.
        Assert.Equal(new Vector2(200, 100), column.Place.Extent);
        Assert.Equal(new Vector2(190, 30), second.Place.Extent);

        first.ActiveSelf = false;
        Frame();
        // A hidden child takes up neither room nor spacing, which leaves 5 + 30 + 5.
        Assert.Equal(40, column.Place.Extent.Y);
        Assert.Equal(0, second.Place.WorldPosition.Y, 3);
    }

    [Fact]
    public void ARowInARowFollowsAChangeOfItsContent()
    {
        const string markup = "<row size='200 40'><group class='StackLayout' isVertical='false'><stars count='1' side='20'/></group></row>";
        var stars = Template.Read("t", markup, "t.xml", _ => null).Create().Find<Stars>()!;
        Frame();
        var plate = stars.Object.Parent!.Place;
        var before = plate.Extent.X;
        stars.Count = 4;
        Frame();
        // Four stars are about four times as wide as one, and the range allows for gaps. The inner
        // layout has to be measured anew in the same frame in which the outer row places it.
        Assert.InRange(plate.Extent.X, 3.5f * before, 4.5f * before);
    }

    /// <summary>
    /// The sibling keeps its 40 throughout. A row of 300 has room for both, one of 150 leaves 110
    /// to the child that yields, and one of 30 leaves it zero, not a negative length.
    /// </summary>
    [Theory]
    [InlineData(300, 200, 200)]
    [InlineData(150, 110, 110)]
    [InlineData(30, 0, 0)]
    public void AChildThatYieldsGivesUpWhatItsRowLacks(int width, int length, int next)
    {
        var markup = $"<row size='{width} 40'><group class='LayoutItem' yields='true' size='200 40'/><group size='40' pivot='0 0'/></row>";
        var row = Template.Read("t", markup, "t.xml", _ => null).Create();
        Frame();
        // With its pivot at the left edge, the sibling's position is the point where the yielding
        // child ends.
        Assert.Equal((length, 40, next),
            (row.Children[0].Place.Extent.X, row.Children[1].Place.Extent.X, row.Children[1].Place.Position.X));
    }

    [Fact]
    public void ATextThatFillsAColumnGetsTheHeightOfItsLinesThere()
    {
        var column = new SceneObject("column");
        column.Place.Size = new Vector2(200, 400);
        column.Add(new StackLayout { Stretches = true });
        var words = Child(column, 0);
        // Wider than the column at first, so the height comes out wrong if it is measured before
        // the column has set the width to 200.
        words.Place.Size = new Vector2(600, 0);
        words.Add(new FitContent());
        var text = new Text { Value = "a b c d e f g h i j k l m n o p q r s t u v w x y z" };
        words.Add(text);
        Frame();
        Assert.Equal(text.Measure(200).Y, words.Place.Extent.Y);
        // Guards the test itself: if both widths gave the same height, the line above would prove
        // nothing.
        Assert.NotEqual(text.Measure(600).Y, words.Place.Extent.Y);
    }

    [Fact]
    public void ThousandsOfNestedRowsFindTheirPlacesInOneFrame()
    {
        const int count = 3000;
        var column = new SceneObject("column");
        column.Add(new StackLayout());
        column.Add(new FitContent());
        for (var i = 0; i < count; i++)
        {
            var row = Child(column, 0);
            row.Add(new StackLayout { IsVertical = false });
            row.Add(new FitContent());
            Child(row, 2);
        }

        Frame();
        // The rows begin without height and get 2 from their child, so 3000 of them without
        // spacing make 6000.
        Assert.Equal(count * 2, column.Place.Extent.Y);
    }

    [Fact]
    public void AGridBreaksItsRowsAndAWorldPlaceSurvivesAnotherParent()
    {
        var grid = new SceneObject("grid");
        grid.Place.Size = new Vector2(330, 400);
        grid.Add(new GridLayout { Cell = new Vector2(100, 80), Spacing = new Vector2(10, 20) });
        var cells = Enumerable.Range(0, 4).Select(_ => Child(grid, 10)).ToArray();
        Frame();
        // Three cells and two gaps take 320 of the 330, so the fourth begins the second row. Its
        // centre lies at -165 + 50 = -115 and, with 80 + 20 + 40, 140 below the top edge at 200.
        Assert.Equal(new Vector2(-115, 200 - 140), cells[3].Place.WorldPosition);

        var turned = new SceneObject("turned");
        turned.Place.Position = new Vector2(7, 9);
        turned.Place.Rotation = 30;
        turned.Place.Scale = new Vector2(2, 2);
        var before = cells[3].Place.WorldPosition;
        cells[3].SetParent(turned, keepWorldPlace: true);
        Assert.True((cells[3].Place.WorldPosition - before).Length() < 0.01f);
        // The new parent doubles what it holds, so the cell's own scale is halved to keep its size
        // in the world.
        Assert.Equal(0.5f, cells[3].Place.Scale.X, 3);
    }

    private static SceneObject Child(SceneObject parent, float height)
    {
        var child = new SceneObject("child", parent);
        child.Place.Size = new Vector2(20, height);
        return child;
    }
}
