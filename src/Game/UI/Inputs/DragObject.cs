namespace Quillfen.Game.UI;

/// <summary>A draggable object, in the UI or in world space.</summary>
public class DragObject : Component
{
    /// <summary>Reference pixels of drag per world unit.</summary>
    private const float PixelsPerUnit = 113.6f;

    public bool IsUIObject { get; set; }

    public Vector2 BasePosition { get; set; }

    /// <summary>The drag speed factor for a world-space object.</summary>
    public float Sensitivity { get; set; } = 1;

    public bool HasLimitArea { get; set; }

    /// <summary>The lower left corner of a world-space object's drag bounds.</summary>
    public Vector2 LimitLeftUnder { get; set; }

    /// <summary>The upper right corner.</summary>
    public Vector2 LimitRightOver { get; set; }

    public void Reset()
    {
        if (IsUIObject)
        {
            Place.Position = BasePosition;
        }
        else
        {
            Place.WorldPosition = BasePosition;
        }
    }

    public void DraggingMove(TouchEvent e)
    {
        var moved = e.Delta * ModifyDisplayAspect.GetModifyScreenScale();
        if (IsUIObject)
        {
            Place.Position += moved;
            return;
        }

        var position = Place.Position + moved * Sensitivity / PixelsPerUnit;
        Place.Position = HasLimitArea ? Limit(position) : position;
    }

    public void SetLimitArea(Vector2 leftDown, Vector2 rightUp) => (LimitLeftUnder, LimitRightOver) = (leftDown, rightUp);

    protected override void OnStarted() => Reset();

    // Where the bounds contradict each other, the lower one wins.
    private Vector2 Limit(Vector2 position) => Vector2.Max(LimitLeftUnder, Vector2.Min(position, LimitRightOver));
}
