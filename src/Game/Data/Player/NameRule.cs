using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Quillfen.Game.Data;

/// <summary>What a player and a team can be called.</summary>
public static class NameRule
{
    /// <summary>By their categories these are letters and symbols, but all of them are drawn as a gap.</summary>
    private const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    public static bool HasVisibleLetter([NotNullWhen(true)] string? name) => name?.EnumerateRunes().Any(IsVisible) ?? false;

    private static bool IsVisible(Rune letter) => !Fillers.Contains(letter.ToString(), StringComparison.Ordinal)
        && Rune.GetUnicodeCategory(letter) is not (
            UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark);
}
