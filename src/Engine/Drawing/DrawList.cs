using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The draw commands of one canvas, or of one graphic in the world.</summary>
internal sealed class DrawList
{
    private readonly List<Item> _items = [];
    private readonly List<DrawScope> _around = [];
    private readonly Stack<int> _opened = new();

    /// <summary>Layer, order, then the order in the tree.</summary>
    public (int Layer, int Order, int Sequence) Key { get; private set; }

    public bool IsWorld { get; private set; }

    public void Reset((int Layer, int Order, int Sequence) key, bool isWorld, List<DrawScope> around)
    {
        Key = key;
        IsWorld = isWorld;
        _items.Clear();
        _opened.Clear();
        _around.Clear();
        _around.AddRange(around);
    }

    public void Add(Graphic graphic) => _items.Add(new Item(graphic, null, 0));

    public void Open(DrawScope scope)
    {
        _opened.Push(_items.Count);
        _items.Add(new Item(null, scope, 0));
    }

    public void Close(DrawScope scope)
    {
        if (_opened.TryPop(out var start))
        {
            _items[start] = _items[start] with { End = _items.Count };
            _items.Add(new Item(null, scope, -1));
        }
    }

    /// <summary>Draws everything and returns the number of graphics drawn.</summary>
    public int Draw(SKCanvas canvas, Matrix3x2 view, IDrawChoice? choice)
    {
        var opened = 0;
        var drawn = 0;
        while (opened < _around.Count && Open(canvas, _around[opened], view, choice))
        {
            opened++;
        }

        if (opened == _around.Count)
        {
            drawn = DrawItems(canvas, view, choice);
        }

        while (opened > 0)
        {
            _around[--opened].Close(canvas);
        }

        return drawn;
    }

    public Graphic? HitTest(Vector2 point)
    {
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            // What is scaled to nothing would seem to lie under every finger.
            if (_items[i].Graphic is { IsTouchable: true } graphic
                && graphic.Place.World.GetDeterminant() != 0
                && graphic.IsHit(graphic.Place.ToLocal(point))
                && IsReached(graphic, point))
            {
                return graphic;
            }
        }

        return null;
    }

    private static bool Open(SKCanvas canvas, DrawScope scope, Matrix3x2 view, IDrawChoice? choice)
    {
        choice?.Needs(canvas, scope);
        Aim(canvas, scope.Place.Drawing * view);
        return scope.Open(canvas, scope.Place.Extent);
    }

    internal static void Aim(SKCanvas canvas, Matrix3x2 m) =>
        canvas.SetMatrix(new SKMatrix(m.M11, Snap(m.M21), m.M31, Snap(m.M12), m.M22, m.M32, 0, 0, 1));

    /// <summary>Rotations that cancel out leave a rounding error, which would cost the fast way of drawing upright pictures.</summary>
    private static float Snap(float skew) => MathF.Abs(skew) < 1e-5f ? 0 : skew;

    private static bool IsReached(Graphic graphic, Vector2 point)
    {
        for (var at = graphic.Object; at is not null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is DrawScope { Enabled: true } scope && !scope.LetsTouch(scope.Place.ToLocal(point)))
                {
                    return false;
                }
            }
        }

        return true;
    }

    private int DrawItems(SKCanvas canvas, Matrix3x2 view, IDrawChoice? choice)
    {
        var drawn = 0;
        for (var i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            if (item.Graphic is { } graphic)
            {
                if (choice?.Needs(canvas, graphic) != false)
                {
                    drawn++;
                    Draw(canvas, graphic, view);
                }
            }
            else if (item.End < 0)
            {
                item.Scope!.Close(canvas);
            }
            else if (!Open(canvas, item.Scope!, view, choice))
            {
                i = item.End;
            }
        }

        return drawn;
    }

    /// <summary>Draws one graphic. One that fails is switched off.</summary>
    internal static void Draw(SKCanvas canvas, Graphic graphic, Matrix3x2 view)
    {
        Aim(canvas, graphic.Place.Drawing * view);
        var depth = canvas.SaveCount;
        try
        {
            graphic.Draw(canvas, graphic.Place.Extent);
        }
        catch (Exception failure)
        {
            canvas.RestoreToCount(depth);
            Log.Error(failure, "{0} on '{1}' cannot be drawn", graphic.GetType().Name, graphic.Object.Name);

            // At once, it would change the order of what is just being drawn.
            GameHost.Current.Thread.Post(static failed => ((Graphic)failed!).Enabled = false, graphic);
        }
    }

    /// <summary>A graphic, or a scope's start (<see cref="End"/> is the index of its end) or end (-1).</summary>
    private readonly record struct Item(Graphic? Graphic, DrawScope? Scope, int End);
}
