using System.Text;
using System.Text.RegularExpressions;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// Orders texts as a reader would. Arabic, Roman, circled and kanji numerals compare by value and come before letters;
/// spaces, letter case and character width are ignored. Hiragana and katakana stay apart.
/// </summary>
public static partial class NaturalOrder
{
    private const string KanjiDigits = "〇一二三四五六七八九";
    private const string KanjiUnits = "十百千万";
    private const char FirstNarrowKana = '｡';
    private const string WideKana =
        "。「」、・ヲァィゥェォャュョッーアイウエオカキクケコサシスセソタチツテトナニヌネノハヒフヘホマミムメモヤユヨラリルレロワン゛゜";

    private static readonly Comparer<Token[]> ByTokens = Comparer<Token[]>.Create((a, b) => a.AsSpan().SequenceCompareTo(b));

    public static int Compare(string a, string b) => ByTokens.Compare(Read(a), Read(b));

    /// <summary>Each text's place in the order; texts that compare as equal share one.</summary>
    public static Dictionary<string, int> Rank(IEnumerable<string> texts)
    {
        var ranks = new Dictionary<string, int>();
        var (rank, previous) = (0, Array.Empty<Token>());
        foreach (var (text, tokens) in texts.Distinct().Select(text => (text, Read(text))).OrderBy(entry => entry.Item2, ByTokens))
        {
            rank += ByTokens.Compare(previous, tokens) == 0 ? 0 : 1;
            (ranks[text], previous) = (rank, tokens);
        }

        return ranks;
    }

    // Latin letters count as a numeral only as a word of their own made of I, V and X, so that "MIX" stays a word.
    [GeneratedRegex(@"(?<digits>[0-9]+)|(?<kanji>[〇一二三四五六七八九十百千万]+)|(?<roman>(?<![A-Z])[IVX]+(?![A-Z])|[Ⅰ-ⅿ]+)|\S")]
    private static partial Regex Tokens();

    private static Token[] Read(string text) => [.. Tokens().Matches(Fold(text)).Select(ReadToken)];

    private static Token ReadToken(Match match)
    {
        var text = match.Value;
        var number = match.Groups["digits"].Success ? text.Aggregate(0.0, (sum, digit) => (sum * 10) + (digit - '0'))
            : match.Groups["kanji"].Success ? ReadKanji(text)
            : match.Groups["roman"].Success ? ReadRoman(text)
            : char.GetNumericValue(text[0]);
        return number < 0 ? new Token(IsLetter: true, text[0]) : new Token(IsLetter: false, number);
    }

    /// <summary>Reads both "二十三" and "二三".</summary>
    private static double ReadKanji(string text)
    {
        var (myriads, section, digits) = (0.0, 0.0, 0.0);
        foreach (var letter in text)
        {
            if (KanjiDigits.IndexOf(letter) is >= 0 and var digit)
            {
                digits = (digits * 10) + digit;
                continue;
            }

            var unit = Math.Pow(10, KanjiUnits.IndexOf(letter) + 1);
            (myriads, section) = letter == '万'
                ? (myriads + (Math.Max(section + digits, 1) * unit), 0)
                : (myriads, section + (Math.Max(digits, 1) * unit));
            digits = 0;
        }

        return myriads + section + digits;
    }

    private static double ReadRoman(string text)
    {
        var values = text.Select(letter => letter switch { 'I' => 1, 'V' => 5, 'X' => 10, _ => char.GetNumericValue(letter) }).ToArray();
        return values.Select((value, i) => i + 1 < values.Length && value < values[i + 1] ? -value : value).Sum();
    }

    /// <summary>Upper case, with narrow Latin letters and wide katakana. The runtime has no normalization tables here.</summary>
    private static string Fold(string text)
    {
        var folded = new StringBuilder(text.Length);
        foreach (var letter in text)
        {
            if (letter is 'ﾞ' or 'ﾟ' && folded.Length > 0 && WithMark(folded[^1], letter) is { } marked)
            {
                folded[^1] = marked;
                continue;
            }

            folded.Append(char.ToUpperInvariant(letter switch
            {
                >= '！' and <= '～' => (char)(letter - '！' + '!'),
                >= FirstNarrowKana and <= 'ﾟ' => WideKana[letter - FirstNarrowKana],
                _ => letter,
            }));
        }

        return folded.ToString();
    }

    private static char? WithMark(char kana, char mark) => (kana, mark) switch
    {
        ('ウ', 'ﾞ') => 'ヴ',
        (_, 'ﾞ') when "カキクケコサシスセソタチツテトハヒフヘホ".Contains(kana) => (char)(kana + 1),
        (_, 'ﾟ') when "ハヒフヘホ".Contains(kana) => (char)(kana + 2),
        _ => null,
    };

    private readonly record struct Token(bool IsLetter, double Value) : IComparable<Token>
    {
        public int CompareTo(Token other) => (IsLetter, Value).CompareTo((other.IsLetter, other.Value));
    }
}
