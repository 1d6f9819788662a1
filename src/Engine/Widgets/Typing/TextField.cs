/*
 * Turns taps, drags, keys and typed text into edits of one line, kept in a TextEdit and drawn by a
 * FieldLine above a placeholder. TextInput holds the focus: Open and Close only ask it to change,
 * and its call to OnLeft does the cleaning up, however the focus was lost. Text that the input
 * method is still composing stays apart from the edited text until it is inserted. Changes of the
 * text end in Apply, which publishes and then shows them; taps and drags move only the caret and
 * call ShowState directly.
 */
using System.Numerics;
using R3;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// A single-line text input that uses the system's input method. A tap focuses it; a touch elsewhere or enter ends
/// editing, tab goes on to the window's next field.
/// </summary>
[Element("field", On = [typeof(Panel)])]
public sealed class TextField : Control, ITextTarget, IClickHandler, IDragHandler, IReadable
{
    private const float Padding = 16;

    private readonly TextEdit _edit = new();
    private readonly ReactiveProperty<string> _text = new("");
    private readonly Subject<string> _editEnded = new();
    private FieldLine _line = null!;
    private Text _placeholder = null!;
    private string _composed = "";
    /// <summary>
    /// Counts from the start of the composition, not of the whole text.
    /// </summary>
    private int _composedCaret;

    public string Text
    {
        get => _text.Value;
        set
        {
            // A composition left over from the old text would be drawn inside the new one.
            Settle();
            _edit.Set(value);
            Apply();
        }
    }

    /// <summary>
    /// The maximum typed length in UTF-16 units; 0 is unlimited. Text set from code is not truncated.
    /// </summary>
    public int Limit { get => _edit.Limit; set => _edit.Limit = value; }

    /// <summary>The placeholder shown while empty: a key of the text catalog or the text itself.</summary>
    public string Placeholder { get; set => Set(ref field, value); } = "";

    public bool IsSecret { get; set => Set(ref field, value); }

    /// <summary>Marks the input as invalid, which the border shows.</summary>
    public bool IsWrong { get; set => Set(ref field, value); }

    /// <summary>Room at the right for a sign or a tag.</summary>
    public float RoomAtEnd { get; set; }

    /// <summary>
    /// Asked of TextInput instead of stored, so it is already false when OnLeft runs.
    /// </summary>
    public bool IsWriting => TextInput.Current.Target == this;

    /// <summary>Emits the current text and every change.</summary>
    public Observable<string> OnTextChanged => _text;

    /// <summary>The field has lost the focus, in whatever way.</summary>
    public Observable<string> OnEditEnded => _editEnded;

    /// <summary>Whether a finger could open it: other pages may have fields, too.</summary>
    private bool IsInReach
    {
        get
        {
            // Local points count from the pivot: with pivot (0, 0) and extent (200, 40) the middle
            // is (100, 20).
            var middle = Screen.FromCanvas(Place.ToWorld((new Vector2(0.5f) - Place.Pivot) * Place.Extent));
            // Clamping leaves only a point on the screen unchanged. The hit test then fails if
            // something outside this field covers its middle.
            return middle == Vector2.Clamp(middle, Vector2.Zero, Screen.Size)
                && GameHost.Current.Picture.HitTest(middle)?.Object.FindAbove<TextField>() == this;
        }
    }

    string IReadable.ShownText => _text.Value.Length > 0 ? Shown(_text.Value) : _placeholder.ShownText;

    SKRect ITextTarget.CaretArea
    {
        get
        {
            var corner = _line.Place.ToWorld(new Vector2(_line.Next, 0) - (_line.Place.Pivot * _line.Place.Extent));
            var at = Screen.FromCanvas(corner);
            return SKRect.Create(at.X, at.Y, 2, _line.Place.Extent.Y);
        }
    }

    public void OnClick(TouchEvent e)
    {
        if (IsUsable)
        {
            Open();
            var index = IndexAt(e);
            _edit.Select(index, index);
            ShowState();
        }
    }

    /// <summary>Gives the field the focus.</summary>
    public void Open()
    {
        TextInput.Current.Begin(this);
        // Removing first keeps a second Open of a focused field from subscribing twice; removing
        // an absent handler does nothing.
        GameHost.Current.Touches.Seen -= CloseOnTouchElsewhere;
        GameHost.Current.Touches.Seen += CloseOnTouchElsewhere;
        ShowState();
    }

    public void Close() => TextInput.Current.End(this);

    bool IDragHandler.TakesDrag(Vector2 movement) => IsWriting && MathF.Abs(movement.X) > MathF.Abs(movement.Y);

    void IDragHandler.OnDragBegin(TouchEvent e)
    {
        e.IsClickUsed = true;
        // Both ends start under the finger. OnDrag then keeps the anchor and moves the caret,
        // which may also go to the left of it.
        _edit.Select(IndexAt(e), IndexAt(e));
    }

    void IDragHandler.OnDrag(TouchEvent e)
    {
        _edit.Select(_edit.Anchor, IndexAt(e));
        ShowState();
    }

    void IDragHandler.OnDragEnd(TouchEvent e) { }

    void ITextTarget.Insert(string text)
    {
        // Committed text takes the place of the composition, which would otherwise stay visible
        // beside it.
        Settle();
        _edit.Insert(text);
        Apply();
    }

    void ITextTarget.Compose(string text, int caret)
    {
        // Only the first piece of a composition replaces the selection. The deletion is published
        // at once, so cancelling the composition does not bring the selected text back.
        if (_composed.Length == 0 && text.Length > 0 && _edit.HasSelection)
        {
            _edit.Delete(backwards: true);
        }

        _composed = text;
        _composedCaret = Math.Clamp(caret, 0, text.Length);
        Apply();
    }

    /// <summary>A player who leaves the field has written what stands in it.</summary>
    public void KeepComposition()
    {
        // Copied because Settle empties the field. Only on insertion does the limit apply to the
        // composed text.
        var composed = _composed;
        Settle();
        if (composed.Length > 0)
        {
            _edit.Insert(composed);
        }

        Apply();
    }

    void ITextTarget.Press(TextKey key, bool extends)
    {
        // While composing, keys are ignored here, even enter and tab, so they neither move the
        // caret under the composition nor end editing.
        if (_composed.Length > 0)
        {
            return;
        }

        switch (key)
        {
            case TextKey.Enter or TextKey.Escape:
                // Returns without Apply, as OnLeft has already applied and shown the text.
                Close();
                return;
            case TextKey.Tab:
                GoOn(extends ? -1 : 1);
                return;
            case TextKey.Backspace or TextKey.Delete:
                _edit.Delete(key == TextKey.Backspace);
                break;
            case TextKey.SelectAll:
                _edit.Select(0, _edit.Text.Length);
                break;
            case TextKey.Copy or TextKey.Cut or TextKey.Paste:
                UseClipboard(key);
                break;
            default:
                _edit.Move(key, extends);
                break;
        }

        Apply();
    }

    void ITextTarget.OnLeft()
    {
        GameHost.Current.Touches.Seen -= CloseOnTouchElsewhere;
        // Comes before the event, so that listeners receive the composed letters too.
        KeepComposition();
        _editEnded.OnNext(_text.Value);
    }

    protected override void OnCreated()
    {
        var frame = new SceneObject("Line", Object);
        // RoomAtEnd is read once here, so it has to be set before the field is created.
        frame.Place.Fill(Padding, 0, Padding + RoomAtEnd);
        frame.Add<Mask>();
        _line = frame.Add<FieldLine>();
        var placeholder = new SceneObject("Placeholder", frame);
        placeholder.Place.Fill();
        _placeholder = (Text)placeholder.Add(new Text { Overflow = Overflow.Cut, Lines = 1 });
        _placeholder.Color = Theme.Current.Color("inkSoft");
        base.OnCreated();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    protected override void ShowState()
    {
        // The first match wins: a disabled field never looks wrong, and a wrong one looks wrong
        // even while being written in.
        Wear(Theme.Current.Panel(!Interactable ? "disabled" : IsWrong ? "wrong" : IsWriting ? "writing" : "field"));
        _placeholder.Key = Placeholder;
        _placeholder.Object.ActiveSelf = _edit.Text.Length + _composed.Length == 0;
        var at = _edit.Caret;
        // With "abcd", the caret at 2 and "xy" composed with its caret at 1, the line shows
        // "abxycd", the caret at 3 and the range 2 to 4 marked.
        var text = _edit.Text.Insert(at, _composed);
        var isComposing = _composed.Length > 0;
        var marked = isComposing ? (at, at + _composed.Length) : (_edit.Start, _edit.End);
        _line.Show(
            Shown(text),
            ShownIndex(text, at + _composedCaret),
            (ShownIndex(text, marked.Item1), ShownIndex(text, marked.Item2)),
            isComposing,
            IsWriting);
    }

    /// <summary>After the last field comes the first. What stands in the next one is selected.</summary>
    private void GoOn(int step)
    {
        var fields = Object.FindAbove<Canvas>()?.Object.FindAll<TextField>().FindAll(field => field.IsUsable && field.IsInReach) ?? [];
        // Adding the count keeps the index from going negative: from the first of three fields, a
        // step of -1 gives (0 - 1 + 3) % 3 = 2.
        if (fields.Count > 0 && fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count] is var next && next != this)
        {
            // Open moves the focus, which runs this field's OnLeft, and shows the next field with
            // its old selection; hence the second ShowState below.
            next.Open();
            next._edit.Select(0, next.Text.Length);
            next.ShowState();
        }
    }

    private void Settle() => (_composed, _composedCaret) = ("", 0);

    private void Apply()
    {
        // The property emits only when the value differs, so keys that just move the caret notify
        // nobody.
        _text.Value = _edit.Text;
        // Text may be set before the line exists; it is stored and published, and only the showing
        // is skipped.
        if (Object is not null && IsCreated)
        {
            ShowState();
        }
    }

    /// <summary>
    /// A secret can be pasted into but not copied or cut. Without a selection the clipboard keeps
    /// its content.
    /// </summary>
    private void UseClipboard(TextKey key)
    {
        if (key == TextKey.Paste)
        {
            _edit.Insert(Device.ReadClipboard());
        }
        else if (_edit.HasSelection && !IsSecret)
        {
            Device.WriteClipboard(_edit.Selected);
            if (key == TextKey.Cut)
            {
                _edit.Delete(backwards: true);
            }
        }
    }

    private void CloseOnTouchElsewhere(TouchInput input)
    {
        // A touch inside is left to OnClick, which only moves the caret if the field is already
        // focused.
        if (input.Kind == TouchKind.Down && !Place.Contains(Place.ToLocal(Screen.ToCanvas(input.Position))))
        {
            Close();
        }
    }

    private int IndexAt(TouchEvent e)
    {
        var line = _line.Place;
        var shown = _line.IndexAt(line.ToLocal(Screen.ToCanvas(e.Position)).X + (line.Pivot.X * line.Extent.X));
        // For a secret, the line's index counts dots. If the first character takes two code units,
        // dot 1 stands for text index 2.
        return IsSecret ? TextEdit.Starts(_edit.Text).ElementAt(shown) : shown;
    }

    /// <summary>A password shows one dot per character.</summary>
    private string Shown(string text) => IsSecret ? new string('●', TextEdit.Starts(text).Count() - 1) : text;

    /// <summary>
    /// The reverse of the lookup in IndexAt: it counts the characters that begin before the index,
    /// so index 2 behind a two-unit character becomes dot 1.
    /// </summary>
    private int ShownIndex(string text, int index) =>
        IsSecret ? TextEdit.Starts(text).TakeWhile(start => start < index).Count() : index;
}
