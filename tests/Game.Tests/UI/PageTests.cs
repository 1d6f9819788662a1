/*
 * Checks the two kinds of page scrollers: the ring, which wraps round, and the pager, which has a
 * first and a last page. Scrollers are made from markup, filled with pages of their own size and
 * then moved by calls, taps or drags. `Pass` lets the movement run out before index, arrows or
 * position are read. The constructor collects the file name of each sound request, which tells a
 * player's turn from one made by code.
 */
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class PageTests : WidgetTest
{
    private readonly List<string> _sounds = [];

    public PageTests() => Messenger.Subscribe<SoundManagementRequest>(request => _sounds.Add(request.Filename), NewPage());

    [Fact]
    public void ARingTellsEveryStepAndSoundsOnlyWhenThePlayerTurnsIt()
    {
        var scroll = Make<InfiniteScroll>("""
            <carousel at="0 0" size="400 200" nextButton="Next" forwardButton="Back">
              <group/><button id="Next" at="0 0" size="50"/><button id="Back" at="60 0" size="50"/>
            </carousel>
            """);
        scroll.Initialization([NewPage(), NewPage(), NewPage()]);
        var shown = new List<int>();
        // Subscribing tells the current index 0 at once. `SetIndex(2)` then tells 1 and 2, the
        // next button wraps from 2 to 0, and the back button wraps from 0 to 2, which gives 0, 1,
        // 2, 0, 2.
        scroll.NowDisplayOriginalyIndex.Subscribe(shown.Add).AddTo(scroll);
        scroll.SetIndex(2);
        // Has to be checked before the first tap, since the taps do make sounds.
        Assert.Empty(_sounds);
        Driver.Tap(scroll.NextButton!.Object);
        Pass(0.2);
        Driver.Tap(scroll.ForwardButton!.Object);
        Pass(0.1);
        Assert.Equal([0, 1, 2, 0, 2], shown);
        Assert.Equal(2, _sounds.Count(sound => sound == "se_swipe"));
        Assert.False(scroll.Moving.Value);
    }

    [Fact]
    public void PagesWithEndsFadeTheirArrowsAndAlwaysComeToRest()
    {
        var scroll = Make<ReactiveScroll>("""
            <pager at="0 0" size="400 200" nextArrow="Right" forwardArrow="Left">
              <group/><panel id="Left" size="10"/><panel id="Right" size="10"/>
            </pager>
            """);
        // Starts out as if a movement were under way, so the last check proves that the flag comes
        // down again and was not merely false from the beginning.
        scroll.Moving.Value = true;
        scroll.SetPrefabs([NewPage(), NewPage()]);
        Assert.Equal((0, 1), (scroll.ForwardArrow!.Alpha, scroll.NextArrow!.Alpha));
        scroll.ScrollNext();
        Pass(0.3);
        Assert.Equal((1, 0), (scroll.ForwardArrow.Alpha, scroll.NextArrow.Alpha));
        // A drag to the left asks for a page after the last one. The index stays 1, and the
        // content has to come back to 0 instead of resting where the finger left it.
        Driver.Drag(new(300, 1000), new(100, 1000));
        Pass(0.3);
        Assert.Equal((1, false, 0f), (scroll.Index.Value, scroll.Moving.Value, scroll.Content.Position.X));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void ASmallRingHasNeighboursAfterItsContentWasCleared(int pages, int replicas)
    {
        var scroll = Make<InfiniteScroll>("""<carousel at="0 0" size="400 200"><group/></carousel>""");
        // The first round clears a content without pages, the second one that holds pages and
        // replicas. Both must end with the same neighbours.
        for (var round = 0; round < 2; round++)
        {
            // The children are copied to a list first, so destroying them can't disturb the walk
            // through them.
            UniUtility.AllDestroy(scroll.Content.Object.Children.ToList());
            scroll.Redraw([.. Enumerable.Range(0, pages).Select(_ => NewPage())]);
            Frame();
            // Pages and replicas add up to three: one page needs two replicas, two pages need one.
            // Replicas of pages from the earlier round are left out, because `Pages` no longer
            // contains what they copy.
            Assert.Equal(replicas, scroll.Object.FindAll<Replica>().Count(replica => scroll.Pages.Contains(replica.Of)));
        }
    }

    /// <summary>
    /// The scroller is 200 high, so an eighth is 25. A drag of 26 either way carries the content a
    /// full height of 200 in that direction, while exactly 25 is not enough; null stands for the
    /// position it had before.
    /// </summary>
    [Theory]
    [InlineData(-26, -200)]
    [InlineData(26, 200)]
    [InlineData(25, null)]
    public void AVerticalDragPastAnEighthMovesTheContent(float dragged, int? to)
    {
        var scroll = Make<InfiniteScroll>("""<carousel at="0 0" size="400 200"><group/></carousel>""");
        scroll.Initialization([NewPage()]);
        var before = scroll.Content.WorldPosition.Y;
        scroll.CheckVerticalMove(new(0, dragged));
        Pass(0.3);
        Assert.Equal(to ?? before, scroll.Content.WorldPosition.Y, 0.01f);
    }

    private static SceneObject NewPage()
    {
        var page = new SceneObject("page");
        page.Place.Size = new(400, 200);
        return page;
    }
}
