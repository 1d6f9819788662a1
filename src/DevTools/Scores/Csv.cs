/*
 * Turns values into comma-separated lines and writes them to a file, whose folder is made first if
 * it is missing.
 */
using System.Globalization;
using System.Text;

namespace Quillfen.DevTools;

/// <summary>Tables for a Japanese spreadsheet, which expects Shift_JIS.</summary>
public static class Csv
{
    public static Encoding ShiftJis { get; } = CodePagesEncodingProvider.Instance.GetEncoding("shift_jis")!;

    /// <summary>
    /// The invariant culture keeps the point in 0.5; a decimal comma would force quotes around the
    /// number.
    /// </summary>
    public static string Line(params object[] fields) =>
        string.Join(',', fields.Select(field => Quote(Convert.ToString(field, CultureInfo.InvariantCulture)!)));

    /// <summary>Replaces the file and returns its path.</summary>
    public static string Write(string path, IEnumerable<string> lines)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllLines(path, lines, ShiftJis);
        return path;
    }

    /// <summary>
    /// A quote inside a quoted field is doubled: a"b becomes "a""b".
    /// </summary>
    private static string Quote(string field) =>
        field.AsSpan().ContainsAny(",\"\r\n") ? $"\"{field.Replace("\"", "\"\"")}\"" : field;
}
