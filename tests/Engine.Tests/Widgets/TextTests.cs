using Quillfen.Engine;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class TextTests : EngineTest
{
    /// <summary>
    /// A width of 62 has room for three letters of 20 pixels, yet "あいう、" breaks after two: the
    /// comma may not begin a line, so う goes down with it and the widest line is 40.
    /// </summary>
    [Theory]
    [InlineData("あいう、", 62, 2, 40)] // あい/う、
    [InlineData("あい「うえお", 62, 3, 40)] // あい/「う/えお
    [InlineData("ロケット", 42, 3, 40)] // ロ/ケッ/ト
    [InlineData("VIEWは一座", 80, 2, 71)] // VIEWは/一座
    [InlineData("あいうえおか。", 102, 2, 80)] // あいうえ/おか。
    [InlineData("ABCDEFGHIJ", 60, 3, 59)] // a word that is too long for any line
    [InlineData("あ<br>いうえ", 400, 2, 60)]
    [InlineData("長い舞台の上でヒーロー", 202, 2, 140)] // 長い舞台の上で/ヒーロー
    [InlineData("昔の劇の思い出の箱", 122, 2, 100)] // 昔の劇の/思い出の箱
    [InlineData("夜の舞台で見る長い夢を。", 122, 2, 120)] // 夜の舞台で見/る長い夢を。 Whole phrases would take a third line.
    [InlineData("えー、タネも、しか……鹿？", 242, 2, 220)] // えー、タネも、しか……/鹿？
    [InlineData("あの夢をもう一度", 142, 2, 80)] // あの夢を/もう一度
    [InlineData("夜の「初日」を見る", 142, 2, 140)] // 夜の「初日」を/見る
    [InlineData("あとに残る光の粒。", 142, 2, 100)] // あとに残る/光の粒。
    [InlineData("星の夜　おまけ 20%", 150, 2, 110)] // 星の夜/おまけ 20%
    [InlineData("夜の雨でロケットを見る", 122, 3, 100)] // 夜の雨で/ロケットを/見る
    public void LinesBreakAsJapaneseWantsIt(string text, float width, int lines, float widest)
    {
        var size = Make(text, width).Measure(width);
        Assert.Equal(lines, size.Y / 32);
        // The widest line may be up to 8 pixels narrower than its full letters, or 1 wider: for 40
        // that is 32 to 41.
        Assert.InRange(size.X, widest - 8, widest + 1);
    }

    [Theory]
    [InlineData("a<color=light>b</color>c", "abc")]
    [InlineData("a<br>b</font>", "a\nb")]
    [InlineData("<size=26>a</size> < b > c <3", "a < b > c <3")]
    [InlineData("<unknown>", "<unknown>")]
    public void MarksAreTakenOutAndUnknownClosingOnesVanish(string text, string shown)
    {
        Assert.Equal(shown, Make(text).ShownText);
        var plain = Make(text);
        // With ReadsMarks off the same text comes back letter for letter, even its <br>.
        plain.ReadsMarks = false;
        Assert.Equal(text, plain.ShownText);
    }

    [Fact]
    public void APlayersWordsWithinATextStayAsTheyWereWritten() =>
        Assert.Equal("Hi <b>me</b>!", Make($"<b>Hi {Text.Plain("<b>me</b>")}</b>!").ShownText);

    [Fact]
    public void TextsThatAreTooLongShrinkOrEndInDots()
    {
        // Twelve letters of 20 pixels make 240, which is twice the room of 120 given below.
        const string Name = "とても長い名前の一座です";
        var free = InkOf(Name, 0, Overflow.Show);
        var shrunk = InkOf(Name, 120, Overflow.Shrink);
        var cut = InkOf(Name, 120, Overflow.Cut);
        Assert.InRange(free.Width, 230, 245);
        Assert.InRange(shrunk.Width, 112, 122);
        Assert.InRange(cut.Width, 95, 122);
        // Shrinking makes the letters lower, while cutting keeps their size and drops some of
        // them.
        Assert.True(shrunk.Height < cut.Height);
    }

    [Theory]
    [InlineData("とっておきのきらめき", 1)]
    [InlineData("ようこそ、夜の舞台へ", 2)]
    public void OnlyATextThatWouldTearAPhraseShrinksToOneLineWhereTwoHaveRoom(string value, int lines) =>
        Assert.Equal(lines, (int)Math.Ceiling(InkOf(value, 185, Overflow.Shrink, room: 2).Height / 32.0));

    [Fact]
    public void ATextWithoutRoomForAFurtherLineTearsAWordUnlessItsLettersMayShrink()
    {
        const string Words = "夜の雨でロケットを見る";
        // Whole phrases need three lines at this width, so two lines are enough only if a word is
        // torn.
        Assert.True(Make(Words, 122, lines: 2).Fits());
        Assert.True(InkOf(Words, 122, Overflow.Shrink, room: 2).Height < InkOf(Words, 122, Overflow.Show, room: 2).Height);
    }

    [Fact]
    public void LettersThatHadToShrinkStayReadableEvenIfAWordIsTorn()
    {
        const string Words = "夜の雨でロケットを見る";
        // The narrower room gives the higher ink: at 108 the letters are not made ever smaller to
        // keep the words whole.
        Assert.True(InkOf(Words, 108, Overflow.Shrink, room: 2).Height > InkOf(Words, 122, Overflow.Shrink, room: 2).Height);
    }

    [Fact]
    public void ATextThatMayHaveSoManyLinesShrinksIntoThemAndLosesNone()
    {
        var text = Make("夜の雨でロケットを見る人たち", 122, lines: 2);
        (text.Overflow, text.Lines) = (Overflow.Shrink, 2);
        Assert.True(text.Fits());
    }

    /// <summary>A letter that no font has would be a box, and all boxes are alike.</summary>
    [Fact]
    public void WideLettersCanBeReadWhereTheOnlyFontLacksThem() =>
        Assert.True(InkOf("Ｉ", 0, Overflow.Show).Width < InkOf("Ｗ", 0, Overflow.Show).Width);

    [Fact]
    public void KeysComeFromTheCatalogAndOtherTextsStay()
    {
        // The catalog answers with an empty text for a key it lacks, and the widget then shows the
        // key itself.
        Text.Catalog = key => key == "UI_CLOSE" ? "とじる" : "";
        try
        {
            var text = Make("");
            text.Key = "UI_CLOSE";
            Assert.Equal("とじる", text.Value);
            text.Key = "UI_GONE";
            Assert.Equal("UI_GONE", text.Value);
            text.Key = "VIEW 設定";
            Assert.Equal("VIEW 設定", text.Value);
        }
        finally
        {
            Text.Catalog = _ => "";
        }
    }

    [Fact]
    public void ARestingTextDrawsWithoutAllocationAndANumberIsSetOnlyWhenItChanges()
    {
        var text = Make("", 200);
        text.SetNumber(12450);
        Assert.Equal("12,450", text.Value);
        // Drawing once settles the picture, so that NeedsDrawing below can only come from the
        // second SetNumber.
        Picture().Dispose();
        text.SetNumber(12450);
        Assert.False(Host.Picture.NeedsDrawing);
        var withText = AllocatedByDrawing();
        text.Value = "";
        // The empty text is the yardstick: what the rest of the scene allocates is in both numbers
        // and cancels out.
        Assert.Equal(AllocatedByDrawing(), withText);
    }

    [Fact]
    public void TextsTakeTheInkOfTheirPanelAndFollowIt()
    {
        // Solid squares, so that the pixel read from the middle of the first one is ink and not a
        // gap within a letter.
        var text = Make("■■", 100);
        var panel = text.Object.Parent!.Add<Panel>();
        panel.Look = "velvet";
        Assert.Equal(Theme.Current.Color("onVelvet"), InkOfFirstLetter());
        panel.Look = "paper";
        Assert.Equal(Theme.Current.Color("ink"), InkOfFirstLetter());
        // A colour of its own wins over the one that the panel's look gives.
        text.Color = Theme.Current.Color("cherry");
        Assert.Equal(Theme.Current.Color("cherry"), InkOfFirstLetter());
    }

    private static Text Make(string value, float width = 0, int lines = 1)
    {
        var sheet = new SceneObject("sheet");
        sheet.Add<Canvas>();
        var text = new SceneObject("text", sheet).Add<Text>();
        // A width of 0 also makes the height 0, which the tests use for a text without limits.
        text.Place.PutTopLeft(20, 20, width, width > 0 ? 32 * lines : 0);
        text.Value = value;
        return text;
    }

    private long AllocatedByDrawing()
    {
        using var bitmap = Picture();
        using var canvas = new SKCanvas(bitmap);
        // This first drawing on the new canvas is left out of the count, so only a repeated one is
        // measured.
        Host.Picture.Draw(canvas, 640, 1136);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Picture.Draw(canvas, 640, 1136);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>The colour in the middle of the first letter.</summary>
    private SKColor InkOfFirstLetter()
    {
        using var picture = Picture();
        // The text starts at (20, 20), and half a letter of 20 by 32 further is (30, 36).
        return picture.GetPixel(30, 36);
    }

    /// <summary>The area that differs from the empty picture.</summary>
    private SKRectI InkOf(string value, float width, Overflow overflow, int room = 1)
    {
        var text = Make(value, width, room);
        text.Overflow = overflow;
        text.Color = SKColors.White;
        using var picture = Picture();
        // Without this the sheet would still be in the picture of the next call, and tests compare
        // several calls.
        text.Object.Parent!.Destroy();
        var ink = SKRectI.Empty;
        for (var y = 0; y < 80; y++)
        {
            for (var x = 0; x < 400; x++)
            {
                if (picture.GetPixel(x, y).Red > 60)
                {
                    // The first pixel has to start the area, as a union with the empty one would
                    // reach to (0, 0). Right and bottom lie one past the pixel, so a single pixel
                    // has width 1.
                    ink = ink.IsEmpty ? new SKRectI(x, y, x + 1, y + 1) : SKRectI.Union(ink, new SKRectI(x, y, x + 1, y + 1));
                }
            }
        }

        return ink;
    }
}
