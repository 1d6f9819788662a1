/*
 * Draws a tree's connecting line as a four-cornered band with a vertical gradient. SetVertices
 * stores the node, lets Build compute the corners and then picks the colours; ReDraw and SetColor
 * change the colours alone. Both ways end in Redraw, which drops the cached path, and the next
 * Draw rebuilds path and shader from the two arrays.
 */
using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>
/// A line between two tree nodes, with a colour gradient from its upper end to its lower end.
/// </summary>
public sealed class TreeLineView : Graphic
{
    private readonly SKPoint[] _corners = new SKPoint[4];
    private readonly SKColor[] _colors = new SKColor[4];
    private readonly SKPaint _paint = new();
    /// <summary>
    /// Null means that both the path and the paint's shader are out of date.
    /// </summary>
    private SKPath? _band;

    public TreeLineView() => IsTouchable = false;

    /// <summary>
    /// The colours are read only when SetColor runs, so they must be set before SetVertices; a
    /// later change shows after the next SetColor or ReDraw.
    /// </summary>
    public SKColor StartArrivalColor { get; set; }
    public SKColor MiddleArrivalColor { get; set; }
    public SKColor EndArrivalColor { get; set; }
    public SKColor NotArrivalColor { get; set; }
    public SKColor NotArrivalMiddleColor { get; set; }
    public SKColor StartCanSelect { get; set; }
    public SKColor EndCanSelect { get; set; }

    /// <summary>The node that the line leads to.</summary>
    public ITreeNode? TreeNode { get; private set; }

    public bool IsVertical { get; private set; }

    /// <summary>Whether the line starts halfway between two generations.</summary>
    public bool IsMiddle { get; private set; }

    /// <summary>Upper left, upper right, lower right, lower left; y grows upwards.</summary>
    public IReadOnlyList<SKPoint> Corners => _corners;

    /// <summary>The colours of the corners.</summary>
    public IReadOnlyList<SKColor> Colors => _colors;

    public void SetVertices(
        Vector2 start, Vector2 end, bool isVertical, float meshWidth, int sortingOrder, bool isArrival,
        bool isStartMiddle, ITreeNode nextNode)
    {
        (TreeNode, IsVertical, IsMiddle) = (nextNode, isVertical, isStartMiddle);
        // A level line needs the half width in y too, or its corners would share one height and
        // enclose nothing. Width 4 gives (2, 0) for an upright line and (2, 2) for a level one.
        Build(start, end, new Vector2(meshWidth, isVertical ? 0 : meshWidth) / 2, sortingOrder);
        SetColor(isArrival, isVertical, isStartMiddle);
    }

    public void SetVertices(
        Vector2 start, Vector2 end, float meshWidth, int sortingOrder, LineState state, ITreeNode nextNode)
    {
        TreeNode = nextNode;
        Build(start, end, new Vector2(meshWidth, 0) / 2, sortingOrder);
        SetColor(state);
    }

    /// <summary>
    /// Achieved and CanAchieve both count as arrival. So does a node that is no ICardTreeNode,
    /// since its null status differs from CanNotAchieved.
    /// </summary>
    public void ReDraw(UserHeroCard card) =>
        SetColor((TreeNode as ICardTreeNode)?.GetStatus(card) != NodeStatus.CanNotAchieved, IsVertical, IsMiddle);

    public void ReDraw(LineState lineState) => SetColor(lineState);

    public void SetColor(bool isArrival, bool isVertical, bool isStartMiddle)
    {
        // The pieces of a bent connection meet in the middle colour: an upright piece from the
        // start runs from start to middle, a level one is middle throughout, and an upright one
        // that begins halfway runs from middle to end.
        var (start, middle, end) = isArrival
            ? (StartArrivalColor, MiddleArrivalColor, EndArrivalColor)
            : (NotArrivalColor, NotArrivalMiddleColor, NotArrivalColor);
        if (!isVertical)
        {
            Paint(middle, middle);
        }
        else if (isStartMiddle)
        {
            Paint(middle, end);
        }
        else
        {
            Paint(start, middle);
        }
    }

    /// <summary>An unknown state leaves the colours as they are.</summary>
    public void SetColor(LineState lineState)
    {
        if (lineState == LineState.Reached)
        {
            Paint(StartArrivalColor, EndArrivalColor);
        }
        else if (lineState == LineState.CanSelect)
        {
            Paint(StartCanSelect, EndCanSelect);
        }
        else if (lineState == LineState.UnReach)
        {
            Paint(NotArrivalColor, NotArrivalColor);
        }
    }

    public void SetColor(bool isArrival) => SetColor(isArrival ? LineState.Reached : LineState.UnReach);

    protected override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_band is null)
        {
            _band = Outline();
            // Both points share one x, so the colour changes with height only, even on a slanting
            // line.
            var (top, bottom) = (_corners[0], new SKPoint(_corners[0].X, _corners[3].Y));
            _paint.Shader?.Dispose();
            _paint.Shader = SKShader.CreateLinearGradient(top, bottom, [_colors[0], _colors[3]], SKShaderTileMode.Clamp);
        }

        // Moves the origin to the pivot and turns y upwards, as the corners expect. With a height
        // of 200 and a pivot of 0.25 the origin lies at 150, and a corner at y 30 is drawn at 120.
        canvas.Translate(extent.X * Place.Pivot.X, extent.Y * (1 - Place.Pivot.Y));
        canvas.Scale(1, -1);
        canvas.DrawPath(_band, _paint);
    }

    private void Build(Vector2 start, Vector2 end, Vector2 half, int sortingOrder)
    {
        // Sorting makes the result independent of which end is passed as start. From (0, 100) to
        // (0, 0) with half (2, 0) it yields (-2, 100), (2, 100), (-2, 0), (2, 0); the loop swaps
        // the last two, as the outline would otherwise cross itself.
        var sorted = new[] { start - half, start + half, end - half, end + half }
            .OrderByDescending(corner => corner.Y).ThenBy(corner => corner.X).ToArray();
        for (var i = 0; i < 4; i++)
        {
            // The corners go around the quad, not row by row.
            var corner = sorted[i < 2 ? i : 5 - i];
            _corners[i] = new SKPoint(corner.X, corner.Y);
        }

        // Where upright and level lines meet, smooth edges would show a seam.
        _paint.IsAntialias = start.X != end.X && start.Y != end.Y;
        Order = sortingOrder;
        Redraw();
    }

    private void Paint(SKColor upper, SKColor lower)
    {
        _colors[0] = _colors[1] = upper;
        _colors[2] = _colors[3] = lower;
        Redraw();
    }

    private void Redraw()
    {
        _band = null;
        Changed();
    }

    private SKPath Outline()
    {
        using var band = new SKPathBuilder();
        band.AddPoly(_corners, close: true);
        return band.Detach();
    }
}
