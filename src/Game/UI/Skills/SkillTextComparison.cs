using System.Text.RegularExpressions;

namespace Quillfen.Game.UI;

/// <summary>Finds what one skill's text says otherwise than another's.</summary>
internal static partial class SkillTextComparison
{
    /// <summary>The text with its new words and numbers in orange.</summary>
    public static string MarkChanges(string text, string former)
    {
        var (now, before) = (Split(text), Split(former));
        var common = CommonLengths(now, before);
        var marked = new System.Text.StringBuilder();
        for (int i = 0, j = 0; i < now.Length;)
        {
            if (j < before.Length && now[i] == before[j])
            {
                marked.Append(now[i++]);
                j++;
            }
            else if (j < before.Length && common[i, j + 1] >= common[i + 1, j])
            {
                j++;
            }
            else
            {
                var word = now[i++];
                marked.Append(IsPlain(word) ? word : $"<color=orange>{word}</color>");
            }
        }

        return marked.ToString();
    }

    private static string[] Split(string text) => [.. Words().Matches(text).Select(word => word.Value)];

    private static bool IsPlain(string word) => word[0] is '<' or '。' or '、' or '（' or '）';

    /// <summary>For every two places, how many words the rests of both texts have in common, in their order.</summary>
    private static int[,] CommonLengths(string[] now, string[] before)
    {
        var common = new int[now.Length + 1, before.Length + 1];
        for (var i = now.Length - 1; i >= 0; i--)
        {
            for (var j = before.Length - 1; j >= 0; j--)
            {
                common[i, j] = now[i] == before[j] ? common[i + 1, j + 1] + 1 : Math.Max(common[i + 1, j], common[i, j + 1]);
            }
        }

        return common;
    }

    /// <summary>Markup, numbers with their unit, punctuation, and what lies between.</summary>
    [GeneratedRegex(@"<[^>]*>|\d[\d.,]*%?|[。、（）]|[^<\d。、（）]+")]
    private static partial Regex Words();
}
