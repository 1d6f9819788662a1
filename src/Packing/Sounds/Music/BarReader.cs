/*
 * Splits a line at its bar marks, parses a bar into a tree of words and brackets, and walks that
 * tree to give a word its bar, beat and length in beats. The words of all bars land in one list,
 * in playing order, so that a hold can reach back over a bar line. Performer turns the list into
 * notes.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Finds out when each word of a line is played: a bar is divided among its words, and so is a bracket.</summary>
internal sealed class BarReader
{
    private readonly List<ScoreWord> _words = [];

    /// <summary>The words for so many bars; a shorter line begins again.</summary>
    public static List<ScoreWord> Read(PartLine line, int count, int beatsPerBar)
    {
        string[] bars = Bars(line.Text);
        foreach (string bar in bars)
        {
            // Counted bar by bar, so a bracket can't stay open over a bar line.
            if (bar.Count(letter => letter == '[') != bar.Count(letter => letter == ']'))
            {
                throw new FormatException($"the brackets of '{bar}' do not match");
            }
        }

        var reader = new BarReader();
        for (int i = 0; i < count; i++)
        {
            string text = bars[i % bars.Length].Replace("[", " [ ").Replace("]", " ] ");
            reader.AddWords(Parse(new(SoundText.Words(text))), i, 0, beatsPerBar);
        }

        return reader._words;
    }

    /// <summary>The bars of "| a | b |". "%" is the bar before.</summary>
    public static string[] Bars(string text)
    {
        var bars = text.Split('|').Skip(1).Select(bar => bar.Trim()).ToList();
        if (bars[^1] == "")
        {
            bars.RemoveAt(bars.Count - 1);
        }

        // Goes forwards, so that "| a | % | % |" becomes a, a, a.
        for (int i = 1; i < bars.Count; i++)
        {
            if (bars[i] == "%")
            {
                bars[i] = bars[i - 1];
            }
        }

        return [.. bars];
    }

    private static List<Item> Parse(Queue<string> words)
    {
        var items = new List<Item>();
        while (words.TryDequeue(out string? word) && word != "]")
        {
            var inner = word == "[" ? Parse(words) : [];
            // The space put behind a bracket makes the ":3" of "[e g]:3" a word of its own; joined
            // to "[" again, it is split at the colon like "c4:3".
            if (word == "[" && words.TryPeek(out string? next) && next[0] == ':')
            {
                word += words.Dequeue();
            }

            int colon = word.IndexOf(':');
            items.Add(colon > 0
                ? new Item(word[..colon], inner, SoundText.Number(word[(colon + 1)..]))
                : new Item(word, inner, word[0] == '@' ? 0 : 1));
        }

        return items;
    }

    private void AddWords(List<Item> items, int bar, double beat, double length)
    {
        // In four beats "c4 [e g]:3" has four shares: c4 lasts one beat, the bracket three, e and
        // g 1.5 each. A word with "@" has no share and takes no time.
        double shares = items.Sum(item => item.Shares);
        foreach (var item in items)
        {
            double itemLength = length * item.Shares / shares;
            if (item.Text == "[")
            {
                AddWords(item.Inner, bar, beat, itemLength);
            }
            else if (item.Text != "-")
            {
                _words.Add(new ScoreWord(bar, beat, itemLength, item.Text));
            }
            else if (_words.FindLastIndex(word => !word.IsDynamics) is >= 0 and var held)
            {
                // A "-" lengthens the last word that isn't dynamics, even one from the bar before.
                _words[held] = _words[held] with { Length = _words[held].Length + itemLength };
            }

            beat += itemLength;
        }
    }

    /// <summary>A word or a bracket with its shares of the time.</summary>
    private sealed record Item(string Text, List<Item> Inner, double Shares);
}
