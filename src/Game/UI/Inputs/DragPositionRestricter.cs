namespace Quillfen.Game.UI;

/// <summary>Clamps a dragged object to the bounds that its screen sets.</summary>
public sealed class DragPositionRestricter : Component
{
    [Fill] public DragObject DragObject { get; set; } = null!;

    public float PreferUp { get; set; }

    public float PreferDown { get; set; }

    public float PreferLeft { get; set; }

    public float PreferRight { get; set; }

    private Vector2 LeastCorner => new(PreferLeft, PreferDown);

    private Vector2 MostCorner => new(PreferRight, PreferUp);

    public void SetDragPosition(Vector2 leftDown, Vector2 rightUp) =>
        DragObject.SetLimitArea(Vector2.Max(leftDown, LeastCorner), Vector2.Min(rightUp, MostCorner));

    /// <summary>Uses only the vertical bounds given; left and right keep their preferred values.</summary>
    public void SetDragPositionOnlyVertical(Vector2 leftDown, Vector2 rightUp) =>
        SetDragPosition(leftDown with { X = PreferLeft }, rightUp with { X = PreferRight });
}
