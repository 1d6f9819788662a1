using System.Numerics;
using R3;

namespace Quillfen.Engine;

/// <summary>
/// Shows one of several equally wide pages; a drag or a call turns to the next. In a ring the first page follows the
/// last, and a page visible in two places at once is drawn there by a <see cref="Replica"/>.
/// </summary>
[Element("pages", With = [typeof(Mask), typeof(TouchArea)])]
public class PageView : Component, IDragHandler
{
    private readonly List<SceneObject> _pages = [];
    private readonly List<Replica> _replicas = [];
    private readonly HashSet<SceneObject> _placed = [];
    private (int First, int Last, int Index) _arranged;
    private Tween? _moving;
    private int _step;
    private float _shift;
    private bool _isDragged;

    /// <summary>Holds the pages and moves; the first child unless a template names another object.</summary>
    [Fill(Optional = true)] public Place Content { get; set; } = null!;

    public bool IsRing { get; set; } = true;

    /// <summary>The gap between pages.</summary>
    public float Gap { get; set; }

    /// <summary>Share of a page's width that a drag must pass to turn the page.</summary>
    public float Threshold { get; set; } = 1 / 8f;

    public float NextSeconds { get; set; } = 0.2f;

    public float BackSeconds { get; set; } = 0.1f;

    public IReadOnlyList<SceneObject> Pages => _pages;

    /// <summary>The current page. Emits when a page turn has finished.</summary>
    public ReactiveProperty<int> Index { get; } = new(0);

    /// <summary>Dragged, or on the way to a page.</summary>
    public ReactiveProperty<bool> IsMoving { get; } = new(false);

    private float Pitch => _pages[0].Place.Extent.X + Gap;

    /// <summary>
    /// Replaces the pages and shows the given one. They are reparented to <see cref="Content"/>.
    /// </summary>
    public void SetPages(IEnumerable<SceneObject> pages, int index = 0)
    {
        RunCreated();
        Stop();
        // The caller may have emptied the content, replicas included.
        _replicas.RemoveAll(replica => !replica.IsAlive);
        _pages.Clear();
        _pages.AddRange(pages);
        _pages.ForEach(page => page.SetParent(Content.Object));
        IsMoving.Value = false;
        _arranged = default;
        Arrange(0, index);
        Index.Value = index;
    }

    public void Next() => Step(1);

    public void Back() => Step(-1);

    /// <summary>Turns by a number of pages at once.</summary>
    public void Turn(int pages)
    {
        Stop();
        IsMoving.Value = false;
        var index = Wrap(Index.Value + pages);
        Arrange(0, index);
        Index.OnNext(index);
    }

    public bool TakesDrag(Vector2 movement) => MathF.Abs(movement.X) > MathF.Abs(movement.Y) && _pages.Count > 0;

    public void OnDragBegin(TouchEvent e)
    {
        Touches.TakePress(e);
        FinishStepEarly();
        Stop();
        IsMoving.Value = _isDragged = true;
    }

    public void OnDrag(TouchEvent e)
    {
        var isOutwards = !IsThere(Index.Value - Math.Sign(_shift + e.Delta.X));
        Arrange(Math.Clamp(_shift + (isOutwards ? e.Delta.X / 3 : e.Delta.X), -Pitch, Pitch), Index.Value);
    }

    public void OnDragEnd(TouchEvent e)
    {
        _isDragged = false;
        Release(e.Position.X - e.PressPosition.X);
    }

    /// <summary>Decides whether to turn or spring back after a drag of this distance to the right.</summary>
    protected virtual void Release(float dragged)
    {
        var least = (Pitch - Gap) * Threshold;
        var way = dragged < -least ? 1 : dragged > least ? -1 : 0;
        if (way != 0 && IsThere(Index.Value + way))
        {
            Step(way);
        }
        else
        {
            Rest();
        }
    }

    /// <summary>A step to the next (1) or the previous page (-1) has come to its end.</summary>
    protected virtual void FinishStep(int way) => Turn(way);

    /// <summary>Called when an animated page turn starts.</summary>
    protected virtual void OnStepping() { }

    protected override void OnCreated()
    {
        Content ??= (Object.Children.FirstOrDefault() ?? new SceneObject("Content", Object)).Place;
        Own(Place.OnResized(_ => ArrangeAnew()));
    }

    /// <summary>A hidden object gets no drag-end event.</summary>
    protected override void OnDisabled()
    {
        if (_isDragged)
        {
            _isDragged = IsMoving.Value = false;
            Arrange(0, Index.Value);
        }
    }

    protected void Step(int way)
    {
        FinishStepEarly();
        Stop();
        if (!IsThere(Index.Value + way))
        {
            Rest();
            return;
        }

        OnStepping();
        IsMoving.Value = true;
        _step = way;
        Move(-way * Pitch, way > 0 ? NextSeconds : BackSeconds, () =>
        {
            _step = 0;
            FinishStep(way);
        });
    }

    private void Rest()
    {
        if (_shift == 0)
        {
            IsMoving.Value = false;
            return;
        }

        IsMoving.Value = true;
        Move(0, BackSeconds, () => IsMoving.Value = false);
    }

    private void Move(float shift, float seconds, Action then) =>
        _moving = Tween.To(this, () => _shift, value => Arrange(value, Index.Value), shift, seconds).Then(then);

    private void Stop()
    {
        _moving?.Cancel();
        _moving = null;
        _step = 0;
    }

    /// <summary>
    /// Commits the running turn without moving the pages, so that quick turns add up.
    /// </summary>
    private void FinishStepEarly()
    {
        if (_step != 0)
        {
            var (way, shift) = (_step, _shift + (_step * Pitch));
            Stop();
            FinishStep(way);
            Arrange(shift, Index.Value);
        }
    }

    private bool IsThere(int index) => _pages.Count > 0 && (IsRing || (index >= 0 && index < _pages.Count));

    private int Wrap(int index) => _pages.Count == 0 ? 0
        : IsRing ? ((index % _pages.Count) + _pages.Count) % _pages.Count
        : Math.Clamp(index, 0, _pages.Count - 1);

    private void ArrangeAnew()
    {
        _arranged = default;
        Arrange(_shift, Index.Value);
    }

    /// <summary>Positions the pages and fills every visible slot with a page or its replica.</summary>
    private void Arrange(float shift, int index)
    {
        _shift = shift;
        Content.Position = Content.Position with { X = shift };
        if (_pages.Count == 0)
        {
            return;
        }

        var reach = Pitch > 0 ? (Place.Extent.X + Pitch - Gap) / 2 / Pitch : 0;
        var first = Math.Clamp((int)MathF.Ceiling(-reach - (shift / Pitch) + 0.001f), -3, -1);
        var last = Math.Clamp((int)MathF.Floor(reach - (shift / Pitch) - 0.001f), 1, 3);
        if (_arranged != (first, last, index + 1))
        {
            _arranged = (first, last, index + 1);
            PutPages(first, last, index);
        }
    }

    private void PutPages(int first, int last, int index)
    {
        var replicas = 0;
        _placed.Clear();
        for (var i = 0; i <= Math.Max(-first, last) * 2; i++)
        {
            // Slots are filled from the centre (0, 1, -1, 2, -2), so that the real page is the nearest.
            var slot = i % 2 == 0 ? -i / 2 : (i + 1) / 2;
            if (slot < first || slot > last || !IsThere(index + slot))
            {
                continue;
            }

            var page = _pages[Wrap(index + slot)];
            Put(_placed.Add(page) ? page : ReplicaOf(page, replicas++), slot);
        }

        foreach (var page in _pages)
        {
            page.ActiveSelf = _placed.Contains(page);
        }

        for (; replicas < _replicas.Count; replicas++)
        {
            _replicas[replicas].Object.ActiveSelf = false;
        }
    }

    private void Put(SceneObject page, int slot)
    {
        var place = page.Place;
        if (place.AnchorMin.X == place.AnchorMax.X)
        {
            place.AnchorMin = place.AnchorMin with { X = 0.5f };
            place.AnchorMax = place.AnchorMax with { X = 0.5f };
        }

        place.Position = place.Position with { X = (slot * Pitch) + ((place.Pivot.X - 0.5f) * place.Extent.X) };
    }

    private SceneObject ReplicaOf(SceneObject page, int number)
    {
        if (number == _replicas.Count)
        {
            _replicas.Add(new SceneObject("Replica", Content.Object).Add<Replica>());
        }

        var (replica, place) = (_replicas[number], _replicas[number].Place);
        replica.Of = page;
        replica.Object.ActiveSelf = true;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (page.Place.AnchorMin, page.Place.AnchorMax, page.Place.Pivot);
        (place.Size, place.Scale, place.Position) = (page.Place.Size, page.Place.Scale, page.Place.Position);
        return replica.Object;
    }
}
