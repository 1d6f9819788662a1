using System.Globalization;

namespace Quillfen.Engine;

/// <summary>
/// A line of text with a caret and a selection. It edits by grapheme cluster, so that no character of several code
/// units is split.
/// </summary>
public sealed class TextEdit
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; where the caret is when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>The maximum length in UTF-16 units; 0 is unlimited.</summary>
    public int Limit { get; set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string Selected => Text[Start..End];

    /// <summary>As much of a text as fits into a number of UTF-16 units without half a character at its end.</summary>
    public static string Cut(string text, int units)
    {
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) <= units)
        {
            end += StringInfo.GetNextTextElementLength(text, end);
        }

        return text[..end];
    }

    /// <summary>Where each character begins, and the end of the text.</summary>
    internal static IEnumerable<int> Starts(string text) =>
        StringInfo.ParseCombiningCharacters(text).Append(text.Length);

    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Puts a text in place of the selection, as far as the limit allows. Line breaks become spaces.</summary>
    public void Insert(string text)
    {
        var line = string.Concat(text.ReplaceLineEndings(" ").Where(letter => !char.IsControl(letter)));
        if (Limit > 0)
        {
            line = Cut(line, Math.Max(0, Limit - Text.Length + End - Start));
        }

        var start = Start;
        Text = Text[..start] + line + Text[End..];
        Caret = Anchor = start + line.Length;
    }

    public void Select(int anchor, int caret)
    {
        Anchor = Math.Clamp(anchor, 0, Text.Length);
        Caret = Math.Clamp(caret, 0, Text.Length);
    }

    /// <summary>
    /// Moves the caret by a key. Without a selection to keep, a sideways key first goes to the selection's edge.
    /// </summary>
    public void Move(TextKey key, bool extends)
    {
        Caret = key switch
        {
            TextKey.Left => HasSelection && !extends ? Start : Before(Caret),
            TextKey.Right => HasSelection && !extends ? End : After(Caret),
            TextKey.Up or TextKey.Home => 0,
            _ => Text.Length,
        };
        Anchor = extends ? Anchor : Caret;
    }

    /// <summary>Deletes the selection, or one character on the side that the key means.</summary>
    public void Delete(bool backwards)
    {
        if (!HasSelection)
        {
            Anchor = backwards ? Before(Caret) : After(Caret);
        }

        var start = Start;
        Text = Text[..start] + Text[End..];
        Caret = Anchor = start;
    }

    private int After(int at) => at < Text.Length ? at + StringInfo.GetNextTextElementLength(Text, at) : at;

    private int Before(int at)
    {
        var before = 0;
        for (var next = 0; next < at; next = After(next))
        {
            before = next;
        }

        return before;
    }
}
