namespace Quillfen.Engine;

/// <summary>How a child wants to be treated by its parent's layout.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Stays where it is.</summary>
    public bool IsIgnored { get; set; }

    /// <summary>Its share of the length that is left over; 0 keeps its own length.</summary>
    public float Share { get; set; }
}
