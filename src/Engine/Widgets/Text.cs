using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What happens to a text that is too long for its place.</summary>
public enum Overflow { Show, Shrink, Cut }

/// <summary>
/// A text label in a theme role. It wraps to its width, or not at all if it has none; without a height it starts at the
/// first line. The layout is cached until something changes.
/// </summary>
[Element("text", Content = nameof(Key))]
public partial class Text : Graphic, IMeasured, IReadable, IInheritsInk
{
    private static readonly System.Buffers.SearchValues<char> KeyLetters =
        System.Buffers.SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_");

    /// <summary>A text that has to shrink further is hard to read.</summary>
    private const float SmallestReadableScale = 0.6f;

    private readonly LetterPainter _painter = new();
    private char[] _letters = [];
    private int _length;
    private SKColor _ink = Theme.Current.DefaultInk;
    private LetterLines? _lines;
    private LetterLines? _known;
    private Vector2 _setFor;
    private float _scale = 1;

    /// <summary>Looks up a key in the text catalog; returns an empty string for an unknown key.</summary>
    public static Func<string, string> Catalog { get; set; } = _ => "";

    public Text() => IsTouchable = false;

    /// <summary>Escapes a player's input, so that it is not parsed as markup.</summary>
    public static string Plain(string words) => words.Replace("<", Markup.Literal + "<");

    /// <summary>The text, including markup.</summary>
    public string Value
    {
        get => new(_letters, 0, _length);
        set => SetLetters(value);
    }

    /// <summary>A key of the catalog such as UI_CLOSE; anything else is the text itself.</summary>
    public string Key { set => Value = Find(value); }

    /// <summary>The displayed text, without markup.</summary>
    public string ShownText
    {
        get
        {
            var markup = new Markup();
            markup.Read(_letters.AsSpan(0, _length), RoleStyle, ReadsMarks);
            return new string([.. markup.Letters]);
        }
    }

    /// <summary>Size and weight by name: "heading", "body".</summary>
    [StyleName("text")]
    public string Role { get; set => Set(ref field, value); } = "body";

    /// <summary>Overrides the role's font size.</summary>
    public float? FontSize { get; set => Set(ref field, value); }

    /// <summary>Overrides the role's line height.</summary>
    public float? LineHeight { get; set => Set(ref field, value); }

    /// <summary>Its own colour; without one it takes the ink of the panel that it lies on.</summary>
    public SKColor? Color { get; set => Set(ref field, value); }

    /// <summary>A top-to-bottom gradient for the glyphs.</summary>
    public SKColor[]? Colors { get; set => Set(ref field, value); }

    public TextOutline Outline { get; set => Set(ref field, value); } = TextOutline.None;

    public Align Align { get; set => Set(ref field, value); }

    public Align Vertical { get; set => Set(ref field, value); } = Align.Middle;

    public Overflow Overflow { get; set => Set(ref field, value); }

    /// <summary>The maximum number of lines; 0 is unlimited.</summary>
    public int Lines { get; set => Set(ref field, value); }

    /// <summary>Padding around the text.</summary>
    public Edges Padding { get; set => Set(ref field, value); }

    /// <summary>Turn off for player input, so that it is not parsed as markup.</summary>
    public bool ReadsMarks { get; set => Set(ref field, value); } = true;

    public TextRole RoleStyle
    {
        get
        {
            var role = Theme.Current.Text(Role);
            if (FontSize is null && LineHeight is null)
            {
                return role;
            }

            var size = FontSize ?? role.Size;
            return new TextRole(size, role.Weight, LineHeight ?? (role.Line * size / role.Size));
        }
    }

    /// <summary>
    /// Whether all of the text can be read within its rectangle. An ellipsis that was asked for counts as fitting, and so
    /// does a single line in a lower rectangle.
    /// </summary>
    public bool Fits()
    {
        var room = Place.Extent - Padding.Sum;
        SetLines(room);
        var size = new Vector2(_lines!.Width, _lines.Height) * _scale;
        var isTooWide = room.X > 0 && size.X > room.X + RoleStyle.Size;
        var isTooHigh = room.Y > 0 && _lines.Lines.Count > 1 && size.Y > room.Y + (RoleStyle.Line / 2);
        return !isTooWide && !isTooHigh && !_lines.HasLostLines && _scale >= SmallestReadableScale;
    }

    /// <summary>Shows a number with separators, and does nothing when it shows it already.</summary>
    public void SetNumber(long number, ReadOnlySpan<char> format = default)
    {
        Span<char> letters = stackalloc char[32];
        number.TryFormat(letters, out var length, format.IsEmpty ? "#,0" : format, CultureInfo.InvariantCulture);
        SetLetters(letters[..length]);
    }

    public virtual Vector2 Measure(float width)
    {
        var lines = Set(RoleStyle, FrameFor(new Vector2(width - Padding.Sum.X, 0)));
        return new Vector2(lines.Width, lines.Height) + Padding.Sum;
    }

    protected override void OnCreated() => TakeInk(InkInheritance.At(Object));

    void IInheritsInk.TakeInk(SKColor ink) => TakeInk(ink);

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_length == 0)
        {
            return;
        }

        var room = extent - Padding.Sum;
        if (_lines is null || _setFor != room)
        {
            SetLines(room);
        }

        var down = room.Y > 0 ? Share(Vertical) : 0;
        canvas.Translate(Padding.Left + (room.X * Share(Align)), Padding.Top + (room.Y * down));
        canvas.Scale(_scale);
        canvas.Translate(0, -_lines!.Height * down);
        _painter.Draw(canvas, _lines, Share(Align), new LetterPaint(Color ?? _ink, Colors, Outline, Tint));
    }

    private static float Share(Align align) => (int)align / 2f;

    private static string Find(string key)
    {
        if (key.Length == 0 || !key.Contains('_') || key.AsSpan().ContainsAnyExcept(KeyLetters))
        {
            return key;
        }

        var found = Catalog(key);
        return found.Length > 0 ? found : key;
    }

    private void SetLetters(ReadOnlySpan<char> letters)
    {
        if (letters.SequenceEqual(_letters.AsSpan(0, _length)))
        {
            return;
        }

        if (letters.Length > _letters.Length)
        {
            _letters = new char[letters.Length];
        }

        letters.CopyTo(_letters);
        _length = letters.Length;
        TextChanged();
    }

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            TextChanged();
        }
    }

    private void TextChanged()
    {
        _lines = _known = null;
        if (Object is not null)
        {
            Changed();
            Place.ContentChanged();
        }
    }

    private void TakeInk(SKColor ink)
    {
        if (_ink != ink)
        {
            _ink = ink;
            Changed();
        }
    }
}
