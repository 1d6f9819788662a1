/*
 * Parses dotted version texts and orders them by number. The text constructor reads the parts
 * through ReadPart, and the operators all rest on CompareTo, so a change to the order belongs
 * there alone.
 */
using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>The version of the program; missing or non-numeric parts count as 0.</summary>
public sealed record ApplicationVersion(int Major, int Minor, int Rev) : IComparable<ApplicationVersion>
{
    public ApplicationVersion(string? text)
        : this(ReadPart(text, 0), ReadPart(text, 1), ReadPart(text, 2))
    {
    }

    public static bool operator <(ApplicationVersion left, ApplicationVersion right) => left.CompareTo(right) < 0;

    public static bool operator >(ApplicationVersion left, ApplicationVersion right) => left.CompareTo(right) > 0;

    public static bool operator <=(ApplicationVersion left, ApplicationVersion right) => left.CompareTo(right) <= 0;

    public static bool operator >=(ApplicationVersion left, ApplicationVersion right) => left.CompareTo(right) >= 0;

    /// <summary>
    /// Tuples compare from left to right and as numbers, so 1.10.0 is above 1.9.5. Null sorts
    /// before any version.
    /// </summary>
    public int CompareTo(ApplicationVersion? other) =>
        other is null ? 1 : (Major, Minor, Rev).CompareTo((other.Major, other.Minor, other.Rev));

    public override string ToString() => FormattableString.Invariant($"{Major}.{Minor}.{Rev}");

    /// <summary>
    /// Parts past the third are ignored, and only digits with a leading sign are accepted: "1.2b.3"
    /// becomes 1.0.3 and "2.5" becomes 2.5.0.
    /// </summary>
    private static int ReadPart(string? text, int index) =>
        int.TryParse(
            text?.Split('.').ElementAtOrDefault(index),
            NumberStyles.AllowLeadingSign,
            CultureInfo.InvariantCulture,
            out var number)
            ? number
            : 0;
}
