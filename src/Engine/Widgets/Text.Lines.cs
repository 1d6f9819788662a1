using System.Numerics;

namespace Quillfen.Engine;

// Laying out lines: how wide they are, and how small the letters become to fit.
public partial class Text
{
    /// <summary>A text that fits into one line at this scale shrinks to it rather than tear a phrase.</summary>
    private const float ScaleForOneLine = 0.9f;

    /// <summary>Letters don't become smaller than this to keep a word whole.</summary>
    private const float ScaleForWholeWords = 0.84f;

    private const float ScaleStep = 0.05f;

    /// <summary>The lines as they are drawn in the present rectangle.</summary>
    private protected LetterLines CurrentLines()
    {
        var room = Place.Extent - Padding.Sum;
        if (_lines is null || _setFor != room)
        {
            SetLines(room);
        }

        return _lines!;
    }

    /// <summary>Lays out and measures the text for a given size.</summary>
    private void SetLines(Vector2 room)
    {
        _setFor = room;
        _scale = 1;
        var role = RoleStyle;
        _lines = Set(role, FrameFor(room));
        if (Overflow != Overflow.Shrink || room.X <= 0)
        {
            return;
        }

        var most = MostLines(room);
        if (most == 1 || (_lines.IsTorn && _lines.FullWidth * ScaleForOneLine <= room.X))
        {
            _lines = Set(role, new LetterFrame(float.PositiveInfinity, Lines, Cuts: false));
            _scale = Math.Min(1, room.X / Math.Max(1, _lines.Width));
        }

        // The smaller the letters, the more lines have room.
        while ((_lines.HasLostLines || _lines.Lines.Count > MostLines(room / _scale)) && _scale > 0.4f)
        {
            SetLinesAt(_scale - ScaleStep, room);
        }

        SpareTornWord(room);
    }

    /// <summary>Tries slightly smaller letters where a word is torn. If none of them keeps it whole, the larger ones stay.</summary>
    private void SpareTornWord(Vector2 room)
    {
        var (lines, scale) = (_lines!, _scale);
        while (_lines!.IsWordTorn && _scale - ScaleStep > ScaleForWholeWords)
        {
            SetLinesAt(_scale - ScaleStep, room);
        }

        if (_lines!.IsWordTorn)
        {
            (_lines, _scale) = (lines, scale);
        }
    }

    private void SetLinesAt(float scale, Vector2 room)
    {
        _scale = scale;
        _lines = Set(RoleStyle, new LetterFrame(room.X / scale, 0, Cuts: false, MostLines(room / scale)));
    }

    /// <summary>Layout measures the text first; drawing can usually reuse that result.</summary>
    private LetterLines Set(TextRole role, LetterFrame frame) => _known is { } known && known.SuitsAlso(frame)
        ? known
        : _known = LetterLines.Typeset(_letters.AsSpan(0, _length), role, ReadsMarks, frame);

    private LetterFrame FrameFor(Vector2 room)
    {
        var isFree = room.X <= 0 || (Overflow == Overflow.Shrink && MostLines(room) == 1);
        var cuts = Overflow == Overflow.Cut;
        var most = MostLines(room);
        return new LetterFrame(
            isFree ? float.PositiveInfinity : room.X, cuts ? most : Lines, cuts, room.Y > 0 || Lines > 0 ? most : int.MaxValue);
    }

    /// <summary>The number of lines that fit, when overflow is not allowed.</summary>
    private int MostLines(Vector2 room) =>
        Lines > 0 ? Lines : Math.Max(1, (int)((room.Y + 0.5f) / RoleStyle.Line));
}
