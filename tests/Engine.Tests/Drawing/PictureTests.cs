/*
 * Checks what the host puts on a bitmap: that it draws again only after a change, how the screen
 * is fitted into windows of other shapes, and that pictures it keeps match fresh ones to the byte.
 * The tests build a sheet of coloured squares, step a frame so that changes take effect, draw and
 * read pixels. The screen measures 640 x 1136, so a bitmap of that size shows it unscaled. The
 * list of changes and the Square helper also serve the tests of resting parts.
 */
using System.Numerics;
using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class PictureTests : EngineTest
{
    /// <summary>Each changes a red square that has been drawn already.</summary>
    public static TheoryData<string, Action<SceneObject>, bool> Changes => new()
    {
        { "a group comes", at => at.Add<CanvasGroup>().Opacity = 0, false },
        { "a group rests", at => at.Get<Mask>()!.Enabled = false, true },
        { "a mask turns", at => at.Get<Mask>()!.IsCutOut = true, false },
        { "it is hidden", at => at.ActiveSelf = false, false },
        { "it fades", at => at.Get<Panel>()!.Alpha = 0, false },
        { "it moves", at => at.Place.PutTopLeft(200, 0, 100, 100), false },
        { "it becomes smaller", at => at.Place.PutTopLeft(0, 0, 100, 40), false },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void WhateverChangesIsDrawnAnewAndNothingElse(string what, Action<SceneObject> change, bool isSeen)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var square = Square(sheet, 0, SKColors.Red);
        square.Add<Mask>();
        using var bitmap = new SKBitmap(640, 1136);
        using var canvas = new SKCanvas(bitmap);
        Frame();
        Host.Draw(canvas, 640, 1136);
        Frame();
        // Nothing has changed since the last drawing, so Draw answers false and the bitmap keeps
        // its red square. Without this check the true below would prove nothing.
        Assert.False(Host.Draw(canvas, 640, 1136));
        Assert.Equal(SKColors.Red, bitmap.GetPixel(50, 50));

        change(square);
        Frame();
        Assert.True(Host.Draw(canvas, 640, 1136), what);
        Assert.Equal(isSeen, bitmap.GetPixel(50, 50) == SKColors.Red);
    }

    /// <summary>The first is as large as the window on a small laptop, the second a pixel higher, the third has bars.</summary>
    [Theory]
    [InlineData(389, 691, 0)]
    [InlineData(389, 692, 0)]
    [InlineData(778, 1136, 69)]
    public void OnlyAWindowOfAnotherShapeHasBlackAtItsEdges(int width, int height, int bar)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var ground = Square(sheet, 0, SKColors.Red);
        ground.Place.PutTopLeft(0, 0, Screen.Width, Screen.Height);
        using var picture = Picture(width, height);
        // The middle of the upper and lower edges and the outermost columns of the screen itself.
        // At 778 x 1136 the bars take (778 - 640) / 2 = 69 pixels on each side, so the screen
        // begins at x = 69.
        foreach (var at in new SKPointI[] { new(width / 2, 0), new(width / 2, height - 1), new(bar, 100), new(width - 1 - bar, 100) })
        {
            Assert.Equal(SKColors.Red, picture.GetPixel(at.X, at.Y));
        }

        // The left column is black only where there are bars; without them it belongs to the
        // screen.
        Assert.Equal(bar > 0, picture.GetPixel(0, 100) == SKColors.Black);
    }

    [Theory]
    [InlineData(389, 691)]
    [InlineData(450, 799)]
    public void TheGroundOfAScreenCoversItsEdges(int width, int height)
    {
        var ground = new SceneObject("sheet");
        ground.Add<Canvas>();
        ground.Add<Panel>().Look = "ground";
        Frame();
        using var picture = Picture(width, height);
        // At a width of 450 the screen would be 798.75 pixels high, so the last row is covered
        // only in part unless the ground is stretched over it. Full opacity in the last column and
        // row shows that it is.
        Assert.Equal((255, 255), (picture.GetPixel(width - 1, 300).Alpha, picture.GetPixel(100, height - 1).Alpha));
    }

    /// <summary>In each of these windows two of the screen's edges lie within a pixel, of which a cover takes only a part.</summary>
    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1680, 1050)]
    [InlineData(360, 800)]
    public void NothingShinesThroughAtTheEdgesOfWhatCoversTheScreen(int width, int height)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        foreach (var color in new[] { SKColors.White, SKColors.Black })
        {
            // White is drawn first and black over it. At 360 x 800 the screen begins at y = 80.5,
            // and a row that each took by half would end up dark grey instead of black.
            Square(sheet, 0, color).Place.PutTopLeft(0, 0, Screen.Width, Screen.Height);
        }

        using var picture = Picture(width, height);
        Assert.All(picture.Pixels.Distinct(), color => Assert.Equal(SKColors.Black, color));
    }

    /// <summary>
    /// It is kept without the bars beside it, once as a still picture and once as what rests behind something moving. In the last window
    /// the screen covers no pixel wholly.
    /// </summary>
    [Theory]
    [InlineData(1001, 1136)]
    [InlineData(640, 1300)]
    [InlineData(1600, 900)]
    [InlineData(1, 600)]
    public void WhatIsKeptOfAScreenLiesWhereItWasInAWindowWithBars(int width, int height)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var square = Square(sheet, 0, SKColors.Red);
        square.Place.PutTopLeft(20, 30, 601, 1000);
        // This is drawn before the moving square exists and is the measure for both comparisons
        // below.
        using var fresh = Picture(width, height);

        // It starts at 700, right of the screen's 640, and moves further away. It is never seen,
        // but makes each frame differ from the last, so that the red square comes to be kept as a
        // resting part.
        var moving = Square(sheet, 700, SKColors.Blue);
        using var resting = new SKBitmap(width, height);
        using var canvas = new SKCanvas(resting);
        for (var i = 0; i < 100; i++)
        {
            moving.Place.Position += Vector2.UnitX;
            Frame();
            Host.Draw(canvas, width, height);
        }

        // Only the moving square is still drawn by itself; the red one comes from the kept
        // picture.
        Assert.Equal(1, Host.Picture.DrawnCount);
        Assert.Equal(fresh.Bytes, resting.Bytes);

        var cover = new SceneObject("cover");
        cover.Add<Canvas>().Layer = DrawLayers.Front;
        cover.Add<StillPicture>().Take(0);
        // With the red square hidden, what is red in the next picture can come only from the still
        // picture in the front layer.
        square.ActiveSelf = false;
        Frame();
        using var still = Picture(width, height);
        Assert.Equal(fresh.Bytes, still.Bytes);
    }

    internal static SceneObject Square(SceneObject sheet, float left, SKColor color)
    {
        var square = new SceneObject("square", sheet);
        square.Place.PutTopLeft(left, 0, 100, 100);
        square.Add<Panel>().Style = new PanelStyle { Fill = [color] };
        return square;
    }
}
