/*
 * Tests how a skeleton plays, mixes and draws its animations, using a tiny model built in code.
 * The constructor puts the model on a canvas and records the Finished and Hit events in _signals,
 * in the order they come. Tests then step time with Frame, mostly in tenths of a second, and check
 * the signals, the current animation or single pixels of the drawn picture. The model's origin
 * lies at pixel (320, 568), and the sheet's scale of 0.1 turns its 400 units into 40 pixels.
 */
using System.Numerics;
using Quillfen.Engine;
using Quillfen.Engine.Skeletons;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A model of two squares: a body of 400 units and on top of it a hat, which the swing turns by 90 degrees.</summary>
public sealed class SkeletonTests : EngineTest
{
    private readonly Skeleton _skeleton;
    private readonly List<string> _signals = [];

    public SkeletonTests()
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        _skeleton = new SceneObject("model", canvas).Add<Skeleton>();
        _skeleton.Model = new SkeletonModel("box", Atlas(), Sheet());
        _skeleton.Finished += name => _signals.Add(name + " over");
        _skeleton.Hit += name => _signals.Add(name + " hits");
        Frame();
    }

    [Fact]
    public void PlaysWhatIsQueuedAfterTheCurrentAnimation()
    {
        _skeleton.Play("Swing");
        _skeleton.Queue("Idle", loop: true);
        // In 2.5 seconds Swing hits at 0.5 and ends at 1, and Idle completes its first round at 2,
        // which leaves it halfway through the second.
        Frame(25, 0.1);
        Assert.Equal(["Swing hits", "Swing over", "Idle over"], _signals);
        Assert.Equal("Idle", _skeleton.Current);
        _skeleton.Queue("Swing");
        // What is queued waits for the end of a loop's round: four frames bring Idle to 0.9 and it
        // stays, two more pass 1 and Swing takes over.
        Frame(4, 0.1);
        Assert.Equal("Idle", _skeleton.Current);
        Frame(2, 0.1);
        Assert.Equal("Swing", _skeleton.Current);
        // With nothing queued, an animation that does not loop holds its last moment, so Time
        // stays at 1.
        Frame(20, 0.1);
        Assert.Equal("Swing", _skeleton.Current);
        Assert.Equal(1, _skeleton.Time);
    }

    [Theory]
    [InlineData(0.25f, 3)]
    [InlineData(0.95f, 10)]
    public void AStrikeHitsWhenItIsToldAndThenRests(float seconds, int frames)
    {
        // Strike moves the hit to the given time, though the sheet has it at 0.5: 0.25 is reached
        // in the third frame, 0.95 in the tenth. The half second after the hit keeps its usual
        // length, so a hit at 0.25 ends near 0.75, between the sixth and the eighth frame. Unlike
        // Play, it then returns to Idle by itself.
        _skeleton.Strike("Swing", seconds);
        Frame(frames - 1, 0.1);
        Assert.Empty(_signals);
        Frame(1, 0.1);
        Assert.Equal(["Swing hits"], _signals);
        Frame(3, 0.1);
        Assert.Equal("Swing", _skeleton.Current);
        Frame(2, 0.1);
        Assert.Equal("Idle", _skeleton.Current);
    }

    [Fact]
    public void ShowsSkinSlotsAndDissolving()
    {
        Assert.Equal((SKColors.Red, SKColors.Blue), Colors());
        // Only the body has a piece with this look; the hat has none and keeps its usual one.
        _skeleton.Skin = "damage";
        Assert.Equal((SKColors.Lime, SKColors.Blue), Colors());
        _skeleton.SetSlot("hat", SlotState.CustomRemove);
        Assert.Equal((SKColors.Lime, SKColors.Black), Colors());
        _skeleton.SetSlot("hat", SlotState.CustomAdd);
        Assert.Equal((SKColors.Lime, SKColors.Blue), Colors());
        _skeleton.Dissolve = 1;
        Assert.Equal((SKColors.Black, SKColors.Black), Colors());
        Assert.False(_skeleton.Model!.HasSkin("summer"));
    }

    [Theory]
    [InlineData(0, 0, -1)]
    [InlineData(0.999f, -1, 0)]
    public void TheOutlineSurroundsAPieceWhereverItSwings(float time, int towardsX, int towardsY)
    {
        _skeleton.Play("Swing");
        Frame(5, 0.1);
        _skeleton.Time = time;
        _skeleton.Outline = SKColors.Yellow;

        using var picture = Picture();
        // The hat's joint is 40 pixels above the origin, at y 528. Upwards the five pixels cancel
        // out, so 38 gives y 490; to the left the row stays at 523, just above the body. The hat
        // reaches 40 pixels from the joint either way, so 38 is inside it, 42 on the outline and
        // 45 beyond.
        SKColor FromJoint(int pixels) => picture.GetPixel(320 + (towardsX * pixels), 568 - 45 + (towardsY * (pixels - 5)));
        Assert.Equal([SKColors.Blue, SKColors.Yellow, SKColors.Black], [FromJoint(38), FromJoint(42), FromJoint(45)]);
    }

    [Fact]
    public void AnotherModelKeepsTheTint()
    {
        // The tint multiplies: red has no blue part and turns black, while blue stays as it is.
        _skeleton.Tint = new SKColorF(0, 0, 1, 1);
        Assert.Equal((SKColors.Black, SKColors.Blue), Colors());
        _skeleton.Model = new SkeletonModel("other", Atlas(), Sheet());
        Assert.Equal((SKColors.Black, SKColors.Blue), Colors());
    }

    [Fact]
    public void AttachedObjectsGoWithTheirPieceAlsoWhenMirrored()
    {
        var spark = new SceneObject("spark");
        _skeleton.Attach(spark, "flag");
        _skeleton.Place.Scale = new Vector2(-1, 1);
        _skeleton.Play("Swing");
        _skeleton.Time = 0.999f;
        Frame(12);
        // The flag is 40 pixels above the hat's joint, and the swing lays it 40 to the left;
        // mirroring makes that 40 to the right. The joint's own height of 40 remains as Y, which
        // counts upwards here although the sheet counts downwards.
        Assert.Equal(40, spark.Place.WorldPosition.X, 0.1f);
        Assert.Equal(40, spark.Place.WorldPosition.Y, 0.1f);
    }

    [Fact]
    public void AStillModelIsNotDrawnAgainAndAllocatesNothing()
    {
        _skeleton.Speed = 0;
        Picture().Dispose();
        Frame(3);
        Assert.False(Host.Picture.NeedsDrawing);
        Assert.Equal(0, Host.Report.AllocatedBytes);
    }

    [Fact]
    public void UnknownNamesAreLoggedAndChangeNothing()
    {
        _skeleton.Play("Dance");
        ExpectError("'Dance'");
        _skeleton.SetSlot("wing", SlotState.CustomRemove);
        ExpectError("'wing'");
        // Nothing was played before, so Idle is also what a new model starts with.
        Assert.Equal("Idle", _skeleton.Current);
    }

    /// <summary>
    /// Samples a point 20 pixels up, in the middle of the body, and one 50 up, which is 10 pixels
    /// into the hat. Black means that nothing was drawn there.
    /// </summary>
    private (SKColor Body, SKColor Hat) Colors()
    {
        using var picture = Picture();
        return (picture.GetPixel(320, 568 - 20), picture.GetPixel(320, 568 - 50));
    }

    /// <summary>Red, lime and blue squares of 40 pixels, one pixel for ten units.</summary>
    private static SKImage Atlas()
    {
        using var surface = SKSurface.Create(new SKImageInfo(120, 40));
        using var paint = new SKPaint();
        foreach (var (i, color) in new[] { SKColors.Red, SKColors.Lime, SKColors.Blue }.Index())
        {
            paint.Color = color;
            surface.Canvas.DrawRect(i * 40, 0, 40, 40, paint);
        }

        return surface.Snapshot();
    }

    /// <summary>
    /// Joints and offsets are in units with negative y upwards, while the rectangles are pixels of
    /// the atlas. Two pieces share the name body and differ by their look. The hat hangs on the
    /// body and the flag on the hat, so a turn of the hat carries the flag along.
    /// </summary>
    private static PuppetSheet Sheet() => new()
    {
        Scale = 0.1f,
        Pieces =
        [
            new PuppetPiece("body", "", [0, 0], [0, 0, 40, 40], [-200, -400]),
            new PuppetPiece("body", "", [0, 0], [40, 0, 40, 40], [-200, -400]) { Look = "damage" },
            new PuppetPiece("hat", "body", [0, -400], [80, 0, 40, 40], [-200, -800]),
            new PuppetPiece("flag", "hat", [0, -800], [80, 0, 1, 1], [0, -800]),
        ],
        Motions = new Dictionary<string, PuppetMotion>
        {
            ["Idle"] = new() { Seconds = 1, Loop = true, Frames = [new PuppetFrame()] },
            ["Swing"] = new()
            {
                Seconds = 1,
                Hit = 0.5f,
                Frames =
                [
                    new PuppetFrame { Turn = new() { ["hat"] = 0 } },
                    new PuppetFrame { At = 1, Turn = new() { ["hat"] = -90 } },
                ],
            },
        },
    };
}
