using System.Buffers;

namespace Quillfen.Engine;

/// <summary>
/// Line-breaking rules. Latin words and numbers stay whole; Japanese may break between any two characters, except at
/// punctuation that must not start or end a line.
/// </summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜´｀ヽヾゝゞ々ー—‐／～〜｜…‥’”）〕］｝〉》」』】〙〗°′″℃％％‰" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ!%),.:;?]}｡｣､･ｧｨｩｪｫｬｭｮｯｰ×");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("‘“（〔［｛〈《「『【〘〖￥＄([{¥$｢#");

    public static bool IsBetween(char before, char after)
    {
        if (after is ' ' or '\u3000' || NeverFirst.Contains(after) || NeverLast.Contains(before))
        {
            return false;
        }

        return before is ' ' or '\u3000' || IsFullWidth(before) || IsFullWidth(after);
    }

    /// <summary>Kana, ideographs, full-width punctuation and surrogates.</summary>
    private static bool IsFullWidth(char letter) => letter >= '\u2E80';
}
