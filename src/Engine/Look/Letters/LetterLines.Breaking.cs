namespace Quillfen.Engine;

internal sealed partial class LetterLines
{
    private static void Break(Span<char> letters, float width)
    {
        Ranges.Clear();
        for (var start = 0; start <= Glyphs.Count;)
        {
            var end = start;
            while (end < Glyphs.Count && letters[Glyphs[end].Index] != '\n')
            {
                end++;
            }

            BreakParagraph(letters, start, end, width);
            start = end + 1;
        }

        TrimSpaces(letters);
    }

    /// <summary>Phrases stay whole where that takes no further line.</summary>
    private static void BreakParagraph(Span<char> letters, int start, int end, float width)
    {
        var above = Ranges.Count;
        FillLines(letters, start, end, width, mostFree: 0);
        var least = Ranges.Count;
        if (least == above + 1)
        {
            return;
        }

        Ranges.RemoveRange(above, least - above);
        FillLines(letters, start, end, width, mostFree: width / 3);
        if (Ranges.Count > least)
        {
            Ranges.RemoveRange(above, Ranges.Count - above);
            FillLines(letters, start, end, width, mostFree: 0);
        }
    }

    /// <param name="mostFree">How much of a line may stay empty so that it ends with a phrase.</param>
    private static void FillLines(Span<char> letters, int paragraph, int paragraphEnd, float width, float mostFree)
    {
        var (start, lastChance, lastPhrase, used) = (paragraph, paragraph, paragraph, 0f);
        for (var i = paragraph; i < paragraphEnd; i++)
        {
            if (i > start && IsChance(letters, i))
            {
                lastChance = i;
                lastPhrase = LineBreaks.IsBetweenPhrases(letters, Glyphs[i].Index) ? i : lastPhrase;
            }

            used += Glyphs[i].Advance;
            if (used > width && i > start && letters[Glyphs[i].Index] is not (' ' or '\u3000'))
            {
                var chance = lastPhrase > start && WidthOf(lastPhrase, i) <= mostFree ? lastPhrase : lastChance;
                var end = chance > start ? chance : i;
                Ranges.Add((start, end));
                (start, lastChance, lastPhrase) = (end, end, end);
                used = WidthOf(start, i + 1);
            }
        }

        EndParagraph(letters, paragraph, start, paragraphEnd);
    }

    private static bool IsChance(Span<char> letters, int at) => Glyphs[at].Index != Glyphs[at - 1].Index
        && LineBreaks.IsBetween(letters[Glyphs[at].Index - 1], letters[Glyphs[at].Index]);

    /// <summary>A letter that would stand alone in the last line gets company from the line above, if that stays the longer one.</summary>
    private static void EndParagraph(Span<char> letters, int paragraph, int start, int end)
    {
        if (start > paragraph && CountLetters(letters, start, end) == 1)
        {
            var above = Ranges[^1].Start;
            var earlier = start - 1;
            while (earlier > above && !IsChance(letters, earlier))
            {
                earlier--;
            }

            if (WidthOf(above, earlier) > WidthOf(earlier, end))
            {
                Ranges[^1] = (above, earlier);
                start = earlier;
            }
        }

        Ranges.Add((start, end));
    }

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
}
