/*
 * Checks that damaged assets, a layout that throws and a size follower that throws reach the log
 * while their neighbours go on working. The tests build scenes under the sheet from the
 * constructor, step the host and then look at pixels, positions or recorded sizes. ExpectError
 * takes one matching line out of the base class's list, and what is left there fails the test at
 * its end, so a fault that is logged twice is caught too.
 */
using System.Numerics;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What is missing, damaged or failing is told once and seen, and leaves everything else alone.</summary>
public sealed class BadInputTests : EngineTest
{
    private readonly SceneObject _sheet;

    public BadInputTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
    }

    [Theory]
    [InlineData("image", "picture")]
    [InlineData("figure", "source")]
    [InlineData("skeleton", "source")]
    public void APictureThatCannotBeHadIsSeenAndNamedOnce(string element, string attribute)
    {
        using var damaged = new DamagedBundle(element) { Name = "damaged" };
        Host.Assets.Mount(damaged);
        var markup = $"<group><{element} {attribute}='{element}' at='100 100' size='80 200'/>"
            + $"<{element} {attribute}='{element}' at='300 100' size='80 200'/></group>";
        Template.Read("t", markup, "t.xml", _ => null).Create(_sheet);
        new GameDriver(Host).Settle();
        ExpectError($"The asset '{element}' cannot be read");
        using var picture = Picture();
        // The elements begin at 100 and 300 and are 80 wide, so these columns run down their
        // middles. Both must hold something that isn't black, though the log has a single error
        // for the two.
        Assert.Equal(2, new[] { 140, 340 }.Count(x => Enumerable.Range(50, 250).Any(y => picture.GetPixel(x, y) != SKColors.Black)));
    }

    [Fact]
    public void AFailingLayoutOrSizeFollowerLeavesTheOthers()
    {
        var broken = new SceneObject("broken", _sheet);
        broken.Add<BrokenLayout>();
        var column = new SceneObject("column", _sheet);
        column.Place.Size = new Vector2(100, 100);
        column.Add<StackLayout>();
        var child = new SceneObject("child", column);
        var sizes = new List<Vector2>();
        using var first = child.Place.OnResized(sizes.Add);
        using var second = column.Place.OnResized(_ => throw new InvalidOperationException("no room"));
        child.Place.Size = new Vector2(10, 20);
        column.Place.Size = new Vector2(200, 100);
        Frame(2);
        ExpectError("'broken' cannot be arranged");
        ExpectError("no room");
        Assert.Equal([new Vector2(10, 20)], sizes);
        // The column spans 200 x 100 around the origin, so its upper left corner is (-100, 50).
        // Half the child's size further in is (-100 + 5, 50 - 10), which is reached only if
        // arranging goes on after both failures.
        Assert.Equal(new Vector2(-95, 40), child.Place.WorldPosition);
    }

    private sealed class BrokenLayout : LayoutGroup
    {
        public override Vector2 Measure(float width) => default;

        protected override void ArrangeChildren() => throw new InvalidOperationException();
    }

    private sealed class DamagedBundle : AssetBundle
    {
        public DamagedBundle(string address) =>
            Index.Assets.Add(new AssetEntry { Address = address, Kind = "sprite", File = address });

        public override byte[] Read(string file) => [1, 2, 3];
    }
}
