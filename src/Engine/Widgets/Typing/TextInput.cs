using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What an editing key means to a field.</summary>
public enum TextKey
{
    Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Escape, SelectAll, Copy, Cut, Paste,
}

/// <summary>Takes what the player types while it is the one that is written in.</summary>
public interface ITextTarget
{
    /// <summary>Hidden from onlookers, and no business of a keyboard that learns words.</summary>
    bool IsSecret { get; }

    /// <summary>
    /// Where the next character goes, in screen points: the system's input method shows its candidates there.
    /// </summary>
    SKRect CaretArea { get; }

    void Insert(string text);

    /// <summary>Shows what the input method has not settled yet; an empty text removes it.</summary>
    void Compose(string text, int caret);

    /// <param name="extends">Moves the caret and keeps the start of the selection (the shift key).</param>
    void Press(TextKey key, bool extends);

    /// <summary>Another field is written in now, or none.</summary>
    void OnLeft();
}

/// <summary>
/// The bridge between the window and the field that is written in. The window opens the system's input method while
/// <see cref="IsActive"/> and hands over its texts and keys; a test does the same.
/// </summary>
public sealed class TextInput
{
    public static TextInput Current { get; } = new();

    public ITextTarget? Target { get; private set; }

    public bool IsActive => Target is not null;

    /// <summary>Another field is written in, or none any more.</summary>
    public event Action? TargetChanged;

    /// <summary>A finished text from the keyboard or the input method.</summary>
    public void Insert(string text) => Target?.Insert(text);

    /// <summary>A text that the input method still works on, with its caret in it.</summary>
    public void Compose(string text, int caret) => Target?.Compose(text, caret);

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

    /// <summary>Ends the writing in one field, or in whichever is open.</summary>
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
