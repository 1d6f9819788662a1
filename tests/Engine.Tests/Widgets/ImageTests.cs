/*
 * Tests how an image loads its picture by name and how it draws it. For loading, a bundle of its
 * own holds back the picture "slow" until a gate opens, so a test decides which answer comes
 * first; a driver runs the game until a condition is met. For drawing, a small sprite is made in
 * memory and single pixels of the 100 by 100 image are read.
 */
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class ImageTests : EngineTest
{
    private readonly Image _image;

    public ImageTests()
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        _image = new SceneObject("image", sheet).Add<Image>();
        _image.Place.PutTopLeft(0, 0, 100, 100);
    }

    [Fact]
    public void ALateAnswerNeverReplacesTheNewerPicture()
    {
        using var bundle = new SlowBundle { Name = "slow" };
        Host.Assets.Mount(bundle.Opened());
        var driver = new GameDriver(Host) { HeldJobs = () => bundle.Held };
        _image.Picture = "slow";
        _image.Picture = "fast";
        driver.WaitUntil(() => _image.Sprite?.Name == "fast", "the fast picture");
        bundle.Gate.Set();
        var slow = Host.Assets.Load<Sprite>("slow");
        driver.WaitUntil(() => slow.Task.IsCompleted, "the slow picture");
        // The late sprite is loaded by now; three more frames give the image its chance to take it
        // wrongly.
        Frame(3);
        Assert.Equal("fast", _image.Sprite!.Name);
    }

    [Theory]
    [InlineData(false, "fast")]
    [InlineData(true, null)]
    public void ThePictureStaysUntilTheNextHasComeExceptInARow(bool isInRow, string? meanwhile)
    {
        using var bundle = new SlowBundle { Name = "slow" };
        Host.Assets.Mount(bundle.Opened());
        if (isInRow)
        {
            // A cell view above the image makes it part of a list row. There the old picture must
            // go at once, so null is expected while "slow" is held back; elsewhere "fast" stays.
            _image.Object.Parent!.Add<CellView>();
        }

        var driver = new GameDriver(Host) { HeldJobs = () => bundle.Held };
        _image.Picture = "fast";
        driver.WaitUntil(() => _image.Sprite is not null, "the first picture");
        _image.Picture = "slow";
        Frame(3);
        var shown = _image.Sprite?.Name;
        bundle.Gate.Set();
        driver.WaitUntil(() => _image.Sprite?.Name == "slow", "the second picture");
        Assert.Equal(meanwhile, shown);
    }

    [Fact]
    public void AMissingPictureIsSeenAndToldOnce()
    {
        _image.Picture = "nowhere-to-be-found";
        new GameDriver(Host).WaitUntil(() => _image.Sprite is not null, "a picture");
        Assert.Same(Sprite.Missing, _image.Sprite);
        // An empty name clears the sprite at once, without a frame. Asking for the missing name
        // again must then add no second error.
        _image.Picture = "";
        Assert.Null(_image.Sprite);
        _image.Picture = "nowhere-to-be-found";
        Frame(3);
        ExpectError("'nowhere-to-be-found' does not exist");
    }

    [Theory]
    [InlineData(FillSide.Left, 25, 75)]
    [InlineData(FillSide.Right, 75, 25)]
    public void ShowsPartOfThePicture(FillSide from, int shown, int hidden)
    {
        // Without a border the sprite is plain red. Half of 100 is shown, so from the left x = 25
        // is red and x = 75 keeps the black background.
        _image.Sprite = Plain(10, default);
        (_image.From, _image.Amount) = (from, 0.5f);
        using var picture = Picture();
        Assert.Equal(SKColors.Red, picture.GetPixel(shown, 50));
        Assert.Equal(SKColors.Black, picture.GetPixel(hidden, 50));
    }

    [Fact]
    public void EdgesKeepTheirSizeWhenStretched()
    {
        // The border of 3 keeps its size while 10 pixels stretch to 100. Scaled evenly, the blue
        // edge would be 30 wide and x = 6 would be blue.
        _image.Sprite = Plain(10, [3, 3, 3, 3], edge: true);
        using var picture = Picture();
        Assert.Equal(SKColors.Blue, picture.GetPixel(1, 50));
        Assert.Equal(SKColors.Red, picture.GetPixel(6, 50));
        Assert.Equal(SKColors.Red, picture.GetPixel(93, 50));
        Assert.Equal(SKColors.Blue, picture.GetPixel(98, 50));
    }

    private static Sprite Plain(int size, int[]? border, bool edge = false)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Clear(edge ? SKColors.Blue : SKColors.Red);
        using var paint = new SKPaint { Color = SKColors.Red };
        // For size 10 this covers 3 to 7 and leaves a frame of 3 pixels, which is seen only if the
        // ground is blue.
        surface.Canvas.DrawRect(3, 3, size - 6, size - 6, paint);
        return new Sprite(surface.Snapshot(), new AssetEntry { Address = "plain", Border = border });
    }

    /// <summary>Gives the picture "slow" only when its gate opens.</summary>
    private sealed class SlowBundle : AssetBundle
    {
        /// <summary>
        /// Written by the thread that reads and polled from the test's thread, hence volatile.
        /// </summary>
        private volatile bool _isReached;

        public ManualResetEventSlim Gate { get; } = new();

        /// <summary>How many reads wait at the gate.</summary>
        public int Held => _isReached && !Gate.IsSet ? 1 : 0;

        public AssetBundle Opened()
        {
            Index.Assets.Add(new AssetEntry { Address = "slow", Kind = "sprite", File = "slow.png" });
            Index.Assets.Add(new AssetEntry { Address = "fast", Kind = "sprite", File = "fast.png" });
            return this;
        }

        public override byte[] Read(string file)
        {
            if (file == "slow.png")
            {
                // Set before the wait, so that Held counts this read as long as it blocks. The
                // wait must not happen on the test's thread, which is the one that opens the gate.
                _isReached = true;
                Gate.Wait();
            }

            using var bitmap = new SKBitmap(4, 4);
            return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }
}
