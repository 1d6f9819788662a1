using System.Buffers;

namespace Quillfen.Engine;

/// <summary>Where a line may end. Words of Latin letters and numbers stay whole; Japanese may break between any two letters
/// but for marks that belong to the one before or behind them.</summary>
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

    /// <summary>Kana, ideographs, full-width marks, and the halves of letters beyond them.</summary>
    private static bool IsFullWidth(char letter) => letter >= '\u2E80';
}
