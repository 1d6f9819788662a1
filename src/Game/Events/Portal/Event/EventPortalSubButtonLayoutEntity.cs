namespace Quillfen.Game.Event;

/// <summary>Marks a place for a portal's button. It has the button's size, in an area as large as the button's parent.</summary>
public sealed class EventPortalSubButtonLayoutEntity : Component
{
    public EventPortalSubButtonLayout.SubButtonType SubButtonType { get; set; }
}
