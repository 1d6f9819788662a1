using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The line inside a text field: letters, selection and caret, moved so that the caret is always seen.
/// </summary>
internal sealed class FieldLine : Graphic
{
    private const float CaretWidth = 3;
    private const double BlinkSeconds = 0.5;

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly Text _ruler = new() { ReadsMarks = false };
    private Text _letters = null!;
    private string _shown = "";
    private (float Caret, float Start, float End, bool IsUnderlined) _marks;
    private double _caretSince;
    private bool _isCaretLit = true;

    /// <summary>Where the next character goes, from the line's left end: behind a composition, wherever the caret stands in it.</summary>
    public float Next => (_marks.IsUnderlined ? _marks.End : _marks.Caret) + _letters.Place.Position.X;

    /// <summary>Whether the field has the focus, which shows caret and selection.</summary>
    public bool IsWriting { get; private set; }

    private static SKColor MarkColor => Theme.Current.Color("light/0.45");

    /// <param name="marked">The highlighted range: the selection, or the input method's composition.</param>
    public void Show(string text, int caret, (int From, int To) marked, bool isComposing, bool isWriting)
    {
        _shown = _letters.Value = text;
        IsWriting = isWriting;
        _marks = (WidthOf(caret), WidthOf(marked.From), WidthOf(marked.To), isComposing);
        _caretSince = GameHost.Current.Time.Now;
        KeepCaretInView();
        Changed();
    }

    /// <summary>The text index nearest to a point on the line.</summary>
    public int IndexAt(float x)
    {
        x -= _letters.Place.Position.X;
        return TextEdit.Starts(_shown).MinBy(start => MathF.Abs(WidthOf(start) - x));
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (!IsWriting)
        {
            return;
        }

        var (left, height) = (_letters.Place.Position.X, _ruler.RoleStyle.Size * 1.25f);
        var top = (extent.Y - height) / 2;
        if (_marks.End > _marks.Start)
        {
            _paint.Color = MarkColor;
            var y = _marks.IsUnderlined ? top + height - 2 : top;
            canvas.DrawRect(left + _marks.Start, y, _marks.End - _marks.Start, top + height - y, _paint);
        }

        if (_isCaretLit)
        {
            _paint.Color = Theme.Current.Color("lightDeep");
            canvas.DrawRect(left + _marks.Caret, top, CaretWidth, height, _paint);
        }
    }

    protected override void OnCreated()
    {
        IsTouchable = false;
        _ruler.Role = "heading";
        var letters = new SceneObject("Letters", Object);
        letters.Place.Fill();
        _letters = (Text)letters.Add(new Text { ReadsMarks = false, Role = "heading", Lines = 1 });
    }

    protected override void OnFrame()
    {
        var before = _isCaretLit;
        _isCaretLit = (int)((GameHost.Current.Time.Now - _caretSince) / BlinkSeconds) % 2 == 0;
        if (IsWriting && before != _isCaretLit)
        {
            Changed();
        }
    }

    private float WidthOf(int end)
    {
        // An appended character keeps trailing spaces from being trimmed.
        _ruler.Value = _shown[..end] + "|";
        var width = _ruler.Measure(float.PositiveInfinity).X;
        _ruler.Value = "|";
        return width - _ruler.Measure(float.PositiveInfinity).X;
    }

    private void KeepCaretInView()
    {
        var place = _letters.Place;
        var room = Place.Extent.X - CaretWidth;
        var longest = Math.Max(0, WidthOf(_shown.Length) - room);
        var left = IsWriting ? Math.Clamp(-place.Position.X, _marks.Caret - room, _marks.Caret) : 0;
        place.Position = place.Position with { X = -Math.Clamp(left, 0, longest) };
    }
}
