using System.Buffers;

namespace Quillfen.Engine;

/// <summary>
/// Where a line may break. Latin words and numbers stay whole; Japanese may break between any two characters, except at
/// punctuation that must not start or end a line, and reads best broken between two phrases.
/// </summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜´｀ヽヾゝゞ々ー—‐／～〜｜…‥’”）〕］｝〉》」』】〙〗°′″℃％％‰" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ!%),.:;?]}｡｣､･ｧｨｩｪｫｬｭｮｯｰ×");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("‘“（〔［｛〈《「『【〘〖￥＄([{¥$｢#");

    /// <summary>Alone between two ideographs they are part of one word: 思い出, 受け取る.</summary>
    private static readonly SearchValues<char> Joints = SearchValues.Create("いきぎちびみりえけげせねべめれ");

    /// <summary>Before another hiragana these mostly end a word, but not always: 舞台に|いる, に|ぎやか.</summary>
    private static readonly SearchValues<char> Endings = SearchValues.Create("がにのはて");

    /// <summary>After a closing bracket or a number's sign they belong to what stands before: 「初日」を, 50%で.</summary>
    private static readonly SearchValues<char> Particles = SearchValues.Create("をがにのはでともへやか");

    /// <summary>What <see cref="TearAt"/> is at most where a phrase ends, and what it is within a word.</summary>
    public const float PhraseTear = 0.1f, WordTear = 1;

    private enum Script { None, Hiragana, Katakana, Other }

    public static bool IsBetween(char before, char after)
    {
        if (after is ' ' or '\u3000' || NeverFirst.Contains(after) || NeverLast.Contains(before))
        {
            return false;
        }

        return before is ' ' or '\u3000' || IsFullWidth(before) || IsFullWidth(after);
    }

    /// <summary>How much a break before a letter tears: nothing after punctuation, little between two phrases, most within a word.</summary>
    public static float TearAt(ReadOnlySpan<char> letters, int at) => letters[at - 1] switch
    {
        '」' or '』' or '）' or '%' when Particles.Contains(letters[at]) => WordTear,
        ' ' when char.IsAsciiDigit(letters[at]) || letters[at] is '+' => WordTear, // おまけ 30%
        var before when ScriptOf(before) is Script.None => 0,
        _ when IsBetweenPhrases(letters, at) => PhraseTear,
        var before => Endings.Contains(before) ? 0.5f : WordTear,
    };

    /// <summary>
    /// Whether a phrase probably ends before a letter: after punctuation, or where hiragana, in which words and phrases end, gives way
    /// to another script.
    /// </summary>
    private static bool IsBetweenPhrases(ReadOnlySpan<char> letters, int at) => (ScriptOf(letters[at - 1]), ScriptOf(letters[at])) switch
    {
        (Script.None, _) or (_, Script.None) or (Script.Hiragana, Script.Katakana) or (Script.Katakana, Script.Other) => true,
        (Script.Hiragana, Script.Hiragana) => letters[at - 1] is 'を',
        (Script.Hiragana, _) => !IsJoint(letters, at - 1),
        _ => false,
    };

    /// <summary>Also after もう: もう一度.</summary>
    private static bool IsJoint(ReadOnlySpan<char> letters, int at) => letters[at] is 'お' or 'ご'
        || (at > 0 && letters[at] is 'う' && letters[at - 1] is 'も')
        || (at > 0 && Joints.Contains(letters[at]) && ScriptOf(letters[at - 1]) is Script.Other);

    private static Script ScriptOf(char letter) => letter switch
    {
        _ when !char.IsLetterOrDigit(letter) => Script.None,
        >= '\u3041' and < '\u30A0' => Script.Hiragana,
        >= '\u30A0' and < '\u3100' => Script.Katakana,
        _ => Script.Other,
    };

    /// <summary>Kana, ideographs, full-width punctuation and surrogates.</summary>
    private static bool IsFullWidth(char letter) => letter >= '\u2E80';
}
