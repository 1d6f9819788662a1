using System.Collections.Specialized;
using System.Numerics;
using R3;

namespace Quillfen.Engine;

/// <summary>
/// A list of any length in which only the rows in view exist; a row that leaves is filled anew and comes in at the other end.
/// <code>
/// List.Show&lt;FriendRow, Friend&gt;(Row, 112, friends, (row, friend) => row.Draw(friend));
/// </code>
/// Lists with several kinds of rows have an <see cref="IListSource"/>.
/// </summary>
[Element("list", With = [typeof(ScrollArea), typeof(Mask), typeof(TouchArea)])]
public sealed class RecyclingList : Component
{
    private readonly List<CellView?> _rows = [];
    private readonly RowPool _spare = new();
    private float[] _starts = [0];
    private int _first;
    private int _wanted;
    private CellView? _taken;
    private IDisposable? _watching;

    public ScrollArea Area { get; private set; } = null!;

    public bool IsHorizontal { get; set; }

    /// <summary>The gap between rows.</summary>
    public float Spacing { get; set; }

    /// <summary>Padding around the rows, which scrolls with them.</summary>
    public Edges Padding { get; set; }

    /// <summary>
    /// What the list shows. Call <see cref="Reload"/> after setting it and whenever it has something else to show.
    /// </summary>
    public IListSource? Source { get; set; }

    public int Count => _starts.Length - 1;

    /// <summary>The rows that exist, in order.</summary>
    public IEnumerable<CellView> Rows => _rows.OfType<CellView>();

    /// <summary>The scroll position in pixels.</summary>
    public float ScrollPosition
    {
        get => Along(Area.Offset);
        set => Area.Offset = At(value);
    }

    /// <summary>The furthest scroll position.</summary>
    public float ScrollSize => Along(Area.Range);

    /// <summary>Reports each new scroll position, so that another list can follow.</summary>
    public event Action<float>? Scrolled;

    /// <summary>Rows of one kind, each filled by its index.</summary>
    public void Show<TRow>(Template row, float size, int count, Action<TRow, int> fill)
        where TRow : class => Show(new BoundRows<TRow>(row, () => count, size, fill));

    /// <summary>One row for each item. The list follows the changes of an observable collection.</summary>
    public void Show<TRow, TItem>(Template row, float size, IReadOnlyList<TItem> items, Action<TRow, TItem> fill)
        where TRow : class
    {
        Show(new BoundRows<TRow>(row, () => items.Count, size, (made, index) => fill(made, items[index])));
        if (items is INotifyCollectionChanged changing)
        {
            _watching = Watch(changing);
        }
    }

    public void Show(IListSource source)
    {
        _watching?.Dispose();
        _watching = null;
        Source = source;
        Reload();
    }

    /// <summary>Reloads everything from the source and keeps the scroll position as far as possible.</summary>
    public void Reload()
    {
        // The list may be filled before its own hooks have run.
        RunCreated();
        Measure();
        PutAside(0, _rows.Count);
        Refresh();
    }

    /// <summary>Asks the source for the sizes anew, without filling rows again.</summary>
    public void Resize()
    {
        Measure();
        foreach (var row in Rows)
        {
            Put(row);
        }

        Refresh();
    }

    /// <summary>For the source: a pooled row of a template, or a new one.</summary>
    public CellView Take(Template template)
    {
        var taken = _spare.Take(template, _wanted) ?? Make(template);
        taken.DataIndex = _wanted;
        taken.CellIndex = _wanted - _first;
        return _taken = taken;
    }

    /// <summary>The row that lies at a scroll position.</summary>
    public int IndexAt(float position)
    {
        var found = Array.BinarySearch(_starts, position - Before);
        return Math.Clamp(found < 0 ? ~found - 1 : found, 0, Math.Max(0, Count - 1));
    }

    /// <summary>Where a row begins.</summary>
    public float StartOf(int index) => Before + _starts[Math.Clamp(index, 0, Count)];

    public float SizeOf(int index) => _starts[index + 1] - _starts[index] - Spacing;

    /// <summary>Brings a row to the beginning of the view (0), its middle (0.5) or its end (1).</summary>
    public void ScrollTo(int index, float align = 0, float seconds = 0)
    {
        var position = StartOf(index) - ((View - SizeOf(index)) * align);
        if (seconds > 0)
        {
            Area.MoveTo(At(position), seconds);
        }
        else
        {
            ScrollPosition = position;
        }
    }

    protected override void OnCreated()
    {
        Area = Object.Get<ScrollArea>() ?? new ScrollArea();
        Area.Horizontal = IsHorizontal;
        Area.Vertical = !IsHorizontal;
        if (Area.Object is null)
        {
            Object.Add(Area);
        }

        Area.RunCreated();
        Area.Scrolled += _ =>
        {
            Refresh();
            Scrolled?.Invoke(ScrollPosition);
        };
        Own(Place.OnResized(_ => Refresh()));
    }

    protected override void OnDestroyed() => _watching?.Dispose();

    internal float View => Along(Place.Extent);

    private float Before => IsHorizontal ? Padding.Left : Padding.Top;

    private float Along(Vector2 pair) => IsHorizontal ? pair.X : pair.Y;

    private Vector2 At(float position) => IsHorizontal ? new Vector2(position, 0) : new Vector2(0, position);

    private void Measure()
    {
        var count = Source?.GetNumberOfCells(this) ?? 0;
        if (_starts.Length != count + 1)
        {
            _starts = new float[count + 1];
        }

        for (var i = 0; i < count; i++)
        {
            _starts[i + 1] = _starts[i] + Source!.GetCellViewSize(this, i) + Spacing;
        }

        var length = _starts[count] - (count > 0 ? Spacing : 0) + Along(Padding.Sum);
        var content = Area.Content;
        content.Size = IsHorizontal ? content.Size with { X = length } : content.Size with { Y = length };
        Area.KeepInRange();
    }

    /// <summary>Recycles the rows that have left the view and fills those that have entered it.</summary>
    private void Refresh()
    {
        var first = IndexAt(ScrollPosition);
        var last = Math.Min(IndexAt(ScrollPosition + View), Count - 1);
        PutAside(0, Math.Clamp(first - _first, 0, _rows.Count));
        PutAside(Math.Clamp(last + 1 - _first, 0, _rows.Count), _rows.Count);
        if (_rows.Count == 0)
        {
            _first = first;
        }

        while (_first > first)
        {
            _first--;
            _rows.Insert(0, Fill(_first));
        }

        while (_first + _rows.Count <= last)
        {
            _rows.Add(Fill(_first + _rows.Count));
        }

        _spare.Hide();
    }

    private void PutAside(int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            if (_rows[i] is { IsAlive: true } row)
            {
                _spare.Add(row);
            }
        }

        _rows.RemoveRange(from, to - from);
        _first += from == 0 ? to : 0;
    }

    private CellView? Fill(int index)
    {
        (_wanted, _taken) = (index, null);
        try
        {
            var row = Source!.GetCellView(this, index, index - _first);
            if (row is not null)
            {
                Put(row);
            }

            return row;
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Row {0} of the list '{1}' cannot be filled", index, Object.Name);

            if (_taken is not null)
            {
                // A half-filled row would show stale content.
                _spare.Add(_taken);
            }

            return null;
        }
    }

    private CellView Make(Template template)
    {
        var made = template.Create(Area.Content.Object);
        var row = made.Get<CellView>() ?? made.Add<CellView>();
        row.Origin = template;
        return row;
    }

    /// <summary>Positions a row and stretches it across the list.</summary>
    private void Put(CellView row)
    {
        var (place, start, size) = (row.Place, StartOf(row.DataIndex), SizeOf(row.DataIndex));
        var pivot = place.Pivot;
        if (IsHorizontal)
        {
            place.AnchorMin = Vector2.Zero;
            place.AnchorMax = new Vector2(0, 1);
            place.Size = new Vector2(size, -Padding.Top - Padding.Bottom);
            place.Position = new Vector2(
                start + (size * pivot.X), (Padding.Bottom * (1 - pivot.Y)) - (Padding.Top * pivot.Y));
        }
        else
        {
            place.AnchorMin = new Vector2(0, 1);
            place.AnchorMax = Vector2.One;
            place.Size = new Vector2(-Padding.Left - Padding.Right, size);
            place.Position = new Vector2(
                (Padding.Left * (1 - pivot.X)) - (Padding.Right * pivot.X), -start - (size * (1 - pivot.Y)));
        }
    }

    private IDisposable Watch(INotifyCollectionChanged items)
    {
        void Follow(object? sender, NotifyCollectionChangedEventArgs e) => Reload();
        items.CollectionChanged += Follow;
        return Disposable.Create(() => items.CollectionChanged -= Follow);
    }
}
