using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What an editing key means to a field.</summary>
public enum TextKey
{
    Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, Tab, SelectAll, Copy, Cut, Paste,
}

/// <summary>Receives typed text while it has the focus.</summary>
public interface ITextTarget
{
    /// <summary>A password: masked, and kept from the keyboard's word learning.</summary>
    bool IsSecret { get; }

    /// <summary>
    /// Where the next character goes, in screen points: the system's input method shows its candidates there.
    /// </summary>
    SKRect CaretArea { get; }

    void Insert(string text);

    /// <summary>Shows the input method's composition; an empty text removes it.</summary>
    void Compose(string text, int caret);

    /// <summary>What is being composed becomes text, also without the input method's enter key.</summary>
    void KeepComposition();

    /// <param name="extends">The shift key: moves the caret and keeps the start of the selection, or goes to the field before.</param>
    void Press(TextKey key, bool extends);

    /// <summary>The field has lost the focus.</summary>
    void OnLeft();
}

/// <summary>
/// Connects the window to the focused field. The window opens the system's input method while <see cref="IsActive"/>
/// and forwards its texts and keys; a test does the same.
/// </summary>
public sealed class TextInput
{
    public static TextInput Current { get; } = new();

    public ITextTarget? Target { get; private set; }

    public bool IsActive => Target is not null;

    /// <summary>The focus has changed.</summary>
    public event Action? TargetChanged;

    /// <summary>Committed text from the keyboard or the input method.</summary>
    public void Insert(string text) => Target?.Insert(text);

    /// <summary>The input method's uncommitted composition, with its caret.</summary>
    public void Compose(string text, int caret) => Target?.Compose(text, caret);

    /// <summary>The input method has dropped the composition, as when another window takes the focus.</summary>
    public void KeepComposition() => Target?.KeepComposition();

    public void Press(TextKey key, bool extends = false) => Target?.Press(key, extends);

    public void Begin(ITextTarget target)
    {
        if (Target != target)
        {
            var left = Target;
            Target = target;
            left?.OnLeft();
            TargetChanged?.Invoke();
        }
    }

    /// <summary>Ends editing in one field, or in whichever has the focus.</summary>
    public void End(ITextTarget? target = null)
    {
        if (Target is not null && (target is null || target == Target))
        {
            var left = Target;
            Target = null;
            left.OnLeft();
            TargetChanged?.Invoke();
        }
    }
}
