using System.Numerics;
using Quillfen.Game.Tutorial;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A guide that leaves nothing but one button to tap, over a white ground.</summary>
public sealed class TutorialPointerTests : PlayerTest
{
    private static readonly Vector2 Button = new(320, 40);

    /// <summary>Left of everything that the guide shows.</summary>
    private static readonly Vector2 Aside = new(20, 40);

    private readonly SceneObject _ground;

    public TutorialPointerTests()
    {
        Open("SalesResultTutorialWindow");
        var guide = Shown<TutorialWindow>().Object.FindAbove<Canvas>()!;
        _ground = new SceneObject("Ground");
        var canvas = _ground.Add<Canvas>();
        (canvas.Layer, canvas.Order) = (guide.Layer, guide.Order - 1);
        _ground.Add(new Panel { Look = "", Colors = [SKColors.White] });
        Driver.Frames();
    }

    [Fact]
    public void TouchesReachTheButtonAlone()
    {
        Assert.Same(_ground, Host.Picture.HitTest(Button)?.Object);
        Assert.NotSame(_ground, Host.Picture.HitTest(Aside)?.Object);
    }

    /// <summary>In these windows the button's edges lie between two pixels.</summary>
    [Theory]
    [InlineData(389, 691)]
    [InlineData(450, 799)]
    [InlineData(507, 900)]
    public void AllAroundTheButtonIsEquallyDark(int width, int height)
    {
        using var picture = Driver.Picture(width, height);
        var column = (int)(Aside.X * width / Screen.Width);
        var color = Assert.Single(Enumerable.Range(0, height).Select(row => picture.GetPixel(column, row)).Distinct());
        Assert.NotEqual(SKColors.White, color);
    }
}
