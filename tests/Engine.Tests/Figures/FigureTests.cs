/*
 * Checks how a figure is put together from pieces of one picture and fitted into its place. The
 * constructor paints a small sheet with two pieces, names two patterns that use them and shows the
 * one with the face. The tests then change place, pattern or opacity and read colours through
 * Look, which draws the scene anew at each call.
 */
using System.Numerics;
using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class FigureTests : EngineTest
{
    private readonly Figure _figure;

    /// <summary>A red body of 100 x 200 and a blue face of 50 x 50 for its upper left corner.</summary>
    public FigureTests()
    {
        using var surface = SKSurface.Create(new SKImageInfo(150, 200));
        surface.Canvas.Clear(SKColors.Red);
        using var paint = new SKPaint { Color = SKColors.Blue };
        surface.Canvas.DrawRect(100, 0, 50, 50, paint);
        // Each piece pairs the area on the sheet with the area in the figure. The face lies at x =
        // 100 on the sheet but at the figure's corner, and is listed after the body so that it
        // covers it.
        var body = new PicturePiece(SKRect.Create(0, 0, 100, 200), SKRect.Create(100, 200));
        var face = new PicturePiece(SKRect.Create(100, 0, 50, 50), SKRect.Create(50, 50));
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        _figure = new SceneObject("figure", canvas).Add<Figure>();
        _figure.Pictures = new PictureSet(
            "fg_box", surface.Snapshot(), new Vector2(100, 200), new() { ["fg_box"] = [body], ["fg_boxb"] = [body, face] });
        _figure.Pattern = "fg_boxb";
        Frame();
    }

    [Fact]
    public void StandsOnTheLowerEdgeOfItsPlaceAsLargeAsItFits()
    {
        _figure.Place.PutTopLeft(0, 0, 400, 200);
        // At full size the figure is 100 wide and stands in the middle of 400, from 150 to 250.
        // The face takes 150 to 200, so 160 is blue and 240 red, with black on both sides.
        Assert.Equal([SKColors.Black, SKColors.Blue, SKColors.Red, SKColors.Black], Look(140, 160, 240, 260));
        // A width of 50 halves the figure to 50 x 100. On the lower edge at 400 it begins at y =
        // 300, so 290 is empty and 310 lies in the face.
        _figure.Place.PutTopLeft(0, 0, 50, 400);
        using var picture = Picture();
        Assert.Equal(SKColors.Black, picture.GetPixel(10, 290));
        Assert.Equal(SKColors.Blue, picture.GetPixel(10, 310));
    }

    [Fact]
    public void ShowsTheChosenPatternOrNothing()
    {
        _figure.Place.PutTopLeft(0, 0, 100, 200);
        _figure.Pattern = "fg_box";
        Assert.Equal([SKColors.Red], Look(10));
        // A pattern that isn't in the set empties the figure; the one shown before doesn't stay.
        _figure.Pattern = "fg_boxz";
        Assert.Equal([SKColors.Black], Look(10));
        Assert.True(_figure.HasPattern("fg_boxb"));
        Assert.False(_figure.HasPattern("fg_boxz"));
    }

    [Fact]
    public void FadesAsOnePicture()
    {
        _figure.Place.PutTopLeft(0, 0, 100, 200);
        _figure.Alpha = 0.5f;
        var (face, body) = (Look(10)[0], Look(90)[0]);
        // If the pieces faded one by one, the red body would shine through the half-transparent
        // face.
        Assert.Equal(0, face.Red);
        Assert.InRange(face.Blue, 120, 135);
        Assert.InRange(body.Red, 120, 135);
    }

    /// <summary>Colours near the upper edge, at distances from the left.</summary>
    private SKColor[] Look(params int[] lefts)
    {
        using var picture = Picture();
        // At y = 10 the row runs through the face as well as the body while the figure has its
        // full size and begins at the top.
        return [.. lefts.Select(left => picture.GetPixel(left, 10))];
    }
}
