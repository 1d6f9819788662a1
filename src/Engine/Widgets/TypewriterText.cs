using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// A text that appears letter by letter from its upper left corner. It is laid out once and clipped, so its line breaks
/// never move. Progress is counted in full-width letters.
/// </summary>
[Element("typewriter", Content = nameof(Key))]
public sealed class TypewriterText : Text
{
    public TypewriterText() => Vertical = Align.Start;

    /// <summary>How many letters are visible.</summary>
    public int Typed { get; set => SetLook(ref field, value); }

    /// <summary>The value of <see cref="Typed"/> from which all of the text is visible.</summary>
    public int CountLetters()
    {
        var lines = CurrentLines();
        return lines.Lines.Sum(line => LettersOf(line, lines.Role));
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var lines = CurrentLines();
        var (whole, rest, role) = (0, Typed, lines.Role);
        for (; whole < lines.Lines.Count && rest >= LettersOf(lines.Lines[whole], role); whole++)
        {
            rest -= LettersOf(lines.Lines[whole], role);
        }

        canvas.Save();
        if (whole < lines.Lines.Count)
        {
            var top = Padding.Top + (whole * role.Line);
            var right = extent.X + role.Size;
            canvas.ClipRect(new SKRect(-role.Size, -role.Line, right, top + role.Line));
            canvas.ClipRect(new SKRect(Padding.Left + (rest * role.Size), top, right, top + role.Line), SKClipOperation.Difference);
        }

        base.Draw(canvas, extent);
        canvas.Restore();
    }

    private static int LettersOf(LetterLine line, TextRole role) => (int)MathF.Ceiling((line.Width / role.Size) - 0.01f);
}
