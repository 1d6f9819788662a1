/*
 * Checks effects on the whole picture by comparing drawn pictures pixel by pixel before, during
 * and after them. The constructor fills a canvas with a striped image, and Names feeds the
 * engine's own list of effects to one theory. The pictures taken during an effect have no frame
 * between them, as a step in time could change what it shows.
 */
using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class PictureEffectTests : EngineTest
{
    /// <summary>Red, lime and blue stripes, in which every effect shows.</summary>
    public PictureEffectTests()
    {
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        using var paint = new SKPaint();
        for (var i = 0; i < 64; i++)
        {
            paint.Color = new[] { SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Gray }[i % 4];
            // Each stripe begins 3 pixels lower than the one before, the last at 189, so there are
            // edges both upright and level for an effect to shift.
            surface.Canvas.DrawRect(i * 10, i * 3, 10, 1136, paint);
        }

        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        canvas.Add<Image>().Sprite = new Sprite(surface.Snapshot());
        Frame(10);
    }

    public static TheoryData<string> Names => [.. PictureEffects.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void EveryEffectChangesThePictureUntilItIsRemoved(string name)
    {
        using var before = Picture();
        Assert.True(Host.PictureEffects.Add(name));
        using var during = Picture();
        Assert.True(Difference(before, during) > 0.01, "nothing to be seen");
        // Three different colours rule out a blank picture; Take ends the search as soon as they
        // are found.
        Assert.True(during.Pixels.Distinct().Take(3).Count() == 3, "the picture is gone");
        using var wide = Picture(1040);
        using var withoutBars = new SKBitmap();
        // At a width of 1040 the picture of 640 stands between bars of 200. Its own part has to
        // match what was drawn without bars.
        Assert.True(wide.ExtractSubset(withoutBars, SKRectI.Create(200, 0, 640, 1136)));
        Assert.Equal(0, Difference(during, withoutBars));
        Frame();
        // While an effect is on, the picture must be drawn again after a step, though nothing in
        // the scene has changed.
        Assert.True(Host.Picture.NeedsDrawing);
        Assert.True(Host.PictureEffects.Remove(name));
        using var after = Picture();
        Assert.Equal(0, Difference(before, after));
        Frame();
        Assert.Equal(0, Host.Motions.Count);
    }

    [Fact]
    public void SeveralWorkOnEachOthersPictureAndUnknownOnesAreRefused()
    {
        using var plain = Picture();
        Assert.False(Host.PictureEffects.Add("Sunshine"));
        Host.PictureEffects.Add("BlackWhiteDistortion");
        Host.PictureEffects.Add("RadialAberration");
        using var both = Picture(320, 700);
        // In 320 by 700 the picture shrinks to 320 by 568, which leaves bars of 66 above and
        // below. Row 10 lies in the upper one and has to stay black.
        Assert.Equal(SKColors.Black, both.GetPixel(160, 10));
        Assert.Contains(both.Pixels, pixel => pixel.Red != pixel.Blue);
        using var tiny = Picture(1, 600);
        // At a width of one pixel the picture is less than two rows high, around the middle of the
        // 600.
        Assert.NotEqual(SKColors.Black, tiny.GetPixel(0, 300));
        Host.PictureEffects.Clear();
        using var after = Picture();
        Assert.Equal(0, Difference(plain, after));
    }

    /// <summary>The share of pixels that differ.</summary>
    private static double Difference(SKBitmap one, SKBitmap other) =>
        one.Pixels.Zip(other.Pixels).Count(pair => pair.First != pair.Second) / (double)one.Pixels.Length;
}
