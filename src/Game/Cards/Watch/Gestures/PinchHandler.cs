namespace Quillfen.Game.UI;

/// <summary>Zooms an object by two fingers or the wheel. From the second finger until the last is up, the controls are off.</summary>
public sealed class PinchHandler : Component, IDownHandler, IUpHandler
{
    private readonly HashSet<int> _pointers = [];
    private bool _isPinching;

    [Fill] public Pinch Pinch { get; set; } = null!;
    [Fill] public CanvasGroup Controls { get; set; } = null!;
    [Fill(Optional = true)] public PinchObject? PinchObject { get; set; }

    public void OnPointerDown(TouchEvent e)
    {
        _pointers.Add(e.Pointer);
        SetPinching(_isPinching || _pointers.Count > 1);
    }

    public void OnPointerUp(TouchEvent e)
    {
        // The end of a gesture is no tap on the area.
        e.IsClickUsed |= _isPinching || e.IsDragging;
        _pointers.Remove(e.Pointer);
        SetPinching(_isPinching && _pointers.Count > 0);
    }

    protected override void OnCreated() => Pinch.Pinched += factor => PinchObject?.Pinch(factor);

    /// <summary>The rest of the game takes one finger at a time.</summary>
    protected override void OnEnabled() => GameHost.Current.Touches.AllowsMany = true;

    /// <summary>A hidden object gets no release event.</summary>
    protected override void OnDisabled()
    {
        GameHost.Current.Touches.AllowsMany = false;
        _pointers.Clear();
        SetPinching(false);
    }

    private void SetPinching(bool isPinching)
    {
        _isPinching = isPinching;
        Controls.Interactable = !isPinching;
    }
}
