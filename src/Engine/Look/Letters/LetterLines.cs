/*
 * Turns a marked-up text into lines of glyph blobs that are ready to be drawn. Typeset runs the
 * steps in a fixed order, as each reads what the one before left behind: markup becomes letters
 * and pens, letters become glyphs, breaking fills Ranges with one glyph range per line, Limit
 * shortens those, and Build makes the blobs. The working lists are static and shared by all
 * instances, so one call has to end before another begins. A finished instance keeps its own lines
 * and measures and doesn't need those lists any more.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A glyph run of one colour, ready to be drawn.</summary>
internal readonly record struct LetterRun(SKTextBlob Letters, SKColor? Color);

/// <summary>
/// Baseline is measured downwards from the top of the whole text, not from the top of this line.
/// </summary>
internal sealed record LetterLine(float Width, float Baseline, LetterRun[] Runs);

/// <summary>Layout constraints for a text. An infinite width never wraps; a line limit of 0 means no limit.</summary>
/// <param name="RoomyLines">As many as have room. More are used only for a text that doesn't fit into those.</param>
internal readonly record struct LetterFrame(float Width, int MostLines, bool Cuts, int RoomyLines = int.MaxValue);

/// <summary>A text laid out in lines. Immutable: a new text or width needs a new instance.</summary>
internal sealed partial class LetterLines
{
    private const char Ellipsis = '…';

    /// <summary>Rounding tolerance: a box sized to fit its text must not wrap it.</summary>
    private const float Tolerance = 0.01f;

    private static readonly Markup Markup = new();
    private static readonly List<Glyph> Glyphs = [];
    /// <summary>
    /// Indexes into Glyphs, the end being exclusive. The glyph of a line feed lies between two
    /// ranges and belongs to neither.
    /// </summary>
    private static readonly List<(int Start, int End)> Ranges = [];
    private static readonly SKTextBlobBuilder Builder = new();

    private LetterLines(TextRole role, float fullWidth)
    {
        Role = role;
        FullWidth = fullWidth;
    }

    public TextRole Role { get; }

    public List<LetterLine> Lines { get; } = [];

    /// <summary>Width of the longest line.</summary>
    public float Width { get; private set; }

    public float Height => Lines.Count * Role.Line;

    /// <summary>The width of the text without wrapping.</summary>
    public float FullWidth { get; }

    /// <summary>A line ends within a phrase.</summary>
    public bool IsTorn => WorstTear > LineBreaks.PhraseTear;

    /// <summary>A line ends within a word.</summary>
    public bool IsWordTorn => WorstTear >= LineBreaks.WordTear;

    /// <summary>Lines were dropped, and no ellipsis says so.</summary>
    public bool HasLostLines { get; private set; }

    /// <summary>The text is neither truncated nor wrapped.</summary>
    private bool IsWhole { get; set; } = true;

    /// <summary>
    /// Stays 0 unless Typeset wraps the text; a line that ends at a line feed adds nothing to it.
    /// </summary>
    private float WorstTear { get; set; }

    /// <summary>Whether other constraints would give the same lines.</summary>
    public bool SuitsAlso(LetterFrame frame) =>
        IsWhole && FullWidth <= frame.Width + Tolerance && (frame.MostLines == 0 || Lines.Count <= frame.MostLines);

    public static LetterLines Typeset(ReadOnlySpan<char> text, TextRole role, bool readsMarks, LetterFrame frame)
    {
        Markup.Read(text, role, readsMarks);
        Glyphs.Clear();
        // This is a view of the list's own memory, so nothing may be added to or removed from
        // Markup.Letters while it is in use.
        var letters = CollectionsMarshal.AsSpan(Markup.Letters);
        ReplaceMissing(letters);
        Shape(letters, role);
        // Without a width limit only line feeds separate lines, so the widest range gives
        // FullWidth.
        Break(letters, new Column(float.PositiveInfinity, 0));
        var set = new LetterLines(role, Ranges.Count == 0 ? 0 : Ranges.Max(range => WidthOf(range.Start, range.End)));
        // A single line that may be cut isn't wrapped: Limit shortens it glyph by glyph, which
        // fills the line better than ending it at a word.
        if (set.FullWidth > frame.Width + Tolerance && !(frame.Cuts && frame.MostLines == 1))
        {
            Break(letters, frame.Width + Tolerance, frame.RoomyLines);
            (set.IsWhole, set.WorstTear) = (false, FindWorstTear(letters));
        }

        // Has to come before Build, which makes blobs of whatever Ranges holds by then.
        set.Limit(frame);
        set.Build();
        return set;
    }

    /// <summary>
    /// Replaces letters in place, one for one, so that the indexes in PenOf still match.
    /// </summary>
    private static void ReplaceMissing(Span<char> letters)
    {
        for (var at = 0; at < letters.Length; at++)
        {
            letters[at] = Fonts.Drawable(letters[at], Markup.Pens[Markup.PenOf[at]].Weight);
        }
    }

    /// <summary>
    /// Splits the letters into stretches of one pen and one font face and shapes each as a whole.
    /// With a single pen and face, "ab\ncd" is shaped as 0 to 2 and 3 to 5, with a separate glyph
    /// for the line feed at 2.
    /// </summary>
    private static void Shape(Span<char> letters, TextRole role)
    {
        for (var start = 0; start < letters.Length;)
        {
            var pen = Markup.PenOf[start];
            var (scale, weight, _) = Markup.Pens[pen];
            if (letters[start] == '\n')
            {
                // The glyph has no advance. It keeps the index of its letter, by which Break
                // recognises the end of a paragraph.
                Glyphs.Add(new Glyph(0, start++, pen, 0, default, Fonts.Main(weight)));
                continue;
            }

            var face = FaceAt(letters, start, weight);
            var end = start + 1;
            // A low surrogate stays with the letter before it, as half a pair can't be used to
            // look up a face.
            while (end < letters.Length && letters[end] != '\n' && Markup.PenOf[end] == pen
                && (char.IsLowSurrogate(letters[end]) || FaceAt(letters, end, weight) == face))
            {
                end++;
            }

            face.Shape(letters, start, end - start, role.Size * scale, pen, Glyphs);
            start = end;
        }
    }

    /// <summary>
    /// A surrogate pair is looked up as one code point: D83D and DE00 give 1F600.
    /// </summary>
    private static FontFace FaceAt(Span<char> letters, int at, int weight) => Fonts.For(
        char.IsHighSurrogate(letters[at]) && at + 1 < letters.Length && char.IsLowSurrogate(letters[at + 1])
            ? char.ConvertToUtf32(letters[at], letters[at + 1]) : letters[at],
        weight);

    /// <summary>
    /// Applies the line limit to Ranges: surplus lines are dropped, and if the frame allows cuts,
    /// the last remaining line ends with an ellipsis.
    /// </summary>
    private void Limit(LetterFrame frame)
    {
        var most = frame.MostLines > 0 ? frame.MostLines : int.MaxValue;
        var isTooWide = frame.Cuts && frame.MostLines == 1 && FullWidth > frame.Width + Tolerance;
        if (Ranges.Count <= most && !isTooWide)
        {
            return;
        }

        IsWhole = false;
        // The count can't be negative: a line that is too wide implies a limit of 1, and Break
        // leaves at least one range even for an empty text.
        Ranges.RemoveRange(most, Ranges.Count - most);
        if (!frame.Cuts)
        {
            HasLostLines = true;
            return;
        }

        var (start, end) = Ranges[^1];
        var pen = end > start ? Glyphs[end - 1].Pen : 0;
        // The ellipsis is appended behind all glyphs, so that existing ranges stay valid.
        var dots = Glyphs.Count;
        var (scale, weight, _) = Markup.Pens[pen];
        Fonts.Main(weight).Shape([Ellipsis], 0, 1, Role.Size * scale, pen, Glyphs);
        var room = frame.Width - WidthOf(dots, Glyphs.Count);
        // With a width of 100 and an ellipsis of 10, 90 remain: of five glyphs of 20 each, four
        // are kept. If not even the ellipsis fits, it stands alone.
        while (end > start && WidthOf(start, end) > room)
        {
            end--;
        }

        // A range must be contiguous, so the kept glyphs are copied behind the ellipsis, followed
        // by a copy of the ellipsis itself.
        var kept = Glyphs.GetRange(start, end - start);
        kept.AddRange(Glyphs.GetRange(dots, Glyphs.Count - dots));
        // Must be set before the copies are added, while Glyphs.Count is still the index of the
        // first of them.
        Ranges[^1] = (Glyphs.Count, Glyphs.Count + kept.Count);
        Glyphs.AddRange(kept);
    }

    private void Build()
    {
        var face = Fonts.Main(Role.Weight);
        var ascent = MathF.Round(face.Ascent * Role.Size);
        var descent = MathF.Round(face.Descent * Role.Size);
        // Centres the letters in the line height: with a line of 30, an ascent of 18 and a descent
        // of 5, the spare 7 put the baseline at 18 + 3 = 21.
        var baseline = ascent + MathF.Floor((Role.Line - ascent - descent) / 2);
        foreach (var (start, end) in Ranges)
        {
            var width = WidthOf(start, end);
            Width = Math.Max(Width, width);
            // Lines.Count is read before the line is added, so it is the index of this line.
            Lines.Add(new LetterLine(width, baseline + (Lines.Count * Role.Line), Runs(start, end)));
        }
    }

    /// <summary>
    /// Makes one blob per stretch of one colour, even if size or weight change within it. As x runs
    /// on across the blobs, all of them are drawn from the same origin, the start of the line.
    /// </summary>
    private LetterRun[] Runs(int start, int end)
    {
        var runs = new List<LetterRun>(1);
        var x = 0f;
        for (var i = start; i < end;)
        {
            var color = Markup.Pens[Glyphs[i].Pen].Color;
            while (i < end && Markup.Pens[Glyphs[i].Pen].Color == color)
            {
                i = AddLetters(i, end, ref x);
            }

            if (Builder.Build() is { } letters)
            {
                runs.Add(new LetterRun(letters, color));
            }
        }

        return [.. runs];
    }

    /// <summary>Adds a run of glyphs of one font and returns the index at which the next run starts.</summary>
    private int AddLetters(int start, int end, ref float x)
    {
        var first = Glyphs[start];
        var next = start;
        // A run has one font, which depends on both the face and the pen's scale.
        while (next < end && Glyphs[next].Pen == first.Pen && Glyphs[next].Face == first.Face)
        {
            next++;
        }

        var font = first.Face.At(Role.Size * Markup.Pens[first.Pen].Scale);
        var run = Builder.AllocatePositionedRun(font, next - start);
        for (var i = start; i < next; i++)
        {
            var glyph = Glyphs[i];
            run.Glyphs[i - start] = glyph.Id;
            run.Positions[i - start] = new SKPoint(x + glyph.Offset.X, glyph.Offset.Y);
            x += glyph.Advance;
        }

        return next;
    }

    /// <summary>
    /// Sums the advances, without glyph offsets; an empty range gives 0.
    /// </summary>
    private static float WidthOf(int start, int end)
    {
        var width = 0f;
        for (var i = start; i < end; i++)
        {
            width += Glyphs[i].Advance;
        }

        return width;
    }
}
