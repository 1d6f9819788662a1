/*
 * Shows one line at a time and hands the caller a task that completes when the page turns. Show
 * resets the counters, frames advance the typing and then the rest time, and a tap or enough rest
 * leads to Turn. An open backlog or a covered story halts both clocks, but not Tap itself.
 */
namespace Quillfen.Game.Adv;

/// <summary>The message window: who speaks, and one line that appears letter by letter.</summary>
public sealed class AdvPage : Component
{
    private const float LettersPerSecond = 36;
    private const float AutoSeconds = 1, AutoSecondsPerLetter = 0.06f, SkipSeconds = 0.06f;

    private TaskCompletionSource? _reading;
    private int _letters;
    private float _typed;
    private float _restedSeconds;

    [Fill] public AdvEngine Engine { get; set; } = null!;
    [Fill] public Tag Speaker { get; set; } = null!;
    [Fill] public TypewriterText Words { get; set; } = null!;

    /// <summary>Shows that the line is complete and a tap goes on.</summary>
    [Fill] public SceneObject NextMark { get; set; } = null!;

    /// <summary>
    /// A line without letters counts as typed at once, so its first tap turns the page.
    /// </summary>
    public bool IsTyping => _typed < _letters;

    /// <summary>Ends when the page is turned.</summary>
    /// <param name="name">Empty for narration.</param>
    public Task Show(string name, string text)
    {
        Object.ActiveSelf = true;
        Speaker.Object.ActiveSelf = name.Length > 0;
        Speaker.Value = name;
        Words.Value = text;
        (_letters, _restedSeconds) = (Words.CountLetters(), 0);
        Type(0);
        return (_reading = new TaskCompletionSource()).Task;
    }

    /// <summary>The first tap completes the line, the next turns the page.</summary>
    public void Tap()
    {
        if (IsTyping)
        {
            Type(_letters);
        }
        else
        {
            Turn();
        }
    }

    public void Hide()
    {
        // Drops the task without completing it, so whoever awaits Show is not resumed from here.
        _reading = null;
        Object.ActiveSelf = false;
    }

    protected override void OnFrame()
    {
        if (_reading is null || Engine.Backlog.IsOpen || AdvEngine.IsCovered)
        {
            return;
        }

        var seconds = GameHost.Current.Time.Delta;
        if (IsTyping)
        {
            Type(Engine.IsSkipping ? _letters : _typed + (seconds * LettersPerSecond));
            return;
        }

        // Without auto or fast-forward the rest returns to zero, so switching auto on later starts
        // a full wait.
        _restedSeconds = AdvEngine.IsAuto || Engine.IsSkipping ? _restedSeconds + seconds : 0;
        // On auto, a line of 20 letters rests 1 + 20 × 0.06 = 2.2 seconds after typing.
        if (_restedSeconds >= (Engine.IsSkipping ? SkipSeconds : AutoSeconds + (_letters * AutoSecondsPerLetter)))
        {
            Turn();
        }
    }

    private void Type(float letters)
    {
        _typed = letters;
        Words.Typed = (int)letters;
        NextMark.ActiveSelf = !IsTyping;
    }

    private void Turn()
    {
        var reading = _reading;
        // Cleared before completing, because SetResult can run the awaiting code at once, and a
        // Show from there must keep its new task.
        _reading = null;
        reading?.SetResult();
    }
}
