using R3;

namespace Quillfen.Engine;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IClickHandler
{
    private readonly Subject<Unit> _clicked = new();

    public Observable<Unit> OnClickAsObservable() => _clicked;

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
        _clicked.OnNext(Unit.Default);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _clicked.AddTo(this);
    }

    protected override void ShowState() =>
        Wear(!Interactable ? Style.Disabled : IsPressed ? Style.Pressed : Style.Normal);
}
