/*
 * Checks that parts of a scene that don't change are kept as pictures, and that a kept picture is
 * given up as soon as something in it changes. Draw moves the blue square by a pixel in each
 * frame, so the scene is never wholly at rest, and after some frames DrawnCount tells how many
 * graphics are still drawn one by one. AssertIsDrawnAnew then compares the bitmap with one drawn
 * from scratch. Scene order matters: what is made before the first Draw lies behind the blue
 * square, what is made later lies before it.
 */
using System.Numerics;
using System.Reflection;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Things behind a blue square that moves in every frame, and before it.</summary>
public sealed class RestingPartsTests : EngineTest
{
    /// <summary>Colours that lie over each other are rounded in another order when some of them are kept as one picture.</summary>
    private const int Rounding = 3;

    private readonly SceneObject _sheet;
    private readonly SKBitmap _bitmap = new(640, 1136);
    /// <summary>
    /// Made by the first Draw unless a test has set it, which decides what lies behind it and what
    /// before it.
    /// </summary>
    private SceneObject? _moving;

    public RestingPartsTests()
    {
        _sheet = new SceneObject("sheet");
        _sheet.Add<Canvas>();
    }

    /// <summary>All that draw something of their own, without a part that a template has to fill in.</summary>
    public static TheoryData<Type> Graphics => [.. typeof(Graphic).Assembly.GetExportedTypes()
        .Where(type => type.IsSubclassOf(typeof(Graphic)) && !type.IsAbstract && type != typeof(Replica)
            && !type.GetProperties().Any(property => property.IsDefined(typeof(FillAttribute))))];

    [Theory]
    [MemberData(nameof(PictureTests.Changes), MemberType = typeof(PictureTests))]
    public void WhatRestsIsDrawnOnceAndAnewWhenItChanges(string what, Action<SceneObject> change, bool isSeen)
    {
        var square = PictureTests.Square(_sheet, 0, SKColors.Red);
        square.Add<Mask>();
        Draw(100);
        Assert.Equal(1, Host.Picture.DrawnCount);
        // After 100 frames the blue square covers 400 to 500, so black at x = 350 shows that
        // nothing of its way is left in the bitmap.
        Assert.Equal((SKColors.Red, SKColors.Black), (_bitmap.GetPixel(50, 50), _bitmap.GetPixel(350, 50)));

        change(square);
        Draw(1);
        Assert.True(isSeen == (_bitmap.GetPixel(50, 50) == SKColors.Red), what);
    }

    /// <summary>Each changes a group of half-transparent squares in front of the moving one. Its third square is in a mask.</summary>
    public static TheoryData<string, Action<SceneObject>> ChangesInFront => new()
    {
        { "the group fades", group => group.Get<CanvasGroup>()!.Opacity = 0.5f },
        { "the group is gone", group => group.Get<CanvasGroup>()!.Opacity = 0 },
        { "the mask turns", group => group.Children[2].Get<Mask>()!.IsCutOut = true },
        { "a square in the middle moves", group => group.Children[5].Place.Position += Vector2.One },
        { "a square comes", group => PictureTests.Square(group, 340, SKColors.Lime) },
    };

    [Theory]
    [MemberData(nameof(ChangesInFront))]
    public void WhatRestsInFrontIsKeptToo(string what, Action<SceneObject> change)
    {
        // This makes the blue square before the group exists, so that the group lies in front of
        // it.
        Draw(1);
        var group = new SceneObject("group", _sheet);
        group.Place.Fill();
        group.Add<CanvasGroup>();
        for (var i = 0; i < 12; i++)
        {
            PictureTests.Square(group, 300 + (i * 25), SKColors.Red.WithAlpha(60));
        }

        group.Children[2].Add<Mask>().Radius = 20;
        Draw(100);
        Assert.Equal(1, Host.Picture.DrawnCount);
        AssertIsDrawnAnew("at rest");

        // The comparison before this has forced a full drawing, so the parts get time to come to
        // rest again; the change must meet a kept picture, or it would prove nothing.
        Draw(100);
        change(group);
        AssertIsDrawnAnew(what);
        // The changed group comes to rest in its new state, and the picture kept of that must be
        // right as well.
        Draw(100);
        AssertIsDrawnAnew(what + ", later");
    }

    [Fact]
    public void AGroupThatFadesLeavesWhatRestsInFrontOfItKept()
    {
        var group = new SceneObject("group", _sheet);
        group.Place.Fill();
        var fading = group.Add<CanvasGroup>();
        // Set here so that Draw doesn't make one on the sheet: the moving square has to lie inside
        // the group that fades.
        _moving = PictureTests.Square(group, 300, SKColors.Blue);
        for (var i = 0; i < 24; i++)
        {
            // The first twelve lie in the group and fade with it, the other twelve on the sheet in
            // front of the group, where nothing changes.
            PictureTests.Square(i < 12 ? group : _sheet, 300 + (i * 10), SKColors.Red.WithAlpha(60));
        }

        Draw(100);
        Assert.Equal(1, Host.Picture.DrawnCount);
        fading.Opacity = 0.9f;
        AssertIsDrawnAnew("its beginning");
        for (var i = 0; i < 100; i++)
        {
            // Going from 0.9 down to 0.4 in small steps, the group is different in each frame and
            // cannot be kept as a whole.
            fading.Opacity -= 0.005f;
            Draw(1);
        }

        // The blue square and the group's twelve others make 13; the twelve on the sheet are still
        // kept, or there would be 25.
        Assert.Equal(13, Host.Picture.DrawnCount);
        AssertIsDrawnAnew("later");
    }

    /// <summary>Such as a model that has loaded late and breathes from then on.</summary>
    [Fact]
    public void WhatBeginsToMoveForGoodLeavesTheRestKept()
    {
        var squares = Enumerable.Range(0, 20).Select(i => PictureTests.Square(_sheet, i * 25, SKColors.Red)).ToList();
        Draw(100);
        for (var i = 0; i < 100; i++)
        {
            // The tenth of twenty squares has resting ones behind it and in front of it, so what
            // was kept has to be split around it.
            squares[9].Place.Position += Vector2.UnitY;
            Draw(1);
        }

        // The blue square and the tenth red one; the other nineteen are kept.
        Assert.Equal(2, Host.Picture.DrawnCount);
    }

    [Fact]
    public void WhoReadsWhatAFrameCostsDoesNotMakeItDearer()
    {
        PictureTests.Square(_sheet, 0, SKColors.Red);
        using var overlay = new FrameOverlay(Host);
        Draw(100);
        // The overlay is in use all the while and must not add to the graphics that are drawn in
        // each frame.
        Assert.Equal(1, Host.Picture.DrawnCount);
    }

    [Theory]
    [MemberData(nameof(Graphics))]
    public void EveryPropertyThatIsDrawnTellsOfItsChange(Type type)
    {
        var at = new SceneObject("graphic", _sheet);
        at.Place.PutTopLeft(50, 50, 100, 60);
        var graphic = (Graphic)Activator.CreateInstance(type)!;
        at.Add(graphic);
        Fill(graphic);
        // Changes add up: a property that has been tested keeps its new value while the next ones
        // are tried.
        foreach (var property in type.GetProperties().Where(property => property.SetMethod?.IsPublic == true))
        {
            // The graphic has to be at rest first, for only then does a setter that tells nobody
            // leave an outdated picture on the bitmap.
            Draw(100);
            // Properties of a type for which there is no test value are passed over.
            if (Another(property, graphic) is { } value)
            {
                property.SetValue(graphic, value);
                AssertIsDrawnAnew(property.Name);
            }
        }
    }

    [Fact]
    public void AScrollBarFollowsTheLengthOfItsContent()
    {
        var area = new SceneObject("area", _sheet).Add<ScrollArea>();
        area.Place.PutTopLeft(0, 0, 200, 200);
        area.Content.Size = new Vector2(0, 400);
        var bar = new SceneObject("bar", area.Object);
        bar.Place.PutTopLeft(180, 0, 10, 200);
        bar.Add<ScrollBar>();
        Draw(100);
        // The area shows 200 of 400 at first and 200 of 800 now, so the thumb has to shrink
        // although the bar itself is untouched.
        area.Content.Size = new Vector2(0, 800);
        AssertIsDrawnAnew("the thumb");
    }

    [Fact]
    public void AFigureWithoutASizeFollowsItsPivot()
    {
        var figure = new SceneObject("figure", _sheet).Add<Figure>();
        Fill(figure);
        Draw(100);
        // Only the pivot changes here, so a picture kept from before would show the figure at its
        // old place.
        figure.Place.Pivot = Vector2.Zero;
        AssertIsDrawnAnew("the figure");
    }

    /// <summary>It fails when it is drawn for the first time, again, and for the pixels that are kept.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(45)]
    [InlineData(81)]
    public void WhatFailsWhileItIsDrawnIsSwitchedOffAndHarmsNothingElse(int drawing)
    {
        PictureTests.Square(_sheet, 0, SKColors.Red.WithAlpha(128)); // Drawn twice, it would be brighter.
        var broken = new SceneObject("broken", _sheet).Add<Broken>();
        broken.DrawingsLeft = drawing;
        PictureTests.Square(_sheet, 150, SKColors.Lime);
        // The first round holds the drawing that may fail, the second shows that the picture stays
        // right after it.
        for (var i = 0; i < 2; i++)
        {
            Draw(drawing);
            // Red at half opacity over black gives 128; a second layer of it would give about 192.
            // Lime at x = 200 shows that the square behind the broken graphic in order is still
            // drawn in full.
            Assert.Equal((new SKColor(128, 0, 0), SKColors.Lime), (_bitmap.GetPixel(50, 50), _bitmap.GetPixel(200, 50)));
        }

        ExpectError("Broken on 'broken' cannot be drawn");
        Assert.False(broken.Enabled);
        Draw(100);
        Assert.Equal(1, Host.Picture.DrawnCount);
    }

    private void Draw(int frames)
    {
        _moving ??= PictureTests.Square(_sheet, 300, SKColors.Blue);
        for (var i = 0; i < frames; i++)
        {
            _moving.Place.Position += Vector2.UnitX;
            Frame();
            DrawAgain();
        }
    }

    private void DrawAgain()
    {
        using var canvas = new SKCanvas(_bitmap);
        Host.Draw(canvas, 640, 1136);
    }

    /// <summary>
    /// Compares what one more frame shows with a full drawing of the same state. No frame is
    /// stepped between the two, so a difference beyond rounding means that an outdated picture was
    /// used.
    /// </summary>
    private void AssertIsDrawnAnew(string what)
    {
        Draw(1);
        // Bytes gives a copy, so the drawing below doesn't alter it.
        var shown = _bitmap.Bytes;
        Host.Picture.Changed();
        DrawAgain();
        var anew = _bitmap.Bytes;
        // Equal bitmaps are settled by the fast comparison; only others are gone through byte by
        // byte, with the tolerance for each colour channel.
        Assert.True(
            shown.AsSpan().SequenceEqual(anew) || shown.Zip(anew).All(pair => Math.Abs(pair.First - pair.Second) <= Rounding), what);
    }

    /// <summary>
    /// Gives a graphic something to show, since a change to an empty one could not be seen. Kinds
    /// without a case here are used as they are made.
    /// </summary>
    private static void Fill(Graphic graphic)
    {
        switch (graphic)
        {
            case Text text:
                text.Value = "幕間の夜";
                break;
            case Image image:
                image.Sprite = Sprite.Missing;
                break;
            case Figure figure:
                var box = SKRect.Create(32, 32);
                figure.Pictures = new PictureSet("", Sprite.Missing.Image, new(32), new() { ["a"] = [new(box, box)] });
                figure.Pattern = "a";
                break;
            case Beam beam:
                (beam.Top, beam.Bottom) = (new(0, 50), new(50, 100));
                break;
            case Stars stars:
                stars.Count = 1;
                break;
        }
    }

    /// <summary>
    /// Picks a value by the property's type, with nullable types treated as what they hold. A bool
    /// is turned round, null becoming true; an enum takes the second of its sorted values, so it
    /// needs at least two. Null means that there is no value to try.
    /// </summary>
    private static object? Another(PropertyInfo property, Graphic graphic)
    {
        var type = Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;
        return type == typeof(float) ? 0.4f
            : type == typeof(int) ? 2
            : type == typeof(bool) ? property.GetValue(graphic) is not true
            : type == typeof(SKColor) ? SKColors.Lime
            : type == typeof(SKColorF) ? new SKColorF(0.5f, 1, 0.5f, 0.5f)
            : type == typeof(SKColor[]) ? new[] { SKColors.Lime, SKColors.Red }
            : type == typeof(Vector2) ? new Vector2(20, 70)
            : type == typeof(Corners) ? new Corners(9)
            : type == typeof(Edges) ? new Edges(9, 3, 5, 1)
            : type.IsEnum ? Enum.GetValues(type).GetValue(1)
            : null;
    }

    private sealed class Broken : Graphic
    {
        public int DrawingsLeft { get; set; }

        protected override void Draw(SKCanvas canvas, Vector2 extent)
        {
            // The clip and the layer are still open when the exception comes. Unless the canvas is
            // put back to its earlier state, what is drawn next would be cut to a single pixel.
            canvas.Save();
            canvas.ClipRect(SKRect.Create(1, 1));
            canvas.SaveLayer();
            // Counts calls of Draw, not frames, and throws in the one that brings it to zero;
            // later calls go below zero and pass.
            if (--DrawingsLeft == 0)
            {
                throw new InvalidOperationException("The picture is gone");
            }

            canvas.Restore();
            canvas.Restore();
        }
    }
}
