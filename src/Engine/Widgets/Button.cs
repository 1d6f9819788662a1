namespace Quillfen.Engine;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>One that is switched off still keeps the tap from what lies below it.</summary>
    public bool TakesClicks => IsListenedTo || !IsUsable;

    public virtual void OnClick(TouchEvent e)
    {
        if (IsUsable)
        {
            Click();
        }
    }

    /// <summary>Clicks the button from code.</summary>
    public void Click()
    {
        PlayOwnSound();
        RaiseClick();
    }

    protected override void ShowState() =>
        Wear(!Interactable ? Style.Disabled : IsPressed ? Style.Pressed : Style.Normal);
}
