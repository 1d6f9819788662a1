using System.Numerics;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Quillfen.Engine;

/// <summary>A shaped glyph and its position on the line.</summary>
/// <param name="Index">Index of its character in the text.</param>
/// <param name="Pen">Index of the pen (inline style) that it is drawn with.</param>
internal readonly record struct Glyph(ushort Id, int Index, int Pen, float Advance, Vector2 Offset, FontFace Face);

/// <summary>A typeface with text shaping (kerning, ligatures).</summary>
internal sealed class FontFace
{
    private static readonly Buffer Letters = new();

    private readonly SKTypeface _typeface;
    private readonly Font _shaper;
    private readonly SKFont _measuring;
    private readonly int _unitsPerEm;
    private readonly Dictionary<float, SKFont> _sizes = [];

    public FontFace(SKTypeface typeface)
    {
        _typeface = typeface;
        _unitsPerEm = Math.Max(1, typeface.UnitsPerEm);
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        _shaper = new Font(face);
        _shaper.SetScale(_unitsPerEm, _unitsPerEm);
        _shaper.SetFunctionsOpenType();
        _measuring = new SKFont(typeface, 1000);
        Ascent = -_measuring.Metrics.Ascent / 1000;
        Descent = _measuring.Metrics.Descent / 1000;
    }

    /// <summary>Height above the baseline for a size of 1.</summary>
    public float Ascent { get; }

    public float Descent { get; }

    public bool Has(int letter) => _measuring.GetGlyph(letter) != 0;

    public SKFont At(float size)
    {
        if (!_sizes.TryGetValue(size, out var font))
        {
            _sizes[size] = font = new SKFont(_typeface, size)
            {
                Subpixel = true,
                Hinting = SKFontHinting.Slight,
                Edging = SKFontEdging.Antialias,
            };
        }

        return font;
    }

    /// <summary>Shapes a range of text that has a single pen, and appends its glyphs.</summary>
    public void Shape(ReadOnlySpan<char> text, int start, int length, float size, int pen, List<Glyph> glyphs)
    {
        Letters.ClearContents();
        Letters.AddUtf16(text, start, length);
        Letters.GuessSegmentProperties();
        _shaper.Shape(Letters);
        var infos = Letters.GetGlyphInfoSpan();
        var positions = Letters.GetGlyphPositionSpan();
        var scale = size / _unitsPerEm;
        for (var i = 0; i < infos.Length; i++)
        {
            var at = positions[i];
            glyphs.Add(new Glyph(
                (ushort)infos[i].Codepoint, (int)infos[i].Cluster, pen, at.XAdvance * scale,
                new Vector2(at.XOffset, -at.YOffset) * scale, this));
        }
    }
}
