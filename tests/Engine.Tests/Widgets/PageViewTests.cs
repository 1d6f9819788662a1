/*
 * Tests turning pages by call and by finger, in a ring and in a row with ends. Pages builds a view
 * 400 wide whose pages are filled with one colour each, so a pixel tells which page lies there.
 * The index is watched from the start, and _shown gathers its values in order, the first 0
 * included. Turns are animated, so the tests run some frames before they look at the place of
 * rest.
 */
using System.Numerics;
using Quillfen.Engine;
using R3;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class PageViewTests : EngineTest
{
    private static readonly SKColor[] Colors = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Yellow, SKColors.Cyan];

    private readonly SceneObject _sheet;
    private readonly Finger _finger;
    private readonly List<int> _shown = [];

    public PageViewTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
        _finger = new Finger(Host);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void ARingNeverShowsAGapAndTurnsBothWays(int count)
    {
        var pages = Pages(count, width: 300);
        pages.Next();
        SeeNoGap(15);
        pages.Back();
        SeeNoGap(10);
        pages.Back();
        SeeNoGap(10);
        // For three pages this is 0, 1, 0, 2. With a single page it is 0 four times, so a turn is
        // told even if the index stays the same.
        Assert.Equal([0, 1 % count, 0, count - 1], _shown);
        Assert.Equal(Colors[count - 1], ColorAt(200));
        // Pages of 300 rest in the middle of the 400, from 50 to 350, so x = 380 already shows the
        // neighbour. After the last page that is page 0 again.
        Assert.Equal(Colors[0], ColorAt(380));
    }

    [Theory]
    [InlineData(-51, 1)]
    [InlineData(-50, 0)]
    [InlineData(50, 0)]
    [InlineData(51, 2)]
    public void ADragTurnsOnlyPastTheThreshold(float drag, int page)
    {
        var pages = Pages(3, width: 400);
        // One step brings the whole way at once. Exactly 50 is not enough, 51 is; to the right it
        // leads from page 0 round to page 2.
        _finger.Drag(200, 50, drag, 0, steps: 1);
        Assert.True(pages.IsMoving.Value);
        Frame(14);
        Assert.False(pages.IsMoving.Value);
        Assert.Equal(page, pages.Index.Value);
        Assert.Equal(0, pages.Content.Position.X);
    }

    [Fact]
    public void QuickTurnsAddUpWithoutAJump()
    {
        var pages = Pages(5, width: 400);
        pages.Next();
        Frame(6);
        var seen = PlaceOf(pages, 1);
        pages.Next();
        // The second turn starts while the first still runs. Page 1 must stand where it stood, or
        // the eye would see a jump.
        Assert.Equal(seen, PlaceOf(pages, 1), 0.01f);
        Frame(3);
        _finger.Drag(300, 50, -150, 0, 3);
        Frame(15);
        Assert.Equal(3, pages.Index.Value);
        Assert.Equal([0, 1, 2, 3], _shown);
    }

    [Fact]
    public void PagesThatAreNoRingEndAtTheirEnds()
    {
        var pages = Pages(2, width: 400, isRing: false);
        // With no threshold even 12 units turn a page, so only the end of the row can hold back
        // the drag of 150 to the right.
        pages.Threshold = 0;
        _finger.Drag(200, 50, 150, 0);
        Frame(14);
        Assert.Equal((0, 0f), (pages.Index.Value, pages.Content.Position.X));
        _finger.Drag(200, 50, -12, 0);
        Frame(14);
        pages.Next();
        Frame(14);
        Assert.Equal([0, 1], _shown);
        Assert.False(pages.IsMoving.Value);
    }

    [Fact]
    public void ACancelledDragTurnsNoPage()
    {
        var pages = Pages(3, width: 400);
        _finger.Down(300, 50);
        // 250 is far past the threshold, so it is the cancelling alone that keeps page 0.
        _finger.Move(-250, 0, 5);
        _finger.Cancel();
        Frame(15);
        Assert.Equal((0, 0f, false), (pages.Index.Value, pages.Content.Position.X, pages.IsMoving.Value));
    }

    private static float PlaceOf(PageView pages, int page) => pages.Pages[page].Place.WorldPosition.X;

    private void SeeNoGap(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Frame();
            using var picture = Picture();
            // Looks at 40 points across the view. The background is none of the five colours, so a
            // gap fails the test.
            for (var x = 5; x < 400; x += 10)
            {
                Assert.Contains(picture.GetPixel(x, 50), Colors);
            }
        }
    }

    private SKColor ColorAt(int x)
    {
        using var picture = Picture();
        return picture.GetPixel(x, 50);
    }

    /// <summary>Pages in a view of 400 at the upper left corner.</summary>
    private PageView Pages(int count, float width, bool isRing = true)
    {
        var made = new SceneObject("pages", _sheet);
        made.Place.PutTopLeft(0, 0, 400, 100);
        made.Add<TouchArea>();
        made.Add<Mask>();
        var pages = (PageView)made.Add(new PageView { IsRing = isRing });
        pages.SetPages(Enumerable.Range(0, count).Select(i => Page(i, width)).ToList());
        // Subscribing tells the present index at once, which is why the expected lists begin with
        // 0.
        pages.Index.Subscribe(_shown.Add).AddTo(pages);
        return pages;
    }

    private static SceneObject Page(int number, float width)
    {
        var page = new SceneObject("page");
        page.Place.Size = new Vector2(width, 100);
        page.Add(new Fill(Colors[number]));
        return page;
    }

    private sealed class Fill(SKColor color) : Graphic
    {
        protected override void Draw(SKCanvas canvas, Vector2 extent)
        {
            using var paint = new SKPaint { Color = color };
            // Half a unit wider on both sides, so that neighbours overlap and no background shines
            // through where they meet between two pixels.
            canvas.DrawRect(-0.5f, 0, extent.X + 1, extent.Y, paint);
        }
    }
}
