using System.Numerics;

namespace Quillfen.Game.UI;

/// <summary>
/// Moves something with one finger. Buttons rest while any finger drags, and a second finger stops the movement.
/// </summary>
public class DragHandler : Component, IDragHandler
{
    readonly Dictionary<int, Vector2> pointerList = [];

    [Fill(Optional = true)]
    public DragObject? DragObject { get; set; }

    /// <summary>Controls that are out of use during a drag.</summary>
    [Fill(Optional = true)]
    public List<Control> OnPinchInDisableSelectables { get; set; } = [];

    public bool IsEnable { get; private set; } = true;

    public void SetDragObject(DragObject dragObject) => DragObject = dragObject;

    public void SetEnable(bool isEnable) => IsEnable = isEnable;

    public void OnDragBegin(TouchEvent e)
    {
        if (!IsEnable) return;
        pointerList[e.Pointer] = e.Position;
        if (pointerList.Count == 1) EnableControls(false);
    }

    public void OnDrag(TouchEvent e)
    {
        if (IsEnable && pointerList.Count <= 1) DragObject?.DraggingMove(e);
    }

    public void OnDragEnd(TouchEvent e)
    {
        pointerList.Remove(e.Pointer);
        if (pointerList.Count == 0) EnableControls(true);
    }

    void EnableControls(bool enable) => OnPinchInDisableSelectables.ForEach(control => control.Enabled = enable);
}
