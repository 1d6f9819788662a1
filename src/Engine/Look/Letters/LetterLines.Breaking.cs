namespace Quillfen.Engine;

internal sealed partial class LetterLines
{
    // What breaks cost, in torn words. A word that fits into a line is never cut, and a line without room costs more than all tears.
    private const float CostOfCut = 10000, CostOfLineWithoutRoom = 100, CostOfLine = 0.2f, CostOfEmptyLine = 2.5f, CostOfLoneLetter = 0.6f;

    /// <summary>For each letter of a paragraph: what the lines before it cost at least, and where the last of them begins.</summary>
    private static readonly List<(float Cost, int From)> Ways = [];

    /// <summary>Takes a further line where that spares a torn word, if all lines have room then.</summary>
    private static void Break(Span<char> letters, float width, int roomyLines)
    {
        Break(letters, new Column(width, CostOfLine));
        if (Ranges.Count > roomyLines)
        {
            Break(letters, new Column(width, CostOfLineWithoutRoom));
        }
    }

    private static void Break(Span<char> letters, Column column)
    {
        Ranges.Clear();
        for (var start = 0; start <= Glyphs.Count;)
        {
            var end = start;
            while (end < Glyphs.Count && letters[Glyphs[end].Index] != '\n')
            {
                end++;
            }

            BreakParagraph(letters, start, end, column);
            start = end + 1;
        }

        TrimSpaces(letters);
    }

    private static void BreakParagraph(Span<char> letters, int start, int end, Column column)
    {
        if (WidthOf(start, end) <= column.Width)
        {
            Ranges.Add((start, end));
            return;
        }

        Ways.Clear();
        Ways.Add((0, start));
        for (var to = start + 1; to <= end; to++)
        {
            Ways.Add(FindCheapest(letters, start, to, column, to == end ? null : CostOfBreak(letters, to)));
        }

        var above = Ranges.Count;
        for (var to = end; to > start; to = Ways[to - start].From)
        {
            Ranges.Insert(above, (Ways[to - start].From, to));
        }
    }

    /// <param name="costOfBreak">Null for the last line.</param>
    private static (float Cost, int From) FindCheapest(Span<char> letters, int start, int to, Column column, float? costOfBreak)
    {
        var (best, used) = ((Cost: float.PositiveInfinity, From: to - 1), 0f);
        for (var from = to - 1; from >= start; from--)
        {
            used += used == 0 && IsSpace(letters, from) ? 0 : Glyphs[from].Advance;
            if (used > column.Width && from < to - 1)
            {
                break;
            }

            var empty = Math.Max(0, 1 - (used / column.Width));
            var cost = Ways[from - start].Cost + column.CostOfLine
                + (costOfBreak + (empty * empty * CostOfEmptyLine) ?? CostOfEnd(letters, from, to));
            best = cost < best.Cost ? (cost, from) : best;
        }

        return best;
    }

    private static float FindWorstTear(Span<char> letters)
    {
        var worst = 0f;
        foreach (var (start, _) in Ranges)
        {
            if (start > 0 && start < Glyphs.Count && letters[Glyphs[start - 1].Index] != '\n')
            {
                worst = Math.Max(worst, CostOfBreak(letters, start));
            }
        }

        return worst;
    }

    private static float CostOfBreak(Span<char> letters, int at) =>
        Glyphs[at].Index != Glyphs[at - 1].Index && LineBreaks.IsBetween(letters[Glyphs[at].Index - 1], letters[Glyphs[at].Index])
            ? LineBreaks.TearAt(letters, Glyphs[at].Index) : CostOfCut;

    /// <summary>A letter that stands alone in the last line wants company, but not from before a punctuation mark.</summary>
    private static float CostOfEnd(Span<char> letters, int from, int to) =>
        CountLetters(letters, from, to) == 1 && from > 0 && CostOfBreak(letters, from) > 0 ? CostOfLoneLetter : 0;

    private static bool IsSpace(Span<char> letters, int at) => letters[Glyphs[at].Index] is ' ' or '\u3000';

    private static int CountLetters(Span<char> letters, int start, int end)
    {
        var count = 0;
        for (var i = start; i < end; i++)
        {
            count += char.IsLetterOrDigit(letters[Glyphs[i].Index]) ? 1 : 0;
        }

        return count;
    }

    /// <summary>A space at the end of a line takes no room.</summary>
    private static void TrimSpaces(Span<char> letters)
    {
        for (var i = 0; i < Ranges.Count - 1; i++)
        {
            var (start, end) = Ranges[i];
            while (end > start && letters[Glyphs[end - 1].Index] is ' ' or '\u3000')
            {
                end--;
            }

            Ranges[i] = (start, end);
        }
    }

    private readonly record struct Column(float Width, float CostOfLine);
}
