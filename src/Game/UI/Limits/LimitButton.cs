namespace Quillfen.Game.UI;

/// <summary>A button that is enabled until a deadline.</summary>
public sealed class LimitButton : Component
{
    /// <summary>Defaults to the button on the same object.</summary>
    [Fill(Optional = true)]
    public Button Button { get; set; } = null!;

    /// <summary>Defaults to the component on the same object.</summary>
    [Fill(Optional = true)]
    public LimitDrawer LimitDrawer { get; set; } = null!;

    [Fill]
    public SceneObject BlackOut { get; set; } = null!;

    [Fill(Optional = true)]
    public SceneObject? LockMark { get; set; }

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

    public void DrawBlackOut(TimeSpan timeSpan) => Open(timeSpan > TimeSpan.Zero);

    public void DrawForceBlackOut() => Open(false);

    public void DrawForceOutOfTerm()
    {
        LimitDrawer.DrawOutOfTerm();
        DrawForceBlackOut();
        if (LockMark != null)
        {
            LockMark.ActiveSelf = false;
        }
    }

    protected override void OnCreated()
    {
        Button ??= Object.Get<Button>()!;
        LimitDrawer ??= Object.Get<LimitDrawer>()!;
    }

    private void Open(bool isOpen)
    {
        BlackOut.ActiveSelf = !isOpen;
        Button.Interactable = isOpen;
    }
}

/// <summary>Gives a button a fixed deadline, in Japan time.</summary>
public sealed class LimitButtonDateSetter : Component
{
    /// <summary>Defaults to the component on the same object.</summary>
    [Fill(Optional = true)]
    public LimitButton? LimitButton { get; set; }

    public string Date { get; set; } = "";

    protected override void OnStarted()
    {
        if (Date.Length == 0 || (LimitButton ?? Object.Get<LimitButton>()) is not { } button)
        {
            return;
        }

        if (WallClock.ParseJSTDateString(Date) is { } end)
        {
            button.DrawSimpleLimit(WallClock.Instance.DifferenceWithCurrent(end));
        }
        else
        {
            Log.Error("'{0}' is no date. object = {1}", Date, Object.Name);
        }
    }
}
