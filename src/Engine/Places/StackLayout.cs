using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Where things lie on an axis that has room to spare.</summary>
public enum Align { Start, Middle, End }

/// <summary>Distances from the edges, in reference pixels.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>How a child wants to be treated by its parent's layout.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Stays where it is.</summary>
    public bool IsIgnored { get; set; }

    /// <summary>Its share of the length that is left over; 0 keeps its own length.</summary>
    public float Share { get; set; }
}

/// <summary>Common ground of the layouts that place their children in tree order.</summary>
public abstract class LayoutGroup : Component, ILayout, IMeasured
{
    private Vector2 _arrangedFor = new(float.NaN);

    public Edges Padding { get; set => Set(ref field, value); }

    public void Arrange(bool isForced)
    {
        if (isForced || Place.Extent != _arrangedFor)
        {
            _arrangedFor = Place.Extent;
            ArrangeChildren();
        }
    }

    public abstract Vector2 Measure(float width);

    protected abstract void ArrangeChildren();

    protected override void OnEnabled() => GameHost.Current.Layout.Changed(Object);

    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (Object is not null)
            {
                GameHost.Current.Layout.Changed(Object);
            }
        }
    }

    protected List<SceneObject> Arranged()
    {
        var arranged = new List<SceneObject>(Object.Children.Count);
        foreach (var child in Object.Children)
        {
            if (child.ActiveSelf && child.Get<LayoutItem>() is not { IsIgnored: true })
            {
                arranged.Add(child);
            }
        }

        return arranged;
    }

    /// <summary>The size that a child wants: what its content measures, else the size it has.</summary>
    /// <param name="isStretched">The child will get that width whatever it wants.</param>
    protected static Vector2 Wanted(SceneObject child, float width, bool isStretched = false)
    {
        var size = child.Place.Extent;
        if (child.Get<FitContent>() is { } fit && child.Get<IMeasured>() is { } content)
        {
            var wanted = content.Measure(fit.FitsWidth || isStretched ? width : size.X);
            size = new Vector2(fit.FitsWidth ? wanted.X : size.X, fit.FitsHeight ? wanted.Y : size.Y);
        }

        return size;
    }

    /// <summary>What stays free before something that leaves room to spare.</summary>
    protected static float Free(Align align, float room) => align switch
    {
        Align.Middle => room / 2,
        Align.End => room,
        _ => 0,
    };

    protected static void Put(SceneObject child, float left, float top, Vector2 size)
    {
        var place = child.Place;
        place.AnchorMin = place.AnchorMax = new Vector2(0, 1);
        place.Size = size;
        place.Position = new Vector2(left + (size.X * place.Pivot.X), -top - (size.Y * (1 - place.Pivot.Y)));
    }
}

/// <summary>Children in a row or a column.</summary>
[Element("column")]
[Element("row", Sets = ["IsVertical=false", "Across=Middle"])]
public sealed class StackLayout : LayoutGroup
{
    public bool IsVertical { get; set => Set(ref field, value); } = true;

    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Where the children lie along the stack when there is room to spare.</summary>
    public Align Along { get; set => Set(ref field, value); }

    public Align Across { get; set => Set(ref field, value); }

    /// <summary>Children get the whole breadth of the stack.</summary>
    public bool Stretches { get; set => Set(ref field, value); }

    public override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        var children = Arranged();
        var inner = IsVertical ? width - Padding.Sum.X : float.PositiveInfinity;
        foreach (var child in children)
        {
            var wanted = Wanted(child, inner, IsVertical && Stretches);
            size = IsVertical
                ? new Vector2(Math.Max(size.X, wanted.X), size.Y + wanted.Y)
                : new Vector2(size.X + wanted.X, Math.Max(size.Y, wanted.Y));
        }

        var gaps = Spacing * Math.Max(0, children.Count - 1);
        return size + Padding.Sum + (IsVertical ? new Vector2(0, gaps) : new Vector2(gaps, 0));
    }

    protected override void ArrangeChildren()
    {
        var children = Arranged();
        var inner = Place.Extent - Padding.Sum;
        var sizes = new Vector2[children.Count];
        var free = Length(inner) - (Spacing * Math.Max(0, children.Count - 1));
        var shares = 0f;
        for (var i = 0; i < sizes.Length; i++)
        {
            sizes[i] = Stretched(Wanted(children[i], IsVertical ? inner.X : float.PositiveInfinity, IsVertical && Stretches), inner);
            var share = Share(children[i]);
            shares += share;
            free -= share > 0 ? 0 : Length(sizes[i]);
        }

        Put(children, sizes, inner, free, shares);
    }

    private void Put(List<SceneObject> children, Vector2[] sizes, Vector2 inner, float free, float shares)
    {
        var at = shares > 0 ? 0 : Free(Along, free);
        for (var i = 0; i < sizes.Length; i++)
        {
            var size = sizes[i];
            if (Share(children[i]) is > 0 and var share)
            {
                var length = Math.Max(0, free * share / shares);
                size = IsVertical ? size with { Y = length } : size with { X = length };
            }

            var aside = Free(Across, IsVertical ? inner.X - size.X : inner.Y - size.Y);
            Put(children[i], Padding.Left + (IsVertical ? aside : at), Padding.Top + (IsVertical ? at : aside), size);
            at += Length(size) + Spacing;
        }
    }

    private static float Share(SceneObject child) => child.Get<LayoutItem>()?.Share ?? 0;

    private float Length(Vector2 size) => IsVertical ? size.Y : size.X;

    private Vector2 Stretched(Vector2 size, Vector2 inner) =>
        !Stretches ? size : IsVertical ? size with { X = inner.X } : size with { Y = inner.Y };
}

/// <summary>Children in cells of one size, row by row.</summary>
[Element("grid")]
public sealed class GridLayout : LayoutGroup
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100, 100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>Where a row that is not full lies.</summary>
    public Align Across { get; set => Set(ref field, value); }

    public override Vector2 Measure(float width)
    {
        var count = Arranged().Count;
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
            var room = inner - (inRow * (Cell.X + Spacing.X)) + Spacing.X;
            var left = Padding.Left + Free(Across, room) + (i % columns * (Cell.X + Spacing.X));
            Put(children[i], left, Padding.Top + (i / columns * (Cell.Y + Spacing.Y)), Cell);
        }
    }

    private int ColumnsIn(float width) => Columns > 0 ? Columns
        : float.IsFinite(width) ? Math.Max(1, (int)((width - Padding.Sum.X + Spacing.X) / (Cell.X + Spacing.X)))
        : int.MaxValue;
}

/// <summary>Lets the object's size follow what its content measures.</summary>
public sealed class FitContent : Component, ILayout
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; } = true;

    /// <summary>Added around what the content wants.</summary>
    public Edges Margin { get; set; }

    public void Arrange(bool isForced)
    {
        if (Object.Get<IMeasured>() is not { } content || IsSizedByParent())
        {
            return;
        }

        var now = Place.Extent;
        var wanted = content.Measure(FitsWidth ? float.PositiveInfinity : now.X - Margin.Sum.X) + Margin.Sum;
        var fitted = new Vector2(FitsWidth ? wanted.X : now.X, FitsHeight ? wanted.Y : now.Y);
        if (fitted != now)
        {
            Place.SetExtent(fitted);
            Object.Parent?.Place.ChildrenChanged();
        }
    }

    protected override void OnEnabled() => GameHost.Current.Layout.Changed(Object);

    /// <summary>A row or column asks its children what they want and gives them their size itself.</summary>
    private bool IsSizedByParent() =>
        Object.Parent?.Get<StackLayout>() is { Enabled: true } && Object.Get<LayoutItem>() is not { IsIgnored: true };
}
