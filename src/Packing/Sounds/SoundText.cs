using System.Globalization;

namespace Quillfen.Packing.Sounds;

/// <summary>What all text files of content/sounds share: they are read line by line and word by word, and "#" begins a comment.</summary>
internal static class SoundText
{
    public sealed record Line(int Number, string Text)
    {
        public string[] Words { get; } = SoundText.Words(Text);

        /// <summary>An indented line belongs to the last one that begins at the margin.</summary>
        public bool IsIndented => char.IsWhiteSpace(Text[0]);
    }

    /// <summary>Reads the lines that say something. A slip in one of them is named with its place.</summary>
    public static void Read(string file, Action<Line> read)
    {
        foreach (var (index, text) in File.ReadLines(file).Index())
        {
            string bare = WithoutComment(text);
            if (bare.Trim() != "")
            {
                new SourcePlace(file, index + 1).Read(() => read(new Line(index + 1, bare)));
            }
        }
    }

    public static string[] Words(string text) => text.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries);

    public static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double number)
            ? number
            : throw new FormatException($"'{text}' is no number");

    private static string WithoutComment(string line)
    {
        int comment = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
        return (comment < 0 ? line : line[..comment]).TrimEnd();
    }
}
