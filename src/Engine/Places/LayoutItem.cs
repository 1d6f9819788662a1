namespace Quillfen.Engine;

/// <summary>A child's settings for its parent's layout.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>The layout ignores this child.</summary>
    public bool IsIgnored { get; set; }

    /// <summary>Its share of the length that is left over; 0 keeps its own length.</summary>
    public float Share { get; set; }

    /// <summary>Whether it gives up length when there is too little for all.</summary>
    public bool Yields { get; set; }
}
