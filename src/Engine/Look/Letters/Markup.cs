using System.Globalization;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>An inline text style: size, weight and colour.</summary>
/// <param name="Scale">Size relative to that of the text's role.</param>
internal readonly record struct Pen(float Scale, int Weight, SKColor? Color);

/// <summary>
/// Parses rich-text tags: &lt;color=light&gt; or #RRGGBB, &lt;size=26&gt; or 80%, &lt;b&gt;, &lt;br&gt;. Unknown
/// closing tags are dropped; any other unknown tag is plain text, and so is what follows the escape character
/// <see cref="Literal"/>.
/// </summary>
internal sealed class Markup
{
    /// <summary>The escape character; it is not drawn.</summary>
    public const char Literal = '\u0002';

    private const int Bold = 900;

    private readonly Stack<int> _open = new();

    /// <summary>The text without tags; lines end with a line feed.</summary>
    public List<char> Letters { get; } = [];

    /// <summary>Pens in the order of their first use, the first being that of the text itself.</summary>
    public List<Pen> Pens { get; } = [];

    /// <summary>The pen of each letter.</summary>
    public List<int> PenOf { get; } = [];

    public void Read(ReadOnlySpan<char> text, TextRole role, bool readsMarks)
    {
        Letters.Clear();
        PenOf.Clear();
        Pens.Clear();
        _open.Clear();
        Pens.Add(new Pen(1, role.Weight, null));
        _open.Push(0);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == Literal)
            {
                continue;
            }

            var isMark = readsMarks && text[i] == '<' && (i == 0 || text[i - 1] != Literal);
            if (isMark && text[i..].IndexOf('>') is > 1 and var end
                && ReadMark(text.Slice(i + 1, end - 1), role))
            {
                i += end;
            }
            else if (text[i] != '\r')
            {
                Add(text[i]);
            }
        }
    }

    private void Add(char letter)
    {
        Letters.Add(letter);
        PenOf.Add(_open.Peek());
    }

    private bool ReadMark(ReadOnlySpan<char> mark, TextRole role)
    {
        if (mark[0] == '/')
        {
            return Close(mark[1..]);
        }

        var equals = mark.IndexOf('=');
        var name = (equals < 0 ? mark : mark[..equals]).TrimEnd(" /");
        var value = equals < 0 ? [] : mark[(equals + 1)..].Trim("\"' ");
        var pen = Pens[_open.Peek()];
        switch (name)
        {
            case "br":
                Add('\n');
                return true;
            case "b":
                return Open(pen with { Weight = Bold });
            case "color":
                return ColorOf(value.ToString()) is { } color && Open(pen with { Color = color });
            case "size":
                return ScaleOf(value, role) is { } scale && Open(pen with { Scale = scale });
            default:
                return false;
        }
    }

    private bool Open(Pen pen)
    {
        var known = Pens.IndexOf(pen);
        if (known < 0)
        {
            known = Pens.Count;
            Pens.Add(pen);
        }

        _open.Push(known);
        return true;
    }

    private bool Close(ReadOnlySpan<char> name)
    {
        if (name is "b" or "color" or "size" && _open.Count > 1)
        {
            _open.Pop();
        }

        return name.Length > 0 && char.IsAsciiLetter(name[0]);
    }

    private static SKColor? ColorOf(string text)
    {
        var name = (string?)Theme.Current.Source["markup"]?[text] ?? text;
        try
        {
            return Theme.Current.AnyColor(name);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static float? ScaleOf(ReadOnlySpan<char> text, TextRole role)
    {
        var isShare = text.EndsWith("%");
        return float.TryParse(text.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0
            ? isShare ? size / 100 : size / role.Size
            : null;
    }
}
