/*
 * Couples a button's usable state with a cover object and a text for the remaining time. Changes
 * to the cover and the button go through Open, which sets both together, so the cover shows
 * exactly when the button is off. Nothing here counts down: a passed deadline takes effect only
 * when a caller draws again with a new time span.
 */
namespace Quillfen.Game.UI;

/// <summary>A button that is enabled until a deadline.</summary>
public sealed class LimitButton : Component
{
    /// <summary>Defaults to the button on the same object.</summary>
    [Fill(Optional = true)] public Button Button { get; set; } = null!;

    /// <summary>Defaults to the component on the same object.</summary>
    [Fill(Optional = true)] public LimitDrawer LimitDrawer { get; set; } = null!;
    [Fill] public SceneObject BlackOut { get; set; } = null!;
    [Fill(Optional = true)] public SceneObject? LockMark { get; set; }

    public void DrawLimit(TimeSpan timeSpan)
    {
        LimitDrawer.DrawLimitText(timeSpan);
        DrawBlackOut(timeSpan);
    }

    public void DrawSimpleLimit(TimeSpan timeSpan)
    {
        LimitDrawer.DrawSimpleLimitText(timeSpan);
        DrawBlackOut(timeSpan);
    }

    public void DrawWithoutLimit()
    {
        LimitDrawer.LimitText.Value = "";
        Open(true);
    }

    /// <summary>
    /// Zero already counts as expired: a span of zero or less closes the button, and a single tick
    /// more keeps it open.
    /// </summary>
    public void DrawBlackOut(TimeSpan timeSpan) => Open(timeSpan > TimeSpan.Zero);

    public void DrawForceBlackOut() => Open(false);

    /// <param name="isBefore">The term has not begun.</param>
    public void DrawForceOutOfTerm(bool isBefore = false)
    {
        if (isBefore)
        {
            LimitDrawer.DrawBeforeTerm();
        }
        else
        {
            LimitDrawer.DrawOutOfTerm();
        }

        DrawForceBlackOut();
        if (LockMark != null)
        {
            LockMark.ActiveSelf = false;
        }
    }

    protected override void OnCreated()
    {
        // Only fills what the template left empty; a button or drawer that was set explicitly
        // wins.
        Button ??= Object.Get<Button>()!;
        LimitDrawer ??= Object.Get<LimitDrawer>()!;
    }

    private void Open(bool isOpen)
    {
        BlackOut.ActiveSelf = !isOpen;
        Button.Interactable = isOpen;
    }
}
