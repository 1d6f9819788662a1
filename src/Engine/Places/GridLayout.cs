/*
 * Places children from left to right and top to bottom in equal cells. Measure and ArrangeChildren
 * both get the number of columns from ColumnsIn, so the measured height matches the arrangement
 * when the width is the same.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Children in cells of one size, row by row.</summary>
[Element("grid")]
public sealed class GridLayout : LayoutGroup
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100, 100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>Alignment of an incomplete row.</summary>
    public Align Across { get; set => Set(ref field, value); }

    public override Vector2 Measure(float width)
    {
        var count = Arranged().Count;
        // An unlimited width gives int.MaxValue columns, which this cuts to the number of
        // children: a single row.
        var columns = Math.Clamp(ColumnsIn(width), 1, Math.Max(1, count));
        var rows = (count + columns - 1) / columns;
        return Padding.Sum + ((Cell + Spacing) * new Vector2(columns, rows))
            - (rows == 0 ? Vector2.Zero : Spacing);
    }

    protected override void ArrangeChildren()
    {
        var children = Arranged();
        var columns = ColumnsIn(Place.Extent.X);
        var inner = Place.Extent.X - Padding.Sum.X;
        for (var i = 0; i < children.Count; i++)
        {
            var inRow = Math.Min(columns, children.Count - (i / columns * columns));
            // What the row leaves free; n cells have n - 1 gaps, so one spacing is added back.
            // With 5 children in 3 columns, the last row has 2.
            var room = inner - (inRow * (Cell.X + Spacing.X)) + Spacing.X;
            var left = Padding.Left + Free(Across, room) + (i % columns * (Cell.X + Spacing.X));
            Put(children[i], left, Padding.Top + (i / columns * (Cell.Y + Spacing.Y)), Cell);
        }
    }

    /// <summary>
    /// The added spacing makes up for the last cell needing none: 320 wide, with cells of 100 and
    /// spacing 10, gives 330 / 110 = 3.
    /// </summary>
    private int ColumnsIn(float width) => Columns > 0 ? Columns
        : float.IsFinite(width) ? Math.Max(1, (int)((width - Padding.Sum.X + Spacing.X) / (Cell.X + Spacing.X)))
        : int.MaxValue;
}
