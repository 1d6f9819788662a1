namespace Quillfen.Engine;

/// <summary>A row of a recycling list. The same row shows one thing after another while the list scrolls.</summary>
public class CellView : Component
{
    /// <summary>The index that it shows, or showed last while it is pooled.</summary>
    public int DataIndex { get; internal set; } = -1;

    public int CellIndex { get; internal set; }

    internal Template? Origin { get; set; }

    /// <summary>Whether the component lies in a row, so that what it shows now may belong to another entry.</summary>
    public static bool Holds(Component component) => component.Object.FindAbove<CellView>() is not null;
}
