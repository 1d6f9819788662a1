namespace Quillfen.Game.Data;

/// <summary>The digits and letters that a Japanese keyboard writes as wide as its others.</summary>
public static class WideLetters
{
    private const char First = '！', Last = '～', FirstOrdinary = '!';

    /// <summary>An id or a code as it was handed out, also without the blanks that a copy brings along.</summary>
    public static string MakeOrdinary(string typed) =>
        string.Concat(typed.Trim().Select(letter => letter is >= First and <= Last ? (char)(letter - First + FirstOrdinary) : letter));
}
