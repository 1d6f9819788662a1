namespace Quillfen.Game.UI;

/// <summary>
/// Drags an object with one finger. Buttons are disabled during any drag, and a second finger stops the movement.
/// </summary>
public class DragHandler : Component, IDragHandler
{
    private readonly Dictionary<int, Vector2> _pointerList = [];

    [Fill(Optional = true)] public DragObject? DragObject { get; set; }

    /// <summary>Controls that are disabled during a drag.</summary>
    [Fill(Optional = true)] public List<Control> OnPinchInDisableSelectables { get; set; } = [];

    public bool IsEnable { get; private set; } = true;

    public void SetDragObject(DragObject dragObject) => DragObject = dragObject;

    public void SetEnable(bool isEnable) => IsEnable = isEnable;

    public void OnDragBegin(TouchEvent e)
    {
        if (!IsEnable)
        {
            return;
        }

        _pointerList[e.Pointer] = e.Position;
        if (_pointerList.Count == 1)
        {
            EnableControls(false);
        }
    }

    public void OnDrag(TouchEvent e)
    {
        // A finger that rests has begun no drag.
        if (IsEnable && _pointerList.Count <= 1 && GameHost.Current.Touches.PressedCount <= 1)
        {
            DragObject?.DraggingMove(e);
        }
    }

    public void OnDragEnd(TouchEvent e)
    {
        if (_pointerList.Remove(e.Pointer) && _pointerList.Count == 0)
        {
            EnableControls(true);
        }
    }

    /// <summary>A hidden object gets no drag-end event.</summary>
    protected override void OnDisabled()
    {
        if (_pointerList.Count > 0)
        {
            _pointerList.Clear();
            EnableControls(true);
        }
    }

    private void EnableControls(bool enable) => OnPinchInDisableSelectables.ForEach(control => control.Enabled = enable);
}
